/*
 * Refreshes its contents on each opening: the day's wins, up to three rewards, the enter button
 * and the experience. The button and experience logic is inherited from BattleEntryWindow, which
 * calls Search when the enter button is tapped.
 */
namespace ZV.UI;

/// <summary>Today's wins, what a match in the arena pays, and the way in.</summary>
public sealed class WinArena()
    : BattleEntryWindow(
        ID,
        UpdateType.None,
        _ID_RVRReward.RVR_Reward_Arena,
        OpenEventType.OET_Arena,
        DesignMapType.MT_Arena
    ),
        IWindow
{
    private Label _totayWinCount = null!;
    private Grid _rewrdGrid = null!;
    private List<ItemSlot> _rewardList = [];

    public static WinID ID => WinID.Arena;

    protected override string MissingExp =>
        "팀전투입장UI 갱신중 획득경험치 표시를 하려고 했는데 {0}타입이면서 Level 이 {1}인 데이터를 테이블에서 찾을 수 없다.";

    public void RefreshUI()
    {
        _totayWinCount.Text = $"{Me.ArenaContainer.GetTodayWinCount()} {T_COMMON_COUNT.Text()}";
        // The order win, join, MVP must match the order of the slots. Without reward data the list
        // is empty, and the slots stay as they were.
        int[] groups = Rewards is { } row ? [row.Reward_Win, row.Reward_Join, row.Reward_Mvp] : [];
        foreach (var (slot, reward) in _rewardList.Zip(groups.Select(RewardRows.FirstOf)))
        {
            // The slot's parent is hidden as well, and the grid is laid out afterwards to take
            // account of it.
            slot.Transform.Parent?.SetShown(reward is not null);
            if (reward is not null)
                slot.ShowReward(reward, reward.RewardMax);
        }
        _rewrdGrid.Reposition();
        RefreshBtnState();
        _refreshEXPReward();
    }

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        RefreshUI();
    }

    protected override void Search(Action searching) => Logic.Arena.Req_MatchingArena(_ID_Map.WM_Arena, searching);

    protected override string ExpText(int amount) => Formats.Grouped(amount);
}
