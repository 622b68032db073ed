/*
 * Shows a finished field raid in a result tab and a detail tab. InitData must be called for a new
 * result; Open then fills both tabs and, the first time, lets the animation run the figures up
 * step by step. Later openings of the same result jump to the final figures. The window owns the
 * timing, while the result tab does the moving.
 */
using Shared;

namespace ZV.UI;

/// <summary>A field raid's full result. Its figures run up the first time that it is opened.</summary>
public sealed class WinFieldRaidResult() : WindowBase(ID), IWindow
{
    private SceneObject _objExitButton = null!;
    private SceneObject _objButtonResultTab = null!;
    private SceneObject _objButtonDetailTab = null!;
    private WigFieldRaidResultResultTab _wigResultTab = null!;
    private WigFieldRaidResultDetailTab _wigDetailTab = null!;
    private ClipPlayer _animation = null!;
    private DungeonResult_AnimationController _animationController = null!;
    /// <summary>
    /// Raised by InitData and lowered by the first Open, so the run-up happens once per InitData.
    /// </summary>
    private bool _isFirstShow = true;

    public static WinID ID => WinID.FieldRaidResult;

    /// <summary>
    /// Used as step numbers by the animation controller, so the order must match the clip. Only the
    /// first three steps have a callback; the others are left to the clip.
    /// </summary>
    public enum ANI_STEP
    {
        SHOW_UI,
        INCREASE_GAUZE_BAR,
        INCREASE_PERCENT,
        ACHIEVEMENT_DATA,
        RAID_REWARD,
        CONQUERER_DATA,
        BUTTON,
    }

    public void InitData()
    {
        _isFirstShow = true;
        _wigResultTab.Init();
    }

    public void Open(RaidBossResult result, BossEventInfo info)
    {
        Open();
        // Each tab is brought to the front before it is filled. The result tab comes second so
        // that it is the one left in view, and its button is then turned on to match.
        _OnClickDetailTab();
        _wigDetailTab.SetData(result);
        _OnClickResultTab();
        _wigResultTab.SetData(result);
        _objButtonResultTab.TurnOn();
        if (_isFirstShow)
        {
            _isFirstShow = false;
            _SetAniData();
            return;
        }

        // The window may have been closed while they were still running.
        _wigResultTab.IncreaseGauzeBar();
        // Completing follows the start of the bars just above, so they end at their targets
        // without a visible run.
        _wigResultTab.SetCompleteIGauzeBar();
        _wigResultTab.SetCompleteIncreasePercentNumber();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _objExitButton.OnTap(() => Close()).AnswerTo(Key.Enter);
        _objButtonResultTab.HookTab(_OnClickResultTab);
        _objButtonDetailTab.HookTab(_OnClickDetailTab);
    }

    private void _OnClickResultTab() => ShowTab(isDetail: false);

    private void _OnClickDetailTab() => ShowTab(isDetail: true);

    private void ShowTab(bool isDetail) => _wigResultTab.ShowInsteadOf(_wigDetailTab, !isDetail);

    /// <summary>
    /// Chains the run-up: the end of one step starts the movement that fills the next. Speeds are
    /// taken from the length of that next step, so bars and numbers keep pace with the clip.
    /// </summary>
    private void _SetAniData()
    {
        var (steps, tab) = (_animationController, _wigResultTab);
        steps.InitAniData(_animation);
        steps.AddAniStepEndCallback(
            (int)ANI_STEP.SHOW_UI,
            () =>
            {
                tab.IncreaseGauzeBar();
                tab.SetSpeedGauzeBar(steps.GetCurAniStepRangeSecond((int)ANI_STEP.INCREASE_GAUZE_BAR));
            }
        );
        // The bars are completed here in case they lag behind the clip, and only then do the
        // percentages start to count.
        steps.AddAniStepEndCallback(
            (int)ANI_STEP.INCREASE_GAUZE_BAR,
            () =>
            {
                tab.SetCompleteIGauzeBar();
                tab.IncreasePercentNumber();
                tab.SetSpeedIncreasePercentNumber(steps.GetCurAniStepRangeSecond((int)ANI_STEP.INCREASE_PERCENT));
            }
        );
        // Likewise sets the percentages to their final values when their step is over.
        steps.AddAniStepEndCallback((int)ANI_STEP.INCREASE_PERCENT, tab.SetCompleteIncreasePercentNumber);
    }
}
