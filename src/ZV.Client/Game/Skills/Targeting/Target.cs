/*
 * Holds the units an effect reaches, together with an optional position, and works them out from a
 * caster's aim. The long make overload is the centre: single-unit scopes take their unit from the
 * arguments or the aim, while the others go through Scan and are then filtered by relation and
 * count. UnitsInScope feeds it from an effect record and returns just the list. The aim must be
 * filled beforehand, since nothing here searches for a closest unit.
 */
using static ZParam3.ZParamData_Ziv;

namespace ZV;

/// <summary>The units that an effect reaches.</summary>
public sealed partial class Target
{
    private readonly List<UnitRef> _target_list = [];
    /// <summary>
    /// Zero unless a caller gives one; it is not derived from the units in the list.
    /// </summary>
    private Vector3 _position;

    public static Target make(UnitRef? target_unit) => make(Vector3.Zero, target_unit);

    public static Target make(Vector3 position) => new() { _position = position };

    public static Target make(Vector3 position, UnitRef? target_unit)
    {
        var target = make(position);
        // A target that fails the check leaves the list empty, so callers get an empty Target and
        // not null.
        if (Ref.check(target_unit))
            target.addTargetUnit(target_unit);
        return target;
    }

    /// <summary>
    /// Attacker and defender are passed as UnitRef.Null, so the two scopes that name them come out
    /// empty.
    /// </summary>
    public static Target make(
        UnitRef caster,
        CastingInfo casting_info,
        SkillEffectApplyType apply_type,
        SkillEffectApplyScope apply_scope,
        int max_count,
        List<float> apply_scope_params,
        List<int> exept_unit_handle,
        _ID_SkillEffect skill_effect_id
    ) =>
        make(
            caster,
            casting_info,
            UnitRef.Null,
            UnitRef.Null,
            apply_type,
            apply_scope,
            max_count,
            apply_scope_params,
            exept_unit_handle,
            skill_effect_id
        );

    /// <param name="exept_unit_handle">
    /// Units to spare. A ring adds those in its hole, and they stay in the list.
    /// </param>
    public static Target make(
        UnitRef caster,
        CastingInfo casting_info,
        UnitRef attacker,
        UnitRef defender,
        SkillEffectApplyType apply_type,
        SkillEffectApplyScope apply_scope,
        int max_count,
        List<float> apply_scope_params,
        List<int> exept_unit_handle,
        _ID_SkillEffect skill_effect_id
    )
    {
        if (caster.InWorld() is not { } unit)
            return new Target();

        // The shelter from monsters, which the next frame renews, must not hide the hero from its own skills.
        if (IsMyHero(unit))
            unit.includeSearching(UnitExcludeKey.EnemyInSafeZone);

        // The single-unit scopes ignore max_count, and the first four ignore apply_type too. Scan
        // runs before Accepted starts, so units that a ring adds to exept_unit_handle are already
        // there when IsSpared reads it.
        return apply_scope switch
        {
            SkillEffectApplyScope.SEAS_Owner => One(casting_info.PinnedTarget),
            SkillEffectApplyScope.SEAS_Caster => One(caster),
            SkillEffectApplyScope.SEAS_Attacker => One(attacker),
            SkillEffectApplyScope.SEAS_Defender => One(defender),
            SkillEffectApplyScope.SEAS_OneTarget => make(Closest(caster, casting_info, apply_type, exept_unit_handle)),
            _ => Accepted(Scan(unit, casting_info, apply_scope, apply_scope_params, exept_unit_handle)),
        };

        // A candidate that is null or not in the world counts as spared, which also keeps such
        // units away from checkRelations below.
        bool IsSpared(UnitRef? candidate) =>
            candidate.InWorld() is not { } found || exept_unit_handle.Contains(found.getHandle());

        Target One(UnitRef? candidate) => make(IsSpared(candidate) ? null : candidate);

        Target Accepted(List<UnitRef> candidates)
        {
            var target = new Target();
            // Scanner delivers the units shuffled, so when 5 pass and max_count is 3, chance
            // decides which 3 are kept. A max_count of 0 keeps none.
            foreach (var candidate in candidates.Where(candidate => !IsSpared(candidate)))
            {
                checkRelations(caster, candidate, out var relation, out var party, out var alliance);
                if (_checkApplyType(relation, party, alliance, apply_type) && target.getTargetCount() < max_count)
                    target.addTargetUnit(candidate);
            }
            return target;
        }
    }

    public Vector3 getPosition() => _position;

    public void setPosition(Vector3 position) => _position = position;

    public void addTargetUnit(UnitRef unit) => _target_list.Add(unit);

    /// <summary>
    /// Hands out the list itself, so changes made by a caller show up in this Target.
    /// </summary>
    public List<UnitRef> getTargetUnitList() => _target_list;

    public int getTargetCount() => _target_list.Count;

    /// <summary>
    /// Null when the list is empty.
    /// </summary>
    public UnitRef? getTargetUnit() => _target_list.FirstOrDefault();

    public bool empty() => _target_list.Count == 0;

    /// <summary>The units in an effect record's own scope.</summary>
    internal static List<UnitRef> UnitsInScope(
        UnitRef caster,
        CastingInfo aim,
        Skill.EffectZParamData effect,
        List<int> spared,
        UnitRef? attacker = null,
        UnitRef? defender = null
    ) =>
        make(
                caster,
                aim,
                attacker ?? UnitRef.Null,
                defender ?? UnitRef.Null,
                effect.ApplyType,
                effect.ApplyScope,
                effect.ApplyMaxCount,
                effect.ApplyScopeParams,
                spared,
                effect.ID
            )
            .getTargetUnitList();

    /// <summary>
    /// Apply types other than SEAT_Enemy and SEAT_Friendly have no closest unit and give null.
    /// </summary>
    private static UnitRef? Closest(UnitRef caster, CastingInfo aim, SkillEffectApplyType type, List<int> spared)
    {
        var candidate = type switch
        {
            SkillEffectApplyType.SEAT_Enemy => aim.ClosestEnemy,
            SkillEffectApplyType.SEAT_Friendly => aim.ClosestFriendly,
            _ => null,
        };
        if (candidate?.Living() is not { } unit || spared.Contains(unit.getHandle()))
            return null;

        // The relation is checked again because createForceTarget enters its target as the closest
        // enemy unseen. A friend is then refused for SEAT_Enemy, and an enemy under SEAT_Friendly
        // is replaced by the caster. FRT_Same passes, so a hero aiming at itself is still reached
        // by SEAT_Enemy.
        return (type, checkRelation(caster, candidate)) switch
        {
            (SkillEffectApplyType.SEAT_Enemy, FactionRelationType.FRT_Friendly) => null,
            (SkillEffectApplyType.SEAT_Friendly, FactionRelationType.FRT_Enemy) => caster,
            _ => candidate,
        };
    }
}
