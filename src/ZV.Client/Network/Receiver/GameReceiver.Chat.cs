/*
 * Relays emotions to Logic.SocialAction and applies changes to the player's chat rights.
 */
using Shared;
using ZV.UI;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void Send_UsedEmotion(int emotionID, int unitIdx) =>
        Logic.SocialAction.SendUsedSocialAction(emotionID, unitIdx);

    public void Send_ChangeChatState(ChatState state, int banEndTime)
    {
        // Skipped when there is no hero data yet, while the ban's end time is stored regardless.
        MyHeroData?.ChatState = (byte)state;
        Me.ChatBanEndTimestamp = banEndTime;
        WorldScreen.Window(WinID.Chatting)?.Close(false);
    }
}
