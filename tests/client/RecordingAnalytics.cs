namespace Pip.Tests;

/// <summary>Keeps each report as a line: its name, then its parameters with texts in quotes and floats marked.</summary>
sealed class RecordingAnalytics : IAnalyticsSdk
{
    public List<string> Lines { get; } = [];

    public AnalyticsProfile? Profile { get; private set; }

    public void Start(string appId, string channel, string deviceId) => Lines.Add($"start '{appId}' {channel} {deviceId}");

    public void Register(string profileId, AnalyticsProfile profile) => Keep($"register {profileId}", profile);

    public void Login(string profileId, AnalyticsProfile profile) => Keep($"login {profileId}", profile);

    public void UpdateProfile(AnalyticsProfile profile) => Keep("profile", profile);

    public void SendEvent(string name, IReadOnlyDictionary<string, object> parameters) =>
        Lines.Add(string.Join(' ', [name, .. parameters.Select(parameter => $"{parameter.Key}={Show(parameter.Value)}")]));

    static string Show(object value) => value switch
    {
        string text => $"'{text}'",
        float number => $"{number}f",
        _ => $"{(int)value}",
    };

    void Keep(string line, AnalyticsProfile profile)
    {
        Lines.Add(line);
        Profile = profile;
    }
}
