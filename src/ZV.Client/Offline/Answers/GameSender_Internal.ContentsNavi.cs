using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    public override void Req_ContentNavigationInfo(Action<List<NavigationRewardInfo>>? callback) =>
        NextFrame(() =>
            Park(ref Res_ContentNavigationInfoCallback, callback)
                .Res_ContentNavigationInfo([
                    .. Journal.ContentsNaviSteps.Select(page => new NavigationRewardInfo
                    {
                        Group = (byte)page.Key,
                        Index = page.Value,
                    }),
                ])
        );

    public override void Req_Receive_ContentNavigation(
        int groupIndex,
        int blockIndex,
        Action<Error_Navigation>? callback
    ) =>
        NextFrame(() =>
        {
            var step = Design
                .GetAllData_ContentsBlockInfo()
                .Values.FirstOrDefault(row => (row.ContentsGroup, row.ContentsBlockIndex) == (groupIndex, blockIndex));
            var isNext = step is not null && blockIndex == Journal.ContentsNaviSteps.GetValueOrDefault(groupIndex) + 1;
            if (isNext)
            {
                Journal.ContentsNaviSteps[groupIndex] = blockIndex;
                Award(CostSets.Of(step!.RewardType, step.RewardParam, step.RewardAmount));
            }
            Park(ref Res_Receive_ContentNavigationCallback, callback)
                .Res_Receive_ContentNavigation(
                    isNext ? Error_Navigation.SUCCESS : Error_Navigation.FAILED_ALREADY_RECEIVED
                );
        });
}
