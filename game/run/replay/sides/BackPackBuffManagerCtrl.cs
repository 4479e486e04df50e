namespace Zolm.Logic.Ui;

/// <summary>The badges of both sides' buffs. A buff has one badge in all: it stands with the side that had it first.</summary>
public sealed partial class BackPackBuffManagerCtrl : Component
{
    public BackPackBuffCtrl BuffTemplateSceneObject = null!;
    public Transform BuffScrollContentTransformLeft = null!;
    public Transform BuffScrollContentTransformRight = null!;
    public FightAttrPictures AttrPictures = null!;

    readonly Dictionary<BackpackAttr, BackPackBuffCtrl> badges = [];

    /// <summary>With 0 layers the badge goes.</summary>
    public void ShowBuff(BackpackAttr attr, int value, bool leftSide)
    {
        if (badges.TryGetValue(attr, out var badge)) badge.RefreshNewVal(value);
        else if (value != 0 && AttrPictures.Of(attr) is { } picture)
        {
            badges[attr] = BuffTemplateSceneObject.CopyTo(leftSide ? BuffScrollContentTransformLeft : BuffScrollContentTransformRight);
            badges[attr].SetBuffVal(this, attr, value, picture);
        }
    }

    public void OnBuffEnd(BackpackAttr attr) => badges.Remove(attr);
}
