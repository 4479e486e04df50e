using System.Text.Json;

namespace Zolm.Role;

/// <summary>The signed-in player: profile, settings and tasks, as the last login and the pushes since have left them.</summary>
/// <remarks>In "Zolm" namespaces, write <c>using Zolm.Role;</c> below the namespace line, or the name means the namespace.</remarks>
public sealed partial class Role
{
    static readonly JsonSerializerOptions Json = new() { IncludeFields = true };
    static readonly PerWorld<bool> usedFreeChangeName = new();

    public long id;
    public long account;
    public string name = "";
    public int level;

    /// <summary>The experience within the level.</summary>
    public int exp;

    /// <summary>The code of the hero whose head stands for the player.</summary>
    public string head = "";

    public string headFrame = "";

    /// <summary>The item id of the title.</summary>
    public string chenHao = "";

    /// <summary>The id that is shown to people.</summary>
    public string idAlias = "";

    public int dailyDungeonPassState;

    readonly Dictionary<string, string> _settingDict = [];

    /// <summary>What was set here, until a login shows that the server has it: a request can be lost with its link.</summary>
    readonly Dictionary<string, string> unconfirmedSettings = [];

    readonly Dictionary<string, ProtoPlayerTaskItemRecord> _taskDataDict = [];

    public static Role MyRole => World.Current.Of<Role>();

    public static ref bool UsedFreeChangeName => ref usedFreeChangeName.Value;

    /// <summary>Takes a login's profile and tasks in place of the old ones; its settings are laid over those that are held.</summary>
    /// <exception cref="ArgumentException">The reply has no profile; nothing is changed.</exception>
    public void SinkData(PlayerEnterGameResp resp)
    {
        var profile = resp.PlayerInfo ?? throw new ArgumentException("The enter-game reply holds no player.", nameof(resp));
        id = profile.PlayerId;
        account = profile.Account;
        name = profile.Name;
        level = profile.Level;
        exp = profile.Exp;
        head = profile.Head;
        headFrame = profile.HeadKuang;
        chenHao = profile.ChenHaoItemId;
        idAlias = profile.IdAlias;
        UsedFreeChangeName = profile.UsedFreeChangeName;

        _taskDataDict.Clear();
        UpdateTaskData(resp.TaskData, notifyTaskFinishedHint: false);

        foreach (var setting in resp.SettingData?.Record ?? [])
        {
            PutSettingFromServer(setting.Key, setting.Value);
            if (unconfirmedSettings.GetValueOrDefault(setting.Key) == setting.Value) unconfirmedSettings.Remove(setting.Key);
        }
        foreach (var (key, value) in unconfirmedSettings.ToList()) AddSettingAndPushToServer(key, value);
    }

    /// <summary>Sets a setting without telling the server.</summary>
    public void PutSettingFromServer(string key, string val) => _settingDict[key] = val;

    public string GetSettingOrDefault(string key, string defaultVal) => _settingDict.GetValueOrDefault(key, defaultVal);

    /// <summary>The value stands here whether or not the request arrives.</summary>
    public void AddSettingAndPushToServer(string key, string val)
    {
        _settingDict[key] = unconfirmedSettings[key] = val;
        SocketManager.SendReq(new ProtoSetPlayerSettingDataRecordReq { Key = key, Value = val });
    }

    /// <summary>Keeps the records themselves, each in place of the one with its task id.</summary>
    public void UpdateTaskData(ProtoPlayerTaskData? taskData, bool notifyTaskFinishedHint)
    {
        if (taskData is not { TaskItem.Count: > 0 }) return;
        foreach (var task in taskData.TaskItem) _taskDataDict[task.TaskId] = task;
        if (notifyTaskFinishedHint) EventManager.FireEvent(ZolmEvent.ForceRefreshMainTaskState);
    }

    public override string ToString() => JsonSerializer.Serialize(this, Json);
}
