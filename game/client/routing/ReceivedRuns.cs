using Google.Protobuf;
using Google.Protobuf.Reflection;

namespace Velk.Net;

/// <summary>A run's record holds numbers as texts, which screens read in every frame. What a server sends is checked once, here.</summary>
static class ReceivedRuns
{
    /// <summary>Empties each such text that is no number, wherever a run lies in the message.</summary>
    public static void Mend(IMessage message)
    {
        if (message is ProtoBackpackData run)
        {
            Mend(run);
            return;
        }
        foreach (var field in message.Descriptor.Fields.InDeclarationOrder())
            if (field.FieldType == FieldType.Message && field.Accessor.GetValue(message) is IMessage part) Mend(part);
    }

    static void Mend(ProtoBackpackData run)
    {
        run.BattleMode = Checked<int>(run.BattleMode, nameof(run.BattleMode));
        run.Stamina = Checked<float>(run.Stamina, nameof(run.Stamina));
        run.PveMaxStageCode = Checked<int>(run.PveMaxStageCode, nameof(run.PveMaxStageCode));
        run.PveUsingStageCode = Checked<int>(run.PveUsingStageCode, nameof(run.PveUsingStageCode));
        foreach (var item in run.BackpackItems?.Item ?? [])
            item.QianRuToObjectId = Checked<int>(item.QianRuToObjectId, nameof(item.QianRuToObjectId));
    }

    static string Checked<T>(string text, string name) where T : INumber<T>
    {
        if (StringUtils.IsReadable<T>(text)) return text;
        EngineLog.Warning($"The run's {name} is no number, and counts as absent");
        return "";
    }
}
