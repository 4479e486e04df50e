namespace zolm.confapi;

/// <summary>Fills <see cref="AppProperty"/>. It reads the two files by itself, since the hot update needs them before any table.</summary>
public sealed class AppPropertyProvider : SingletonComponent<AppPropertyProvider>
{
    /// <summary>The class of a channel's property table, or null.</summary>
    public static Type? GetGameChannelDataTableType(string channelId) =>
        ConfTableRegistry.LoadList.FirstOrDefault(
            type => type.Name == $"{ZolmBuildSetting.GAME_CHANNEL_DATA_TABLE_PREFIX}{channelId}ConfTable");

    /// <summary>
    /// Loads the official channel's properties and lays this build's over them. If neither gives any, it logs an error and
    /// <see cref="AppProperty.Ready"/> stays unset, so that the next call tries again.
    /// </summary>
    public IEnumerator Init()
    {
        if (AppProperty.Ready) yield break;
        if (!AssetManager.Instance.Inited) yield return AssetManager.Instance.Initialize(ResourcePathPriorityType.InAppPathPriority);

        var properties = new Dictionary<string, PropertyObject>();
        yield return LoadGameChannelPropertyData(ZolmBuildSetting.OfficialChannelId, properties);
        yield return LoadGameChannelPropertyData(AppChannelConst.ChannelId, properties);
        if (properties.Count > 0) AppProperty.AddProperties(properties);
        else EngineLog.Error($"No app properties in the channels {ZolmBuildSetting.OfficialChannelId} and {AppChannelConst.ChannelId}");
    }

    /// <summary>Puts a channel's properties into the map, each replacing the whole property of its name.</summary>
    public IEnumerator LoadGameChannelPropertyData(string channelId, Dictionary<string, PropertyObject> properties)
    {
        if (GetGameChannelDataTableType(channelId) is not { } tableType)
        {
            EngineLog.Error($"Not found channel define table data type: {channelId}");
            yield break;
        }

        var loader = AssetLoader.LoadAsync<TextAsset>(ConfTable.AssetPath(tableType))!;
        yield return loader;
        try
        {
            if (loader.Asset is not TextAsset file) yield break;
            foreach (var row in ConfJson.Read(tableType, file.Bytes).Rows.Cast<GameChannelPropertyConf>())
                properties[row.Name] = new PropertyObject(row.Name, row.StringValue, row.IntValue, row.FloatValue);
        }
        catch (ConfTableException failure)
        {
            EngineLog.Error(failure.Message);
        }
        finally
        {
            loader.Release();
        }
    }
}
