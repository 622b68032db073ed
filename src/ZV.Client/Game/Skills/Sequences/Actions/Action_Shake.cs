/*
 * Starts a camera shake if the player's hero is within ApplyDist of the caster, and stops it early
 * only when the skill is cut short.
 */
namespace ZV.Skill;

/// <summary>Shakes the camera of a player who is near enough.</summary>
public sealed class Action_Shake(UnitRef actor_unit, ActionData_Shake data)
    : ActionObject<ActionData_Shake>(actor_unit, data)
{
    private const int Unmanaged = 0;

    private int _shake_id;

    protected override void Begin(Unit actor, Positions positions, Targets targets)
    {
        if (MyHero is not { } hero)
            return;

        if (Vector3.Distance(hero.getPosition(), actor.getPosition()) <= _data.ApplyDist)
            _shake_id = Rig?.shake(_data.ShakeName) ?? 0;
        if (_data.ID != Unmanaged)
            Sequence.addManagedShake(_data.ID, _shake_id);
    }

    protected override void End(bool force)
    {
        // A shake with an ID is stopped through the sequence, which forgets it, so one that
        // Action_StopShake has already ended is not stopped twice.
        if (force && _data.ID != Unmanaged)
            Sequence.stopAndRemoveManagedShake(_data.ID);
        else if (force)
            Rig?.stopShake(_shake_id, 0);
    }
}
