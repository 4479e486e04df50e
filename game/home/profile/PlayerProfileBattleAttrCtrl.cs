namespace Zolm.Logic.Ui;

/// <summary>One attribute of a profile: picture, name and value.</summary>
public sealed class PlayerProfileBattleAttrCtrl : Component
{
    public Image Icon = null!;
    public Label TextName = null!;
    public Label? TextVal;

    /// <summary>Without a picture the icon is hidden.</summary>
    public void RefreshContent(Sprite? picture, string name, string value)
    {
        Icon.Sprite = picture;
        Icon.SceneObject.SetActive(picture != null);
        TextName.Text = name;
        TextVal?.Text = value;
    }

    /// <summary>Adds a copy of this row to a list, in which it explains an attribute in the words of its card.</summary>
    public void Explain(BattleAttr attr, BattleAttrIconContainerCtrl icons, Transform list)
    {
        var row = this.CopyTo(list);
        var words = LanguageTextManager.GetText(LanguageKeysConst.CardDescription((int)attr)) ?? "";
        row.RefreshContent(icons.GetBattleAttrSprite(attr), BattleAttrIconContainerCtrl.GetBattleAttrName(attr), words);
        row.SceneObject.SetActive(true);
    }
}
