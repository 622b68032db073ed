/*
 * Has a polygon area check all heroes only if the filter asks for them, once the base has set
 * AreaName.
 */
namespace ZV.Event;

/// <summary>A unit enters an area.</summary>
public sealed class Condition_EnterArea : AreaCondition<Message_EnterArea>
{
    public override void PostCreated()
    {
        base.PostCreated();
        if (AreaNamed(AreaName) is Area_TriggerPolygon polygon)
            polygon.CheckAllHero = _unitFilter == UnitFilter.AllHero;
    }
}
