/*
 * Checks whether a caster may use a skill and starts it, returning a skill Object that may be
 * null.
 */
namespace ZV.Skill;

public static class Executor
{
    /// <summary>
    /// Null is 0, so a default value never reads as Success; test for Success explicitly, since the
    /// other members name reasons.
    /// </summary>
    public enum CheckResult
    {
        Null,
        Success,
        Corpse,
        Abnormal,
        Jump,
        SpecialMove,
        Skill,
        Approach,
        Cooltime,
    }

    public static CheckResult checkValidate(UnitRef caster, Property skill_property) => NotBuilt.Value<CheckResult>();

    /// <summary>
    /// Object is this library's skill type with nested types, not System.Object. Passing a Property
    /// selects this overload, an _ID_Skill the other.
    /// </summary>
    public static Object? execute(
        UnitRef caster,
        CastingInfo casting_info,
        Property skill_property,
        bool startCoolTime,
        bool stop_moving,
        Object.EffectProcessType processType
    ) => NotBuilt.Value<Object?>();

    /// <summary>
    /// Adds an animation index and an optional per-call cooldown callback to the Property version.
    /// </summary>
    public static Object? execute(
        UnitRef caster,
        CastingInfo casting_info,
        _ID_Skill skill_id,
        bool startCoolTime,
        bool stop_moving,
        Object.EffectProcessType processType,
        int ani_index,
        Object.StartedCooltimeCallback? started_cooltime_callback
    ) => NotBuilt.Value<Object?>();

    /// <summary>
    /// Parameters match the id-based execute exactly, so only the name separates them.
    /// </summary>
    public static Object? execute_NonCast(
        UnitRef caster,
        CastingInfo casting_info,
        _ID_Skill skill_id,
        bool startCoolTime,
        bool stop_moving,
        Object.EffectProcessType processType,
        int ani_index,
        Object.StartedCooltimeCallback? started_cooltime_callback
    ) => NotBuilt.Value<Object?>();

    /// <summary>
    /// Static and shared by all skills, unlike the callback passed to a single execute call.
    /// </summary>
    public static Object.StartedCooltimeCallback? StartedCooltimeCallback { get; set; }
}
