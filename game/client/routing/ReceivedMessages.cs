using Google.Protobuf;
using Google.Protobuf.Reflection;

namespace Velk.Net;

/// <summary>What a remote server sends is checked once, here.</summary>
static class ReceivedMessages
{
    /// <summary>
    /// Whether a message lacks what it is there to bring. Such a one changes nothing: it would blank what the client knows. Lists aren't
    /// named here that may be empty in earnest, like those of the mails; the first warehouse of a new player may be, too.
    /// </summary>
    /// <param name="isFirst">None of its kind has come before.</param>
    public static bool IsEmpty(IMessage message, bool isFirst) => message is
        PlayerEnterGameResp { PlayerInfo: null }
        or ProtoBackpackDataRes { BackpackData: null }
        or ProtoBackpackStartNewBattleRes { BackpackData: null }
        or ProtoBackpackGiveUpOngoingBattleRes { BackpackData: null }
        or ProtoBackpackBattleResultNotifyRes { Result: null, BackpackData: null }
        or ProtoSwitchBackpackClassRes { BackpackData: null }
        or ProtoClaimPVEStageRewardRes { StageRewardInfo: null }
        or ProtoNotifyPVEStageRewardInfoUpdatedReq { StageRewardInfo: null }
        or ProtoClaimMailAttachmentRes { MailId: 0 }
        or ProtoNotifyPlayerLevelExpChangeRes { NowLevel: 0 }
        or ProtoDoUpgradeLevelRes { HeroUniqueId: 0, HeroCode: 0, Level: 0 }
        or ProtoDoUpgradeStarLevelRes { HeroUniqueId: 0, HeroCode: 0, StarLevel: 0 }
        or ProtoChangePlayerNameRes { Name: "" }
        or ProtoChangePlayerHeadImgRes { HeadId: "", HeadFrameItemId: "", ChenHaoItemId: "" }
        || (!isFirst && message is ProtoPlayerWarehouseRes { Items.Count: 0 });

    /// <summary>
    /// A run's record holds numbers as texts, which screens read in every frame. This empties each that is no number, wherever a run or an
    /// item for it lies in the message.
    /// </summary>
    public static void Mend(IMessage message)
    {
        switch (message)
        {
            case ProtoBackpackItem item:
                item.QianRuToObjectId = Checked<int>(item.QianRuToObjectId, nameof(item.QianRuToObjectId));
                return;
            case ProtoBackpackItemsData items:
                foreach (var item in items.Item) Mend(item);
                return;
            case ProtoBackpackData run:
                run.BattleMode = Checked<int>(run.BattleMode, nameof(run.BattleMode));
                run.Stamina = Checked<float>(run.Stamina, nameof(run.Stamina));
                run.PveMaxStageCode = Checked<int>(run.PveMaxStageCode, nameof(run.PveMaxStageCode));
                run.PveUsingStageCode = Checked<int>(run.PveUsingStageCode, nameof(run.PveUsingStageCode));
                break;
            case ProtoBackpackBattleResultNotifyRes { BackpackData.BackpackData: null } fight:
                fight.BackpackData = null;
                break;
        }
        foreach (var field in message.Descriptor.Fields.InDeclarationOrder())
            if (field.FieldType == FieldType.Message && field.Accessor.GetValue(message) is IMessage part) Mend(part);
    }

    static string Checked<T>(string text, string name) where T : INumber<T>
    {
        if (StringUtils.IsReadable<T>(text)) return text;
        EngineLog.Warning($"The run's {name} is no number, and counts as absent");
        return "";
    }
}
