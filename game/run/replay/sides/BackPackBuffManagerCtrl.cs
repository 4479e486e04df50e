namespace Zolm.Logic.Ui;

/// <summary>The badges of both sides' buffs. A buff has one badge in all: it stands with the side that had it first.</summary>
public sealed class BackPackBuffManagerCtrl : Component
{
    public BackPackBuffCtrl BuffTemplateSceneObject = null!;
    public Transform BuffScrollContentTransformLeft = null!;
    public Transform BuffScrollContentTransformRight = null!;
    public FightAttrPictures AttrPictures = null!;
    public BackpackAttr testAttr = BackpackAttr.Empower;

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

    [Offered]
    public void TestAnimation() => AppSetting.ForDevelopers(() =>
        ShowBuff(BackpackAttr.Empower + Chance.ForLooks.Range(0, AttrPictures.Pictures.Length), Chance.ForLooks.Range(1, 200), true));

    [Offered] public void TestAnimation2() => ShowTestAttr(Chance.ForLooks.Range(1, 30), leftSide: true);

    [Offered] public void TestAnimation3() => ShowTestAttr(0, leftSide: true);

    [Offered] public void TestAnimation4() => ShowTestAttr(Chance.ForLooks.Range(1, 30), leftSide: false);

    [Offered] public void TestAnimation5() => ShowTestAttr(0, leftSide: false);

    void ShowTestAttr(int value, bool leftSide) => AppSetting.ForDevelopers(() => ShowBuff(testAttr, value, leftSide));
}
