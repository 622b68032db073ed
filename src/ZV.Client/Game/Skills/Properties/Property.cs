/*
 * Joins a design row and its prepared record, both shared, with the state that belongs to one
 * owner: level, cool-down, stacks and place in the animation chain. Most getters read the row
 * directly, turning its numbers into flags or unscaled values, while animations and effects come
 * from the prepared record. The owner must call update for the cool-down to run, and whoever uses
 * the skill sets it through setRemainCooltime.
 */
using static ZParam3.ZParamData_Ziv;

namespace ZV.Skill;

/// <summary>A skill as one unit owns it: the design row with a level, a cool-down and stacks.</summary>
public sealed partial class Property
{
    private readonly Data_Skill _skill_data;
    private readonly Prepared _prepared;
    private float _remain_cooltime;
    private int _level = 1;
    private int _bonusLevel;
    /// <summary>
    /// Place in the animation chain; getSequentialAniData returns this entry and then steps on.
    /// </summary>
    private int _ani_index;

    public Property(Data_Skill skill_data)
    {
        _skill_data = skill_data;
        // Uses the cached record if the skill is already prepared, and otherwise builds and caches
        // it.
        _prepared = _initSkillData(skill_data);
        // Only a starting value, which can be changed for this owner without touching the row.
        MaxStackCount = skill_data.StackCnt;
    }

    public _ID_Skill ID => (_ID_Skill)_skill_data.ID;
    public bool IsEvadeImpossible => ID == _ID_Skill.SKILL_AllKillMonster;

    /// <summary>A proc: it fires by chance on a hit.</summary>
    public bool IsStochasticSkill => _prepared.IsStochastic;
    public bool IsNormalAttack => _skill_data.AttackType == (int)AttackType.AT_NORMAL;
    public bool IsRangeSkill => _skill_data.IsRangeSkill != 0;
    public bool Revocable => _skill_data.Revocable != 0;
    public bool DisarmWeapon => _skill_data.DisarmWeapon != 0;
    public bool StartCooltimeOnFinished => _skill_data.StartCooltimeOnFinished != 0;
    public bool IsNoBlendIdleOnFinished => _skill_data.IsNoBlendIdleOnFinished != 0;
    public bool NoImmediatelyRotate => _skill_data.NoImmediatelyRotate != 0;
    public bool NoRotateToTarget => _skill_data.NoStartRotateToTarget != 0;
    public bool EanbleDash => _skill_data.Dash != 0;
    public string DashAniName => _skill_data.DashAniName;
    public float Cooltime => _skill_data.Cooltime.Unscaled();
    public float CastingTime => _skill_data.CastingTime.Unscaled();
    public float ChannelingTime => _skill_data.ChannelingTime.Unscaled();
    public float ChannelingInterval => _skill_data.ChannelingInterval.Unscaled();
    public float MaxChargeTime => _skill_data.MaxChargeTime.Unscaled();
    public float AttackMinDist => _skill_data.AttackMinDist.Unscaled();
    public float AttackMaxDist => _skill_data.AttackMaxDist.Unscaled();
    public float AutoAttackDist => _skill_data.AutoAttackDist.Unscaled();
    public int AniCount => _prepared.Animations.Count;

    /// <summary>Setting it writes the row, and so holds for everyone who has the skill.</summary>
    public bool AlwaysRotateToTarget
    {
        get => _skill_data.AlwaysRotateToTarget != 0;
        set => _skill_data.AlwaysRotateToTarget = value ? 1 : 0;
    }

    public bool IsServerLock { get; set; }
    public bool Activated { get; set; }
    public int RemainStackCount { get; set; }
    public int MaxStackCount { get; set; }

    /// <summary>Seconds for which a stack skill that was just used ignores further touches.</summary>
    public float Remainder_Cooltime { get; set; }

    /// <summary>Seconds until the next stack comes back.</summary>
    public float Remainder_Stack_Cooltime { get; set; }
    public float SkillRunningTime { get; private set; }

    /// <summary>
    /// Counts down only the skill's own cool-down and stops at 0. The two Remainder times and the
    /// stack count are left to whoever sets them.
    /// </summary>
    public void update(float elapsed_time)
    {
        if (_remain_cooltime > 0)
            _remain_cooltime = Math.Max(0, _remain_cooltime - elapsed_time);
    }

    /// <summary>
    /// This is the shared row itself, so a write to it reaches every property of the skill.
    /// </summary>
    public Data_Skill getRawSkillData() => _skill_data;

    public Data_SkillEffect? getRawSkillData(int skill_effect_id) => Design.GetData_SkillEffect(skill_effect_id);

    public SkillType getSkillType() => (SkillType)_skill_data.Type;

    public int getLevel() => _level;

    public void setLevel(int level) => _level = level;

    public int getBonusLevel() => _bonusLevel;

    public void SetBonusLevel(int level) => _bonusLevel = level;

    public int getRequiredLevel() => _prepared.RequiredLevel;

    public float getRemainCooltime() => _remain_cooltime;

    public void setRemainCooltime(float seconds) => _remain_cooltime = seconds;

    public void resetCooltime() => _remain_cooltime = 0;

    /// <summary>
    /// Null for an index out of range. Entries without a name were dropped, so the index may differ
    /// from the row's column.
    /// </summary>
    public AniData? getAniData(int index) => _prepared.Animations.ElementAtOrDefault(index);

    public AniData? getRandomAniData() => _prepared.Animations.Random();

    public AniData? getSequentialAniData()
    {
        // With three animations, calls give 0, 1, 2 and then 0 again. An index set past the end
        // gives null once and then wraps to 0.
        var ani = getAniData(_ani_index);
        setNextSequentialAniIndex();
        return ani;
    }

    public int getSequentialAniIndex() => _ani_index;

    public void setSequentialAniIndex(int index) => _ani_index = index;

    public void initSequentialAniIndex() => _ani_index = 0;

    /// <returns>Whether the chain has wrapped round.</returns>
    public bool setNextSequentialAniIndex()
    {
        // With no animations at all, each call counts as a wrap and the index stays 0.
        if (++_ani_index < AniCount)
            return false;

        _ani_index = 0;
        return true;
    }

    public float CalcTotalSkillAniLength(UnitRef? ownerUnit)
    {
        // The last SkillRunningTime is kept here, although 0 is returned.
        if (ownerUnit.InWorld() is not { } owner)
            return 0;

        // A hero's dodge takes its length from the config and not from its animations.
        if (owner is Hero hero && ID == Logic.Heroes.GetHeroDodgeSkillID(hero.HeroID))
        {
            SkillRunningTime = Config.SpecialMoveCooltime;
            return SkillRunningTime;
        }

        // Cleared first, so that repeated calls do not add up.
        SkillRunningTime = 0;
        foreach (var animation in _prepared.Animations)
            SkillRunningTime += owner.getAniTime(animation.AniName);
        return SkillRunningTime;
    }

    /// <summary>
    /// The index counts the filled effect groups, not the row's group numbers.
    /// </summary>
    public List<EffectZParamData>? getEffects(int index) => _prepared.Effects.ElementAtOrDefault(index);

    /// <summary>
    /// This list is shared with every property that uses the same record, so treat it as read-only.
    /// </summary>
    public List<List<EffectZParamData>> getEffectList() => _prepared.Effects;
}
