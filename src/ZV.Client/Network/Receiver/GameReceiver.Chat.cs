using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void Send_UsedEmotion(int emotionID, int unitIdx) =>
        Logic.SocialAction.SendUsedSocialAction(emotionID, unitIdx);

    public void Send_ChangeChatState(ChatState state, int banEndTime)
    {
        MyHeroData?.ChatState = (byte)state;
        Me.ChatBanEndTimestamp = banEndTime;
        UI.WorldScreen.Window(UI.WinID.Chatting)?.Close(false);
    }
}
