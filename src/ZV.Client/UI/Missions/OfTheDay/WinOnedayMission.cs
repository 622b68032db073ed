namespace ZV.UI;

/// <summary>The day's small missions, and the rewards that claiming enough of them unlocks.</summary>
public sealed class WinOnedayMission() : WindowBase(ID), IWindow
{
    private const float BarWidth = 600;

    [Runtime]
    private List<OnedayRewardSlot> _rewardSlotList = [];
    private Label _claimedLabel = null!;
    private ProgressBar _claimedBar = null!;
    private SceneObject _allClaimed = null!;
    private WigOnedayMission _wig_oneday = null!;
    private Grid _labelGrid = null!;
    private Grid _rewardGrid = null!;
    private Label _labelTemplate = null!;
    private OnedayRewardSlot _slotTemplate = null!;

    public static WinID ID => WinID.OnedayMission;

    /// <summary>A claim or its effect is under way, during which the list must stay as it is.</summary>
    public static bool DisplayFX { get; set; }

    public void Refresh(List<AchievementInfo> achievementList, bool sort)
    {
        var entries = achievementList.ToLookup(entry =>
            entry.MissionType == (int)AchievementMission.AM_CompleteAchievementCount
        );
        List<AchievementInfo> missions = [.. entries[false]];
        _wig_oneday.Refresh(missions, sort);
        if (missions.Count == 0)
        {
            Logger.error("일일 업적 개수 0");
            return;
        }

        if (_rewardSlotList.Count != missions.Count)
            BuildBar(missions.Count);
        foreach (var (i, slot) in _rewardSlotList.Index())
            slot.SetRewardSlot(entries[true].FirstOrDefault(reward => reward.ConditionAmount == i + 1));

        var claimed = missions.Count(mission => mission.State == Shared.AchievementState.Received);
        (_claimedLabel.Text, _claimedBar.Value) = (
            Formats.OutOf(claimed, missions.Count),
            (float)claimed / missions.Count
        );
        _allClaimed.SetActive(claimed >= missions.Count);
    }

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        Logic.Achievement.CheckTimeOneday(() =>
        {
            Me.AchievementContainer.Sort();
            Logic.Achievement.Refresh_Oneday(true);
        });
    }

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        DisplayFX = false;
    }

    internal static void Claim(AchievementInfo entry, bool showPopup, Action claimed)
    {
        DisplayFX = true;
        if (!Logic.Achievement.Req_AchievementReward(entry.ZParamID, showPopup, claimed))
            DisplayFX = false;
    }

    internal static void EndClaim()
    {
        DisplayFX = false;
        Logic.Achievement.Refresh_Oneday(false);
    }

    internal static void ShowReward(ItemSlot slot, AchievementInfo entry) =>
        slot.ShowGoods(entry.RewardType, entry.RewardParamID, entry.RewardAmount, ID);

    private void BuildBar(int steps)
    {
        // Each step stands at the end of its stretch of the bar.
        foreach (var grid in new[] { _labelGrid, _rewardGrid })
        {
            grid.CellWidth = BarWidth / steps;
            grid.Transform.SetLocalPositionX(grid.CellWidth / 2);
        }

        var numbers = Enumerable.Range(1, steps);
        _labelGrid.Fill(_labelTemplate, numbers, (label, step) => label.Text = $"{step}");
        _rewardSlotList = _rewardGrid.Fill(
            _slotTemplate,
            numbers,
            (slot, step) => slot.SceneObject.Name = $"Reward{step}"
        );
    }
}
