/*
 * Builds skill objects and their parts from data. A running skill gets the first class that
 * matches: one named for its own ID, one for its source skill's ID, or a general class picked by
 * skill type. Parts go through CreatePart, which joins a family prefix and an enum value into a
 * class name for NamedClasses and may give null.
 */
using Shared;
using static ZParam3.ZParamData_Ziv;

namespace ZV.Skill;

/// <summary>Makes running skills and the parts of action sequences, choosing their classes by name.</summary>
public static class Factory
{
    /// <summary>
    /// The skill's own class, else that of the skill it replaces, else the plain or the data-driven one.
    /// </summary>
    public static Object create(UnitRef caster, CastingInfo casting_info, Property skill_property)
    {
        return Scripted(skill_property.ID)
            ?? Scripted(ZParam.GetSrcSkillID(skill_property.ID))
            ?? (
                skill_property.getSkillType() == SkillType.ST_Action
                    ? new SequenceObject(caster, casting_info, skill_property)
                    : new Object(caster, casting_info, skill_property)
            );

        // An ID of 0 gives null without a lookup, so when GetSrcSkillID gives 0 the choice drops
        // through to the general classes.
        Object? Scripted(_ID_Skill id) =>
            id == 0 ? null : NamedClasses<Object>.Create("ZV.Skill.", id, caster, casting_info, skill_property);
    }

    public static Positions create(UnitRef actor_unit, List<PositionData>? positionDataList) =>
        new(actor_unit, positionDataList);

    public static Targets create(UnitRef actor_unit, List<TargetData>? targetDataList) =>
        new(actor_unit, targetDataList);

    public static IActionObject? create(UnitRef actor_unit, SkillActionType action_type, ActionData action_data) =>
        CreatePart<IActionObject, SkillActionType>("Action", action_type, actor_unit, action_data);

    public static PositionData? create(SkillPositionType position_type) =>
        CreatePart<PositionData, SkillPositionType>(nameof(PositionData), position_type);

    /// <summary>
    /// The prefix comes from the class name through nameof, so renaming ActionData also changes the
    /// names looked up.
    /// </summary>
    public static ActionData? create(SkillActionType action_type) =>
        CreatePart<ActionData, SkillActionType>(nameof(ActionData), action_type);

    private static T? CreatePart<T, TKind>(string family, TKind kind, params object?[] arguments)
        where T : class
        where TKind : struct, Enum
    {
        var part = NamedClasses<T>.Create($"ZV.Skill.{family}_", kind, arguments);
        // A kind without a class is logged and passed on as null, so callers must be ready for
        // that.
        if (part is null)
            Logger.error("생성 할 수 없는 {1} 타입. - {0}", kind, typeof(T).Name);
        return part;
    }
}
