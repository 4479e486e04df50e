namespace ScriptsGame.DataService;

/// <summary>A place for the result of a fight between heroes. No screen shows one.</summary>
public sealed class FightDataService : SingletonComponent<FightDataService>
{
    public ProtoFightResultRes? LatestFightResultRes { get; set; }
}
