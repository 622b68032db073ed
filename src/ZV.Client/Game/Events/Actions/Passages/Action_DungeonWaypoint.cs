/*
 * Switches the dungeon waypoints of the map so that those bearing the scripted area name are
 * active and the others are not; setup reads the name, and each execution applies it.
 */
using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>Makes one waypoint the place to go to next. Parameters: its area, "checkpoint" or "none".</summary>
public sealed class Action_DungeonWaypoint : OneTimeAction
{
    private string _areaName = "";
    private bool _checkPoint;

    protected override void _SetupParameter()
    {
        ReadArea(_1, ref _areaName);
        Helper.ConvertToCheckPoint(_GetParameter(_2), ref _checkPoint);
        // The checkpoint is marked while the parameters are read, not when the action executes.
        if (_checkPoint)
            (AreaNamed(_areaName) as Area_TriggerDungeonWaypoint)?.SetCheckPoint();
    }

    protected override void _Execute(Message? message)
    {
        foreach (var waypoint in AreaManager.Instance.getAreas<Area_TriggerDungeonWaypoint>())
        {
            // A name that matches no waypoint leaves them all deactivated.
            if (waypoint.GetAreaName() == _areaName)
                waypoint.activate();
            else
                waypoint.deactivate();
        }
    }
}
