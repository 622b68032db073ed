/*
 * Runs the appearance of the result as a chain of animation steps. _SetAniData hands the clips to
 * the animation controller and registers OnStepEnd for each step; the controller calls it as steps
 * end, and it starts the counter or bar that belongs to the next part. Without clips there are no
 * steps, so the counters start at once.
 */
namespace ZV.UI;

// The order in which the result appears.
public abstract partial class DungeonResult
{
    protected DungeonResult_AnimationController _animationController = null!;

    private SceneObject _objRightForAnimation = null!;
    private Panel _panelSkipAni = null!;
    private ClipPlayer? _animation = null;
    private Action? _clearOrFailAniEndCallback;

    /// <summary>
    /// The values are the controller's step indexes, so their order must match the order of the
    /// events in the clips. NONE and MAX are only bounds.
    /// </summary>
    protected enum ANI_STEP
    {
        NONE = -1,
        RESULT_CLEAR,
        RESULT_FAIL,
        RANK,
        PLAY_TIME,
        NEW_RECORD,
        GAIN_GOLD,
        GAIN_EXP,
        THIRD_CURRENCY,
        SHOW_ITEM,
        BUTTON,
        MAX,
    }

    protected void _SetAniData()
    {
        if (_animation == null)
        {
            Exp.Run();
            _labelPlayTime.Increase();
            Gains.Start();
            return;
        }

        _textureResultText.Enabled = true;
        _objRightForAnimation.SetActive(false);
        _animationController.InitAniData(_animation);
        // The clips hold the clear title as step 0 and the fail title as step 1; a run that is not
        // clear jumps to the end of step 0.
        if (!IsClear)
            _animationController.SkipAni(1);

        SoundManager.Instance.stopBGM();
        SoundManager.Instance.ResetBgm();
        SoundManager.Instance.startBGM(
            IsClear ? Constants.SINGLEDUNGEON_CLEAR_SUCCESS_SOUND : Constants.SINGLEDUNGEON_CLEAR_FAIL_SOUND,
            loop: false
        );
        // InitAniData empties the callback list, so this must come after it.
        for (var step = ANI_STEP.RESULT_CLEAR; step < ANI_STEP.MAX; step++)
        {
            // The loop variable is shared by the lambdas, which would then all see MAX; the copy
            // keeps each step's own value.
            var ending = step;
            _animationController.AddAniStepEndCallback((int)step, () => OnStepEnd(ending));
        }
    }

    protected virtual void OnTitleEnd()
    {
        OneShot.Run(ref _clearOrFailAniEndCallback);
        _objRightForAnimation.SetActive(true);
        _panelSkipAni.Depth = this.PanelDepth;
        _textureResultText.Enabled = false;
    }

    protected virtual void OnStepEnd(ANI_STEP step)
    {
        switch (step)
        {
            case ANI_STEP.RESULT_CLEAR when IsClear:
                OnTitleEnd();
                // This moves the count to RESULT_FAIL, so that SkipAni aims at the end of that
                // step. The controller's own advance after this callback then reaches RANK.
                _animationController.NextAniStep();
                _animationController.SkipAni(1);
                break;
            case ANI_STEP.RESULT_FAIL when !IsClear:
                OnTitleEnd();
                break;
            case ANI_STEP.RANK:
                _labelPlayTime.Increase();
                break;
            case ANI_STEP.NEW_RECORD:
                Gains.Gold.Increase();
                break;
            case ANI_STEP.GAIN_GOLD:
                Gains.Exp.Increase();
                break;
            case ANI_STEP.THIRD_CURRENCY:
                Exp.Run();
                break;
            case ANI_STEP.BUTTON:
                _labelPlayTime.SetComplete();
                Gains.Complete();
                break;
        }
    }
}
