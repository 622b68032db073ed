/*
 * Runs the life of one buff, from activate through repeated update calls to deactivate. Activate
 * stores the Property that nearly everything else reads, then shows the start, sets stack and
 * time, attaches the features and changes the stat. Update runs the interval ticks, decides
 * whether the buff is over and moves the features on. Deactivate undoes the features and the stat
 * and posts a message. The effects themselves are worked out by the step methods that these calls
 * invoke.
 */
using static ZParam3.ZParamData_Ziv;

namespace ZV.Buff;

/// <summary>
/// One timed condition on one unit. A scripted buff derives from it and bears the name of its buff id.
/// </summary>
public partial class Base(UnitRef owner, UnitRef caster)
{
    /// <summary>The applying effect's parameter that names the changed stat; the next one is the amount.</summary>
    private const int StatParam = 3;

    protected readonly UnitRef _owner = owner;
    protected readonly List<Feature.Base> _features = [];
    protected UnitRef _caster = caster;
    protected float _remain_duration;
    protected float _interval_elapsed;

    private bool _isEnding;
    /// <summary>
    /// Remembers that this buff really changed the stat, so that the end takes back only what the
    /// start gave.
    /// </summary>
    private bool _changedStat;

    /// <summary>Set by <see cref="activate"/>.</summary>
    public Property Property { get; set; } = null!;
    public int Stack { get; set; }
    public bool IsDeactivated { get; set; }

    protected Unit? Owner => _owner.InWorld();
    private bool IsLocal => Property.EffectProcessType == Skill.Object.EffectProcessType.Self;

    /// <summary>
    /// Silence, the immunities and exclusion from searching are features too, but don't count as
    /// crowd control here.
    /// </summary>
    public static bool isMesmerize(BuffFeature feature) =>
        feature
            is BuffFeature.BF_Knockdown
                or BuffFeature.BF_Knockback
                or BuffFeature.BF_KnockbackDown
                or BuffFeature.BF_Pull
                or BuffFeature.BF_Stun
                or BuffFeature.BF_Hold
                or BuffFeature.BF_Taunt
                or BuffFeature.BF_Fear;

    public static bool isMesmerize(Property property) => property.FeatureList.Exists(isMesmerize);

    /// <summary>
    /// Looks at the features now attached, not at the design, so one that was disabled or never
    /// created doesn't count. A null buff gives false.
    /// </summary>
    public static bool isMesmerize(Base? buff) =>
        buff is not null && buff._features.Exists(static feature => isMesmerize(feature.ThisType));

    /// <summary>Whether the feature needs a position, a distance and a time to start.</summary>
    public static bool needAdditionalData(BuffFeature type) =>
        type is BuffFeature.BF_Knockback or BuffFeature.BF_KnockbackDown or BuffFeature.BF_Pull or BuffFeature.BF_Fear;

    /// <summary>
    /// The range relies on the numeric order of BuffCase: a case inserted between BC_STAT_Decrease
    /// and BC_DoT becomes a debuff without a change here.
    /// </summary>
    public static bool isDebuff(BuffCase buffcase) =>
        buffcase
            is (>= BuffCase.BC_STAT_Decrease and <= BuffCase.BC_DoT)
                or BuffCase.BC_Flee
                or BuffCase.BC_Statue
                or BuffCase.BC_TAUNTED;

    public static bool isStatChange(Property property) => isStatChange(property.BuffCase);

    public static bool isStatChange(BuffCase buffcase) =>
        buffcase is BuffCase.BC_STAT_Increase or BuffCase.BC_STAT_Decrease;

    public float GetRemainTime() => _remain_duration;

    public void setRemainderTime(float remainder_sec) => _remain_duration = remainder_sec;

    public List<Feature.Base> getFeatures() => _features;

    public bool hasFeature(BuffFeature type) => getFeature(type) is not null;

    public Feature.Base? getFeature(BuffFeature type)
    {
        foreach (var feature in _features)
        {
            if (feature.ThisType == type)
                return feature;
        }
        return null;
    }

    /// <summary>
    /// Keeps at most one feature of each type. A type for which the factory gives null is skipped
    /// without an error.
    /// </summary>
    public void attachFeature(BuffFeature type)
    {
        if (hasFeature(type))
            return;

        var feature = Feature.Factory.create(
            type,
            Property.ID,
            Property.Duration,
            _owner,
            _caster,
            Property.EffectProcessType
        );
        if (feature is null)
            return;

        _features.Add(feature);
        Start(feature, Property);
    }

    public void disableFeature(BuffFeature type)
    {
        if (getFeature(type) is not { } feature)
            return;

        // Removed before it is disabled, so code that runs during disable no longer finds the
        // feature on this buff.
        _features.Remove(feature);
        feature.disable();
    }

    public virtual void activate(Property property)
    {
        Property = property;
        IsDeactivated = _isEnding = false;
        // Runs before stack, duration and features are set, so an override of _startProc can rely
        // on Property but not yet on those.
        _startProc();
        changeStack(property.Stack);
        resetDuration();
        _attachAllFeature();
        _activateStat();
    }

