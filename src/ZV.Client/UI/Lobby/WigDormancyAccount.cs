namespace ZV.UI;

/// <summary>Says that the account is dormant, or is being woken.</summary>
public sealed class WigDormancyAccount : Widget
{
    /// <summary>In the order of <see cref="State"/>.</summary>
    private List<SceneObject> _states = [];
    private SceneObject _btnRecovery = null!;

    public enum State
    {
        Lock,
        Progress,
        Complete,
    }

    public void SetState(State state)
    {
        this.SetShown(state != State.Complete);
        _states.ShowOnly((int)state);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnRecovery.OnTap(() => CharacterSelectUI.OnClickDormancyRecoveryCallback?.Invoke());
    }
}
