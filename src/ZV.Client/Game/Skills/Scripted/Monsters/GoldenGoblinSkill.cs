namespace ZV.Skill;

/// <summary>
/// A state of the golden goblin, with a buff and an effect, which lasts until it is forced to finish.
/// </summary>
public abstract class GoldenGoblinSkill(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    protected abstract string LOOP_FX_NAME { get; }

    public override void startInstant()
    {
        base.startInstant();
        startEffect(0);
        Hold(
            FXHelper.startFX(
                _caster,
                LOOP_FX_NAME,
                DummyBone.DummyBoneType.Center,
                Vector3.Zero,
                eFxLodLevel.High,
                true
            )
        );
    }

    public override void update(float elapsed_time) => _updateInstant(elapsed_time);

    public override bool isFinished() => IsCutShort;
}
