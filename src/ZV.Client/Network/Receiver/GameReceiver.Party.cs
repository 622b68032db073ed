using GameS2C;
using Shared;

namespace ZV.Network;

// Answers and notices about the party and its matching.
public sealed partial class GameReceiver
{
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
        Logic.Party.ReceiveFindPartyByComment(error, party_data_info_list);
    }

    public void ResPartySetting(Error_Party error)
    {
        ResponseLock.Unlock(Common.Res_PartySetting);
        Logic.Party.ReceivePartySetting(error);
    }

    public void Send_UpdatePartyMemberDatas(
        PartyUpdateType party_update_type,
        List<PartyMemberData> party_member_datas,
        int partyUIDX
    ) => Logic.Party.Received_UpdatePartyMemberDatas(party_update_type, party_member_datas, partyUIDX, true);

    public void Send_MatchingGroup_Create(byte modeType, int zoneZParamID, int prepareGroupID, bool isImmediateStart) =>
        Logic.MultiMatch.Received_MatchingGroup_Create(
            (ZParamData_Ziv.MapType)modeType,
            zoneZParamID,
            prepareGroupID,
            isImmediateStart
        );

    public void Send_MatchingGroup_CreateInfo(
        byte modeType,
        int zoneZParamID,
        int prepareGroupID,
        byte curAcceptCount,
        byte maxAcceptCount,
        bool isImmediateStart
    ) =>
        Logic.MultiMatch.Received_MatchingGroup_CreateInfo(
            (ZParamData_Ziv.MapType)modeType,
            zoneZParamID,
            prepareGroupID,
            curAcceptCount,
            maxAcceptCount,
            isImmediateStart
        );

    public void Send_MatchingGroup_Info(
        byte modeType,
        int zoneZParamID,
        Error_GroupMatching error_result,
        int groupIndex,
        List<MatchGroupMemberInfo> memberInfoList
    ) =>
        Logic.MultiMatch.Received_MatchingGroup_Info(
            (ZParamData_Ziv.MapType)modeType,
            zoneZParamID,
            error_result,
            groupIndex,
            memberInfoList
        );
}
