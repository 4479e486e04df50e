using System.Text.Json.Serialization;

namespace Zolm.Logic.Ui.MockServer;

/// <summary>One stored record of the warehouse.</summary>
public sealed class PlayerItemsBean
{
    public long id;
    public int itemId;
    public int itemCategory;
    public int itemLevel = 1;
    public long count;
    public string? extraData;
    /// <summary>Of a hero, like <see cref="normalLevel"/>.</summary>
    public int starLevel;
    public int normalLevel;
    /// <summary>The amount last granted or consumed.</summary>
    public long tempChangeVo;
    /// <summary>A remote server's id for it, and the count that it last told. See <see cref="SharedPurse"/>.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingDefault)]
    public long serverId;
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingDefault)]
    public long serverCount;
    /// <summary>What it has taken back that was spent already, and that counts against what it gives next.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingDefault)]
    public long serverDebt;
}
