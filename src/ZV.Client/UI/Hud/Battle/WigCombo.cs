/*
 * Shows a hit counter that fades in, stays and fades out. OnCreate hands started, finished and
 * changed to Combo; the first two set the state and the timer, which update turns into the
 * container's alpha. When the fade-out ends, _clear hides the parts and the next update hides the
 * widget, so started has to show it again.
 */
namespace ZV.UI;

/// <summary>The counter of hits in a row.</summary>
public sealed class WigCombo() : Widget(UpdateType.Update)
{
    /// <summary>
    /// The fade-in divides by COMBO_DISAPPEAR_TIME, so alpha starts from 1 - 0.05 / 0.1 = 0.5. A
    /// value above 0.1 here would start it below 0.
    /// </summary>
    private const float COMBO_APPEAR_TIME = 0.05f;
    private const float COMBO_DISAPPEAR_TIME = 0.1f;
    private const float CriticalLineX = -60;
    private const int LargeParty = 3;
    private const float BesideSmallPartyX = -313;
    private const float BesideLargePartyX = -280;

    private SceneObject _rootContainer = null!;
    private Element container = null!;
    private SceneObject backGroundGO = null!;
    private SceneObject comboTextGO = null!;
    private SceneObject _currentComboStepObj = null!;
    private SceneObject ciriticalContainerGO = null!;
    private Label criticalLabel = null!;
    private ComboValueLabel valueLabel = null!;
    private Sprite combo_image = null!;
    private Sprite critical_image = null!;
    private int _maxStep = 10;
    private State _state = State.Disappeared;
    private float _timer;

    private enum State
    {
        Appearing,
        Appeared,
        Disappearing,
        Disappeared,
    }

    public void started()
    {
        this.SetShown(true);
        // Ends a fade still under way. It must come before the new state, which it would
        // overwrite.
        _clear();
        (_state, _timer) = (State.Appearing, COMBO_APPEAR_TIME);
        ShowParts(true);
    }

    public void changed(int count)
    {
        // Takes the last row whose count is reached, which relies on ascending rows: with rows at
        // 10, 20 and 50, a count of 25 gives the row for 20, and a count of 5 falls back to step
        // 1.
        var step =
            Design.GetAllData_ComboEffect().Values.TakeWhile(row => row.ComboCount <= count).LastOrDefault()?.Index
            ?? 1;
        valueLabel.setCount(step, count);
        // The text is off from the highest step on. ShowParts(true) turns it on again, so this has
        // to come after started.
        comboTextGO.SetActive(step < _maxStep);
    }

    public void finished(int last_count) => (_state, _timer) = (State.Disappearing, COMBO_DISAPPEAR_TIME);

    public void criticalEffect(string percent)
    {
        // Off and on again, so that an effect still showing is activated afresh.
        ciriticalContainerGO.SetActive(false);
        ciriticalContainerGO.Transform.SetLocalPositionX(CriticalLineX);
        ciriticalContainerGO.SetActive(true);
        criticalLabel.Text = $"{percent}%";
    }

    public void MoveByPartyWidget(int partyMemberCount) =>
        _rootContainer.Transform.SetLocalPositionX(
            partyMemberCount < LargeParty ? BesideSmallPartyX : BesideLargePartyX
        );

    public override void update(float elapsed_time)
    {
        // Stops at exactly 0, which the tests below compare with. Appeared has no case, so alpha
        // stays at the 1 it reached.
        _timer = Math.Max(0, _timer - elapsed_time);
        switch (_state)
        {
            case State.Appearing:
                // Half visible from the first, so that the count is there with the hit.
                container.Alpha = 1 - _timer / COMBO_DISAPPEAR_TIME;
                if (_timer == 0)
                    _state = State.Appeared;
                break;
            case State.Disappearing:
                container.Alpha = _timer / COMBO_DISAPPEAR_TIME;
                if (_timer == 0)
                    _clear();
                break;
            case State.Disappeared:
                this.SetShown(false);
                break;
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Combo.init(started, finished, changed);
        combo_image.ShowLocalized(_ID_ResourceLocalization.RL_Combo);
        critical_image.ShowLocalized(_ID_ResourceLocalization.RL_Critical);
        _clear();
        // Without a row marked as the last combo, the default of 10 stays.
        _maxStep = Design.GetAllData_ComboEffect().Values.FirstOrDefault(row => row.LastCombo == 1)?.Index ?? _maxStep;
    }

    private void _clear()
    {
        (_state, _timer, container.Alpha) = (State.Disappeared, 0, 0);
        ciriticalContainerGO.SetActive(false);
        ShowParts(false);
    }

    private void ShowParts(bool shown)
    {
        backGroundGO.SetActive(shown);
        comboTextGO.SetActive(shown);
        _currentComboStepObj.SetActive(shown);
    }
}
