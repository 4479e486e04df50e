namespace Velk.Util;

public sealed partial class HttpUtil
{
    internal const string FormType = "application/x-www-form-urlencoded";

    public void PostForFormUrlEncoded<T>(string url, string req, HttpResponseObjectHandler<T>? responseHandler) where T : class =>
        StartTask(PostForFormUrlEncodedTask(url, req, responseHandler));

    public IEnumerator PostForFormUrlEncodedTask<T>(string url, string req, HttpResponseObjectHandler<T>? responseHandler)
        where T : class => PostForResponseJsonObject(url, req, FormType, responseHandler);
}
