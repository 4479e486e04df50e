namespace Zolm.Logic.Ui;

/// <summary>The pictures of the attributes that come in layers.</summary>
public sealed class FightAttrPictures : Component
{
    /// <summary>From <see cref="BackpackAttr.Empower"/> to <see cref="BackpackAttr.Block"/>, in the order of their codes.</summary>
    public Sprite[] Pictures = [];

    public Sprite? Of(BackpackAttr attr) => Pictures.ElementAtOrDefault(attr - BackpackAttr.Empower);
}
