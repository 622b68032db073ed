using Shared;

namespace ZV.UI;

/// <summary>One of the day's missions, with a button to go where it is done or to claim its reward.</summary>
public sealed class OnedayMissionItem : RecordCell<AchievementCellData>
{
    private const string FX_REWARD_PATH = "FX/Prefabs/FXUI/";
    private const float StampDelayRate = 0.5f;

    private Label _titleLabel = null!;
    private Label _descLabel = null!;
    private ProgressBar _progressBar = null!;
    private Label _countLabel = null!;
    private SceneObject _completeProgress = null!;
    private SceneObject _button_link = null!;
    private SceneObject _button_reward = null!;
    private SceneObject _completeObj = null!;
    private SceneObject _completeIconObj = null!;
    private ItemSlot _rewardSlot = null!;
    private AchievementInfo? _mission;
    private bool _enableReward;

    protected override void OnCreate()
    {
        base.OnCreate();
        _completeIconObj.GetComponent<Sprite>()?.ShowLocalized(_ID_ResourceLocalization.RL_Complete_3);
        _button_link.OnTap(() => MissionLinks.For(_mission)?.Invoke());
        _button_reward.OnTap(() =>
        {
            if (_enableReward && _mission is { } mission)
                WinOnedayMission.Claim(mission, showPopup: false, () => Celebrate(mission));
        });
    }

    protected override void Draw(AchievementCellData cell)
    {
        var mission = _mission = cell.AchievementInfo;
        (_titleLabel.Text, _descLabel.Text) = (mission.Title, string.Format(mission.Desc, mission.ConditionAmount));
        _progressBar.Value = (float)mission.ProgressCount / Math.Max(1, mission.ConditionAmount);
        _countLabel.Text = $"{mission.ProgressCount} / {mission.ConditionAmount}";
        _completeProgress.SetActive(mission.ProgressCount >= mission.ConditionAmount);
        _completeIconObj.SetActive(true);
        WinOnedayMission.ShowReward(_rewardSlot, mission);
        ShowState(mission.State);
    }

    private void ShowState(AchievementState state)
    {
        _enableReward = state == AchievementState.Completed;
        var isDone = state is AchievementState.Completed or AchievementState.Received;
        _completeObj.SetActive(state == AchievementState.Received);
        _button_reward.ShowInsteadOf(_button_link, isDone);
        _button_link.SetUsable(MissionLinks.For(_mission) is not null, why: MissionLinks.RefusalOf(_mission));
        _button_reward.SetCaption(
            _enableReward ? T_MAIN_MENU_ACHIEVEMENTONEDAY_BUTTON_REWARD : T_MAIN_MENU_ACHIEVEMENTONEDAY_BUTTON_COMPLETE
        );
        _button_reward.SetUsable(_enableReward, ButtonFace.Accent, why: T_REFUSED_TAKEN);
    }

    private void Celebrate(AchievementInfo mission)
    {
        Prompts.Tell(
            T_POST_DESC_02,
            Utility.GetCostName(mission.RewardType, mission.RewardParamID),
            mission.RewardAmount
        );
        if (IsDestroyed || _mission != mission)
        {
            WinOnedayMission.EndClaim();
            return;
        }

        ShowState(AchievementState.Received);
        _completeIconObj.SetActive(false);
        var path = FX_REWARD_PATH + Utility.GetResourceLocalizationString(_ID_ResourceLocalization.RL_Complete_FX);
        InterfaceEffect effect = new(path, queueOffset: 10);
        effect.Show(_rewardSlot.GetFrameSprite(), parent: _rewardSlot.Transform);
        var seconds = effect.Duration;
        CallLater(seconds * StampDelayRate, () => _completeIconObj.SetActive(true));
        CallLater(
            seconds,
            () =>
            {
                effect.Destroy();
                WinOnedayMission.EndClaim();
            }
        );
    }
}
