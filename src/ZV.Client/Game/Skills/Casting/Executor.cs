/*
 * Starts skills for units and tells callers whether a skill may start. checkValidate only looks at
 * the present state and changes nothing. Both execute overloads and execute_NonCast lead to
 * _execute, which readies the caster, builds the skill through Factory, hands it to the unit,
 * casts it if asked and starts the cool-down. They differ in where the property comes from: the
 * first overload uses the caller's, so its cool-down lasts, while those that take an id build a
 * new one for each call.
 */
using ZV.UI;
using static ZParam3.ZParamData_Ziv;

namespace ZV.Skill;

/// <summary>
/// The one way in which a unit starts a skill. It refuses nothing: callers ask <see cref="checkValidate"/> first.
/// </summary>
public static class Executor
{
    /// <summary>For this long a normal attack holds off every other skill.</summary>
    public const float NORMAL_SKILL_BLOCK_TIME = 0.15f;

    public enum CheckResult
    {
        /// <summary>
        /// There was no property, or the caster is not in the world.
        /// </summary>
        Null,
        Success,
        Corpse,
        Abnormal,
        Jump,
        SpecialMove,
        Skill,
        Approach,
        Cooltime,
        Cost,
        Level,
        Flying,
        TeamBattleCrown,
    }

    /// <summary>
    /// Used only by the overload that takes a Property; the others pass on the callback they are
    /// given.
    /// </summary>
    public static Object.StartedCooltimeCallback? StartedCooltimeCallback { get; set; }

    public static CheckResult checkValidate(UnitRef? caster, Property? skill_property)
    {
        if (skill_property is null || caster.InWorld() is not { } unit)
            return CheckResult.Null;

        var state = unit.getStateType();
        var buffs = unit.getBuffManager();
        var isMine = IsMyHero(unit);
        // The first matching arm wins, so their order sets the priority. A dead unit gets Corpse
        // whatever else holds, and a living trap skips all that follows. An item passes before the
        // jump, level and cool-down tests, though not while its user is Abnormal. The player's
        // hero, when it approaches without a dash, goes on to the later tests.
        return state switch
        {
            UnitState.Type.Corpse => CheckResult.Corpse,
            _ when unit.getType() == UnitType.Trap => CheckResult.Success,
            _ when unit is Hero hero && hero.GetRideMode() == UnitState.RideMode.flying => CheckResult.Flying,
            _ when buffs.hasFeature(BuffFeature.BF_Slience) && !skill_property.IsNormalAttack => CheckResult.Abnormal,
            _ when buffs.HasBuff(_ID_Buff.BUFF_Arena_Crown) => CheckResult.TeamBattleCrown,
            UnitState.Type.Abnormal => CheckResult.Abnormal,
            _ when skill_property.getSkillType() == SkillType.ST_Item => CheckResult.Success,
            UnitState.Type.Jump => CheckResult.Jump,
            _ when unit.getLevel() < skill_property.getRequiredLevel() => CheckResult.Level,
            UnitState.Type.SpecialMove => CheckResult.SpecialMove,
            UnitState.Type.Approach when !isMine || HeroController.Instance.IsDashApproach() => CheckResult.Approach,
            UnitState.Type.Skill when Blocks(unit.getCurrentSkill(), skill_property) => CheckResult.Skill,
            _ when IsCoolingDown(skill_property, isMine) => CheckResult.Cooltime,
            _ => CheckResult.Success,
        };
    }

    /// <summary>
    /// Casts a skill of the caster's own set. The cool-down starts whatever <paramref name="startCoolTime"/> says.
    /// </summary>
    public static Object execute(
        UnitRef caster,
        CastingInfo? casting_info,
        Property skill_property,
        bool startCoolTime,
        bool stop_moving,
        Object.EffectProcessType processType
    ) => _execute(caster, casting_info, skill_property, stop_moving, processType, true, StartedCooltimeCallback);

    /// <summary>
    /// Casts any skill at level 1. Its property is thrown away, so the callback must keep the cool-down.
    /// </summary>
    public static Object execute(
        UnitRef caster,
        CastingInfo? casting_info,
        _ID_Skill skill_id,
        bool startCoolTime,
        bool stop_moving,
        Object.EffectProcessType processType,
        int ani_index,
        Object.StartedCooltimeCallback? started_cooltime_callback
    )
    {
        var property = CreateProperty(caster, skill_id);
        property.setSequentialAniIndex(ani_index);
        return _execute(caster, casting_info, property, stop_moving, processType, true, started_cooltime_callback);
    }

    /// <summary>
    /// Hands the skill to the caster, and leaves <see cref="Object.cast"/> to whoever still has to set it up.
    /// Whatever the arguments say, the caster is not stopped, and the skill begins with its first animation.
    /// </summary>
    public static Object execute_NonCast(
        UnitRef caster,
        CastingInfo? casting_info,
        _ID_Skill skill_id,
        bool startCoolTime,
        bool stop_moving,
        Object.EffectProcessType processType,
        int ani_index,
        Object.StartedCooltimeCallback? started_cooltime_callback
    ) =>
        _execute(
            caster,
            casting_info,
            CreateProperty(caster, skill_id),
            stop_moving: false,
            processType,
            immediatelyCast: false,
            started_cooltime_callback
        );

    /// <summary>The share by which a unit's skills are ready sooner.</summary>
    internal static float CooldownCut(Unit unit) =>
        (
            Constants.DIVIDE_VALUE_THOUSAND
            * SharedConstants.CORRECTION_STAT_SKILLCOOLDOWN
            * unit.getStat().getStat(_ID_StatInfo.STAT_SkillCoolDown)
        ).Unscaled();

