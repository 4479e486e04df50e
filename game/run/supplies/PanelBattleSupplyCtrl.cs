namespace Zolm.Logic.Ui.Battle;

/// <summary>A crate comes down with three items, of which the player takes one. The third is a level higher, and costs an advert.</summary>
public sealed class PanelBattleSupplyCtrl : RunSubPanel
{
    public BattleSupplyItemCtrl supplyItemGo = null!;
    public Transform supplyParentTransform = null!;
    public Transform RootTransform = null!;
    public SceneObject maskGo = null!;
    public SceneObject AnimationSupplyDropBoxGo = null!;

    public void ShowSupply(UIBackPackBattleRoundHome battleRoundHome, int level1Item1, int level1Item2, int level2Item)
    {
        UiUtil.RemoveAllChildren(supplyParentTransform, immediate: true);
        LoadSupplyItem(battleRoundHome, level1Item1, adv: false);
        LoadSupplyItem(battleRoundHome, level1Item2, adv: false);
        // This panel has no way out but a choice, so one of them must be free.
        LoadSupplyItem(battleRoundHome, level2Item, adv: supplyParentTransform.ChildCount > 0);
        EvenWords.ShareSize(supplyParentTransform.GetComponentsInChildren<OfferedItem>(true).Select(item => item.TextName));
        if (supplyParentTransform.ChildCount > 0) Open();
        else SkipEvent();
    }

    /// <summary>Adds one choice, if there is such an item.</summary>
    public void LoadSupplyItem(UIBackPackBattleRoundHome battleRoundHome, int itemId, bool adv)
    {
        if (BackpackItemConfTable.Instance.GetRecord(itemId) == null) return;
        var arrangement = battleRoundHome.BuJuCtrl;
        supplyItemGo.CopyTo(supplyParentTransform, $"Supply{supplyParentTransform.ChildCount + 1}")
            .RefreshContent(this, itemId, arrangement.IsMergeAble(itemId), arrangement.HasOwn(itemId), adv);
    }

    /// <summary>The crate has landed and opens.</summary>
    public void LetSupplyContentVisible()
    {
        ShowContent(true);
        ComeAnew();
        PopIn(RootTransform);
    }

    /// <summary>Puts the item into the storage box.</summary>
    public void OnSelect(BackpackItemConf item)
    {
        if (!IsOpen) return;
        GameSoundManager.Instance.PlaySfxItemGenBySupply();
        RoundHome.BuJuCtrl.Maker.MakeNew(item, RoundHome.BuJuCtrl.GetNextObjectId());
        FinishEvent();
    }

    protected override void OnEnable() => ShowContent(false);

    void ShowContent(bool isShown)
    {
        maskGo.SetActive(isShown);
        RootTransform.SceneObject.SetActive(isShown);
        AnimationSupplyDropBoxGo.SetActive(!isShown);
    }
}
