namespace ZV;

/// <summary>A unit's numbers by stat id. Rates and ratios are in ten-thousandths.</summary>
public sealed partial class UnitStat
{
    private Dictionary<_ID_StatInfo, long> _stat = [];
    private Dictionary<_ID_StatInfo, long> _overrided_stat = [];
    private Dictionary<_ID_StatInfo, long> _correction_stat = [];
    private List<CorrectionData>? _correction_data;
    private Action? _battlePowerCallback;
    private long _prvBattlePower;

    public bool IsSetup { get; set; }

    /// <summary>Battle power has changed since a reader last cleared this.</summary>
    public bool DirtyBattlePower { get; set; }

    public long getStat(_ID_StatInfo stat)
    {
        if (_overrided_stat.TryGetValue(stat, out var forced))
            return forced;
        if (!_stat.TryGetValue(stat, out var stored))
            return _correction_stat.GetValueOrDefault(stat);

        return _correction_stat.TryGetValue(stat, out var minimum) ? Math.Max(stored, minimum) : stored;
    }

    /// <summary>Stores a value, kept within the stat's design limits.</summary>
    public void setStat(_ID_StatInfo stat, long value)
    {
        if (stat == STAT_BattlePower)
            _prvBattlePower = value > _prvBattlePower ? _stat.GetValueOrDefault(stat) : value;
        _stat[stat] = Limit(stat, value);
    }

    public void setStatAndCalculate(_ID_StatInfo stat, long value)
    {
        setStat(stat, value);
        calculate();
    }

    /// <summary>Forces a value over whatever is stored or derived.</summary>
    public void overriding(_ID_StatInfo stat, long value) => _overrided_stat[stat] = Limit(stat, value);

    /// <summary>What the stat is forced to, or -1.</summary>
    public long Forced(_ID_StatInfo stat) => _overrided_stat.GetValueOrDefault(stat, -1);

    /// <summary>Gives the stat back to what is stored or derived.</summary>
    public void Release(_ID_StatInfo stat) => _overrided_stat.Remove(stat);

    public void increase(_ID_StatInfo stat, long value)
    {
        if (stat != STAT_None)
            setStat(stat, getStat(stat) + value);
    }

    public void decrease(_ID_StatInfo stat, long value) => increase(stat, -value);

    /// <summary>Makes every read of the stat give at least this value.</summary>
    public void Correction(_ID_StatInfo stat, long value) => _correction_stat[stat] = value;

    public void ClearCorrection() => _correction_stat.Clear();

    public long GetPrvBattlePower() => _prvBattlePower;

    public void setBattlePowerCallback(Action? callback) => _battlePowerCallback = callback;

    public void CalculateBattlePower() => _battlePowerCallback?.Invoke();

    public UnitStat clone()
    {
        var copy = (UnitStat)MemberwiseClone();
        copy._stat = new(_stat);
        copy._overrided_stat = new(_overrided_stat);
        copy._correction_stat = new(_correction_stat);
        return copy;
    }
}
