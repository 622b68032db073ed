using Shared;
using ZV.UI;

namespace ZV.Logic;

// What the server says of the matching for each battle, and its invitations to one that is short of fighters.
public static partial class MultiMatch
{
    private static readonly WinID[] _entryWindows =
    [
        WinID.Arena,
        WinID.RVROccupyEntry,
        WinID.Deathmatch,
        WinID.HeadBattle,
    ];

    public static void ReqMatchingRule(DesignMapType mapType, Action? callback) =>
        Server.Req_MatchingRule(
            (byte)mapType,
            Prompts.Awaiting<List<MatchingRule>>(rules =>
            {
                Received_UpdateMatchingRule(rules);
                callback?.Invoke();
            })
        );

    public static void Received_UpdateMatchingRule(List<MatchingRule> infos)
    {
        infos.ForEach(Me.MultiMatchContainer.UpdateMatchingRule);
        _RefreshMatchingRuleInfo();
    }

    public static void SendMatchingRecruitInviteHero(byte modeType, int zoneZParamID, int rvrRewardID)
    {
        if (WorldScreen.Widget<WigInviteRVR>() is not { } invitation)
            return;

        if (Design.GetData_Map(zoneZParamID)?.Type != modeType)
            Logger.error("Data_Map is null. modeType = {0}, zoneZParamID = {1}", modeType, zoneZParamID);
        else if (Design.GetData_RVRReward(rvrRewardID) is not { } rewards)
            Logger.error("Data_RVRReward is null. rvrRewardID = {0}", rvrRewardID);
        else if (Design.GetData_RewardGroupInfo(rewards.Reward_Invite) is not { } reward)
            Logger.error("Data_RewardGroupInfo is null. data_RVRReward.Reward_Invite = {0}", rewards.Reward_Invite);
        else
            invitation.Show(
                modeType,
                zoneZParamID,
                GetMatchingName((DesignMapType)modeType),
                CostSets.Of(reward.RewardType, reward.RewardParam, reward.RewardMax)
            );
    }

    public static void ReqMatchingRecruitInviteHero(
        byte modeType,
        int zoneZParamID,
        bool isAccept,
        Action<Error_GroupMatching>? callback
    ) =>
        Server.Req_MatchingRecruitInviteHero(
            modeType,
            zoneZParamID,
            isAccept,
            Prompts.Awaiting<Error_GroupMatching>(result =>
            {
                if (result == Error_GroupMatching.FAIELD_SAME_MATCING_ALREADY)
                    Tell(T_SYSTEM_MODE_WARNING_MATCHING_DUPLICATED, (DesignMapType)modeType);
                else if (result != Error_GroupMatching.SUCCESS)
                    Logger.error("ReqMatchingRecruitInviteHero result = {0}", result);
                callback?.Invoke(result);
            })
        );

    private static void _RefreshMatchingRuleInfo()
    {
        if (!WorldScreen.IsReady || Here is not { DisconnectedWhileLoading: false } || WorldScreen.Main is null)
            return;

        foreach (var id in _entryWindows)
            (WorldScreen.IfOpen(id) as IMatchEntryWindow)?.RefreshBtnState();
        WorldScreen.Widget<WigModeIcon>()?.UpdateEnterRVRState();
        Ui?.AlaramPopupTimeCheckManager?.UpdateOpenEvent();
    }
}
