/*
 * Repeats a cycle for as long as it is updated: wait, mark the ground, check the target, then drop
 * spears. Step moves _skillState on with one shared timer, and _launchProjectile numbers the
 * spears through _currentAttackCount. A spear's number later decides in _effect whether its hit
 * does anything. The count returns to zero when the cycle ends.
 */
namespace ZV.Skill;

/// <summary>
/// For as long as the boss lives: marks the ground under the target, and rains spears on it if it stays there.
/// </summary>
public sealed class SKILL_Meruem_DespairSpear(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private const string spearTemplateName = "PJT_Mon_Meruem_DespairSpear_2";
    private const string FX_Ground_Name = "FX_Mon_Meruem_Circle_Ground";
    private const float FirstSpread = 3;
    private const float LaterSpread = 5;
    private const int LastHarmfulSpear = 1;

    private SkillState _skillState;
    private Ticker _timer;
    private int _currentAttackCount;
    private Vector3 _targetPos;

    private enum SkillState
    {
        CoolTime,
        TargetCheck,
        AttackReady,
        Attack,
    }

    public override void startInstant() { }

    /// <summary>
    /// Never reports an end, which lets the cycle go on repeating.
    /// </summary>
    public override bool isMotionFinished() => false;

    protected override void Step(Unit unit, float elapsed_time)
    {
        // Without a target the state and the timer stay as they are until one is present again.
        if (Pinned is not { } target)
            return;

        switch (_skillState)
        {
            case SkillState.CoolTime when Wait("DespairSpearCoolTime"):
                _skillState = SkillState.TargetCheck;
                // The place is kept, because the later check compares the target with the mark and
                // not with its own new position.
                _targetPos = target.getPosition();
                Hold(ShowAt(FX_Ground_Name, _targetPos));
                break;
            case SkillState.TargetCheck when Wait("DespairSpearCheckTime"):
                // Staying inside the circle brings the first spear at once; leaving it sends the
                // skill back to the cooldown with no spear thrown.
                _skillState = _targetCheckAndLaunch(target) ? SkillState.AttackReady : SkillState.CoolTime;
                break;
            case SkillState.AttackReady when Wait("DespairSpearAttackDelay"):
                _skillState = SkillState.Attack;
                break;
            case SkillState.Attack when Wait("DespairSpearInterval"):
                _launchProjectile(target, LaterSpread);
                // The first spear counts too: with DespairSpearCount at 4, three more follow it
                // before the cooldown.
                if (_currentAttackCount >= Whole("DespairSpearCount"))
                    (_currentAttackCount, _skillState) = (0, SkillState.CoolTime);
                break;
        }

        // One timer serves all the waits because only the current state's guard is evaluated in an
        // update.
        bool Wait(string variable) => _timer.Ticks(elapsed_time, Number(variable));
    }

    /// <summary>
    /// X and Z are drawn separately, so the points fill a square with sides of twice the radius.
    /// </summary>
    private static Vector3 _getRandomCirclePos(Vector3 targetPos, float height, float radius) =>
        targetPos + new Vector3(Rng.Range(-radius, radius), height, Rng.Range(-radius, radius));

    private bool _targetCheckAndLaunch(Unit target)
    {
        if (!InCircle(target, _targetPos, Number("DespairSpearCheckRadius")))
            return false;

        _launchProjectile(target, FirstSpread);
        return true;
    }

    private void _launchProjectile(Unit target, float spread)
    {
        var (start, aim) = (_getRandomCirclePos(target.getPosition(), DropHeight, spread), target.getCenter());
        if (
            Shoot(spearTemplateName, start, (aim - start).Normalized, aim, _collisionProjectile, homingOn: target) is
            { } spear
        )
            spear.EffectIndex = _currentAttackCount++;
    }

    private bool _collisionProjectile(CollisionData collision_data) =>
        Pierce(collision_data, (spear, _) => _effect(spear.EffectIndex));

    private void _effect(int effectIdx)
    {
        // Only spears 0 and 1 have an effect. From number 2 on, a hit changes nothing here.
        if (effectIdx > LastHarmfulSpear || Property.getEffects(effectIdx) is not [var effect, ..])
            return;

        // Without a server the effect is started locally; otherwise damage is requested by effect
        // ID.
        if (Main.PlayWithoutServer)
            startEffect(effectIdx);
        else
            RequestDamage(effect.ID, _target_position);
    }
}
