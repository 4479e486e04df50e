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
            case (OperSkillChooseZhuJue, [var count, .. var quality]): home.ShowUIChooseSkillByZhuJue(Draw(count, quality), 1); break;
            case (OperSkillChooseByMeet, [var count, .. var quality]): home.ShowUIChooseSkillByMeet(Draw(count, quality)); break;
            case (OperSkillGetByMeetCost, [var price, .. var quality]): home.ShowUIChooseSkillByMeetCost(price, Draw("1", quality)); break;
            case (BigTurnTable, [var punishes, ..]): home.ShowBigTurnTableUI(Number(punishes) == 1); break;
            case (OperSkillGotAllByChest, [var chest, var count, .. var quality]):
                home.ShowUIGetSkillsByChest(Number(chest), Draw(count, quality), gotDirectly: true);
                break;
            case (BattleEliteRewardBoxDrop, [var glow, var chest, var count, var quality, ..]):
                home.ShowChestFindTreasurePanel(Number(glow), Number(chest), Draw(count, quality), gotDirectly: true);
                break;
            case (ExecuteSkillByChestDrop, [var chest, var skill, ..]):
                home.ShowUIGetSkillsByChest(Number(chest), [Number(skill)], gotDirectly: true);
                break;
            case (MonsterComing, _): home.DoStartBattle(); break;
            case (BagWeaponSupplyChoose, _):
                home.ShowBuZhenUIShop(enterShop: false, enterShopAndRefreshItems: true);
                home.ShowSupplyUI();
                break;
            case (BagWeaponSupplySuperSupply, _): home.ShowSuperSupply(); break;
            default: return false;
        }
        return true;
    }
}
