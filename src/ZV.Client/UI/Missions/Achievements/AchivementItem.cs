using Shared;
using AchievementCategory = ZParam3.ZParamData_Ziv.AchievementCategory;

namespace ZV.UI;

/// <summary>An achievement, its progress and its reward.</summary>
public sealed class AchivementItem : RecordCell<AchievementCellData>
{
    private Picture _categoryIcon = null!;
    private Label _title = null!;
    private Label _description = null!;
    private Label _rewardNote = null!;
    private Label _progressRate = null!;
    private Label _progressState = null!;
    private ProgressBar _progressSlider = null!;
    private Sprite _progressForground = null!;
    private SceneObject _rewardButton = null!;
    private SceneObject _progressLabel = null!;
    private ItemSlot _rewardSlot = null!;

    protected override void Draw(AchievementCellData record)
    {
        var info = record.AchievementInfo;
        var isCompleted = info.State == AchievementState.Completed;
        var target = Math.Max(1, info.ConditionAmount);
        _categoryIcon.Texture = info.Category
            is >= AchievementCategory.AG_Growth
                and <= AchievementCategory.AG_Adventure
            ? ResourceManager.Instance.GetIcon($"ETC/achievement_icon_{(int)info.Category:00}")
            : null;
        (_title.Text, _description.Text) = (
            info.Title,
            string.Format(info.Desc, Formats.Grouped(info.ConditionAmount))
        );
        _progressSlider.Value = (float)info.ProgressCount / target;
        _progressRate.Text = $"{info.ProgressCount * 100L / target}%";
        _progressState.Text = $"{Formats.Grouped(info.ProgressCount)}  /  {Formats.Grouped(info.ConditionAmount)}";
        _progressForground.SpriteName = isCompleted ? "window_17" : "window_15";
        _rewardButton.ShowInsteadOf(_progressLabel, isCompleted);
        ShowReward(info);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _rewardButton.OnTap(() =>
            Logic.Achievement.Req_AchievementReward(_currentCellData?.AchievementInfo.ZParamID ?? 0, true, null)
        );
    }

    private void ShowReward(AchievementInfo info)
    {
        _rewardNote.Show(null);
        if (info.RewardType == CurrencyType.Item || info.RewardTitleID < 1)
        {
            _rewardSlot.ShowGoods(info.RewardType, info.RewardParamID, info.RewardAmount, WinID.Achievement);
            return;
        }

        _rewardNote.Show(
            T_REWARDWIN_WITH_TITLE.Text(
                Names.Title(info.RewardTitleID),
                info.RewardAmount,
                Utility.GetCostName(info.RewardType, info.RewardParamID)
            )
        );
        _rewardSlot.EmptySlot();
        var title = Me.TitleContainer.GetTitleByID(info.RewardTitleID);
        if (title is not null)
            _rewardSlot.SetIcon(Logic.Title.GetIconName((int)title.Category));
        _rewardSlot.SetCallbackWhenTouch(
            title is null
                ? null
                : (ItemSlot _) =>
                    ItemHelper.ShowSimpleView(info.RewardType, info.RewardTitleID, 0, window: WinID.Achievement)
        );
    }
}
