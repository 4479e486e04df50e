/*
 * Lets the player type another name, checks it here and sends it to the server. Both buttons lead
 * to the same ChangeName, and OnUIStart shows just one of them, depending on
 * Role.UsedFreeChangeName. Nothing local changes when the request leaves: TakeName writes the name
 * and the flag into Role from the server's reply, and then closes the panel.
 */
namespace Zolm.Logic.Ui;

using Zolm.Role;

/// <summary>Asks the server for another name. The first change is free.</summary>
public sealed class UIPanelChangePlayerName : UIPanelLogic
{
    const int ShortestName = 2;
    const int LongestName = 7;

    public Transform root = null!;
    public Button ButtonClose = null!;
    public Label TextCurrentName = null!;
    public InputField InputFieldPlayerName = null!;
    public Button ButtonFree = null!;
    public Button ButtonChange = null!;
    public Label TextChangeCostDiamond = null!;

    // After the free change, the second tap of a double tap would be paid for.
    readonly TapPause pause = new(seconds: 1, typeof(ProtoChangePlayerNameRes));

    /// <summary>
    /// While the free change is unused the left side is already true, so the purse isn't consulted
    /// and the price doesn't matter.
    /// </summary>
    static bool IsAffordable =>
        !Role.UsedFreeChangeName || Purse.CanPayServer((ItemCategoryConf.Item, ItemConf.Money, GetChangeNameCostDiamonds()));

    public static int GetChangeNameCostDiamonds() => ConstConfTable.GetInt(ConstConf.ChangePlayerNameCostDiamonds);

    public override void OnUIAwake()
    {
        CloseOn(ButtonClose);
        ButtonFree.Clicked.Add(ChangeName);
        ButtonChange.Clicked.Add(ChangeName);
        Listen<ProtoChangePlayerNameRes>(TakeName);
    }

    public override void OnUIStart()
    {
        PopIn(root);
        TextCurrentName.Text = Role.MyRole.name;
        ButtonFree.SceneObject.SetActive(!Role.UsedFreeChangeName);
        ButtonChange.SceneObject.SetActive(Role.UsedFreeChangeName);
        TextChangeCostDiamond.Text = LanguageTextManager.GetText(LanguageKeysConst.ui_text_rename_for, GetChangeNameCostDiamonds()) ?? "";
    }

    /// <summary>
    /// Refreshed each frame, so the look follows a purse that changes while the panel is open. The
    /// refusal itself is made in ChangeName.
    /// </summary>
    public override void OnUIUpdate() => UiUtil.UpdateButtonImageGrayIfNeeded(ButtonChange, !IsAffordable);

    /// <summary>Sends the name as it was typed, or says what is wrong.</summary>
    public void ChangeName()
    {
        var name = InputFieldPlayerName.Text;
        // Both bounds are inclusive: lengths 2 to 7 pass, 1 and 8 are refused. Length counts
        // UTF-16 units, so a character outside the basic plane, such as most emoji, counts as two.
        // The pause is tried last, so that a refused name doesn't start it.
        if (name.Length < ShortestName) UiUtil.ShowRefusalOfKey(LanguageKeysConst.ui_text_player_name_less_than_two_chars);
        else if (name.Length > LongestName) UiUtil.ShowRefusalOfKey(LanguageKeysConst.ui_text_player_name_greater_than_seven_chars);
        else if (!IsAffordable) UiUtil.ShowShortage(ItemConf.Money, GetChangeNameCostDiamonds());
        else if (pause.TryBegin()) UiUtil.AskServer(new ProtoChangePlayerNameReq { Name = name, LanguageCategory = "1" });
    }

    static void TakeName(ProtoChangePlayerNameRes reply)
    {
        (Role.UsedFreeChangeName, Role.MyRole.name) = (reply.UsedFreeChangeName, reply.Name);
        UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_hint_player_name_change_success);
        UIManager.CloseUI<UIPanelChangePlayerName>();
    }
}
