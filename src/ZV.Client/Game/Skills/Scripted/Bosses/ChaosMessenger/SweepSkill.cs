namespace ZV.Skill;

/// <summary>Swings either of its two animations.</summary>
public abstract class SweepSkill(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    public override void startInstant() => TryPlay(Rng.Range(0, 2));

    protected override void Step(Unit unit, float elapsed_time)
    {
        if (IsAniFinished)
            _state = State.Instant_End;
    }
}
