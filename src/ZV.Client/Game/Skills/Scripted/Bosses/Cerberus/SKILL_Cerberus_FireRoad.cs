/*
 * Repeats one cycle for each rush. SetOff measures the path and opens a line of fire, Rush runs
 * along it and lengthens the line, and Recover waits for the end animation and raises _rotate.
 * Turn then faces the target and either calls startInstant for the next rush or finishes the
 * skill. The fire itself belongs to SKILL_Cerberus_FireField, so it burns on after the rush.
 */
namespace ZV.Skill;

/// <summary>Three rushes across the room, each of which leaves a burning road.</summary>
public sealed class SKILL_Cerberus_FireRoad(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private const string FireRoad_FX_name = "FX_Mon_Cerberus_FireRoad_Field";
    private const int Rushes = 3;
    private const float _rotateMinAngle = 5;

    private static readonly Vector2 FX_Size = new(2.5f, 2.5f);

    private readonly List<Vector3> _bossAreaLines = BossRoom.Polygon(BossRoom.Outline);
    private int _rushCount;
    private bool _rotate;
    private float _targetDist;
    private int _skillHandle;
    private Vector3 _startPos;
    private bool _hasHit;

    protected override bool ClearsReservation => true;

    /// <summary>
    /// Runs once for each rush and not once for the skill, so it resets everything but _rushCount.
    /// If there is no start animation to play, the effect is started directly.
    /// </summary>
    public override void startInstant()
    {
        _state = State.Instant_Start;
        if (!TryPlay(StartAni, speed: AttackSpeed))
            startEffect(0);
        _rushCount++;
        (_startPos, _hasHit, _skillHandle, _rotate) = (Position, false, -1, false);
    }

    /// <summary>
    /// Instant_End closes a single rush here, so that state can't stand for the end of the skill.
    /// </summary>
    public override bool isMotionFinished() => IsCutShort || _is_motion_finished;

    protected override void Step(Unit unit, float elapsed_time)
    {
        // Has to be tested first, because the state is still Instant_End during the turn.
        if (_rotate)
            Turn(unit);
        else if (_state == State.Instant_Start && IsAniFinished)
            SetOff(unit);
        else if (_state == State.Instant_Loop)
            Rush(unit, elapsed_time);
        else if (_state == State.Instant_End)
            Recover(unit);
    }

    protected override void OnFinished(Unit unit) => unit.setRotateSpeed(Config.MonsterRotateSpeed);

    private void Turn(Unit unit)
    {
        var direction = ToTarget.Flat.Normalized;
        // A target on the same spot gives a zero direction, which counts as turned, so the skill
        // can't get stuck here.
        if (direction != Vector3.Zero && Utility.degree(unit.getDirection(), direction) >= _rotateMinAngle)
        {
            unit.setDirection(direction);
            unit.playAni(
                Vector3.Cross(unit.getDirection(), direction).Y < 0
                    ? Constants.MONSTER_IDLE_LEFT_ROTATE_ANI_NAME
                    : Constants.MONSTER_IDLE_RIGHT_ROTATE_ANI_NAME,
                loop: true
            );
        }
        else if (_rushCount >= Rushes)
        {
            forceFinish();
        }
        else
        {
            startInstant();
        }
    }

    private void SetOff(Unit unit)
    {
        if (!TryPlay(LoopAni, loop: true))
        {
            // Without a loop animation the rush is skipped, but it still counts as one of the
            // three.
            Enter(State.Instant_End, EndAni);
            return;
        }

        var (speed, facing) = (Number("FireFieldBossRunSpeed", unit.getMoveSpeed()), unit.getDirection());
        _state = State.Instant_Loop;
        SetSpeed(speed);
        _targetDist = Vector3.Distance(
            Position,
            BossRoom.Exit(_bossAreaLines, Position, facing, Number("FireFieldMaxlength"))
        );
        // Stays -1 if no fire field skill is running. UpdateLineField knows no such handle, so the
        // rush goes on without fire.
        _skillHandle =
            SKILL_Cerberus_FireField
                .Of(unit)
                ?.CreateLineField(Position, facing, Number("FireFieldDuration"), speed, FireRoad_FX_name, FX_Size)
            ?? -1;
    }

    private void Rush(Unit unit, float elapsed)
    {
        // The body's radius is taken off, so the caster stops with its edge at the limit: with 20
        // units to go and a radius of 2, it runs 18. A standstill ends the rush early.
        if (TickStandstill(elapsed) || Vector3.Distance(_startPos, Position) >= _targetDist - BodyRadius)
        {
            EndDash();
            Enter(State.Instant_End, EndAni);
        }
        else
        {
            Agent?.moveToDir(unit.getDirection());
        }

        // Also runs on the tick that ends the rush, so the last stretch can still catch fire.
        SKILL_Cerberus_FireField.Of(unit)?.UpdateLineField(_skillHandle, Position);
        CheckHit();
    }

    /// <summary>
    /// The body can still hit during the end animation. The monster's own rotate speed is set for
    /// the turn that follows, and OnFinished puts the configured one back.
    /// </summary>
    private void Recover(Unit unit)
    {
        CheckHit();
        _rotate = IsAniFinished;
        if (_rotate && unit is Monster monster)
            unit.setRotateSpeed(monster.getMonsterData().RotateSpeed.Unscaled());
    }

    /// <summary>
    /// Lets each rush hit once; startInstant clears the flag, so the whole skill can hit three
    /// times.
    /// </summary>
    private void CheckHit()
    {
        if (_hasHit || !Touches(Pinned))
            return;

        _hasHit = true;
        startEffect(0);
    }
}
