namespace ZV.Skill;

/// <summary>Jumps to a point of the room away from the target, and calls its minions.</summary>
public sealed class SKILL_FleshGolem_Summon(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private const float JUMP_TIME = 1;

    private AttackStep _currentAttackStep;
    private Vector3 _jumpDestPos;
    private float _moveVelocityX;

    private enum AttackStep
    {
        NONE,
        JUMP,
        SUMMON,
        WAIT,
    }

    protected override bool ClearsReservation => true;

    public override void startInstant()
    {
        base.startInstant();
        var points = BossRoom.Points;
        _jumpDestPos = BossRoom.AwayFrom(points, TargetPosition) is >= 0 and var index ? points[index] : Position;
        _moveVelocityX = (_jumpDestPos - Position).Flat.Length() / JUMP_TIME;
    }

    public override void customPoint(SkillCustomPoint point)
    {
        switch (point.Index)
        {
            case 0:
                Exclude(UnitExcludeKey.SKILL_FleshGolem_Summon);
                _currentAttackStep = AttackStep.JUMP;
                break;
            case 1:
                Include();
                _currentAttackStep = AttackStep.SUMMON;
                break;
            case 2:
                foreach (var minion in Brain?.getAllData<AI.Event.Data_Spawn>() ?? [])
                    MonsterManager.Instance.ReserveSpawn(minion.MonsterTag, minion.SpawnAreaName);
                _currentAttackStep = AttackStep.WAIT;
                break;
        }
    }

    protected override void Step(Unit unit, float elapsed_time)
    {
        base.Step(unit, elapsed_time);
        if (_currentAttackStep != AttackStep.JUMP)
            return;

        MoveBy((_jumpDestPos - Position).Normalized * _moveVelocityX * elapsed_time);
        FaceTarget();
    }
}
