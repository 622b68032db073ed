/*
 * Lets the account claim either a boost for the played hero or goods in its place. Each button
 * leads through a prompt to ReqReceiveJumpingReward, whose flag is false for the boost and true
 * for the goods, and the reply goes to OnJumped or OnReplaced. Both claims share
 * JumpingEvent_IsJumpingComplete: while it is set, RefreshButton locks both buttons and shows the
 * completed mark.
 */
using Shared;

namespace ZV.UI;

/// <summary>Once for each account: a boost for one hero, or goods in its place.</summary>
public sealed class WigJumping : WigEvents
{
    /// <summary>
    /// Kept as an int because the design tables are compared with it as a number.
    /// </summary>
    private const int JumpingType = (int)EventType.EventType_Jumping;
    private SceneObject receiveMainRewardBtnObj = null!;
    private SceneObject receiveCostRewardBtnObj = null!;
    private SceneObject receivedRewardCompleteBtnObj = null!;

    public override void Refresh(bool initTab)
    {
        RefreshButton();
        RefreshBadges?.Invoke();
    }

    public void RefreshButton()
    {
        var isComplete = Me.EventContainer.JumpingEvent_IsJumpingComplete;
        receiveMainRewardBtnObj.SetUsable(!isComplete, why: T_REFUSED_TAKEN);
        receiveCostRewardBtnObj.SetUsable(!isComplete, why: T_REFUSED_TAKEN);
        receivedRewardCompleteBtnObj.SetActive(isComplete);
    }

    /// <summary>
    /// Passes only if the played hero is below the table's level and another hero has reached it.
    /// With a level of 60, a played hero of 20 beside one of 60 passes. A played hero of 60 is
    /// refused with the first notice, and one of 20 with no such companion gets the second. The
    /// notice is shown here, so a caller only has to stop.
    /// </summary>
    public static bool CheckEnableReceiveReward()
    {
        // Without a row for this event the level is 0. A played hero is then not below it, so the
        // claim is refused.
        var level =
            Design
                .GetAllData_Jumping_CRLevel()
                .Values.FirstOrDefault(row => row.JumpingType == JumpingType)
                ?.CharacterLevel
            ?? 0;
        var played = MyHeroData;
        if (played.Level < level && Me.CurrentHeroList.Exists(hero => hero.HIDX != played.HIDX && hero.Level >= level))
            return true;

        Prompts.Notice(
            played.Level >= level
                ? T_EVENT_POPUP_DESC_JUMPING_USE_IMPOSSIBLE_01
                : T_EVENT_POPUP_DESC_JUMPING_USE_IMPOSSIBLE_02
        );
        return false;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        receiveMainRewardBtnObj.OnTap(ReceiveMainRewardCallback);
        receiveCostRewardBtnObj.OnTap(ReceiveReplaceRewardCallback);
    }

    private static void ReceiveMainRewardCallback()
    {
        if (!CheckEnableReceiveReward())
            return;

        var hero = MyHeroData;
        // Two questions guard the boost, the first naming the hero, its level and its class. Only
        // a yes to the second sends the request.
        Prompts.Ask(
            T_COMMON_NOTICE,
            T_EVENT_POPUP_DESC_JUMPING_USE_01.Text(
                hero.HeroName,
                T_TEXT_LEVEL_TEXT_DEFAULT.Text(hero.Level),
                Names.HeroClass(hero.ZParamID)
            ),
            () =>
                Prompts.Ask(
                    T_COMMON_NOTICE,
                    T_EVENT_POPUP_DESC_JUMPING_USE_02,
                    () => Logic.Events.ReqReceiveJumpingReward(false, OnJumped)
                )
        );
    }

    /// <summary>
    /// On success the exit waits until the player dismisses the notice. The server's two level
    /// refusals use the same notices as the local check.
    /// </summary>
    private static void OnJumped(JumpingEventMessage result)
    {
        if (result == JumpingEventMessage.JUMPING_EVENT_SUCCESS)
            Prompts.Notice(T_EVENT_POPUP_DESC_JUMPING_USE_03)?.OnDismissed(() => Here?.exit());
        else if (result == JumpingEventMessage.JUMPING_EVENT_FAILED_CAN_NOT_HERO_LV_OVER)
            Prompts.Notice(T_EVENT_POPUP_DESC_JUMPING_USE_IMPOSSIBLE_01);
        else if (result == JumpingEventMessage.JUMPING_EVENT_FAILED_CAN_NOT_HERO_LV_UNDER)
            Prompts.Notice(T_EVENT_POPUP_DESC_JUMPING_USE_IMPOSSIBLE_02);
    }

    /// <summary>
    /// The goods are offered without the hero level check that the boost needs.
    /// </summary>
    private void ReceiveReplaceRewardCallback()
    {
        var box = Prompts.Show<MessageBoxItemListYesNo>(
            eMessageBox.ItemListYesNo,
            T_COMMON_NOTICE,
            T_EVENT_POPUP_DESC_REPLACE_REWARD_USE_01.Text(),
            buttonCount: 2
        );
        box?.SetData(
            [
                .. Design
                    .GetAllData_Jumping_ReplaceReward()
                    .Values.Select(row => CostSets.Of(row.RewardType, row.RewardParam, row.Value)),
            ],
            null
        );
        box?.SetButtons(
            () => Logic.Events.ReqReceiveJumpingReward(true, OnReplaced),
            confirm: T_COMMON_YES,
            cancel: T_COMMON_NO
        );
    }

    private void OnReplaced(JumpingEventMessage result)
    {
        if (result != JumpingEventMessage.JUMPING_EVENT_SUCCESS)
            return;

        // The amount comes from the first replacement row of this event's type, or is 0 if there
        // is none.
        Prompts.Notice(
            T_EVENT_POPUP_DESC_REPLACE_REWARD_USE_02.Text(
                Design
                    .GetAllData_Jumping_ReplaceReward()
                    .Values.FirstOrDefault(row => row.JumpingType == JumpingType)
                    ?.Value
                    ?? 0
            )
        );
        // The flag must be set before the refresh below, because RefreshButton reads it; in the
        // other order both buttons would stay usable.
        Me.EventContainer.JumpingEvent_IsJumpingComplete = true;
        Logic.Events.CheckBadge_JumpingEvent();
        AfterClaim(RefreshButton)();
    }
}
