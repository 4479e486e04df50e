namespace Zolm.Logic.Ui;

/// <summary>The list of a hero's talents. They are battle attributes, because that is how a run reads them.</summary>
public sealed partial class TalentAttrManagerCtrl : Component
{
    public TalentAttrCtrl TalentGo = null!;
    public Transform BuffScrollContentTransform = null!;
    public BattleAttrIconContainerCtrl AttrIconContainerCtrl = null!;

    readonly Dictionary<BattleAttr, TalentAttrCtrl> rows = [];

    public void ShowTalentsOf(HeroConf hero)
    {
        ClearTalents();
        foreach (var (attr, value) in hero.InitPlayerAttrs) ShowTalentAttr(attr, (int)value, forceShowAnimation: false);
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
}
