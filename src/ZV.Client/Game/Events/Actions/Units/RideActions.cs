namespace ZV.Event;

/// <summary>Allows or forbids the player to ride in an area.</summary>
public abstract class RideAction(bool allows) : AreaAction
{
    protected override void OnCrossed(Unit unit, string areaName)
    {
        if (IsMyHero(unit))
            Logic.Ride.EnableRide(allows, Logic.Ride.RideLimitFlag.Area);
    }
}

/// <summary>Allows riding.</summary>
public sealed class Action_RideOn() : RideAction(allows: true);

/// <summary>Forbids riding, and dismounts the hero.</summary>
public sealed class Action_RideOff() : RideAction(allows: false);