    private static Object _execute(
        UnitRef caster,
        CastingInfo? casting_info,
        Property property,
        bool stop_moving,
        Object.EffectProcessType processType,
        bool immediatelyCast,
        Object.StartedCooltimeCallback? started_cooltime_callback
    )
    {
        // The caster is fetched without a test, so the caller must have made sure that it exists.
        var unit = caster.get();
        var type = property.getSkillType();
        // These types leave the caster mounted and do not put it in battle stance.
        var isBodiless = type is SkillType.ST_Item or SkillType.ST_Passive or SkillType.ST_EventBuff;
        casting_info ??= new CastingInfo();

        // A skill without animations leaves the caster moving even when a stop is asked for.
        if (stop_moving && property.AniCount > 0)
            Stop(unit);
        if (!isBodiless)
            Dismount(caster);
        if (!property.NoRotateToTarget)
            FaceTarget(unit, casting_info, immediate: !property.NoImmediatelyRotate);

        var skill = Factory.create(caster, casting_info, property);
        // Set before cast, so that the cast already runs with it; None keeps what the factory has
        // set.
        if (processType != Object.EffectProcessType.None)
            skill.setEffectProcessType(processType);
        // With execute_NonCast the unit has been given the skill but cast has not run; the
        // cool-down below starts all the same.
        unit.startedSkill(skill);
        if (immediatelyCast)
            skill.cast();

        StartCooldown(unit, property);
        started_cooltime_callback?.Invoke((_ID_Hero)unit.ZParamID, skill.getID());
        if (!isBodiless && type != SkillType.ST_CastingItem)
            unit.setBattleStance(BattleStance.Battle, false);
        return skill;
    }

    private static Property CreateProperty(UnitRef caster, _ID_Skill skill_id)
    {
        // An unknown id throws here, before the caster has been stopped, dismounted or turned.
        var row =
            Design.GetData_Skill(skill_id)
            ?? throw new ArgumentException($"There is no skill {skill_id}.", nameof(skill_id));
        var property = new Property(row);
        property.CalcTotalSkillAniLength(caster);
        return property;
    }

    private static bool Blocks(Object? running, Property next)
    {
        if (running is null)
            return false;
        // A normal attack must wait for a skill that cannot be revoked, and for another normal
        // attack until its combo window opens.
        if (next.IsNormalAttack)
            return !running.isRevocable() || (running.isNormalAttackSkill() && !running.isEnabledNextSkillCombo());

        // Another skill gets past an irrevocable one once the next skill is enabled. After a
        // normal attack starts it is still held off for 0.15 seconds: 0.10 blocks, 0.15 does not.
        return (!running.isRevocable() && !running.isEnabledNextSkill())
            || (running.isNormalAttackSkill() && running.TimeSinceStartup < NORMAL_SKILL_BLOCK_TIME);
    }

    private static bool IsCoolingDown(Property property, bool isMine)
    {
        // A skill with charges is ready while one is left, even if its timer runs: 1 of 3 passes,
        // 0 of 3 goes on to the timer.
        if (property is { MaxStackCount: > 1, RemainStackCount: > 0 })
            return false;

        // The player's hero must also wait for the time kept by the skill button. Without buttons
        // the comparison is with null and therefore false.
        return property.getRemainCooltime() > 0
            || (isMine && WorldScreen.SkillButtons?.GetQuickslotCoolTime(SlotOf(property)) > 0);
    }

    private static QuickslotID SlotOf(Property property) => MySkills?.getQuickslotID(property.ID) ?? QuickslotID.None;

    private static void Stop(Unit unit)
    {
        // Units that are neither the player's hero nor a sub hero are not stopped here.
        if (IsMyHero(unit))
            Control?.stop();
        else if (unit is Hero { SubHero: true } hero)
            hero.GetSubHeroController()?.stop();
    }

    private static void Dismount(UnitRef caster)
    {
        if (caster.Target is not Hero hero || hero.GetRideMode() != UnitState.RideMode.On)
            return;

        // The cast is seen from the ground at once, while the pace changes with the server's answer.
        if (IsMyHero(hero))
            Logic.Ride.AskToDismount();
        Logic.Ride.UnLoadRide(caster);
    }

    private static void FaceTarget(Unit unit, CastingInfo casting_info, bool immediate)
    {
        // Heroes ignore the given direction and face the closest enemy. Others do so only when the
        // direction is zero, and with no enemy the unit keeps its facing.
        if (unit is not Hero && casting_info.Direction != Vector3.Zero)
            unit.setDirection(casting_info.Direction, immediate);
        else if (casting_info.ClosestEnemy.InWorld() is { } enemy)
            unit.setDirection((enemy.getPosition2D() - unit.getPosition2D()).Normalized, immediate);
    }

    // Everywhere but in the infinity tower it is the server that shortens cool-downs.
    private static void StartCooldown(Unit unit, Property property)
    {
        var cooltime = property.Cooltime;
        if (!IsMyHero(unit) || !InInfinityTower || property.getSkillType() == SkillType.ST_Item)
        {
            property.setRemainCooltime(cooltime);
            return;
        }

        // The cut is a fraction: 0.2 turns 10 seconds into 8.
        cooltime -= CooldownCut(unit) * cooltime;
        // The minimum also lifts a cool-down that was short before the cut; normal attacks may go
        // below it.
        if (!property.IsNormalAttack)
            cooltime = Math.Max(cooltime, SharedConstants.MINIMUM_SKILL_COOLTIME.Unscaled());
        property.setRemainCooltime(cooltime);
        WorldScreen.SkillButtons?.SetHideCoolTime(SlotOf(property), true);
    }
}
