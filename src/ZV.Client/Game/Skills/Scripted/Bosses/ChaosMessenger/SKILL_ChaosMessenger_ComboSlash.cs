namespace ZV.Skill;

/// <summary>A string of slashes, with a short dash at the target before each.</summary>
public sealed class SKILL_ChaosMessenger_ComboSlash(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private const float MOVE_TIME = 0.2f;
    private const float STOP_TIME = 0.5f;
    private const int MAX_MOVE_COUNT = 4;

    private float _fMoveTime = MOVE_TIME;
    private int _currMoveTime;
    private bool _bMove = true;

    public override void startInstant()
    {
        base.startInstant();
        SetSpeed(Number("ComboSlashDashSpeed"));
    }

    public override void finishInstant()
    {
        base.finishInstant();
        RestoreSpeed();
    }

    public override bool collisionProjectile(CollisionData collision_data)
    {
        collision_data.ThisProjectile.playEndFX(collision_data.ContactPoint);
        if (Ref.check(collision_data.Unit))
            startEffect(1);
        return true;
    }

    protected override void Step(Unit unit, float elapsed_time)
    {
        base.Step(unit, elapsed_time);
        if (_state != State.Instant_Start || _currMoveTime >= MAX_MOVE_COUNT)
            return;

        if ((_fMoveTime -= elapsed_time) > 0)
        {
            if (!_bMove || ToTarget.LengthSquared() <= Number("ComboSlashTargetToDistance"))
                return;

            FaceTarget();
            Agent?.moveToDir(unit.getDirection());
        }
        else if (_bMove)
        {
            Agent?.stop();
            (_bMove, _fMoveTime) = (false, STOP_TIME);
            _currMoveTime++;
        }
        else
        {
            (_bMove, _fMoveTime) = (true, MOVE_TIME);
        }
    }
}
