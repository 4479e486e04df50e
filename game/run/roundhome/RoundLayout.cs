namespace Zolm.Logic.Ui;

/// <summary>What of the run's screen is in view at which moment.</summary>
/// <remarks>The backpack is slid away, never hidden: in a battle its items attack from where they lie.</remarks>
sealed partial class RoundLayout(UIBackPackBattleRoundHome home)
{
    public const float SlideSeconds = .35f;

    PanelBackPackBuJuCtrl Board => home.BuJuCtrl;

    static BWarSceneCtrl Scene => BWarSceneCtrl.Instance;

    public void ShowOpening()
    {
        SetBattleButton(false);
        SetShopButtons(false);
        Show(home.ButtonFightOpen, false);
        home.BattleSpeedUpRootGo.SetActive(false);
        Board.HideBuZhenAll(0);
        BWar.Instance.BattleMapCtrl.OnBattleEnd();
        Scene.MoveWarSceneObjectRootPosALittleDown(0);
        BWar.Instance.BattleSceneEnvEffectCtrl.SetRandomEnvEffect();
        Fade(from: 1, to: 0, 1.5f).Then(() => home.ImageFullBlackNight.SceneObject.SetActive(false));
    }

    public void ShowEvents()
    {
        SetBattleButton(false);
        SetShopButtons(false);
        Board.HideBuZhenAll(SlideSeconds);
    }

    public void ShowArranging()
    {
        BWar.Instance.BattleMapCtrl.OnBattleEnd();
        Board.ShowBuZHenStorageSpace(SlideSeconds);
        Scene.BackWarSceneObjectRootPosToOriginalPos(SlideSeconds);
        SetBattleButton(true);
        Show(home.ButtonForge, home.GetCurrentRound() > 1);
        Board.SetAllBuZhenItemsDragState(true);
    }

    public void ShowBattle()
    {
        BWar.Instance.BattleMapCtrl.OnBattleStart();
        Scene.MoveWarSceneObjectRootPosALittleDown(SlideSeconds);
        home.BattleSpeedUpRootGo.SetActive(true);
        home.playerTalkDialogCtrl.SetPlayerTalkDataShowState(false);
        home.EventSelectCtrl.SceneObject.SetActive(false);
        SetBattleButton(false);
        SetShopButtons(false);
        Board.SetAllBuZhenItemsDragState(false);
        Board.HideBuZhenAll(0);
    }

    /// <summary>The camp stays where it is until the backpack needs the room: below it there is only bare ground.</summary>
    public void ShowNight()
    {
        home.BattleSpeedUpRootGo.SetActive(false);
        home.EventSelectCtrl.OnBattleRoundEnd();
    }

    public void ShowSupply()
    {
        Scene.BackWarSceneObjectRootPosToOriginalPos(SlideSeconds);
        Board.HideBuZHenStorageSpace(SlideSeconds);

        // The backpack is in view only to choose for it, and the box, into which items would fall, is not.
        Board.SetAllBuZhenItemsDragState(false);
    }

    public IEnumerator CloseShop()
    {
        SetShopButtons(false);
        Board.HideBuZhenAll(SlideSeconds);
        UISystemNotify.Instance?.SetOperMaskState(true);
        try
        {
            yield return new WaitForSeconds(SlideSeconds);
            home.EventSelectCtrl.SceneObject.SetActive(true);
        }
        finally
        {
            UISystemNotify.Instance?.SetOperMaskState(false);
        }
    }

    /// <summary>Leaves only the field in view, or brings the rest back.</summary>
    public void SetCleared(bool isCleared)
    {
        foreach (var part in new[] { home.bottomGroupGo, home.panelBattleGo, Board.SceneObject, home.topAreaGroupGo })
            UiUtil.SetSceneObjectActiveSilently(part, !isCleared);
        if (isCleared) Scene.MoveWarSceneObjectRootPosALittleDown(SlideSeconds);
    }

    public void SetBattleButton(bool isShown)
    {
        // Only while arranging: nothing waits for a reader at other times.
        home.ButtonHelp.SetActive(isShown);
        Show(home.ButtonBattle, isShown);
        if (isShown) HideShopDoors();
    }

    public void HideShopDoors()
    {
        Show(home.ButtonFightClose, false);
        Show(home.ButtonFightOpen, false);
    }

    /// <summary>Fades the black that lies over all of the run.</summary>
    public Tween Fade(float from, float to, float seconds)
    {
        var black = home.ImageFullBlackNight;
        black.SceneObject.SetActive(true);
        black.StopTweens();
        black.Alpha = from;
        return black.TweenAlpha(to, seconds).Eased(to > from ? Ease.OutQuad : Ease.InExpo);
    }

    void SetShopButtons(bool areShown)
    {
        Show(home.ButtonFightClose, areShown);
        Show(home.ButtonForge, areShown);
    }

    static void Show(Button button, bool isShown)
    {
        button.Transform.LocalScale = Vector3.One;
        button.SceneObject.SetActive(isShown);
    }
}
