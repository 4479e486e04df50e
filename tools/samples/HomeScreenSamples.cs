namespace Pip.Tools;

/// <summary>The start screen, the home screen and the windows that belong to it.</summary>
sealed class HomeScreenSamples : SampleSet
{
    public override IEnumerable<Sample> Samples =>
    [
        // For a stage editor nobody logs in, so the start screen stays.
        new(nameof(UIGameEnter), _ => new SceneObject("Editor").AddComponent<AppStageEditor>()) { IsBeforeHome = true, Leave = [] },
        new("UIGameEnter.updating", game =>
        {
            new SceneObject("Editor").AddComponent<AppStageEditor>();
            var screen = game.WaitFor<UIGameEnter>();
            game.Advance(3);
            screen.ShowLoadingInfo(null);
            screen.hotUpdatingHintGo.SetActive(true);
            screen.TextUpdating.SetLanguageKey(LanguageKeysConst.ui_text_start_update_progress, 42);
            screen.RefreshProgress(.42f);
        })
        { IsBeforeHome = true, Leave = [] },
        new("UIGameHome.new", _ => { }) { Leave = [] },
        new("UIGameHome.far", game => game.ReachStage(8)) { Leave = [] },
        new("UIGameHome.sale", game => game.PutOnSale(PayItemConf.StarterPackage, PayItemConf.NoAdsPackage).ReachStage(2)) { Leave = [] },
        Sample.Of<UIGameSetting>(),
        Sample.Of<UIPlayerProfile>(),
        Sample.Of<UIAnnouncement>(),
        Sample.Of<UIManuallyReLoginCtrl>() with { Leave = [] },
        Sample.Of<UIGmTool>() with { IsForDevelopers = true },
        new(nameof(UINewFunctionOpenHint), _ => UINewFunctionOpenHint.ShowUI("f_battle_speedup")) { Leave = ["ButtonGot"] },
    ];
}
