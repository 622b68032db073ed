/*
 * Posts a signed form for each chat line to the configured monitoring address. `SendChatLog`
 * builds the form and starts a coroutine that sends it, and a failure is only logged, with no
 * retry. Requests under way are kept in `_posts` so that destroying the object can abort them.
 */
using System.Collections;
using System.Net;
using System.Security.Cryptography;
using System.Text;

namespace ZV;

/// <summary>
/// Reports the player's sent lines to the chat-monitoring service, where one is configured. Nothing waits for it.
/// </summary>
public sealed class ChatLogMonitoringManager : SingletonMB<ChatLogMonitoringManager>
{
    private const int os = 1;

    private readonly List<HttpRequest> _posts = [];

    private static string serverUrl => Config.ChatLogServerUrl;
    private static string appId => Config.ChatLogAppId;
    private static string serverKey => Config.ChatLogServerKey;

    public static string CreateMD5(string input) =>
        Convert.ToHexStringLower(MD5.HashData(Encoding.ASCII.GetBytes(input)));

    public static int GetTimestamp() => Utility.UnixNow;

    public void SendChatLog(
        string userId,
        string serverId,
        string roleName,
        string roleId,
        string ip,
        string channel,
        string chatUserId,
        string chatRoleName,
        string chatRoleId,
        string content
    )
    {
        if (string.IsNullOrEmpty(serverUrl))
            return;

        // Read once, because the signature hashes the same time that the form carries; a second
        // reading could fall in the next second and no longer match.
        var time = GetTimestamp();
        (string Name, object Value)[] form =
        [
            ("appId", appId),
            ("userId", userId),
            ("serverId", serverId),
            ("roleName", roleName),
            ("roleId", roleId),
            ("ip", ip),
            ("channel", channel),
            ("os", os),
            ("time", time),
            ("chatTime", time),
            ("chatUserId", chatUserId),
            ("chatRoleName", chatRoleName),
            ("chatRoleId", chatRoleId),
            ("content", content),
            ("sign", CreateMD5($"{userId}{serverId}{roleId}{time}{serverKey}")),
        ];
        // Each value is encoded, so an ampersand or equals sign in a chat line cannot break the
        // form into extra fields.
        StartRoutine(
            SendChatRequest(
                string.Join('&', form.Select(field => $"{field.Name}={WebUtility.UrlEncode($"{field.Value}")}"))
            )
        );
    }

    protected override void OnDestroy()
    {
        // Aborts the requests first, since no coroutine will be left to see them through.
        _posts.ForEach(post => post.Abort());
        base.OnDestroy();
    }

    private IEnumerator SendChatRequest(string form)
    {
        var post = HttpRequest.Post(serverUrl, form, "application/x-www-form-urlencoded");
        _posts.Add(post);
        // The routine resumes here once the request has ended, whether it succeeded or not, so the
        // entry is removed in both cases.
        yield return post.Send();

        _posts.Remove(post);
        if (post.IsNetworkError || post.IsHttpError)
            Logger.error("채팅 로그 Post 에러 : {0}", post.Error);
    }
}
