/*
 * Forwards social notices to the friend, party, mail and social action logic. Two methods do more
 * than forward. The location answer completes a pending request through its parked callback, and
 * the chat state change writes to the player's data and closes the chat window.
 */
using GameS2C;
using Shared;

namespace ZV.Network;

// Notices from friends, would-be party members and the post.
public sealed partial class GameReceiver
{
    public void Send_ReceiveAbleFriendPoint(long friendIdx) => Logic.Friend.ReceiveAbleFriendPoint(friendIdx);

    public void Send_DeleteFriend(long friendIdx) => Logic.Friend.ReceiveDeleteFriend(friendIdx);

    public void Send_NewFriendInfo(FriendData friend) => Logic.Friend.ReceiveNewFriendInfo(friend);

    public void SendBlockHero(bool block, long heroIdx) => Logic.Friend.SendBlockHero(block, heroIdx);

    public void Send_InviteToParty(HeroZoneData inviter) => Logic.Party.Receive_SendInviteToParty(inviter);

    public void Send_JoinToParty(HeroZoneData applicant) => Logic.Party.Receive_SendJoinToParty(applicant);

    public void Send_RefuseToParty(bool join, byte receiveType, string heroName) =>
        Logic.Party.Receive_SendRefuseToParty(join, receiveType, heroName);

    public void Send_PartySettingData(PartyInfoBase settings) => Logic.Party.SendPartySettingData(settings);

    public void Send_SyncPartyMember(
        long heroIdx,
        short level,
        int health,
        int maxHealth,
        int zoneID,
        Vector3 position,
        int battlePower
    ) => Logic.Party.Send_SyncPartyMember(heroIdx, level, health, maxHealth, zoneID, position, battlePower);

    public void Send_NewMailInfo(Shared.MailData mail) => Logic.Mail.Send_NewMailInfo(mail);

    public void Send_NewServerMailInfo(Shared.ServerMailData mail) => Logic.Mail.Send_NewServerMailInfo(mail);

    public void Send_UsedEmotion(int emotionID, int unitIdx) =>
        Logic.SocialAction.SendUsedSocialAction(emotionID, unitIdx);

    public void Send_ResOtherCharacterLocationInfo(Error_Remote result, int zoneID, Vector3 position)
    {
        // The callback gets the server's result even when it is an error. An empty slot throws,
        // but only after the lock is released.
        Answered(Common.Send_ResOtherCharacterLocationInfo, ref ResOtherCharacterLocationInfoCallback)(
            result,
            zoneID,
            position
        );
        // Cleared last, so the callback still finds the flag as it was; if the callback throws,
        // the flag isn't cleared.
        UI.OtherHeroMenu.WaitingForOtherHeroLocation = false;
    }

    public void Send_ChangeChatState(ChatState state, int banEndTime)
    {
        // Without hero data the state is dropped, while the ban's end below is stored all the
        // same.
        MyHeroData?.ChatState = (byte)state;
        Me.ChatBanEndTimestamp = banEndTime;
        // Done for whatever state arrives; a missing window is passed over.
        UI.WorldScreen.Window<UI.WindowBase>(UI.WinID.Chatting)?.Close(false);
    }
}
