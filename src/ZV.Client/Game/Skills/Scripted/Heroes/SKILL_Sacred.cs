/*
 * Launches projectiles from a bone toward the enemy's position, or straight ahead without one, and
 * finishes when the start animation ends.
 */
namespace ZV.Skill;

/// <summary>Projectiles that set off toward the enemy wherever it stands.</summary>
public sealed class SKILL_Sacred(UnitRef caster, CastingInfo casting_info, Property property)
    : Object(caster, casting_info, property)
{
    public override void launchProjectile(LaunchProjectileForSkill? launch_data)
    {
        if (launch_data is not { PrefabName.Length: > 0 } || Caster is not { } unit)
            return;

        var start = _getProjectileStartPos(launch_data.BoneName, launch_data.Offset);
        // The direction keeps the height difference between caster and enemy. Without an enemy the
        // aim is a point FarAhead along the facing.
        if (Enemy?.getPosition() is { } aim)
            Launch(launch_data, start, (aim - unit.getPosition()).Normalized, aim);
        else
            Launch(launch_data, start, unit.getDirection(), start + unit.getDirection() * FarAhead);
    }

    protected override void _updateInstant(float elapsed_time)
    {
        // Leaving Instant_Start is left to finishInstant.
        if (_state == State.Instant_Start && IsAniFinished)
            finishInstant();
    }
}
