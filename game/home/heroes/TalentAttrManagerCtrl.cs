namespace Zolm.Logic.Ui;

/// <summary>The list of a hero's talents. They are battle attributes, because that is how a run reads them.</summary>
public sealed class TalentAttrManagerCtrl : Component
{
    public TalentAttrCtrl TalentGo = null!;
    public Transform BuffScrollContentTransform = null!;
    public BattleAttrIconContainerCtrl AttrIconContainerCtrl = null!;

    readonly Dictionary<BattleAttr, TalentAttrCtrl> rows = [];
    BattleAttr testAttr = BattleAttr.BattleAttrLuck;

    /// <summary>A hero's talents as its row lists them; one may come twice.</summary>
    public static IEnumerable<(BattleAttr Attr, int Value)> TalentsOf(HeroConf hero) => hero.InitPlayerAttrs
        .Select(entry => entry.Split(':'))
        .Select(parts => ((BattleAttr)StringUtils.ToInt32(parts[0]), (int)StringUtils.ToSingle(parts[^1])));

    public void ShowTalentsOf(HeroConf hero)
    {
        ClearTalents();
        foreach (var (attr, value) in TalentsOf(hero)) ShowTalentAttr(attr, value, forceShowAnimation: false);
    }

    /// <summary>Adds a row, or adds to the one that the attribute has, which then always swells.</summary>
    public void ShowTalentAttr(BattleAttr attr, int changeVal, bool forceShowAnimation)
    {
        if (rows.TryGetValue(attr, out var row))
        {
            row.RefreshNewVal(row.Value + changeVal);
            return;
        }
        row = rows[attr] = TalentGo.CopyTo(BuffScrollContentTransform);
        row.SetBuffVal(attr, AttrIconContainerCtrl.GetBattleAttrSprite(attr), changeVal);
        row.SceneObject.SetActive(true);
        if (forceShowAnimation) row.ShowAnimation();
    }

    public void ClearTalents()
    {
        foreach (var row in rows.Values) row.SceneObject.DestroyNow();
        rows.Clear();
    }

    [Offered]
    public void TestAnimation()
    {
        var cards = BattleAttrCardConfTable.Instance.List;
        testAttr = (BattleAttr)Chance.ForLooks.OneOf(cards).AttrId;
        ShowTalentAttr(testAttr, Chance.ForLooks.Range(1, 200), false);
    }

    public void TestAnimation2() => ShowTalentAttr(testAttr, Chance.ForLooks.Range(1, 30), false);

    public void TestAnimation3() => ShowTalentAttr(testAttr, 0, false);

    [Offered] public void TestAnimation4() => TestAnimation2();

    [Offered] public void TestAnimation5() => TestAnimation3();
}
