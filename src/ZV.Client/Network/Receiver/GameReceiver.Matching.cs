/*
 * Connects group matching and observing with the rest of the client. Methods starting with Res_
 * answer a request and run the callback stored for it, while the others are pushed by the server
 * and go to the multi match logic, which gets no filtering here: errors are passed on like
 * successes. Mode bytes are mostly turned into a DesignMapType on the way.
 */
using GameS2C;
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    /// <summary>
    /// Mode and zone are not given to the callback, so the requester has to remember what it asked
    /// for.
    /// </summary>
    public void Res_MatchingGroup_Create(byte modeType, int zoneID, Error_GroupMatching result) =>
        Answered(Common.Res_MatchingGroup_Create, ref Res_MatchingGroup_CreateCallback)(result);

    public void Res_MatchingGroup_Create_Inquire(byte modeType, int zoneID, Error_GroupMatching result) =>
        Answered(Common.Res_MatchingGroup_Create_Inquire, ref Res_MatchingGroup_Create_InquireCallback)(result);

    public void Res_MatchingGroup_Info(byte modeType, List<MatchGroupMemberInfo> members) =>
        Answered(Common.Res_MatchingGroup_Info, ref Req_MatchingGroup_InfoCallback)(members);

    public void Res_Matching_Cancel(byte modeType, int zoneID, int groupIndex, Error_GroupMatching result) =>
        Answered(Common.Res_Matching_Cancel, ref Res_Matching_CancelCallback)(result);

    /// <summary>
    /// The callback gets the mode as a raw byte, and the zone not at all.
    /// </summary>
    public void Res_Observer_GameRoomList(byte modeType, int zoneID, List<int> rooms) =>
        Answered(Common.Res_Observer_GameRoomList, ref Res_Observer_GameRoomListCallback)(modeType, rooms);

    /// <summary>
    /// Called whatever the result, so the callback must check that before it uses the position.
    /// </summary>
    public void Res_Observer_EnterZone(byte modeType, int zoneID, Vector3 position, Error_MoveZone result) =>
        Answered(Common.Res_Observer_EnterZone, ref Res_Observer_EnterZoneCallback)(modeType, position, result);

    public void SendUpdateMatchingRule(List<MatchingRule> infos) => Logic.MultiMatch.Received_UpdateMatchingRule(infos);

    /// <summary>
    /// The byte is read as a DesignMapType, so the enum's numbers have to match those the server
    /// sends.
    /// </summary>
    public void SendMatchingEnterFail(
        byte MapType,
        Error_GroupMatching error_result,
        List<MatchGroupMemberInfo> memberInfoList
    ) => Logic.MultiMatch.ReceiveMatchingEnterFail((DesignMapType)MapType, error_result, memberInfoList);

    /// <summary>
    /// Three ints follow each other here, so changing their order on one side alone would compile
    /// and mix up zone, group and room.
    /// </summary>
    public void Send_MatchedGame_Start_Inquire(
        byte modeType,
        int zoneZParamID,
        int groupIndex,
        int roomIndex,
        bool isImmediateStart
    ) =>
        Logic.MultiMatch.Received_MatchedGame_Start_Inquire(
            (DesignMapType)modeType,
            zoneZParamID,
            groupIndex,
            roomIndex,
            isImmediateStart
        );

    public void Send_MatchingRoomList(int groupIndex, List<MatchingRoomData> roomDataList) =>
        Logic.MultiMatch.Received_MatchingRoomList(groupIndex, roomDataList);

    public void Send_Matching_Cancel(byte modeType, int zoneZParamID, int groupIndex, MatchGroupMemberInfo heroInfo) =>
        Logic.MultiMatch.Received_Matching_Cancel((DesignMapType)modeType, zoneZParamID, groupIndex, heroInfo);

    /// <summary>
    /// Carries neither mode nor zone, so the logic cannot narrow it down to one matching.
    /// </summary>
    public void Send_AllMatching_Cancel(Error_GroupMatching error_result) =>
        Logic.MultiMatch.Received_AllMatching_Cancel(error_result);

    public void Send_Matching_Cancel_InMatchingRoom(byte modeType, Error_GroupMatching error_result) =>
        Logic.MultiMatch.Received_Matching_Cancel_InMatchingRoom((DesignMapType)modeType, error_result);

    /// <summary>
    /// Unlike its neighbours, this one passes the mode on as a byte, because the logic method takes
    /// it uncast.
    /// </summary>
    public void Send_MatchingRecruitInviteHero(byte modeType, int zoneZParamID, int rvrRewardID) =>
        Logic.MultiMatch.SendMatchingRecruitInviteHero(modeType, zoneZParamID, rvrRewardID);

    public void Send_MatchingGroup_Create(byte modeType, int zoneZParamID, int prepareGroupID, bool isImmediateStart) =>
        Logic.MultiMatch.Received_MatchingGroup_Create(
            (DesignMapType)modeType,
            zoneZParamID,
            prepareGroupID,
            isImmediateStart
        );

    /// <summary>
    /// The two counts are neighbouring bytes: swapped, 3 accepted of 10 would become 10 of 3 with
    /// no compile error.
    /// </summary>
    public void Send_MatchingGroup_CreateInfo(
        byte modeType,
        int zoneZParamID,
        int prepareGroupID,
        byte curAcceptCount,
        byte maxAcceptCount,
        bool isImmediateStart
    ) =>
        Logic.MultiMatch.Received_MatchingGroup_CreateInfo(
            (DesignMapType)modeType,
            zoneZParamID,
            prepareGroupID,
            curAcceptCount,
            maxAcceptCount,
            isImmediateStart
        );

    /// <summary>
    /// A failure arrives by this same path, with the error beside the member list, so the logic has
    /// to look at the error first.
    /// </summary>
    public void Send_MatchingGroup_Info(
        byte modeType,
        int zoneZParamID,
        Error_GroupMatching error_result,
        int groupIndex,
        List<MatchGroupMemberInfo> memberInfoList
    ) =>
        Logic.MultiMatch.Received_MatchingGroup_Info(
            (DesignMapType)modeType,
            zoneZParamID,
            error_result,
            groupIndex,
            memberInfoList
        );
}
