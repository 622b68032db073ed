/*
 * Connects the party messages with the party logic. Answers to the player's own requests release
 * the response lock under the key of that request and then pass on the error and any data, so
 * failures are dealt with in the logic and not here. Pushed messages, about invitations,
 * applicants, settings and members, touch no lock. Nothing is stored here, and no callbacks are
 * involved.
 */
using GameS2C;
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void ResGetPartyInfo(Error_Party result, List<PartyMemberData> members, int partyIdx, PartyInfoBase settings)
    {
        // Here and in the answers below the lock goes first, so if the logic sends the same
        // request again, this answer does not release the new lock.
        ResponseLock.Unlock(Common.Res_GetPartyInfo);
        Logic.Party.ReceiveGetPartyInfo(result, members, partyIdx, settings);
    }

    public void ResInviteToParty(Error_Party error, int joinable_party_uidx)
    {
        ResponseLock.Unlock(Common.Res_InviteToParty);
        Logic.Party.ReceiveInviteToParty(error, joinable_party_uidx);
    }

    public void ResJoinToParty(Error_Party error)
    {
        ResponseLock.Unlock(Common.Res_JoinToParty);
        Logic.Party.ReceiveJoinToParty(error);
    }

    /// <summary>
    /// The pushed Send_RefuseToParty carries the same pair of join and receiveType, with the hero's
    /// name added.
    /// </summary>
    public void ResRefuseToParty(Error_Party error, bool join, byte receiveType)
    {
        ResponseLock.Unlock(Common.Res_RefuseToParty);
        Logic.Party.ReceiveRefuseToParty(error, join, receiveType);
    }

    public void ResAcceptToParty(Error_Party error, bool join, bool bChannelMove)
    {
        ResponseLock.Unlock(Common.Res_AcceptToParty);
        Logic.Party.ReceiveAcceptToParty(error, join, bChannelMove);
    }

    /// <summary>
    /// Brings only the error; member lists come through ResGetPartyInfo and
    /// Send_UpdatePartyMemberDatas.
    /// </summary>
    public void ResLeaveFromParty(Error_Party error)
    {
        ResponseLock.Unlock(Common.Res_LeaveFromParty);
        Logic.Party.ReceiveLeaveFromParty(error);
    }

    public void ResTurnOverPartyOwner(Error_Party error)
    {
        ResponseLock.Unlock(Common.Res_TurnOverPartyOwner);
        Logic.Party.ReceiveTurnOverPartyOwner(error);
    }

    public void ResExpelFromParty(Error_Party error)
    {
        ResponseLock.Unlock(Common.Res_ExpelFromParty);
        Logic.Party.ReceiveExpelFromParty(error);
    }

    public void ResGetRecommendPartyHero(Error_Party error, List<PartyHeroRecommendData> party_hero_recommned_data_list)
    {
        ResponseLock.Unlock(Common.Res_GetRecommendPartyHero);
        Logic.Party.ReceiveGetRecommendPartyHero(error, party_hero_recommned_data_list);
    }

    /// <summary>
    /// Has the same list type as the recommendations above but its own logic method, so the two
    /// results stay apart.
    /// </summary>
    public void ResFindPartyHeroByName(Error_Party error, List<PartyHeroRecommendData> party_hero_recommned_data_list)
    {
        ResponseLock.Unlock(Common.Res_FindPartyHeroByName);
        Logic.Party.ReceiveFindPartyHeroByName(error, party_hero_recommned_data_list);
    }

    public void ResGetRecommendParty(Error_Party error, List<PartyInfoData> party_data_info_list)
    {
        ResponseLock.Unlock(Common.Res_GetRecommendParty);
        Logic.Party.ReceiveGetRecommendParty(error, party_data_info_list);
    }

    public void ResGetRecommendPartyByComment(Error_Party error, List<PartyInfoData> party_data_info_list)
    {
        ResponseLock.Unlock(Common.Res_GetRecommendPartyByComment);
        // The logic's name for this differs from the lock's; the lock key has to stay the one the
        // request was made under.
        Logic.Party.ReceiveFindPartyByComment(error, party_data_info_list);
    }

    /// <summary>
    /// Only says whether the change was accepted; the settings themselves come through
    /// Send_PartySettingData.
    /// </summary>
    public void ResPartySetting(Error_Party error)
    {
        ResponseLock.Unlock(Common.Res_PartySetting);
        Logic.Party.ReceivePartySetting(error);
    }

    /// <summary>
    /// The final true is set here and is not part of the message, so each update pushed this way
    /// reaches the logic with it.
    /// </summary>
    public void Send_UpdatePartyMemberDatas(
        PartyUpdateType party_update_type,
        List<PartyMemberData> party_member_datas,
        int partyUIDX
    ) => Logic.Party.Received_UpdatePartyMemberDatas(party_update_type, party_member_datas, partyUIDX, true);

    public void Send_InviteToParty(HeroZoneData inviter) => Logic.Party.Receive_SendInviteToParty(inviter);

    public void Send_JoinToParty(HeroZoneData applicant) => Logic.Party.Receive_SendJoinToParty(applicant);

    public void Send_RefuseToParty(bool join, byte receiveType, string heroName) =>
        Logic.Party.Receive_SendRefuseToParty(join, receiveType, heroName);

    public void Send_PartySettingData(PartyInfoBase settings) => Logic.Party.SendPartySettingData(settings);

    /// <summary>
    /// Health and maximum are neighbouring ints: swapped, 300 of 1000 would become 1000 of 300 with
    /// no compile error.
    /// </summary>
    public void Send_SyncPartyMember(
        long heroIdx,
        short level,
        int health,
        int maxHealth,
        int zoneID,
        Vector3 position,
        int battlePower
    ) => Logic.Party.Send_SyncPartyMember(heroIdx, level, health, maxHealth, zoneID, position, battlePower);
}
