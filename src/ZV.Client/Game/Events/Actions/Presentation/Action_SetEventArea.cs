using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>Says what kind of area a hero now stands in. Parameter: the area type.</summary>
public sealed class Action_SetEventArea : AreaAction
{
    private AreaType _standingAreaType;

    protected override void _SetupParameter() => Read(_1, ref _standingAreaType);

    protected override void OnCrossed(Unit unit, string areaName)
    {
        if (unit is not Hero hero)
            return;

        hero.SetStandingAreaType(_standingAreaType);
        if (_standingAreaType is AreaType.Town or AreaType.Safety)
            Logic.Map.EnterTown(new UnitRef(hero), areaName);
        else
            Logic.Map.ExitTown(new UnitRef(hero));
    }
}
