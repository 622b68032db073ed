using System.Net;
using System.Text.Json;

namespace ZV;

public static partial class Utility
{
    /// <summary>A JSON POST, not yet sent.</summary>
    /// <param name="timeout">In seconds; 0 is no limit.</param>
    public static HttpRequest MakeWebRequest(string url, string bodyJsonString, int timeout)
    {
        var request = HttpRequest.Post(url, bodyJsonString);
        request.Timeout = timeout;
        return request;
    }

    /// <summary>A GET that no cache on the way may answer, not yet sent.</summary>
    public static HttpRequest CreateUncachedRequest(string url)
    {
        var request = HttpRequest.Get(url);
        request.Headers["Cache-Control"] = "no-cache, no-store";
        return request;
    }

    public static bool CheckResponseCode(HttpRequest request) => request.StatusCode == (int)HttpStatusCode.OK;

    /// <summary>Null, with an error line, when the text holds no such record.</summary>
    public static T? GetObjectFromJson<T>(string? downloadText)
        where T : class?
    {
        try
        {
            return Network.WebJson.Read<T>(downloadText ?? "") ?? throw new JsonException();
        }
        catch (JsonException)
        {
            Logger.error("[WebPostRequest] Json에서 object 변환에 실패하였습니다.");
            return default;
        }
    }
}
