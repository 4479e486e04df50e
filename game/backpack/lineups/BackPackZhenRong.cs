using System.Text.Encodings.Web;
using System.Text.Json;

namespace ScriptsGame.Util;

/// <summary>A saved arrangement, as its JSON text has it. What lies in the storage box is no part of it.</summary>
public sealed class BackPackZhenRong
{
    static readonly JsonSerializerOptions Json =
        new() { IncludeFields = true, WriteIndented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public List<BackPackZhenRongItem>? items;
    public string? stageId;
    public string? comments;

    public static BackPackZhenRong Of(ProtoBackpackItemsData records, string stageId, string comments) =>
        new() { items = [.. records.Item.Where(IsPacked).Select(BackPackZhenRongItem.Of)], stageId = stageId, comments = comments };

    /// <summary>A text that is no lineup is logged, and gives none.</summary>
    public static BackPackZhenRong? Parse(string text)
    {
        try
        {
            if (JsonSerializer.Deserialize<BackPackZhenRong>(text, Json) is { items: not null } lineup) return lineup;
            LogUtil.Error("The text is no lineup: it has no items");
        }
        catch (JsonException failure)
        {
            LogUtil.Error($"The text is no lineup: {failure.Message}");
        }
        return null;
    }

    public string ToJson() => JsonSerializer.Serialize(this, Json);

    public ProtoBackpackItemsData ToRecords() =>
        new() { Item = { (items ?? []).OfType<BackPackZhenRongItem>().Select(item => item.ToRecord()).Where(IsPacked) } };

    static bool IsPacked(ProtoBackpackItem record) => record is not { SpaceIndex: < 0, TakeUpGeZi.Count: 0, QianRuToObjectId: "" };
}
