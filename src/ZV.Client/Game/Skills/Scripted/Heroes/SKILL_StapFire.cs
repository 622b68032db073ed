/*
 * Chains up to three animations, moving on each time the current one ends. After the first strike
 * TryStep dashes and enters Instant_Loop; the next end leads to the last strike in Instant_End.
 */
namespace ZV.Skill;

/// <summary>A strike, a step away from a near enemy or toward a far one, and a second strike.</summary>
public sealed class SKILL_StapFire(UnitRef caster, CastingInfo casting_info, Property property)
    : Object(caster, casting_info, property)
{
    private const int StepInAni = 1;
    private const int StepOutAni = 2;
    private const int LastAni = 3;
    private const float Margin = 0.1f;

    public override void finishInstant() => _state = State.Instant_End;

    protected override void _updateInstant(float elapsed_time)
    {
        if (_state is State.None or State.Instant_End || !IsAniFinished)
            return;

        // Also reached straight from the first strike when TryStep fails for want of a caster or
        // living enemy.
        if (_state == State.Instant_Loop || !TryStep())
            Enter(State.Instant_End, LastAni, speed: AttackSpeed);
    }

    private bool TryStep()
    {
        if (Caster is not { } unit || _casting_info.ClosestEnemy.Living() is not { } enemy)
            return false;

        // Both radii count, so the range is between bodies: radii of 0.5 and a CustomParam_1 of 1
        // give 0.5 + 1 + 0.5 + 0.1 = 2.1.
        var reach = enemy.getRadius() + Row.CustomParam_1.Unscaled() + unit.getRadius() + Margin;
        var isNear = Vector3.Distance(enemy.getPosition2D(), unit.getPosition2D()) <= reach;
        // A negative distance dashes backward, away from the near enemy.
        Dash(Row.CustomParam_2.Unscaled() * (isNear ? -1 : 1), Row.CustomParam_3.Unscaled());
        Enter(State.Instant_Loop, isNear ? StepOutAni : StepInAni, speed: AttackSpeed);
        return true;
    }
}
