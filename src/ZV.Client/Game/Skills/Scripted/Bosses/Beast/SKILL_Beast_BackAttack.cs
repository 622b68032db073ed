namespace ZV.Skill;

/// <summary>Strikes behind itself. The turn is in the animation, and the unit only follows at the end.</summary>
public sealed class SKILL_Beast_BackAttack(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private Vector3 _start_direction;

    protected override bool ClearsReservation => true;

    public override void startInstant()
    {
        base.startInstant();
        _start_direction = Caster?.getDirection() ?? Vector3.Zero;
        Caster?.turnOffRotate();
    }

    protected override void OnFinished(Unit unit)
    {
        unit.turnOnRotate();
        if (unit.isCorpse())
            return;

        // Blending out of the turned pose would spin the body round once more.
        unit.setDirection(-_start_direction, immediate: true);
        unit.getRootObject().GetComponentInChildren<Animator>()?.Play(unit.getCurrentAniName(), 0);
    }
}
