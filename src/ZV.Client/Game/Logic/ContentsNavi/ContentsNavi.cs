/*
 * Asks the server for the player's progress through the content guide and for the rewards of
 * finished blocks, and copies the answers into Me.ContentsNaviContainer. The container must have
 * been set up by prepare before the answers come in. A successful claim updates the container
 * first and then the open window and the badge, which both depend on the new state; the reward
 * popup follows after a short delay.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

/// <summary>The guide through the game's contents: its progress, and claiming a block's reward.</summary>
public static class ContentsNavi
{
    private const float RewardDelaySeconds = 1;

    public static void prepare() => Me.ContentsNaviContainer.Init();

    public static void ReqContentNavigationInfo(Action? callback) =>
        Server.Req_ContentNavigationInfo(
            Prompts.Awaiting<List<NavigationRewardInfo>>(progress =>
            {
                progress.ForEach(entry =>
                    Me.ContentsNaviContainer.UpdateContentsNaviReward(entry.Group, entry.Index, null)
                );
                // This has to follow the updates above, since it reads the blocks they change.
                // Having no groups counts as all completed.
                Me.ContentsNaviContainer.AllCompleted = Me.ContentsNaviContainer.ContentsNaviGroups.Values.All(group =>
                    group.contentsNaviBlocks.TrueForAll(block => block.isCompleted)
                );
                callback?.Invoke();
            })
        );

    /// <summary>The reward is named only to be shown. The callback does not run after a refusal.</summary>
    public static void ReqReciveContentNavigation(
        int groupIndex,
        int blockIndex,
        int rewardType,
        int rewardParam,
        int rewardAmount,
        Action? callback
    ) =>
        Server.Req_Receive_ContentNavigation(
            groupIndex,
            blockIndex,
            Prompts.Awaiting<Error_Navigation>(result =>
            {
                if (RefusalText(result) is { } refusal)
                    Prompts.Notice(refusal);
                // A result that is neither a success nor known to RefusalText ends here without a
                // message.
                if (result != Error_Navigation.SUCCESS)
                    return;

                // Must be read before the update, which can move the index. If it goes from 2 to
                // 4, the window is told 3 and 4, the first and last newly completed blocks.
                var claimedBefore = ClaimedIn(groupIndex);
                Me.ContentsNaviContainer.UpdateContentsNaviReward(groupIndex, blockIndex, null);
                WorldScreen
                    .IfOpen<WinContentsNavi>()
                    ?.UpdateReceiveContentNavigation(claimedBefore + 1, ClaimedIn(groupIndex));
                RefreshUI.ContentsNaviBadge?.Invoke(BadgeState.Of(awaits: Me.ContentsNaviContainer.IsRewardable()));

                var reward = CostSets.Of(rewardType, rewardParam, rewardAmount);
                // The popup waits for the timer, but the callback below runs at once, so callers
                // cannot count on the popup being open by then.
                CoroutineDelegate.Instance.startTimer(
                    RewardDelaySeconds,
                    () =>
                        Prompts
                            .ListItems(
                                T_COMMON_NOTICE,
                                T_WINDOW_SHOP_MISSION_REWARD_DESC,
                                Constants.FX_UI_Antiquity_Open
                            )
                            ?.SetData([reward], null)
                );
                callback?.Invoke();
            })
        );

    /// <summary>
    /// A group that is unknown counts as 0, the same as one where nothing has been claimed.
    /// </summary>
    private static int ClaimedIn(int groupIndex) =>
        Me.ContentsNaviContainer.ContentsNaviGroups.GetValueOrDefault(groupIndex)?.endCompletedContentsBlockIndex ?? 0;

    private static _ID_TextTable? RefusalText(Error_Navigation result) =>
        result switch
        {
            Error_Navigation.FAILED_ALREADY_RECEIVED => T_MB_MESSAGE_EVENT_REFRESH_DATA,
            Error_Navigation.FAILED_RECEIVE_POSSIBLE => T_WINDOW_CONTENETS_NAVI_REWARD_IMPOSSIBLE,
            Error_Navigation.FAILED_ETC => T_TEXT_FRIEND_TIME_ERROR,
            _ => null,
        };
}
