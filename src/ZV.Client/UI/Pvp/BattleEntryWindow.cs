/*
 * Gives battle windows their shared parts: the enter button, the reward slots and the experience
 * gain. The constructor arguments select the reward row, the event and the map that all lookups
 * use. On opening it registers for open events, and each one calls RefreshBtnState to update the
 * button. A subclass supplies Search and calls ShowRewards or _refreshEXPReward when it refreshes
 * its own display.
 */
namespace ZV.UI;

/// <summary>
/// The window from which a team battle is entered: what it pays, and a button that works while it is open.
/// </summary>
public abstract class BattleEntryWindow(
    WinID id,
    UpdateType type,
    _ID_RVRReward rewards,
    OpenEventType opening,
    DesignMapType map
) : WindowBase(id, type), IMatchEntryWindow
{
    protected SceneObject? _betaFlag = null;
    private SceneObject _expGroup1 = null!;
    private SceneObject _expGroup2 = null!;
    private SceneObject _enterButton = null!;
    private SceneObject? _guideButton = null;
    private Label _labelRewardExp_Group1 = null!;
    private Label _labelRewardExp_Group2 = null!;
    private Label _labelRewardBeyondExp_Group2 = null!;

    protected Data_RVRReward? Rewards => Design.GetData_RVRReward(rewards);

    /// <summary>
    /// A format string: {0} receives the reward type and {1} the level.
    /// </summary>
    protected virtual string MissingExp =>
        "점령전입장UI 갱신중 획득경험치 표시를 하려고 했는데 {0}타입이면서 Level 이 {1}인 데이터를 테이블에서 찾을 수 없다.";

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        // A lost connection takes the listeners away.
        Me.OpenEventContainer.AddEventCallback(_ => RefreshBtnState());
    }

    public virtual void RefreshBtnState()
    {
        // The event callback can arrive when the window is not active, and then there is no button
        // to update.
        if (!IsActive())
            return;

        var isOpen = Logic.PvpMatch.IsHeld(opening, map);
        _enterButton.SetUsable(isOpen, ButtonFace.Accent, why: T_REFUSED_NOT_OPEN);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Closing is handed to Search as an action, so the tap itself does not close the window;
        // Search decides what to do with it.
        _enterButton.OnTap(() => Search(() => Close()));
        _guideButton?.OnTap(_ClickGuide);
    }

    protected abstract void Search(Action searching);

    protected virtual string ExpText(int amount) => $"{amount}";

    /// <summary>
    /// The flag is hidden when there is no version controller, since null does not equal true.
    /// </summary>
    protected void ShowBetaFlag(_ID_ContentsControll content) =>
        _betaFlag?.SetActive(ContentsVersionController.Instance?.IsDisplay_BetaTag(content) == true);

    /// <summary>The victory reward, then the one for taking part.</summary>
    protected void ShowRewards(List<ItemSlot> slots)
    {
        if (Rewards is not { } row)
            return;

        // The first slot gets the win reward and the second the join reward; further slots are not
        // touched.
        foreach (var (slot, group) in slots.Zip([row.Reward_Win, row.Reward_Join]))
        {
            // A group may hold several rewards, and the first one marked for display is used. If
            // none is marked, the slot keeps what it showed.
            if (RewardRows.Of(group).FirstOrDefault(reward => reward.RewardDisplay == 1) is { } shown)
                slot.ShowReward(shown);
        }
    }

    protected void _refreshEXPReward()
    {
        int level = MyHeroData.Level;
        // The top ordinary level itself already counts as beyond: if it were 60, level 59 would
        // show the first group and level 60 the second.
        var isOrdinary = level < Logic.Heroes.TopOrdinaryLevel;
        _expGroup1.ShowInsteadOf(_expGroup2, isOrdinary);
        var gain = Design
            .GetAllData_RVRExpSet()
            .Values.FirstOrDefault(row => row.RVRReward == (int)rewards && row.Level == level);
        // A missing row is logged, and the labels then show 0 rather than an old value.
        if (gain is null)
            Logger.error(MissingExp, rewards, level);
        _labelRewardExp_Group1.Text = _labelRewardExp_Group2.Text = ExpText(gain?.ChearExp ?? 0);
        _labelRewardBeyondExp_Group2.Text = ExpText(gain?.BeyondExp ?? 0);
    }

    private static void _ClickGuide() => WinGuide.OpenWith(_ID_GuideInfo.GUIDE_OCCUPYRULE);
}
