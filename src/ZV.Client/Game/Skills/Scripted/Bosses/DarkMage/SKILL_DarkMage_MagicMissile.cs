namespace ZV.Skill;

/// <summary>Missiles whose hit comes in three parts.</summary>
public sealed class SKILL_DarkMage_MagicMissile(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private const int Hits = 3;
    private const float HitInterval = 0.2f;

    protected override bool ClearsReservation => true;

    public override bool collisionProjectile(CollisionData collision_data)
    {
        if (collision_data.Unit.InWorld() is not { } struck)
            return true;
        if (struck == Caster)
            return false;

        collision_data.ThisProjectile.playEndFX(collision_data.ContactPoint);
        if (FirstEffect is not { } effect)
            return true;

        if (Main.PlayWithoutServer)
            CoroutineDelegate.Instance.interval(HitInterval, Hits, true, () => Hit(effect));
        else
            RequestDamage(effect.ID, _target_position);
        return true;
    }

    private void Hit(EffectZParamData effect)
    {
        if (MyHero is not { } hero || Pinned is not { } target || Caster is not { } unit)
            return;

        ApplyDamage(effect, target, unit, isBuffEffect: false, asBoss: true, parts: Hits);
        var place = hero.getDummyPosition(DummyBone.DummyBoneType.Center);
        FXHelper.startFX("FX_Hit_DarkMage_MagicMissile", place, eFxLodLevel.High, force: false);
    }
}
