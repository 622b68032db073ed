/*
 * Ties the steps of the result animation to the counters on the two pages. _InitAniData registers
 * OnStepEnd for the steps from SHOW_WINDOW on, and the end of each step completes its own count
 * and starts the one for the next. Counts take their length from the animation, so numbers and
 * pictures keep pace.
 */
namespace ZV.UI;

// What starts and what finishes as each step of the presentation ends.
public sealed partial class WinArenaResult
{
    private DungeonResult_AnimationController _animationController = null!;
    private ClipPlayer? _animation = null;
    private SceneObject _objWindow = null!;

    /// <summary>
    /// The values are passed to the animation controller as step numbers, and _InitAniData compares
    /// them, so their order matters.
    /// </summary>
    private enum ANI_STEP
    {
        RESULT_TEXT_WIN,
        RESULT_TEXT_LOSE,
        SHOW_WINDOW,
        PLAY_TIME,
        INCREASE_GAUZEBAR,
        INCREASE_SCORE,
        INCERASE_WIN_REWARD,
        INCREASE_MVP_REWARD,
        INCREASE_INVITE_REWARD,
        TEAM_DATA,
        BUTTON,
    }

    private void _InitAniData(bool win)
    {
        if (_animation == null)
            return;

        // The body stays hidden while the result text plays; the opening's callback swaps the two.
        ShowBody(false);
        _wigPlayInfo.SetActiveExpProgress(false);
        _animationController.InitAniData(_animation);
        ResultTitle.PlayOpening(_animationController, win, () => ShowBody(true));
        // The two result texts are left out, since PlayOpening deals with the opening.
        foreach (var step in Enum.GetValues<ANI_STEP>().Where(step => step >= ANI_STEP.SHOW_WINDOW))
            _animationController.AddAniStepEndCallback((int)step, () => OnStepEnd(step));
    }

    private void ShowBody(bool shown)
    {
        _spriteResultText.Enabled = !shown;
        _objWindow.SetActive(shown);
    }

    private float LengthOf(ANI_STEP step) => _animationController.GetCurAniStepRangeSecond((int)step);

    private void OnStepEnd(ANI_STEP step)
    {
        var totals = _wigTotalInfo;
        switch (step)
        {
            case ANI_STEP.SHOW_WINDOW:
                totals.IncreasePlayTime();
                totals.SetPalyTimeIncreaseSpeed(LengthOf(ANI_STEP.PLAY_TIME));
                _wigPlayInfo.SetActiveExpProgress(true);
                break;
            case ANI_STEP.PLAY_TIME:
                totals.IncreasePlayTimeDone();
                totals.IncreaseProgressBar();
                totals.SetProgressSpeed(LengthOf(ANI_STEP.INCREASE_GAUZEBAR));
                break;
            case ANI_STEP.INCREASE_GAUZEBAR:
                totals.ProgressBarDone();
                totals.SetTeamScoreSIncreaSepeed(LengthOf(ANI_STEP.INCREASE_SCORE));
                totals.IncreaseTeamScore();
                totals.IncreaseGainExp();
                totals.IncreaseGainBeyondExp();
                totals.IncreaseGainGuildWarPoint();
                break;
            case ANI_STEP.INCREASE_SCORE:
                totals.InCreaseTeamScoreDone();
                totals.IncreaseReward(0, LengthOf(ANI_STEP.INCERASE_WIN_REWARD));
                break;
            case ANI_STEP.INCERASE_WIN_REWARD:
                totals.SetCompleteReward(0);
                // Rewards sit without gaps, so the count tells what is left: with one reward the
                // steps for the second and third are skipped. A player who was invited but is not
                // MVP has the invite reward at position 1, and it counts up in the MVP step.
                if (totals.GetRewardCount() < 2)
                    _animationController.JumpToAniStep((int)ANI_STEP.TEAM_DATA);
                else
                    totals.IncreaseReward(1, LengthOf(ANI_STEP.INCREASE_MVP_REWARD));
                break;
            case ANI_STEP.INCREASE_MVP_REWARD:
                totals.SetCompleteReward(1);
                break;
            case ANI_STEP.INCREASE_INVITE_REWARD:
                // In the time of the first reward, not in that of this step.
                totals.IncreaseReward(2, LengthOf(ANI_STEP.INCERASE_WIN_REWARD));
                break;
        }
    }
}
