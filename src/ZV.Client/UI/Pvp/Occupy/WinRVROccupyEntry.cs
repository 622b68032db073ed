/*
 * Lets the player apply for the occupation war and counts down to its next opening or closing.
 * Opening the window reads whether the war is running and when that changes; update then ticks the
 * countdown, rewrites the text on each new second and reads both again once the time is over.
 * _isRunning and _timeToChange are set together, so the wording, the colour and the time describe
 * the same period.
 */
namespace ZV.UI;

/// <summary>Applies for the occupation war, and counts down to its next opening or closing.</summary>
public sealed class WinRVROccupyEntry()
    : BattleEntryWindow(
        ID,
        UpdateType.Update,
        _ID_RVRReward.RVR_Reward_Occupy,
        OpenEventType.OET_Occupy,
        DesignMapType.MT_Occupy
    ),
        IWindow
{
    /// <summary>
    /// Used as the countdown when no next change is known, so that update soon runs out and asks
    /// again, about ten times a second at most, until a time turns up.
    /// </summary>
    private const double RetrySeconds = 0.1;

    private List<ItemSlot> _rewardSlot = [];
    private Label _labelStateTimer = null!;
    private SecondsCountdown _timeToChange;
    private bool _isRunning;

    public static WinID ID => WinID.RVROccupyEntry;

    public override void RefreshBtnState()
    {
        // A battle that is open all the time has nothing to count down to, so its timer is hidden.
        if (IsActive())
            _labelStateTimer.Enabled = !Me.MultiMatchContainer.IsAllTimeOpen(DesignMapType.MT_Occupy);
        base.RefreshBtnState();
    }

    public override void OnOpenWindowDone()
    {
        base.OnOpenWindowDone();
        _updateContentsOpenInfo();
        ShowRewards(_rewardSlot);
        RefreshBtnState();
        _refreshEXPReward();
    }

    public override void update(float elapsed_time)
    {
        var isNewSecond = _timeToChange.Tick(elapsed_time);
        // Tested before isNewSecond because reading the times again also rewrites the text.
        if (_timeToChange.IsOver)
        {
            _updateContentsOpenInfo();
            RefreshBtnState();
        }
        else if (isNewSecond)
        {
            _SetTimerDescription();
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        ShowBetaFlag(_ID_ContentsControll.ID_MT_RVROccupy);
    }

    protected override void Search(Action searching) => Logic.RVROccupy.Req_MatchingGroup_Create(searching);

    private void _updateContentsOpenInfo()
    {
        var now = Me.TimeContainer.ServerNowOr(ModeItem.NoServerTime);
        _isRunning = Me.OpenEventContainer.IsOpendContents(OpenEventType.OET_Occupy);
        // A change 90 seconds ahead gives a countdown of 90. The new countdown must be in place
        // before the description below reads its seconds.
        _timeToChange = new(
            Me.OpenEventContainer.NextChange(OpenEventType.OET_Occupy) is { } next
                ? (next - now).TotalSeconds
                : RetrySeconds
        );
        _SetTimerDescription();
    }

    private void _SetTimerDescription()
    {
        _labelStateTimer.Text = (_isRunning ? T_CONTENTS_CLOSE_TIME : T_CONTENTS_OPEN_TIME).Text(
            Utility.GetRemainTime(_timeToChange.Seconds)
        );
        _labelStateTimer.Tint = _isRunning ? Formats.Closing : Formats.Opening;
    }
}
