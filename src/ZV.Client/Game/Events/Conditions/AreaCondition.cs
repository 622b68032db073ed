/*
 * Turns area messages of type T into a condition. Setup reads the parameters, and PostCreated then
 * subscribes with a filter on the area's name. A message that passes runs the actions if its unit
 * is still in the world and matches the unit filter.
 */
using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>A unit crosses the edge of an area. Parameters: area, unit filter, once or repeat.</summary>
public abstract class AreaCondition<T> : Condition
    where T : Message_TriggerArea
{
    protected UnitFilter _unitFilter;

    private string _areaName = "";
    private bool _onceCheck;

    public override void PostCreated()
    {
        // AreaName is empty until this line, so an override that needs it must call the base
        // first, as Condition_EnterArea does.
        AreaName = _areaName;
        MessageCenter.Instance.Add<T>(_OnTrigger, (_, message) => message.AreaObjName == _areaName);
    }

    protected override void _SetupParameter()
    {
        ReadArea(_1, ref _areaName);
        Read(_2, ref _unitFilter);
        ReadOnce(_3, ref _onceCheck);
    }

    private void _OnTrigger(object? sender, T message)
    {
        if (message.TriggerUnit.InWorld() is { } unit && Matches(unit))
            _ExecuteAction(message, _onceCheck);
    }

    private bool Matches(Unit unit) =>
        _unitFilter switch
        {
            UnitFilter.MyHero => IsMyHero(unit),
            UnitFilter.AllHero => unit is Hero,
            UnitFilter.Monster => unit is Monster,
            UnitFilter.Npc => unit is Npc,
            _ => false,
        };
}
