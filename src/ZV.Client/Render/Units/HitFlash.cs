namespace ZV;

/// <summary>How brightly a unit still flashes after a hit.</summary>
internal struct HitFlash
{
    private float _hit_timer;

    public readonly bool IsOver => _hit_timer <= 0;

    public void Start() => _hit_timer = Config.HitBrightingTime;

    /// <returns>The brightness, which fades to nothing.</returns>
    public float Fade(float elapsed)
    {
        _hit_timer -= elapsed;
        return IsOver ? 0 : Config.HitBrightingValue * _hit_timer / Config.HitBrightingTime;
    }
}
