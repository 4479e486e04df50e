using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>One page of the training: a row for each attribute that is open, the offer to open more, and their empty places.</summary>
public sealed partial class PanelHomeTrainingPanelPropsGroupCtrl : Component
{
    public PanelHomeTrainingPropItemCtrl attrGo = null!;
    public PanelHomeTrainingUnlockPropsCtrl unlockGo = null!;
    public PlayerProfileBattleAttrCtrl placeGo = null!;
    public Transform RootTransform = null!;
    public int AttrGroup = 1;

    readonly Dictionary<BattleAttr, PanelHomeTrainingPropItemCtrl> rows = [];
    readonly Dictionary<BattleAttr, SceneObject> places = [];
    readonly HashSet<BattleAttr> unlocked = [];
    PanelHomeTrainingUnlockPropsCtrl? unlockRow;

    int UnlockLevel => MockDb.GetPlayersBean().GetTrainBattleAttrGroupUnlockLevel(AttrGroup);

    BattleAttrTrainUnlockConf? NextUnlock => BattleAttrTrainUnlockConfTable.Instance.GetRecord(AttrGroup, UnlockLevel + 1);

    /// <summary>Builds all rows of the group in the table's order; the locked ones stay hidden.</summary>
    public void LoadAttrs(PanelHomeTrainingCtrl panel, UnitData baseAttrs, BattleAttrIconContainerCtrl icons)
    {
        UiUtil.RemoveAllChildren(RootTransform, immediate: true);
        rows.Clear();
        places.Clear();
        unlocked.Clear();
        foreach (var unlock in BattleAttrTrainUnlockConfTable.Instance.List.Where(row => row.TrainAttrGroup == AttrGroup))
            LoadAttrs(panel, baseAttrs, icons, unlock);
        UnlockAllAttrsInUnlockLevel(UnlockLevel);
        LoadUnlockObject();
        ShowUnlockHint();
        foreach (var attr in rows.Keys.Except(unlocked)) AddPlace(attr, icons);
    }

    /// <summary>Builds the rows that one unlock opens.</summary>
    public void LoadAttrs(
        PanelHomeTrainingCtrl panel, UnitData baseAttrs, BattleAttrIconContainerCtrl icons, BattleAttrTrainUnlockConf unlock)
    {
        foreach (BattleAttr attr in unlock.UnlockOpenAttrs)
        {
            rows[attr] = attrGo.CopyTo(RootTransform, $"Train{(int)attr}");
            rows[attr].LoadContent(panel, baseAttrs, icons, attr);
        }
    }

    /// <summary>Shows the rows that an unlock level opens.</summary>
    public void UnlockAttrs(int unlockLevel)
    {
        foreach (BattleAttr attr in BattleAttrTrainUnlockConfTable.Instance.GetRecord(AttrGroup, unlockLevel)?.UnlockOpenAttrs ?? [])
        {
            unlocked.Add(attr);
            rows.GetValueOrDefault(attr)?.SceneObject.SetActive(true);
            places.GetValueOrDefault(attr)?.SetActive(false);
        }
    }

    public void UnlockAllAttrsInUnlockLevel(int unlockLevel)
    {
        for (var level = unlockLevel; level >= 0; level--) UnlockAttrs(level);
    }

    public void LoadUnlockObject() => unlockRow = unlockGo.CopyTo(RootTransform);

    /// <summary>Offers the next unlock, if there is one.</summary>
    public void ShowUnlockHint()
    {
        var next = NextUnlock;
        unlockRow?.SceneObject.SetActive(next != null);
        if (next == null) return;
        var description = LanguageTextManager.GetText(LanguageKeysConst.TrainUnlockDescription(AttrGroup, next.UnlockLevel));
        unlockRow?.ShowUnlockHint(this, description ?? next.Description, next.UnlockPrice);
    }

    /// <summary>Buys the next unlock.</summary>
    public void DoUnlock()
    {
        if (NextUnlock is not { } next || !Purse.TryPay(ItemConf.Coin, next.UnlockPrice)) return;
        MockDb.ChangePlayer(player => player.SetTrainBattleAttrGroupUnlockLevel(AttrGroup, next.UnlockLevel));
        GameSoundManager.Instance.PlaySfxNewFuncOpen();
        UnlockAttrs(next.UnlockLevel);
        ShowUnlockHint();
    }

    void AddPlace(BattleAttr attr, BattleAttrIconContainerCtrl icons)
    {
        var place = placeGo.CopyTo(RootTransform, $"Place{(int)attr}");
        place.RefreshContent(icons.GetBattleAttrSprite(attr), BattleAttrIconContainerCtrl.GetBattleAttrName(attr), "");
        (places[attr] = place.SceneObject).SetActive(true);
    }
}
