namespace ZV.Skill;

/// <summary>A bite that starts with either of its first two animations.</summary>
public sealed class SKILL_Cerberus_Bite(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    public override void startInstant()
    {
        var index = Rng.Range(0, 2);
        _state = State.Instant_Start;
        Property.setSequentialAniIndex(index);
        if (!TryPlay(index, speed: AttackSpeed))
            startEffect(index);
    }

    public override void finishInstant() => enableNextSkill();
}
