/*
 * Moves the patrol centre of BattleBrain along with the dungeon's progress: while the hero is
 * free, Reconsider checks the waypoints at intervals before the base class decides on patrol or
 * rest.
 */
namespace ZV.Auto;

/// <summary>
/// Auto battle in a dungeon: presses on to the latest waypoint that the dungeon has opened. It heeds no taunts.
/// </summary>
public sealed class Dungeon(Property property) : BattleBrain(property)
{
    private const float WaypointCheckInterval = 1;

    private Ticker _checkEventData_Timer;

    protected override void OnEnabled() => _checkEventData_Timer = Ticker.Due;

    protected override void Reconsider(float elapsed_time)
    {
        if (_checkEventData_Timer.Ticks(elapsed_time, WaypointCheckInterval))
            _CheckWaypoint();
        base.Reconsider(elapsed_time);
    }

    protected override void FollowJoypad(bool isHeld)
    {
        // With dungeon battle on, only a change of the joystick counts, whatever the battle button
        // shows: taking it ends that mode, letting go enables the brain.
        if (AutoPlay?.IsEnableDungeonBattle != true)
            base.FollowJoypad(isHeld);
        else if (!NoteJoypad(isHeld))
            return;
        else if (isHeld)
            AutoPlay.DisableDungeonBattle();
        else
            Enable();
    }

    protected override void _StartTaunt(Message_StartTaunt msg) { }

    private void _CheckWaypoint()
    {
        // In a MultiRaid the centre follows the hero; elsewhere, with no activated waypoint, it
        // stays where it was.
        if (ModeType == GameMode.Type.MultiRaid)
            _property.StartPos = _property.Owner.get().getPosition();
        else if (
            AreaManager.Instance.getAreas<Area_TriggerDungeonWaypoint>().FindLast(waypoint => waypoint.isActivated()) is
            { } latest
        )
            _property.StartPos = latest.getPosition();
    }
}
