/*
 * Holds the caster in its statue pose from the start of the skill. The dormant base calls OnStir,
 * which shakes the camera and turns statue mode off over one second, and OnAwake, which lifts the
 * immunity buff.
 */
namespace ZV.Skill;

/// <summary>Stands as a statue until it is woken.</summary>
public sealed class SKILL_Monster_Statue(UnitRef caster, CastingInfo casting_info, Property property)
    : DormantSkill(caster, casting_info, property)
{
    private const float ChangeSeconds = 1;

    protected override string AwakeAni => "AWAKE_01";

    public override void startInstant()
    {
        base.startInstant();
        Caster?.ToStatueMode(true, ChangeSeconds);
        Pose("STATUE");
    }

    protected override void OnStir(Unit unit)
    {
        Rig?.shake("CameraShake_StatueAwakening");
        unit.ToStatueMode(false, ChangeSeconds);
    }

    protected override void OnAwake(Unit unit) => unit.getBuffManager().deactivate(_ID_Buff.BUFF_All_Immune);
}
