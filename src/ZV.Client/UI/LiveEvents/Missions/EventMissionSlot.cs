/*
 * Shows the progress and reward of a mission, or of a whole day, beside a button that claims it.
 * The owner registers a callback and calls SetInfo; a tap on the button returns the index given
 * there, and ShowRewardComplete plays the result. The inner EventSlot only displays the goods: it
 * is not made current here, so touching it explains the reward.
 */
using Shared;

namespace ZV.UI;

/// <summary>A mission or a whole day of them: progress, reward and claim button.</summary>
public sealed class EventMissionSlot : Component
{
    private EventSlot _costSlot = null!;
    private ProgressBar _missionProgress = null!;
    private Label _progressLabel = null!;
    private Label _missionName = null!;
    private Label _buttonLabel = null!;
    private SceneObject _completeProgress = null!;
    private SceneObject _missionButton = null!;
    private Action<int>? _receiveRewardCallback;

    public void SetInfo(
        int index,
        CurrencyType costType,
        int param,
        int amount,
        string missionDesc,
        int progressCount,
        int conditionCount,
        AchievementState state
    )
    {
        _costSlot.Index = index;
        _costSlot.SetInfo(costType, param, amount);
        _costSlot.SetCompleted(state == AchievementState.Received);
        _costSlot.SetFXName("FX_UI_Daily", "FX_UI_Daily_02");
        _missionName.Text = missionDesc;
        // The cast keeps the fraction, so 3 of 10 gives 0.3 rather than 0. The floor of 1 avoids
        // dividing by a condition of 0.
        _missionProgress.Value = (float)progressCount / Math.Max(1, conditionCount);
        _progressLabel.Text = $"{progressCount} / {conditionCount}";
        _completeProgress.SetActive(progressCount >= conditionCount);
        // Assumes an open day. An owner showing a day that is not open must call SetButton again
        // with attend false.
        SetButton(state, true);
    }

    /// <summary>
    /// The button works for a completed goal on an attended day. Otherwise a tap is refused for
    /// being taken already or, in all other cases, for the goal not being met.
    /// </summary>
    public void SetButton(AchievementState state, bool attend)
    {
        _buttonLabel.Text = (
            state == AchievementState.Received && attend ? T_COMMON_COMPLETE_REWARD : T_COMMON_GET_REWARD
        ).Text();
        _missionButton.SetUsable(
            state == AchievementState.Completed && attend,
            ButtonFace.Plain,
            why: state == AchievementState.Received ? T_REFUSED_TAKEN : T_REFUSED_GOAL_FIRST
        );
    }

    public void SetReceiveRewardCallback(Action<int>? callback) => _receiveRewardCallback = callback;

    public void ShowRewardComplete(Action? callback)
    {
        // The button changes at once, while the callback waits until the flash has run its length.
        SetButton(AchievementState.Received, true);
        _costSlot.ShowFXOne(callback);
        Prompts.Tell(
            T_POST_DESC_02,
            Utility.GetCostName(_costSlot.GetCurrencyType(), _costSlot.GetParam()),
            _costSlot.GetAmount()
        );
    }

    public void Clear() => _costSlot.Clear();

    /// <summary>
    /// The callback is looked up at the tap, so it can be set or replaced after creation.
    /// </summary>
    protected override void OnCreate() => _missionButton.OnTap(() => _receiveRewardCallback?.Invoke(_costSlot.Index));
}
