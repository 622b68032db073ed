namespace ZV.UI;

/// <summary>A health gauge with a second one behind it, which follows a loss slowly and a gain at once.</summary>
public abstract class HPAnimation<T>
    where T : Component
{
    private T? _hpGauge;
    private T? _hpGauge_ani;
    private bool _isInitialized;

    /// <summary>Lets the next <see cref="InitHP"/> start afresh.</summary>
    public void Reset() => _isInitialized = false;

    public void InitHP(T? hpGauge, T? hpGauge_ani, long currentHP, long maxHP)
    {
        if (hpGauge == null || hpGauge_ani == null)
            return;

        (_hpGauge, _hpGauge_ani) = (hpGauge, hpGauge_ani);
        if (_isInitialized)
            return;

        _isInitialized = true;
        Write(hpGauge, ShareOf(currentHP, maxHP));
        Write(hpGauge_ani, ShareOf(currentHP, maxHP));
    }

    /// <summary>Starts both gauges afresh at a unit's health.</summary>
    public void Restart(T hpGauge, T hpGauge_ani, long currentHP, long maxHP)
    {
        Reset();
        InitHP(hpGauge, hpGauge_ani, currentHP, maxHP);
    }

    /// <summary>To be called in every frame.</summary>
    public void UpdateHP(long currentHP, long maxHP)
    {
        if (!_isInitialized || _hpGauge == null || _hpGauge_ani == null)
            return;

        var share = ShareOf(currentHP, maxHP);
        var gap = Read(_hpGauge_ani) - share;
        Write(_hpGauge, share);
        Write(
            _hpGauge_ani,
            gap <= Constants.HP_ANI_MINIMUM_GAP ? share : share + gap * (1 - Constants.HP_ANI_SPEED_FACTOR)
        );
    }

    protected abstract float Read(T gauge);

    protected abstract void Write(T gauge, float share);

    private static float ShareOf(long currentHP, long maxHP) => maxHP > 0 ? (float)currentHP / maxHP : 0;
}
