/*
 * Walks to the second point of the route that HeroWorld.Links finds, while the remaining route
 * serves the distance in the banner. enter plans once, Step watches for the arrival or a closed
 * portal, and success and failure both run through End, which turns off the quest and the
 * navigation. When the route uses a city flight, the flight master becomes the goal, and Arrive
 * opens the flight window there.
 */
using ZV.UI;

namespace ZV.Auto;

/// <summary>
/// Walks the first leg of the route to the destination: to the goal, a warp, a portal or a flight master.
/// </summary>
public sealed class HighState_Navigation() : HighState(Type.Navigation, new LowState_Idle(), new LowState_Move())
{
    private const float PortalRadius = 2;

    private bool _useCityFlight;
    private double _length_otherMaps;

    public override void enter(Type prevType)
    {
        changeLowState(LowState.Type.Idle);
        if (_property.NavPointInfo is not { } goal || _property.Owner.InWorld() is not { } owner)
        {
            End(isReach: false);
            return;
        }

        var (map, start, links) = ((_ID_Map)CurrentMapID, owner.getPosition(), HeroWorld.Links);
        // Step measures the arrival in three dimensions, so a height off the ground could keep the
        // hero outside DestCheckRadius.
        if (goal.MapID == map)
            goal.Position.Y = Utility.getHeightOnNavi(goal.Position.X, goal.Position.Z);

        var route =
            links?.FindPath(map, start, goal.MapID, goal.Position)
            ?? (goal.MapID == map ? links?.FindPathWithCityFlight(map, start, goal.Position) : null);
        // The first point is passed over and the second is the next leg; a route of fewer than two
        // points counts as no route.
        if (route?.NavPathList is not [_, var next, ..])
        {
            End(isReach: false);
            Prompts.Tell(T_AUTOPLAY_NO_ROUTE);
            return;
        }

        _useCityFlight = route.UseCityFlight;
        // The arrival check reads NavPointInfo, so the flight master's point has to take the place
        // of the real goal.
        if (_useCityFlight)
            _property.NavPointInfo = goal = next;

        _property.SetTargetPos(next.Position, next.Position);
        goal.LastPosition = route.NavPathList[^1].Position;
        _length_otherMaps = route.MapPathList.Count > 1 ? links!.GetOtherMapLength(route.MapPathList) : 0;
        AutoPlay?.SetMoveMessage(_property, _length_otherMaps);
        changeLowState(LowState.Type.Move, force: true);
    }

    public override void update(float elapsed_time)
    {
        if (Controller.isEnabled())
            base.update(elapsed_time);
    }

    protected override void Step(Unit owner, float elapsed_time)
    {
        if (_property.NavPointInfo is not { } goal)
            return;

        Guide(elapsed_time, _length_otherMaps);
        if (goal.MapID == (_ID_Map)CurrentMapID)
        {
            if (Vector3.Distance(owner.getPosition(), goal.Position) <= goal.DestCheckRadius)
                Arrive();
        }
        else if (
            Vector3.Distance(owner.getPosition(), _property.TargetCenterPos) <= PortalRadius
            && IsClosedPortal(_property.TargetCenterPos)
        )
        {
            End(isReach: false);
        }
    }

    /// <summary>
    /// A portal whose area is not found does not count as closed, since null == false is false.
    /// </summary>
    private static bool IsClosedPortal(Vector3 position) =>
        Here?.GetPortalList().Find(portal => portal.PortalPosition.IsNear(position)) is { } portal
        && AreaManager.Instance.getArea(portal.AreaName)?.isActivated() == false;

    private static void End(bool isReach)
    {
        AutoPlay?.DisableQuest(true);
        AutoPlay?.DisableNavMove(isReach);
    }

    private void Arrive()
    {
        End(isReach: true);
        WorldScreen.CloseWindow(WinID.Map);
        if (!_useCityFlight)
            return;

        _useCityFlight = false;
        NpcManager.Instance.CheckingFocusNpc();
        WorldScreen.Window(WinID.CityFlight)?.Open();
    }
}
