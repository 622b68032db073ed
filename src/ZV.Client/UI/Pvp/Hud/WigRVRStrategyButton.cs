/*
 * Drives one button through SetButtonState, which hides it or stores the state and gimmick and
 * lets _Enable dress it. WorkOf is the table behind this: it turns a state into a Work with
 * casting time, text, icon, gauge, glow and motion. The getters read that stored Work, so they
 * describe the state set last. A tap goes through the dismount question and then hands the gimmick
 * to the static ClickGimmickCallback.
 */
namespace ZV.UI;

/// <summary>Offers the work that the nearest strategy object allows, and knows how that work is shown.</summary>
public sealed class WigRVRStrategyButton : Widget
{
    private Picture _icon = null!;
    private Picture _animationTexture = null!;
    private Tween _animationTweener = null!;
    private State _buttonState;
    private Work? _work;
    private string _stateAniName = "";

    [Runtime]
    private Gimmick? _gimmick;

    public static Action<Gimmick?>? ClickGimmickCallback { get; set; }

    public enum State
    {
        /// <summary>
        /// Stays first, because _buttonState starts at the zero value: a new button then counts as
        /// hidden, which matches what OnCreate does to it.
        /// </summary>
        Hide,
        OccupyMain,
        OccupySub,
        OccupyMainSupport,
        OccupySubSupport,
        Destroy,
        Repair,
        OccupyResponse,
        ArenaResponse,
        Supply,
        Targeting,
        Transport,
    }

    public State GetButtonState() => _buttonState;

    /// <summary>
    /// Zero has two sources: no work is set, or the work has no time of its own here, as with
    /// Destroy, Repair and Targeting.
    /// </summary>
    public float GetStateCastingTime() => _work?.Seconds ?? 0;

    public string GetStateGaugeText() => _work is null ? "" : _work.Text.Text();

    public string GetStateGaugeImgName() => _work?.Gauge ?? "";

    public string GetStateAniName() => _stateAniName;

    public void SetButtonState(State state, Gimmick? gimmick)
    {
        if (state == _buttonState)
            return;
        // Hide is handled before the null check because it is the one state that needs no gimmick.
        // For any other state a null gimmick is only logged, and the previous state, gimmick and
        // look remain.
        if (state == State.Hide)
        {
            (_buttonState, _gimmick, _work) = (state, null, null);
            this.SetShown(false);
        }
        else if (gimmick == null)
        {
            Logger.error("버튼 상태가 Hide가 아닌데 gimmick이 null이 세팅되었다.");
        }
        else
        {
            (_buttonState, _gimmick) = (state, gimmick);
            _Enable(state);
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _icon.SceneObject.OnTap(_ClickGimmick);
        this.SetShown(false);
    }

    /// <summary>
    /// Null comes back for Hide and for values outside the enum. A new state needs an arm here, or
    /// _Enable logs an error and has no icon to set. An arm overrides only what differs from Work's
    /// defaults: Destroy yields gauge_bar_2 in red, while Repair keeps gauge_bar_1 in green.
    /// </summary>
    private static Work? WorkOf(State state) =>
        state switch
        {
            State.OccupyMain => Capture(SharedConstants.RVR_OCCUPY_MAIN_BASE_CAPTURE_TIME),
            State.OccupySub => Capture(SharedConstants.RVR_OCCUPY_SUB_BASE_CAPTURE_TIME),
            State.OccupyMainSupport => Capture(SharedConstants.RVR_OCCUPY_MAIN_BASE_CAPTURE_TIME_SUPPORTER),
            State.OccupySubSupport => Capture(SharedConstants.RVR_OCCUPY_SUB_BASE_CAPTURE_TIM_SUPPORTER),
            State.Destroy => new(0, T_WINDOW_RVR_CASTING_STATE_DESTROYING, "Destroy")
            {
                Gauge = "gauge_bar_2",
                Glow = Color.Red,
                Motion = Constants.HERO_RESEARCH_DESTROY_ANI_NAME,
            },
            State.Repair => new(0, T_WINDOW_RVR_CASTING_STATE_REPAIRING, "Repair"),
            State.OccupyResponse => new(
                SharedConstants.RVR_OCCUPY_ANCIENTPOWER_RES_TIME,
                T_WINDOW_RVR_CASTING_STATE_RESPONSING,
                "Response"
            ),
            State.ArenaResponse => new(
                SharedConstants.RVR_ARENA_TIME_CROWN_RESPONSE,
                T_WINDOW_RVR_CASTING_STATE_OBTAINING,
                "Response"
            ),
            State.Supply => Haul(
                SharedConstants.RVR_OCCUPY_CATAPULT_SUPPLY_ANI_TIME,
                T_WINDOW_RVR_CASTING_STATE_SUPPLYING,
                "Supply"
            ),
            State.Targeting => new(0, T_WINDOW_RVR_CASTING_STATE_TARGET, "Target")
            {
                Motion = Constants.HERO_MOUNT_NORMAL_ANI_NAME,
            },
            State.Transport => Haul(
                SharedConstants.RVR_OCCUPY_CATAPULTSUPPLY_CARRY_TIME,
                T_WINDOW_RVR_CASTING_STATE_TRANSPORT,
                "Transport"
            ),
            _ => null,
        };

    private static Work Capture(float seconds) => new(seconds, T_WINDOW_RVR_CASTING_STATE_OCCUPYING, "Occupy");

    private static Work Haul(float seconds, _ID_TextTable text, string icon) =>
        new(seconds, text, icon) { Gauge = "exp_bar", Glow = Color.Yellow };

    private void _Enable(State state)
    {
        // Must run before SetShown(true) below. The tween restarts only when the button appears
        // from hidden; a change between two visible states lets it run on.
        if (!this.IsShown())
            _animationTweener.ResetToBeginning();
        if (WorkOf(state) is { } work)
        {
            (_work, _stateAniName, _animationTexture.Color) = (work, work.Motion, work.Glow);
            _icon.Texture = Hud.RequireIcon($"Occupy/ETC_Occupy_Object_{work.Icon}");
        }
        else
        {
            Logger.error("준비되지 않는 전략버튼 상태가 들어왔다, {0}", state);
        }
        this.SetShown(true);
    }

    /// <summary>
    /// The lambda reads _gimmick when it runs, not when the button is tapped, so it passes null if
    /// the button was hidden in between; hence the callback's nullable parameter.
    /// </summary>
    private void _ClickGimmick() => Logic.Ride.AskToDismount(() => ClickGimmickCallback?.Invoke(_gimmick));

    private sealed record Work(float Seconds, _ID_TextTable Text, string Icon)
    {
        public string Gauge { get; init; } = "gauge_bar_1";
        public Color Glow { get; init; } = Color.Green;
        public string Motion { get; init; } = Constants.HERO_RESEARCH_NORMAL_ANI_NAME;
    }
}
