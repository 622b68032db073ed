/*
 * Fronts a strategy button whose state is set together with an optional gimmick. State, casting
 * time, gauge and animation reads go to NotBuilt without arguments.
 */
namespace ZV.UI;

public class WigRVRStrategyButton : Widget
{
    /// <summary>
    /// Hide is 0, so an unassigned State means hidden.
    /// </summary>
    public enum State
    {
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

    public void SetButtonState(State state, Gimmick? gimmick) => NotBuilt.Call();

    /// <summary>
    /// The gimmick argument may be null, so handlers must check it, just as callers must check the
    /// delegate.
    /// </summary>
    public static Action<Gimmick?>? ClickGimmickCallback;

    public State GetButtonState() => NotBuilt.Value<State>();

    public float GetStateCastingTime() => NotBuilt.Value<float>();

    public string GetStateGaugeText() => NotBuilt.Value<string>();

    public string GetStateGaugeImgName() => NotBuilt.Value<string>();

    public string GetStateAniName() => NotBuilt.Value<string>();
}
