using System.Globalization;
using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>A level with its bar of experience: the account's, or that of the run.</summary>
public sealed partial class PlayerLevelExpAnimationCtrl : ComponentBase
{
    public Label TextPlayerLevel = null!;
    public Slider SliderExp = null!;
    public Label? TextExp;
    public bool BattleLevelFlag = true;

    /// <summary>Outside a run, the run's level is the first, with no experience.</summary>
    public int GetPlayerLevel() =>
        BattleLevelFlag ? PanelEventSelectCtrl.Instance?.GetBattleExpLevel() ?? 1 : MockDb.GetPlayersBean().level;

    public long GetPlayerExp() => BattleLevelFlag ? PanelEventSelectCtrl.Instance?.GetBattleExp() ?? 0 : MockDb.GetPlayersBean().exp;

    /// <summary>Shows what the player has now.</summary>
    public void RefreshPlayerLevel() => RefreshPlayerLevel(GetPlayerLevel(), GetPlayerExp());

    /// <summary>Shows a level and moves the bar. A level that the table lacks leaves the bar as it is.</summary>
    public void RefreshPlayerLevel(int level, long exp)
    {
        TextPlayerLevel.Text = level.ToString(CultureInfo.InvariantCulture);
        if (ExpToLeave(level) is not { } needed) return;

        SliderExp.StopTweens();
        if (ExpToLeave(level + 1) == null)
        {
            TextExp?.Text = LanguageTextManager.GetText(LanguageKeysConst.ui_text_hint_already_max_level) ?? "";
            SliderExp.Value = 1;
            return;
        }
        TextExp?.Text = FormattableString.Invariant($"{exp}/{needed}");
        SliderExp.TweenSlider(needed > 0 ? (float)exp / needed : 1, .25f);
    }

    protected override void OnWake() => Listen(ZolmEvent.RoleLevelExpChanged, HandleLevelChanged);

    protected override void OnEnable() => RefreshPlayerLevel();

    void HandleLevelChanged(EventData data) => RefreshPlayerLevel();

    long? ExpToLeave(int level) =>
        BattleLevelFlag ? LevelBattleConfTable.Instance?.GetRecord(level)?.Exp : LevelConfTable.Instance?.GetRecord(level)?.Exp;
}
