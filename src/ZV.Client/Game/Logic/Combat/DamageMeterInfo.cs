namespace ZV;

/// <summary>Who has dealt how much damage to whom, for the damage meter.</summary>
public sealed class DamageMeterInfo : Singleton<DamageMeterInfo>
{
    /// <summary>By unit index.</summary>
    public Dictionary<int, DefenderInfo> defenderInfos { get; } = [];
    public bool IsDirty { get; set; }
    public bool IsEnable { get; set; }

    public void AddDamage(UnitRef defender, UnitRef attackter, int damage)
    {
        if (!IsEnable || defender.InWorld() is not { } victim || attackter.InWorld() is not { } dealer)
            return;

        if (!defenderInfos.TryGetValue(victim.UnitIdx, out var taken))
            defenderInfos[victim.UnitIdx] = taken = new() { name = victim.Name };

        if (taken.attackerInfos.TryGetValue(dealer.UnitIdx, out var dealt))
            dealt.totalDamageDPS += damage;
        else
            taken.attackerInfos[dealer.UnitIdx] = dealt = new() { name = dealer.Name, startTime = Time.LocalNow };

        dealt.endTime = Time.LocalNow;
        dealt.totalDamage += damage;
        IsDirty = true;
    }

    public void Clear()
    {
        defenderInfos.Clear();
        IsDirty = true;
    }

    /// <summary>A unit that has taken damage.</summary>
    public sealed class DefenderInfo
    {
        public string name = "";
        public Dictionary<int, AttackerInfo> attackerInfos = [];
    }

    /// <summary>What one unit has dealt to it.</summary>
    public sealed class AttackerInfo
    {
        public string name = "";
        public float totalDamage;

        /// <summary>Without the first hit, with which the measured time begins.</summary>
        public float totalDamageDPS;
        public DateTime startTime;
        public DateTime endTime;
    }
}
