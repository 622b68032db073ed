/*
 * Brings server notices to the player: free text goes to the chat's notice line, numbered messages
 * to the current scene's feed, and kill reports to Logic.Alliance.
 */
using Shared;

namespace ZV.Network;

// What the server has to tell the player.
public sealed partial class GameReceiver
{
    public bool SendMngNotice(string notice) => ChatReceiver.ShowNotice(notice, onNoticeLine: true);

    /// <summary>
    /// Returns false when there is no current scene or it has no SystemMsgDeliverer; the message is
    /// then dropped, not queued.
    /// </summary>
    public bool Send_SystemMsgInfo(int messageID)
    {
        var feed = Here?.SystemMsgDeliverer;
        feed?.PushMessage(messageID);
        return feed is not null;
    }

    public bool Send_MapBuffNoticeMessage(int messageID) => Send_SystemMsgInfo(messageID);

    /// <summary>
    /// The three byte kinds are cast without a range check.
    /// </summary>
    public void Send_SystemMessage_PVP(
        byte killType,
        string heroName,
        byte lossType,
        int points,
        byte warType,
        int warPoints
    ) =>
        Logic.Alliance.Received_SystemMessagePVP(
            (PVP_KillType)killType,
            heroName,
            (PvP_LossPointType)lossType,
            points,
            (PvP_WarPointType)warType,
            warPoints
        );

    public void Send_SystemMessage_RankerKill(string killer, string victim) =>
        Logic.Alliance.Received_SystemMessageRankerKill(killer, victim);
}
