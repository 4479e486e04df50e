using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Velk.Util;

/// <summary>Gets the reply, or null when the network or the server failed.</summary>
public delegate void HttpResponseObjectHandler<in T>(T? response) where T : class;

/// <summary>Posts that are answered with JSON. Their bodies hold tokens and the device id, so no log line shows a body.</summary>
public sealed partial class HttpUtil : SingletonComponent<HttpUtil>
{
    internal const string JsonType = "application/json";

    /// <summary>Callers keep their own, shorter time; this only frees a request that nobody waits for any more.</summary>
    internal const float PatienceSeconds = 120;

    static readonly JsonSerializerOptions Json = new()
    {
        PropertyNameCaseInsensitive = true,
        NumberHandling = JsonNumberHandling.AllowReadingFromString,
    };

    public void PostForJson<T>(string url, object reqObject, HttpResponseObjectHandler<T>? responseHandler) where T : class =>
        StartTask(PostForJsonTask(url, reqObject, responseHandler));

    public IEnumerator PostForJsonTask<T>(string url, object reqObject, HttpResponseObjectHandler<T>? responseHandler) where T : class =>
        PostForResponseJsonObject(url, JsonSerializer.Serialize(reqObject, Json), JsonType, responseHandler);

    /// <summary>A reply that is no JSON for <typeparamref name="T"/> is logged and doesn't reach the handler.</summary>
    public IEnumerator PostForResponseJsonObject<T>(
        string url, string reqContent, string contentType, HttpResponseObjectHandler<T>? responseHandler) where T : class
    {
        LogUtil.Debug($"{url} => req");
        using var request = WebRequest.Post(url, Encoding.UTF8.GetBytes(reqContent), contentType, PatienceSeconds);
        yield return request;

        if (request.Error != null)
        {
            EngineLog.Error($"{url}, error: => {request.Error}");
            responseHandler?.Invoke(null);
            yield break;
        }
        LogUtil.Debug($"{url} => res: {request.Bytes.Length} bytes");
        if (responseHandler != null && TryRead(request, typeof(T), out var response)) responseHandler((T?)response);
    }

    internal static bool TryRead(WebRequest request, Type replyType, out object? response)
    {
        try
        {
            // Unlike the reader of bytes, the reader of streams skips a byte order mark.
            response = JsonSerializer.Deserialize(new MemoryStream(request.Bytes), replyType, Json);
            return true;
        }
        catch (JsonException failure)
        {
            // The failure's own message quotes the reply.
            EngineLog.Error($"{request.Url}, error: => the reply is no {replyType.Name} from byte {failure.BytePositionInLine} on");
            response = null;
            return false;
        }
    }
}
