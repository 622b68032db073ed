namespace ZV;

/// <summary>Waits for a unit's time to dissolve, and then says for how long it has been dissolving.</summary>
internal struct DissolveClock
{
    private bool _changed_dissolve;
    private float _dissolve_time;
    private float _dissolve_start_time;

    public bool Started { get; private set; }
    public readonly float Seconds => _dissolve_time - _dissolve_start_time;

    public void Set(float startTime) => (_changed_dissolve, _dissolve_start_time) = (true, startTime);

    /// <returns>The unit starts to dissolve now.</returns>
    public bool Tick(float elapsed)
    {
        if (!_changed_dissolve)
            return false;

        _dissolve_time += elapsed;
        if (Started || Seconds < 0)
            return false;

        Started = true;
        return true;
    }
}
