/*
 * Contract for an account deletion request, answered through a callback taking an int and a
 * string.
 */
namespace ZV.Network;

public interface IContentsSender
{
    void ReqAccountDelete(
        string appID,
        string dID,
        string playerID,
        string playerToken,
        int loginKey,
        long accountIDX,
        Action<int, string> callback
    );
}
