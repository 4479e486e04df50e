namespace ScriptsGame.DataService;

/// <summary>The dungeon's maps, for a server that has a dungeon. No screen shows one.</summary>
public sealed class DungeonMapDataService : SingletonComponent<DungeonMapDataService>
{
    public ProtoQueryAllDungeonMapDataRes? LatestProtoQueryAllDungeonMapDataRes { get; private set; }

    public void GetCurrentDungeonMapData() => SocketManager.SendReq(new ProtoGetCurrentDungeonMapDataReq());

    protected override void OnWake() =>
        ZolmDataResponse.AddCallback<ProtoQueryAllDungeonMapDataRes>(reply => LatestProtoQueryAllDungeonMapDataRes = reply);
}
