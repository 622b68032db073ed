namespace ZV.Skill;

/// <summary>Throws a piece of flesh, which spits parasites at the target.</summary>
public sealed class SKILL_FleshGolem_Parasite(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    protected override bool ClearsReservation => true;

    public override void customPoint(SkillCustomPoint point)
    {
        base.customPoint(point);
        if (point.Index != 0 || Caster is not { } unit || FirstEffect is not { } effect)
            return;

        ResourceManager
            .Instance.Load<SceneObject>("Etc/Prefabs/FleshPiece", forceUnload: true)
            ?.AddComponent<FleshPiece>()
            .Init(
                new()
                {
                    level = getLevel(),
                    start = unit.getCenter(),
                    end = TargetPosition - ToTarget.Normalized,
                    ownerUnit = _caster,
                    targetUnit = _casting_info.PinnedTarget,
                    deviation = _getDeviation(),
                    skillEffData = effect,
                    skillID = getID(),
                    attackID = generateAttackID(),
                }
            );
    }
}
