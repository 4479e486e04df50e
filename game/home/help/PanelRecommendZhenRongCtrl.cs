/*
 * Lets the player pick one of five themes and one of its two lineups, and has ZhenRongViewCtrl
 * load the pick. A theme's button runs the whole chain: ShowSelectedMenu marks the theme,
 * ShowSelectedRecommend marks the lineup, and LoadRecommendZhenRong builds the name from the
 * fields menu and recommend. A lineup's button enters at the second step and keeps the theme.
 */
namespace Zolm.Logic.Ui;

/// <summary>Backpacks worth copying: five themes with two lineups each.</summary>
public sealed class PanelRecommendZhenRongCtrl : Component
{
    public const int MenuAttack = 0;
    public const int MenuCrit = 1;
    public const int MenuXiXue = 2;
    public const int MenuDu = 3;

    /// <summary>No item blinds, so this theme is about keeping foes away.</summary>
    public const int MenuZhiMang = 4;

    public const int Recommend1 = 0;
    public const int Recommend2 = 1;

    public Button ButtonMenuAttack = null!;
    public SceneObject ButtonMenuAttackSelectedGo = null!;
    public Button ButtonMenuCrit = null!;
    public SceneObject ButtonMenuCritSelectedGo = null!;
    public Button ButtonMenuXiXue = null!;
    public SceneObject ButtonMenuXiXueSelectedGo = null!;
    public Button ButtonMenuDu = null!;
    public SceneObject ButtonMenuDuSelectedGo = null!;
    public Button ButtonMenuZhiMang = null!;
    public SceneObject ButtonMenuZhiMangSelectedGo = null!;
    public Button ButtonRecommend1 = null!;
    public SceneObject ButtonRecommend1SelectedGo = null!;
    public Button ButtonRecommend2 = null!;
    public SceneObject ButtonRecommend2SelectedGo = null!;
    public BackPackZhenRongViewCtrl ZhenRongViewCtrl = null!;
    public LocalizationText TextAdvice = null!;

    int menu;
    int recommend;

    /// <summary>
    /// A theme's place in this list is its number, so the order must match the Menu constants. The
    /// list is built on first use and then kept, so the button fields must be filled by then.
    /// </summary>
    Theme[] Themes => field ??=
    [
        new("recgongji", ButtonMenuAttack, ButtonMenuAttackSelectedGo, LanguageKeysConst.ui_text_lineup_attack_advice),
        new("recbaoji", ButtonMenuCrit, ButtonMenuCritSelectedGo, LanguageKeysConst.ui_text_lineup_crit_advice),
        new("recxixue", ButtonMenuXiXue, ButtonMenuXiXueSelectedGo, LanguageKeysConst.ui_text_lineup_drain_advice),
        new("recdu", ButtonMenuDu, ButtonMenuDuSelectedGo, LanguageKeysConst.ui_text_lineup_poison_advice),
        new("reczhimang", ButtonMenuZhiMang, ButtonMenuZhiMangSelectedGo, LanguageKeysConst.ui_text_lineup_control_advice),
    ];

    /// <summary>Shows the theme's first lineup. An unknown number stands for the last theme.</summary>
    public void ShowSelectedMenu(int menuType)
    {
        // This comes before the lookups below, where an index outside the list would throw: 7
        // becomes 4, and so does -1.
        menu = menuType is >= MenuAttack and <= MenuZhiMang ? menuType : MenuZhiMang;
        // Records compare by value, and the differing ids let just one theme match.
        foreach (var theme in Themes) theme.Mark.SetActive(theme == Themes[menu]);
        TextAdvice.SetLanguageKey(Themes[menu].AdviceKey);
        ShowSelectedRecommend(Recommend1);
    }

    public void ShowSelectedRecommend(int chosen)
    {
        recommend = chosen;
        ButtonRecommend1SelectedGo.SetActive(chosen == Recommend1);
        // Any number but 0 counts as the second lineup, here as in the name that is loaded.
        ButtonRecommend2SelectedGo.SetActive(chosen != Recommend1);
        LoadRecommendZhenRong();
    }

    /// <summary>
    /// Both fields must be set before the call: menu 1 with recommend 0 gives "recbaoji1", and menu
    /// 3 with recommend 1 gives "recdu2".
    /// </summary>
    public void LoadRecommendZhenRong() =>
        ZhenRongViewCtrl.LoadZhenRong(Themes[menu].Id + (recommend == Recommend1 ? 1 : 2), localFile: false);

    protected override void OnWake()
    {
        // Each round has its own index, so each handler keeps the number of its own theme.
        foreach (var (index, theme) in Themes.Index()) theme.Button.Clicked.Add(() => ShowSelectedMenu(index));
        ButtonRecommend1.Clicked.Add(() => ShowSelectedRecommend(Recommend1));
        ButtonRecommend2.Clicked.Add(() => ShowSelectedRecommend(Recommend2));
    }

    protected override void OnStart() => ShowSelectedMenu(MenuAttack);

    sealed record Theme(string Id, Button Button, SceneObject Mark, string AdviceKey);
}
