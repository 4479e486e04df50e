/*
 * Takes a login attempt on a remote server from its start to the request for the player's data.
 * StartLoginFlow tries AutoLoginByToken first and otherwise doLogin, whose two web replies fill
 * LoginCache. Both ways meet in DoAuthenticateReqToGameServer, which leaves a request for
 * HandleSocketOpened to send once the socket is open. The other half of the class owns the state
 * and the time limit, and its Fail chooses between another attempt and the dialog.
 */
using System.Globalization;
using System.Text.Json;
using Pip.Protocol;

namespace Zolm.Logic;

// One attempt on a remote server: account and area from the login server unless they are cached, then socket, token and player.
public sealed partial class GameLoginManager
{
    const int DevelopmentLoginPort = 18011;

    /// <summary>
    /// Stays set after it is sent, so that a socket that reopens authenticates again; Ask clears
    /// it.
    /// </summary>
    AuthenticateReq? SocketMainConnectedThenFirstSendMessage;

    /// <summary>The cached token is tried once in a row.</summary>
    bool _lastLoginByToken;

    static string FetchLoginServerUrl()
    {
        if (AppSetting.IsLocalPcDevelopmentMode()) return $"https://{AppSetting.GetLocalPcIp()}:{DevelopmentLoginPort}";
        // A null or empty manual address falls through to the channel's property.
        return AppSetting.GetManuallyLoginServerUrl() is { Length: > 0 } manual
            ? manual
            : AppProperty.GetString(GameChannelPropertyConf.LoginServerURL, "");
    }

    static string GetUserLoginId() => DeviceUtil.GetDeviceID();

    /// <summary>False when the login server has to be asked.</summary>
    bool AutoLoginByToken()
    {
        // With a complete cache, a first attempt uses the token, a second in a row asks the login
        // server, and a third may use the token again. A finished login resets the flag.
        _lastLoginByToken = LoginCache.IsComplete && !_lastLoginByToken;
        if (!_lastLoginByToken) return false;
        DoAuthenticateReqToGameServer();
        return true;
    }

    void doLogin()
    {
        var url = $"{FetchLoginServerUrl()}/auth/pc";
        if (!WebRequest.IsSafe(url))
        {
            FailToLink("Login failed: the login server is neither https nor on this machine");
            return;
        }
        ZolmLoginHttpUtil.authLogin(channel: null, GetUserLoginId(), url, DuringThisAttempt<ZolmAuthResp>(ProcessAuthResponse));
    }

    /// <summary>A late reply would close the socket of a newer attempt, or log in behind the dialog.</summary>
    HttpResponseObjectHandler<T> DuringThisAttempt<T>(HttpResponseObjectHandler<T> handler) where T : class
    {
        // Enter raises the count: a request made at 7 is ignored once a timeout has made it 8,
        // even if its reply is null.
        var asking = stateChanges;
        return response =>
        {
            if (asking == stateChanges) handler(response);
        };
    }

    void ProcessAuthResponse(ZolmAuthResp? response)
    {
        // Takes the first area offered. Missing account data, an empty list or a null first entry
        // fails too, and is logged as no open server.
        if (response is not { code: 0, data: { openServerList: [{ } area, ..] } account })
        {
            FailToLink(response switch
            {
                null => "Login failed: no valid response",
                { code: 0 } => "Login failed: no open server",
                _ => $"Login failed: code: {response.code}",
            });
            return;
        }
        LoginCache.CacheLastLoginAccountData(account);
        var url = $"{FetchLoginServerUrl()}/area/enter";
        var handler = DuringThisAttempt<ZolmAreaEnterResp>(ProcessEnterAreaResponse);
        ZolmLoginHttpUtil.doEnterArea(url, account.accountId, account.accessToken, area.serverId, handler);
    }

    void ProcessEnterAreaResponse(ZolmAreaEnterResp? response)
    {
        if (response is not { code: 0 })
        {
            FailToLink(response == null ? "Login failed: no valid enter area response" : $"Login failed: code {response.code}");
            return;
        }
        EngineLog.Info($"ProcessEnterAreaResponse >> {JsonSerializer.Serialize(response)}");
        LoginCache.CacheLastLoginGameServerData(response.data?.serverAddress);
        EngineLog.Info($"server addr: {MessageText.SafeName(LoginCache.GameServer)}");
        DoAuthenticateReqToGameServer();
    }

    void DoAuthenticateReqToGameServer()
    {
        // Must be set before connecting, as the opened socket sends whatever is here.
        SocketMainConnectedThenFirstSendMessage = new AuthenticateReq { ObjectId = LoginCache.AccountId, Token = LoginCache.Token };
        var port = 0;
        // "host:7000" gives port 7000 and "host:" gives 0; "host" has no second part and
        // "host:70:1" leaves "70:1", so both fail.
        if (LoginCache.GameServer.Split(':', 2) is [var host, var portText]
            && (portText == "" || int.TryParse(portText, CultureInfo.InvariantCulture, out port)))
        {
            Client.Connect(SocketId.Main, host, port);
        }
        else
        {
            FailToLink("Login failed: the game server's address is not host:port");
        }
    }

    void HandleSocketOpened(bool isFirstOpen)
    {
        EngineLog.Info(isFirstOpen ? "Connected to main server" : "Reconnected to main server");
        if (SocketMainConnectedThenFirstSendMessage is { } firstMessage)
        {
            ReportProgress(.5);
            SocketManager.SendReq(firstMessage);
        }
        else
        {
            EngineLog.Error($"Bug: not set first send message after socket {(isFirstOpen ? "connected" : "reconnected")} to 0");
            if (isFirstOpen) Fail(NoLinkKey);
        }
        ShowNetworkHint(false);
    }

    void HandleAuthenticateResp(AuthenticateResp resp)
    {
        EngineLog.Info($"==>process net response: {MessageText.Describe(resp)}");
        if (resp.Result == 0)
        {
            SocketManager.SendReq(new PlayerEnterGameReq());
            return;
        }
        // After a login through doLogin the flag is false, so the next attempt would otherwise
        // present the refused token again.
        ClearCachedLastLoginAccountData();
        Fail(RefusedKey);
    }

    void FailToLink(string logLine)
    {
        EngineLog.Error(logLine);
        Fail(NoLinkKey);
    }
}
