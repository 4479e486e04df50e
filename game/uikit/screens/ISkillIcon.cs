namespace Zolm.Logic.Ui;

/// <summary>The component of a skill icon's template.</summary>
public interface ISkillIcon
{
    /// <summary>Shows the skill, and remembers the description that a tap opens.</summary>
    void RefreshContent(SkillConf skill, Component? descCtrl);
}
