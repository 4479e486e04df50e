namespace Zolm.Logic;

/// <summary>The last login, in the secret store, so that the next needs no login server.</summary>
static class LoginCache
{
    const string AccountIdKey = "accountId";
    const string TokenKey = "token";
    const string EncryptKeyKey = "encryptKey";
    const string GameServerKey = "LastLoginGameServer";

    static readonly IReadOnlyList<string> Keys = [AccountIdKey, TokenKey, EncryptKeyKey, GameServerKey];

    public static bool IsComplete => Keys.All(key => Read(key) != "");

    public static string AccountId => Read(AccountIdKey);

    public static string Token => Read(TokenKey);

    /// <summary>As "host:port".</summary>
    public static string GameServer => Read(GameServerKey);

    public static void CacheLastLoginAccountData(AuthRespDto account)
    {
        SecretStore.Set(AccountIdKey, account.accountId);
        SecretStore.Set(TokenKey, account.accessToken);
        SecretStore.Set(EncryptKeyKey, account.key);
    }

    public static void CacheLastLoginGameServerData(string? serverAddress) => SecretStore.Set(GameServerKey, serverAddress);

    public static void Clear()
    {
        foreach (var key in Keys) SecretStore.Delete(key);
    }

    static string Read(string key) => SecretStore.Get(key) ?? "";
}
