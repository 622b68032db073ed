namespace ZV.UI;

/// <summary>Keeps a button from being pressed again too soon, and refills its face meanwhile.</summary>
internal sealed class PressLockout
{
    private float _remaining;

    public bool IsRunning => _remaining > 0;

    public void Start() => _remaining = SharedConstants.AUTOBATTLE_COOLTIME;

    /// <returns>How full the button's face is.</returns>
    public float Tick(float elapsed)
    {
        _remaining = Math.Max(0, _remaining - elapsed);
        return IsRunning ? 1 - _remaining / SharedConstants.AUTOBATTLE_COOLTIME : 1;
    }
}