    public virtual void update(float elapsed_time)
    {
        if (IsDeactivated)
            return;

        if (Property.Interval > 0)
        {
            _interval_elapsed += elapsed_time;
            // Catches up after a long frame: with an interval of 1 and 2.5 seconds elapsed, it
            // ticks twice and carries 0.5 over. The flag is checked on each round because a tick
            // can end the buff.
            while (_interval_elapsed >= Property.Interval && !IsDeactivated)
            {
                _interval_elapsed -= Property.Interval;
                _intervalProc();
            }
        }

        if (Property.Duration > 0)
            _remain_duration -= elapsed_time;
        // A timed buff ends when its time runs out, unless it is under manual control. One without
        // a duration lasts until all its features have finished.
        if (Property.Duration > 0 ? _remain_duration <= 0 && !Property.ManualControl : _isAllFinishedFeature())
            deactivate();

        // Goes by index because a feature's update may change the list, which would make a foreach
        // throw. After deactivate the list is empty and the loop does nothing.
        for (var i = 0; i < _features.Count; i++)
        {
            if (!_features[i].isFinished())
                _features[i].update(elapsed_time);
        }
    }

    public virtual void deactivate()
    {
        // An end effect can kill the owner, whose death ends this buff again.
        if (IsDeactivated || _isEnding)
            return;

        _isEnding = true;
        // The end step runs while features and stat change are still in force, and IsDeactivated
        // is set only after it.
        _endProc();
        IsDeactivated = true;
        // Iterates over a copy, so a disable that reaches back into disableFeature can't break the
        // loop.
        foreach (var feature in _features.ToArray())
            feature.disable();
        _features.Clear();
        _deactivateStat();
        if (MessageCenter.Exists)
            MessageCenter.Instance.Post(this, new Message_DeactivatedBuff { Unit = _owner, BuffID = Property.ID });
    }

    public virtual void UpdateFromServer(Shared.BuffData buff_data) { }

    public virtual void increaseStack()
    {
        changeStack(Stack + 1);
        resetDuration();
    }

    public virtual void changeStack(int stack) => Stack = stack;

    /// <summary>
    /// A nonzero DecrescenceDuration replaces the designed time: with Duration 4 and
    /// DecrescenceDuration 2, the buff has 2 seconds left. Update counts this down only if Duration
    /// is above 0.
    /// </summary>
    public virtual void resetDuration() =>
        _remain_duration = Property.DecrescenceDuration != 0 ? Property.DecrescenceDuration : Property.Duration;

    /// <summary>Starts the features again, for a new application of the same crowd control.</summary>
    public virtual void resetMez(Property property)
    {
        // Position and values come from the new application, while Property stays as activate set
        // it.
        for (var i = 0; i < _features.Count; i++)
            Start(_features[i], property);
    }

    protected virtual void _attachAllFeature() => Property.FeatureList.ForEach(attachFeature);

    protected virtual void _activateStat()
    {
        // Among other players it is the server that adds the stats of procs.
        var isServers =
            Here?.CurrentMapInfo?.NetworkMode == Network.Mode.Multi
            && Skill.Property.FindStochasticRow(Property.ParentSkillID) is not null;
        _changedStat = isStatChange(Property) && !isServers;
        if (_changedStat)
            ChangeStat(raise: Property.BuffCase == BuffCase.BC_STAT_Increase);
    }

    protected virtual void _deactivateStat()
    {
        // The direction is reversed: a buff that lowered a stat by 10 now raises it by 10. The
        // amount is read from Property again, so its effect data and level must not change in
        // between.
        if (_changedStat)
            ChangeStat(raise: Property.BuffCase == BuffCase.BC_STAT_Decrease);
        _changedStat = false;
    }

    /// <summary>
    /// TrueForAll is true for an empty list, so without the count check a buff with neither
    /// duration nor features would end on its first update.
    /// </summary>
    private bool _isAllFinishedFeature() =>
        _features.Count > 0 && _features.TrueForAll(static feature => feature.isFinished());

    /// <summary>The pushes and pulls of a server buff wait for the server to say where they lead.</summary>
    private void Start(Feature.Base feature, Property application)
    {
        if (!needAdditionalData(feature.ThisType))
            feature.enable();
        else if (IsLocal)
            feature.enable(application.CustomPosition, application.Customs);
    }

    private void ChangeStat(bool raise)
    {
        // The stat is read at level 1 whatever the buff's level; only the amount grows with it. A
        // stat of 0 changes nothing.
        var stat = (_ID_StatInfo)Property.EffectData.StoredParamAt(StatParam, 1);
        var amount = Property.EffectData.StoredParamAt(StatParam + 1, Property.Level);
        if (stat != 0 && _owner.Target is { } unit)
            SkillEffectProcessor.ChangeStat(unit.getStat(), stat, amount, raise);
    }
}
