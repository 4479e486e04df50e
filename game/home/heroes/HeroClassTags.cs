namespace Zolm.Logic.Ui;

/// <summary>The marks of the four classes, of which a hero's own is shown. A template may leave any out.</summary>
public sealed class HeroClassTags : Component
{
    public SceneObject? ClassGongJianShouTagGo;
    public SceneObject? ClassShouGeZheTagGo;
    public SceneObject? ClassZhanShiTagGo;
    public SceneObject? ClassFaShiTagGo;

    public void Show(RoleClass roleClass)
    {
        ClassGongJianShouTagGo?.SetActive(roleClass == RoleClass.Ranger);
        ClassShouGeZheTagGo?.SetActive(roleClass == RoleClass.Reaper);
        ClassZhanShiTagGo?.SetActive(roleClass == RoleClass.Berserker);
        ClassFaShiTagGo?.SetActive(roleClass == RoleClass.Pyromancer);
    }
}
