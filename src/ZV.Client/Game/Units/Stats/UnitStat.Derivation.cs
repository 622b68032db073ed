namespace ZV;

// From a base-stat row and a level to final values.
public sealed partial class UnitStat
{
    private static readonly Dictionary<_ID_BaseStat, _ID_Hero> _classOfBaseStat = new()
    {
        [_ID_BaseStat.BS_Warrior] = _ID_Hero.H_Warrior,
        [_ID_BaseStat.BS_Assassin] = _ID_Hero.H_Assassin,
        [_ID_BaseStat.BS_Mage] = _ID_Hero.H_Mage,
        [_ID_BaseStat.BS_Gunslinger] = _ID_Hero.H_Gunslinger,
    };

    private static int MaxLevel => Logic.Heroes.TopOrdinaryLevel;

    /// <summary>Starts from scratch: overrides and corrections are dropped, and health is full.</summary>
    public void setup(int level, _ID_BaseStat base_stat_id, bool with_calc)
    {
        _stat = Enum.GetValues<_ID_StatInfo>().ToDictionary(stat => stat, _ => 0L);
        _overrided_stat = [];
        _correction_stat = [];

        var row =
            Design.GetData_BaseStat(base_stat_id)
            ?? throw new KeyNotFoundException($"There is no BaseStat row {base_stat_id}.");
        _correction_data = _correnction_data_list.GetValueOrDefault(row.CorrentionGroup);
        setStat(STAT_Level, level);
        foreach (var (family, perLevel, readPerLevel) in StatFamily.Primary)
        {
            setStat(family.Base, family.ReadBase(row));
            setStat(perLevel, readPerLevel(row));
        }
        foreach (var family in StatFamily.Derived)
            setStat(family.Base, family.ReadBase(row));

        if (_classOfBaseStat.ContainsKey(base_stat_id) && level > MaxLevel)
            AddOrSubBeyondStat(base_stat_id, level - MaxLevel, true);
        if (with_calc)
            calculate();
        setStat(STAT_HP, getStat(STAT_MaxHP));
        IsSetup = true;
    }

    /// <summary>Derives every final value. The server does the same in single precision, so we must too.</summary>
    public void calculate()
    {
        var oldMaxHP = getStat(STAT_MaxHP);
        var levelsGained = Math.Min(getStat(STAT_Level), MaxLevel) - 1;
        foreach (var (family, perLevel, _) in StatFamily.Primary)
        {
            var sum = getStat(family.Base) + levelsGained * getStat(perLevel) + getStat(family.Add);
            setStat(family.Result, sum + (long)(getStat(family.Ratio) * Constants.DIVIDE_VALUE * sum));
        }
        foreach (var family in StatFamily.Derived)
        {
            var factor = 1 + Corrected(family.Ratio) * Constants.DIVIDE_VALUE;
            setStat(family.Result, (long)(factor * (Corrected(family.Base) + Corrected(family.Add))));
        }
        CalculateBattlePower();

        var maxHP = getStat(STAT_MaxHP);
        if (maxHP != oldMaxHP)
            setStat(STAT_HP, Math.Min(maxHP, getStat(STAT_HP) + Math.Max(0, maxHP - oldMaxHP)));
    }

    /// <summary>Adds or takes away the bonus of a level beyond the experience table.</summary>
    public void AddOrSubBeyondStat(_ID_BaseStat hero_base_stat_id, int beyond_level, bool isAdd)
    {
        var heroClass = (int)_classOfBaseStat.GetValueOrDefault(hero_base_stat_id, _ID_Hero.H_Warrior);
        var rows = Design
            .GetAllData_BeyondBonusStat()
            .Values.Where(row => row.Class == heroClass && row.Level == beyond_level)
            .ToList();
        if (rows.Count != 1)
            Logger.error("조건에 해당하는 데이터가 1개여야 하는데 그렇지 않다!! Data Count : {0}", rows.Count);
        if (rows is not [var bonus, ..])
            return;

        var sign = isAdd ? 1 : -1;
        increase((_ID_StatInfo)bonus.BonusStat01, sign * bonus.BonusStat01Value);
        increase((_ID_StatInfo)bonus.BonusStat02, sign * bonus.BonusStat02Value);
        increase((_ID_StatInfo)bonus.BonusStat03, sign * bonus.BonusStat03Value);
    }

    /// <summary>Scales a monster to a floor of the infinity tower.</summary>
    public void CalculateInfinityStat(MonsterType monType, int currentFloor)
    {
        var rows = Design.GetAllData_InfinityBalance().Values.Where(row => row.StartStage <= currentFloor).ToList();
        if ((rows.Find(row => currentFloor <= row.EndStage) ?? rows.Find(row => row.EndStage == 0)) is not { } b)
        {
            Logger.error(
                "CalculateInfinityStat::현재 층에 맞는 InfinityBalance Data를 찾지 못함 : 층:{0}",
                currentFloor
            );
            return;
        }

        var (attack, defence, damage, health) = monType switch
        {
            MonsterType.MONSTER_BOSS => (
                (b.BossAttackBase, b.BossAttackAdd),
                (b.BossDefensiveBase, b.BossDefensiveAdd),
                (b.BossStaticDamageBase, b.BossStaticDamageAdd),
                (b.BossHpBase, b.BossHpAdd)
            ),
            MonsterType.MONSTER_ELITE => (
                (b.EliteAttackBase, b.EliteAttackAdd),
                (b.EliteDefensiveBase, b.EliteDefensiveAdd),
                (b.EliteStaticDamageBase, b.EliteStaticDamageAdd),
                (b.EliteHpBase, b.EliteHpAdd)
            ),
            _ => (
                (b.AttackBase, b.AttackAdd),
                (b.DefensiveBase, b.DefensiveAdd),
                (b.StaticDamageBase, b.StaticDamageAdd),
                (b.HpBase, b.HpAdd)
            ),
        };
        Scale(STAT_AttackBase, attack);
        Scale(STAT_DefenceBase, defence);
        Scale(STAT_IgnoreAttackBase, damage);
        Scale(STAT_MaxHPBase, health);
        calculate();
        setStat(STAT_HP, getStat(STAT_MaxHP));

        void Scale(_ID_StatInfo stat, (int Base, int PerFloor) growth)
        {
            if (growth.Base + growth.PerFloor * currentFloor is > 0 and var value)
                setStat(stat, value);
        }
    }

    /// <summary>A component together with what other stats contribute to it.</summary>
    private long Corrected(_ID_StatInfo component)
    {
        var value = getStat(component);
        if (_correction_data is null)
            return value;

        foreach (var correction in _correction_data)
        {
            if (correction.TargetStatID == component)
                value += (int)(correction.CorrectionValue * getStat(correction.SourceStatID));
        }
        return value;
    }
}
