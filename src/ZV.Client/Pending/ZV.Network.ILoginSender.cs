/*
 * Contract for writing account flags; all flags share one byte, so at most eight bits.
 */
namespace ZV.Network;

public interface ILoginSender
{
    void ReqWriteAccountFlag(
        string token,
        string appID,
        string dID,
        long nPlayerID,
        byte flags,
        Action<SharedWeb.ResWriteAccountFlag> callback
    );
}
