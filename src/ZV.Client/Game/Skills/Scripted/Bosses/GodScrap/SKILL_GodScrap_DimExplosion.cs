/*
 * Drives the attack as three steps, moved on by repeated calls to Attack until it returns true.
 * READY waits for the animation already playing, CHARGE loops for the charge time, and EXPLOSION
 * plays the closing animation with its effect at the caster.
 */
namespace ZV.Skill;

/// <summary>Charges for four seconds, and explodes.</summary>
public sealed class SKILL_GodScrap_DimExplosion(UnitRef caster, CastingInfo casting_info, Property property)
    : DimensionSkill(caster, casting_info, property)
{
    private const float _chargeTime = 4;

    private AttackStep _currentAttackStep;
    private Ticker _chargeElapsedTime;

    private enum AttackStep
    {
        READY,
        CHARGE,
        EXPLOSION,
    }

    protected override int GroggyAni => 3;
    protected override string GroggyTimeVariable => "GroggyTime_DimExplosion";

    protected override bool Attack(float elapsed_time)
    {
        if (_currentAttackStep == AttackStep.READY && IsAniFinished)
        {
            _currentAttackStep = AttackStep.CHARGE;
            TryPlay(LoopAni, loop: true);
        }
        else if (_currentAttackStep == AttackStep.CHARGE && _chargeElapsedTime.Ticks(elapsed_time, _chargeTime))
        {
            _currentAttackStep = AttackStep.EXPLOSION;
            TryPlay(EndAni);
            _GetFX(Text("DimExplosionFX"))?.setPosition(Position);
        }
        // The step is tested as well because IsAniFinished is also true at the end of READY.
        return _currentAttackStep == AttackStep.EXPLOSION && IsAniFinished;
    }
}
