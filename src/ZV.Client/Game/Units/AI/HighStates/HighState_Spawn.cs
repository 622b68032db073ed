/*
 * Plays the entrance animation named in the monster's row, or idles without one, and keeps the
 * agent disabled and the unit out of searches until leave undoes both.
 */
namespace ZV.AI;

/// <summary>A boss makes its entrance, during which it can neither move nor be found.</summary>
public sealed class HighState_Spawn() : HighState(Type.Spawn)
{
    public override void enter(Type prev_state)
    {
        if (MonsterRow?.SpawnAniName is { Length: > 0 } entrance)
        {
            // Starting at the elapsed time joins an entrance already under way part of the way
            // through.
            Property.ReservedData_Ani = new(entrance)
            {
                NoBlend = true,
                StartTime = Property.SpawnElapsedTimeFromServer,
            };
            changeState(LowState.Type.Animation, force: true);
        }
        else
        {
            changeState(LowState.Type.Idle);
        }
        Agent?.disable();
        Owner.excludeSearching(UnitExcludeKey.HighState_Spawn, removeTargeting: false);
    }

    public override void leave()
    {
        Agent?.enable();
        Owner.includeSearching(UnitExcludeKey.HighState_Spawn);
    }
}
