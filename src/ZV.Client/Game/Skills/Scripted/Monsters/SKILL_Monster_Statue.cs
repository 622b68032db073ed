namespace ZV.Skill;

/// <summary>Stands as a statue until it is woken.</summary>
public sealed class SKILL_Monster_Statue(UnitRef caster, CastingInfo casting_info, Property property)
    : DormantSkill(caster, casting_info, property)
{
    private const float ChangeTime = 1;

    protected override string AwakeAni => "AWAKE_01";

    public override void startInstant()
    {
        base.startInstant();
        Caster?.ToStatueMode(true, ChangeTime);
        Pose("STATUE");
    }

    protected override void OnStir(Unit unit)
    {
        Rig?.shake("CameraShake_StatueAwakening");
        unit.ToStatueMode(false, ChangeTime);
    }

    protected override void OnAwake(Unit unit) => unit.getBuffManager().deactivate(_ID_Buff.BUFF_All_Immune, 0);
}
