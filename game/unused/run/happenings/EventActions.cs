using static zolm.confapi.EventButtonLogicType;

namespace Zolm.Logic.Ui.Battle;

/// <summary>Carries out the actions of an event, each written as its code and its arguments with colons between them.</summary>
sealed class EventActions(UIBackPackBattleRoundHome home, Action<string> applySkill)
{
    /// <summary>A battle or a supply is the last action that counts.</summary>
    public void Run(IEnumerable<string> entries)
    {
        foreach (var entry in entries)
        {
            var parts = entry.Split(':');
            var code = (EventButtonLogicType)StringUtils.ToInt32(parts[0]);
            if (!TryRun(code, parts[1..]) && Enum.IsDefined(code)) LogUtil.Error("The event's action \"{0}\" lacks arguments", entry);
            if (code is MonsterComing or BagWeaponSupplyChoose or BagWeaponSupplySuperSupply) return;
        }
    }

    static int Number(string text) => StringUtils.ToInt32(text);

    static List<int> Draw(string count, params string[] quality) =>
        SkillDraw.Of(Number(count), quality: quality is [not "" and var given, ..] ? Number(given) : null);

    bool TryRun(EventButtonLogicType code, string[] arguments)
    {
        switch (code, arguments)
        {
            case (ExecuteSkill, _): Array.ForEach(arguments, applySkill); break;
            case (OperSkillChooseZhuJue, [var count, .. var quality]): home.Events.OfferChoices(Draw(count, quality), 1); break;
            case (OperSkillChooseByMeet, [var count, .. var quality]):
                home.SkillSelectCtrlMeet.ShowUIChooseSkillByMeet(Draw(count, quality));
                break;
            case (OperSkillGetByMeetCost, [var price, .. var quality]):
                home.SkillSelectCtrlMeetCost.ShowUIChooseSkillByMeetCost(price, Draw("1", quality));
                break;
            case (BigTurnTable, [var punishes, ..]): home.BigTurnTableCtrl.Show(Number(punishes) == 1); break;
            case (OperSkillGotAllByChest, [var chest, var count, .. var quality]):
                home.Events.OpenChest(Number(chest), Draw(count, quality));
                break;
            case (BattleEliteRewardBoxDrop, [var glow, var chest, var count, var quality, ..]):
                home.ChestFindTreasureCtrl.ShowUI(home, Number(glow), Number(chest), Draw(count, quality), gotDirectly: true);
                break;
            case (ExecuteSkillByChestDrop, [var chest, var skill, ..]): home.Events.OpenChest(Number(chest), [Number(skill)]); break;
            case (MonsterComing, _): home.Course.BeginBattle(); break;
            case (BagWeaponSupplyChoose, _):
                home.Layout.ShowShop(withBox: false);
                home.Events.ShowSupply();
                break;
            case (BagWeaponSupplySuperSupply, _): home.Events.ShowSuperSupply(); break;
            default: return false;
        }
        return true;
    }
}
