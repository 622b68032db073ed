using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void SendUpdateMatchingRule(List<MatchingRule> infos) => Logic.MultiMatch.Received_UpdateMatchingRule(infos);

    public void SendMatchingEnterFail(
        byte MapType,
        Error_GroupMatching error_result,
        List<MatchGroupMemberInfo> memberInfoList
    ) => Logic.MultiMatch.ReceiveMatchingEnterFail((ZParamData_Ziv.MapType)MapType, error_result, memberInfoList);

    public void Send_MatchedGame_Start_Inquire(
        byte modeType,
        int zoneZParamID,
        int groupIndex,
        int roomIndex,
        bool isImmediateStart
    ) =>
        Logic.MultiMatch.Received_MatchedGame_Start_Inquire(
            (ZParamData_Ziv.MapType)modeType,
            zoneZParamID,
            groupIndex,
            roomIndex,
            isImmediateStart
        );

    public void Send_MatchingRoomList(int groupIndex, List<MatchingRoomData> roomDataList) =>
        Logic.MultiMatch.Received_MatchingRoomList(groupIndex, roomDataList);

    public void Send_Matching_Cancel(byte modeType, int zoneZParamID, int groupIndex, MatchGroupMemberInfo heroInfo) =>
        Logic.MultiMatch.Received_Matching_Cancel((ZParamData_Ziv.MapType)modeType, zoneZParamID, groupIndex, heroInfo);

    public void Send_AllMatching_Cancel(Error_GroupMatching error_result) =>
        Logic.MultiMatch.Received_AllMatching_Cancel(error_result);

    public void Send_Matching_Cancel_InMatchingRoom(byte modeType, Error_GroupMatching error_result) =>
        Logic.MultiMatch.Received_Matching_Cancel_InMatchingRoom((ZParamData_Ziv.MapType)modeType, error_result);

    public void Send_MatchingRecruitInviteHero(byte modeType, int zoneZParamID, int rvrRewardID) =>
        Logic.MultiMatch.SendMatchingRecruitInviteHero(modeType, zoneZParamID, rvrRewardID);
}
