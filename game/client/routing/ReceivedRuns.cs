using Google.Protobuf;
using Google.Protobuf.Reflection;

namespace Velk.Net;

/// <summary>A run's record holds numbers as texts, which screens read in every frame. What a server sends is checked once, here.</summary>
static class ReceivedRuns
{
    /// <summary>False for a reply that should bring a run and has none: whoever played on with that would be stuck.</summary>
    public static bool HasItsRun(IMessage message) => message is not
        (ProtoBackpackDataRes { BackpackData: null }
        or ProtoBackpackStartNewBattleRes { BackpackData: null }
        or ProtoSwitchBackpackClassRes { BackpackData: null });

    /// <summary>Empties each such text that is no number, wherever a run or an item for it lies in the message.</summary>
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
