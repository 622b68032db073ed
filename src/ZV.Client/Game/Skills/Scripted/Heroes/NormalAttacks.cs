/*
 * Plays one swing of a hero's basic attack and lets the next skill begin once the swing is over.
 * startInstant plays the animation, _updateInstant polls for its end, and finishInstant closes the
 * state and calls enableNextSkill. The warrior, assassin and gunslinger classes add only distinct
 * types to this flow. The mage also overrides launchProjectile to choose its own direction and aim
 * point.
 */
namespace ZV.Skill;

/// <summary>One blow of a chain: the animation at the property's current index, at the hero's attack speed.</summary>
public abstract class NormalAttack(UnitRef caster, CastingInfo casting_info, Property property)
    : Object(caster, casting_info, property)
{
    public override void startInstant()
    {
        _state = State.Instant_Start;
        // When TryPlay reports failure, effect 0 is started directly, so the blow still takes
        // effect without its animation.
        if (!TryPlay(getAniIndex(), speed: AttackSpeed))
            startEffect(0);
    }

    public override void finishInstant()
    {
        // Leaving Instant_Start here is what stops _updateInstant from finishing the same swing
        // again on the next frame.
        _state = State.Instant_End;
        enableNextSkill();
    }

    protected override void _updateInstant(float elapsed_time)
    {
        if (_state == State.Instant_Start && IsAniFinished)
            finishInstant();
    }
}

public class SKILL_WarriorNormalAttack(UnitRef caster, CastingInfo casting_info, Property property)
    : NormalAttack(caster, casting_info, property);

public sealed class SKILL_WarriorNormalAttack_1(UnitRef caster, CastingInfo casting_info, Property property)
    : SKILL_WarriorNormalAttack(caster, casting_info, property);

public sealed class SKILL_WarriorNormalAttack_2(UnitRef caster, CastingInfo casting_info, Property property)
    : SKILL_WarriorNormalAttack(caster, casting_info, property);

public class SKILL_AssassinNormalAttack(UnitRef caster, CastingInfo casting_info, Property property)
    : NormalAttack(caster, casting_info, property);

public sealed class SKILL_AssassinNormalAttack_1(UnitRef caster, CastingInfo casting_info, Property property)
    : SKILL_AssassinNormalAttack(caster, casting_info, property);

public sealed class SKILL_AssassinNormalAttack_2(UnitRef caster, CastingInfo casting_info, Property property)
    : SKILL_AssassinNormalAttack(caster, casting_info, property);

public class SKILL_GunslingerNormalAttack(UnitRef caster, CastingInfo casting_info, Property property)
    : NormalAttack(caster, casting_info, property);

public sealed class SKILL_GunslingerNormalAttack_1(UnitRef caster, CastingInfo casting_info, Property property)
    : SKILL_GunslingerNormalAttack(caster, casting_info, property);

public sealed class SKILL_GunslingerNormalAttack_2(UnitRef caster, CastingInfo casting_info, Property property)
    : SKILL_GunslingerNormalAttack(caster, casting_info, property);

/// <summary>The mage's bolt sets off along the hero's facing, tilted only to the enemy's height.</summary>
public class SKILL_MageNormalAttack(UnitRef caster, CastingInfo casting_info, Property property)
    : NormalAttack(caster, casting_info, property)
{
    /// <summary>
    /// Launches nothing when the data has no prefab name or the caster is gone. Without an enemy
    /// the bolt flies level with the facing, toward a point FarAhead of its start.
    /// </summary>
    public override void launchProjectile(LaunchProjectileForSkill? launch_data)
    {
        if (launch_data is not { PrefabName.Length: > 0 } || Caster is not { } unit)
            return;

        var start = _getProjectileStartPos(launch_data.BoneName, launch_data.Offset);
        var direction = unit.getDirection();
        var aim = start + direction * FarAhead;
        if (Enemy is not null)
        {
            // Only the height is taken from the enemy's mark; X and Z stay on the line of the
            // facing, so the bolt does not turn sideways toward an enemy. Without a mark the aim
            // keeps its own height.
            aim.Y = EnemyMark?.Transform.Position.Y ?? aim.Y;
            // The direction has to be worked out again after the height changed, and it is
            // measured from the caster's position rather than from the bolt's start.
            direction = (aim - unit.getPosition()).Normalized;
        }
        Launch(launch_data, start, direction, aim);
    }
}

public sealed class SKILL_MageNormalAttack_1(UnitRef caster, CastingInfo casting_info, Property property)
    : SKILL_MageNormalAttack(caster, casting_info, property);

public sealed class SKILL_MageNormalAttack_2(UnitRef caster, CastingInfo casting_info, Property property)
    : SKILL_MageNormalAttack(caster, casting_info, property);
