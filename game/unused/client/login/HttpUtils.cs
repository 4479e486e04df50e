using System.Text;
using System.Text.Json;
using WebUtility = System.Net.WebUtility;

namespace zolm.http;

/// <summary>The envelope of a reply whose refusals <see cref="HttpUtils.PostJsonForRestResponse"/> keeps from the handler.</summary>
public record ZolmHttpRestResponse(int code, string? msg);

/// <summary>Requests whose handler gets the reply's text unchecked: an error page, or nothing where no server answered.</summary>
public static class HttpUtils
{
    public static void GET(string url, Action<string> handler) => Await(WebRequest.Get(url, HttpUtil.PatienceSeconds), handler);

    public static void PostForm(string url, IReadOnlyDictionary<string, string> fields, Action<string> handler)
    {
        var pairs = fields.Select(field => $"{WebUtility.UrlEncode(field.Key)}={WebUtility.UrlEncode(field.Value)}");
        PostFormUrlEncodedJson(url, string.Join('&', pairs), handler);
    }

    /// <summary>Posts the text as it is, as a form.</summary>
    public static void PostFormUrlEncodedJson(string url, string text, Action<string> handler) =>
        Await(WebRequest.Post(url, Encoding.UTF8.GetBytes(text), HttpUtil.FormType, HttpUtil.PatienceSeconds), handler);

    public static void PostJson(string url, object body, Action<string> handler) => Await(StartJsonPost(url, body), handler);

    /// <summary>A reply that is a refusal, or no JSON for the type, is logged and doesn't reach the handler.</summary>
    public static void PostJsonForRestResponse(string url, object body, Type replyType, Action<object?> handler)
    {
        var request = StartJsonPost(url, body);
        Await(request, _ =>
        {
            if (!HttpUtil.TryRead(request, replyType, out var reply)) return;
            if (reply is ZolmHttpRestResponse { code: not 0 } refusal) EngineLog.Error($"Http rest error: {url} => code {refusal.code}");
            else handler(reply);
        });
    }

    // A body may hold a token, so the log gets its length only.
    static WebRequest StartJsonPost(string url, object body)
    {
        var json = JsonSerializer.SerializeToUtf8Bytes(body);
        EngineLog.Info($"JSON DATA: {json.Length} bytes");
        return WebRequest.Post(url, json, HttpUtil.JsonType, HttpUtil.PatienceSeconds);
    }

    static void Await(WebRequest request, Action<string> handler) => HttpUtil.Instance.StartTask(HandOver(request, handler));

    static IEnumerator HandOver(WebRequest request, Action<string> handler)
    {
        using (request) yield return request;
        handler(Encoding.UTF8.GetString(request.Bytes));
    }
}
