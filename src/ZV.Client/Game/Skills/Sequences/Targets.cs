/*
 * Chooses heroes for the target slots of a skill and keeps them by slot ID. BuildTarget fills the
 * table with local choices through FindHero and find, getTarget hands them to the actions, and
 * setTarget overwrites them with the server's units. Positions uses FindHero too, for points where
 * a hero stands.
 */
using Shared;

namespace ZV.Skill;

/// <summary>The heroes in a sequence's target slots.</summary>
public sealed class Targets
{
    private readonly UnitRef _actor_unit;
    private readonly OrderedDictionary<int, UnitRef> _target_table = [];

    public Targets(UnitRef actor_unit, List<TargetData>? data_list)
    {
        _actor_unit = actor_unit;
        BuildTarget(data_list);
    }

    /// <summary>Chooses one unit in a circle. Distances count from the actor, and ties fall at random.</summary>
    public static UnitRef find(
        UnitRef actor_unit,
        SkillTargetingType targeting_type,
        Vector3 center,
        float radius,
        float height,
        List<UnitRef> unit_list
    )
    {
        Scanner.circle(center, radius, height, unit_list, out var found);
        var chosen = targeting_type switch
        {
            SkillTargetingType.Farthest => found.MaxBy(Distance),
            SkillTargetingType.Closest => found.MinBy(Distance),
            SkillTargetingType.Random => found.Random(),
            SkillTargetingType.HighestHP => found.MaxBy(unit => unit.get().getHP()),
            SkillTargetingType.LowestHP => found.MinBy(unit => unit.get().getHP()),
            _ => Unknown(),
        };
        // No choice becomes UnitRef.Null, the same value that getTarget gives for an unknown ID.
        return chosen ?? UnitRef.Null;

        // With the centre 10 ahead of the actor, heroes 8 and 12 ahead are equally far from the
        // centre, but Closest takes the one at 8.
        float Distance(UnitRef unit) => Vector3.Distance(unit.get().getPosition(), actor_unit.get().getPosition());

        UnitRef? Unknown()
        {
            Logger.error("처리할 수 없는 Shared.SkillTargetingType - {0}", targeting_type);
            return null;
        }
    }

    public void BuildTarget(List<TargetData>? list)
    {
        _target_table.Clear();
        // Each slot is chosen on its own, so two slots can hold the same hero.
        foreach (var data in list ?? [])
            _target_table[data.ID] = FindHero(_actor_unit, data.TargetingType, data.Center, data.Radius);
    }

    public UnitRef getTarget(int id) => _target_table.GetValueOrDefault(id, UnitRef.Null);

    /// <param name="unit_list">The server's choices, in the order of the slots.</param>
    public void setTarget(List<int> unit_list)
    {
        for (var i = 0; i < Math.Min(unit_list.Count, _target_table.Count); i++)
        {
            var unit = UnitManager.Instance.getUnit(unit_list[i]);
            // A unit that fails the check leaves the local choice in the slot; the index still
            // advances, so later units stay matched with their slots.
            if (Ref.check(unit))
                _target_table.SetAt(i, unit);
        }
    }

    internal static UnitRef FindHero(UnitRef actor, int targeting, List<int> center, int radius) =>
        find(
            actor,
            (SkillTargetingType)targeting,
            Positions.Around(actor.get(), center),
            radius,
            float.PositiveInfinity,
            UnitManager.Instance.getAllUnits<Hero>()
        );
}
