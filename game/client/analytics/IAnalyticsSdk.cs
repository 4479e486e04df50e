namespace Zolm.Logic;

/// <summary>What the game needs of an analytics service.</summary>
public interface IAnalyticsSdk
{
    /// <summary>Once a run, before all else. Sessions go on while the game is in the background.</summary>
    void Start(string appId, string channel, string deviceId);

    void Register(string profileId, AnalyticsProfile profile);

    void Login(string profileId, AnalyticsProfile profile);

    void UpdateProfile(AnalyticsProfile profile);

    /// <param name="name">The event's name.</param>
    /// <param name="parameters">Texts, whole numbers and floats.</param>
    void SendEvent(string name, IReadOnlyDictionary<string, object> parameters);
}
