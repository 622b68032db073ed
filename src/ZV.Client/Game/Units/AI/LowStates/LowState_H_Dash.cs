/*
 * Casts the reserved dash skill towards the target while running to the reserved point; without a
 * target it does neither.
 */
namespace ZV.AI;

/// <summary>A hero in a deathmatch attacks while it dashes the last of the way.</summary>
public sealed class LowState_H_Dash() : CastingState(Type.HDash)
{
    public override void enter(Type prev_state)
    {
        Owner.finishSkill();
        if (TargetUnit is not { } target)
            return;

        var (skill, point) = Property.ReservedData_Dash;
        var offset = target.getPosition() - Owner.getPosition();
        Cast(
            skill,
            CastingInfo.create(Property.Owner, offset.Normalized, offset.Length(), Config.TargetSearchDist_Y, false)
        );
        // The cast asks for stop_moving, so the run starts after it. The dash speed lasts until
        // leave restores the normal one.
        Agent?.setSpeed(Config.DashSpeed);
        if (Agent?.calculatePath(point) is { } path)
            Agent.moveFrom(path);
    }

    public override void leave() => Agent?.setSpeed(Owner.getMoveSpeed());
}
