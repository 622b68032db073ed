/*
 * On entry this looks for a way to the goal and, finding none, tells the player and stops
 * auto-play. _pathLists holds the road points still ahead, with the goal last; with one entry or
 * none, WalkOn heads straight for the goal. Step drops points as they are reached and clears the
 * list once the way is direct. Arrival is not handled here: this state asks for no other state.
 */
using ZV.UI;

namespace ZV.Auto;

/// <summary>Walks to the target position: along the map's roads until the rest of the way is a straight line.</summary>
public sealed class LowState_Move() : LowState(Type.Move)
{
    private const float FirstCheckDelay = 0.05f;
    private const float CheckInterval = 0.1f;
    private const float RoadReach = 5;

    private readonly List<Vector3> _pathLists = [];
    private Ticker _move_check_timer;
    private Vector3 _prevPos;

    private Vector3 Goal => _property.TargetPos;

    public override void enter(Type prev_state)
    {
        _pathLists.Clear();
        // Starts with 0.05 already on the clock, so the first check comes after 0.05 and the later
        // ones after 0.1.
        _move_check_timer = new(passed: CheckInterval - FirstCheckDelay);
        if (_property.Owner.InWorld() is not { } owner)
            return;

        _prevPos = owner.getPosition2D();
        // The order matters, as the first success ends the search: the road is tried only when the
        // straight way fails, and a path that merely gets near is the last resort.
        if (InDungeon || _CheckDirectPath(owner) || TryTakeRoad(owner) || CanGetNear(owner))
        {
            WalkOn();
            return;
        }

        Prompts.Tell(T_AUTOPLAY_NO_ROUTE);
        StopAutoPlay();
    }

    public override void leave() => _pathLists.Clear();

    protected override void Step(Unit owner, float elapsed_time)
    {
        if (!_property.IsEnabled || !_move_check_timer.Ticks(elapsed_time, CheckInterval))
            return;

        // Both branches need more than one entry, so the goal at the end is never removed as a
        // reached point.
        if (_pathLists.Count > 1 && _CheckDirectPath(owner))
            _pathLists.Clear();
        else if (_pathLists.Count > 1 && owner.IsWithin(Config.AutoPlay_ReachDistance, _pathLists[0]))
            _pathLists.RemoveAt(0);
        WalkOn();

        // Faces the way really covered since the last check, not the way to the next point.
        owner.setDirection(owner.getPosition2D() - _prevPos);
        _prevPos = owner.getPosition2D();
    }

    // A road may end just off the land, where nobody would ever arrive.
    private static Vector3 OnWalkableGround(Vector3 position)
    {
        Utility.closestPointOnNavi(position, RoadReach, out var ground);
        return ground;
    }

    private void WalkOn() => _property.Controller.Move_ByAuto(_pathLists.Count > 1 ? _pathLists[0] : Goal);

    /// <summary>
    /// Fewer than three corners means a start and an end with no bend between them.
    /// </summary>
    private bool _CheckDirectPath(Unit owner) =>
        owner.PathTo(Goal) is { Status: PathStatus.Complete, Corners.Length: < 3 };

    private bool TryTakeRoad(Unit owner)
    {
        if (HeroWorld.Links?.FindInnerPath((_ID_Map)CurrentMapID, owner.getPosition(), Goal) is not { } road)
            return false;

        // The goal is appended even to an empty road, so IsDetour can rely on a first entry. With
        // nodes at 0 and 10 and the hero at 3, the hero is 7 from the second, less than the 10
        // between them, and the first node is dropped.
        _pathLists.AddRange([.. road.NavPathList.Select(node => OnWalkableGround(node.Position)), Goal]);

        // The nearest node may lie behind the hero.
        if (
            _pathLists is [var first, var second, _, ..]
            && Vector3.DistanceSquared(owner.getPosition(), second) < Vector3.DistanceSquared(first, second)
        )
            _pathLists.RemoveAt(0);
        if (IsDetour(owner))
            _pathLists.Clear();
        // Also true after the list was cleared: the walk then goes straight to the goal.
        return true;
    }

    /// <summary>The goal is nearer than the road, with no more than a tent in between.</summary>
    private bool IsDetour(Unit owner) =>
        owner.SqrDistance2D(Goal) < owner.SqrDistance2D(_pathLists[0])
        && owner.PathTo(Goal)?.Status == PathStatus.Complete;

    private bool CanGetNear(Unit owner)
    {
        var path = owner.PathTo(Goal);
        if (path is null && owner.getMoveAgent()?.isEnabled() == true)
            Logger.error(
                "The walk stops: there is no path although the agent is alive. Map {0}, goal {1}",
                (_ID_Map)CurrentMapID,
                Goal
            );
        // A partial path ends short of the goal, and is accepted everywhere but in guild
        // territory.
        return path?.Status == PathStatus.Complete
            || (path?.Status == PathStatus.Partial && ModeType != GameMode.Type.GuildTerritory);
    }
}
