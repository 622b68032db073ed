namespace ZV;

/// <summary>The mage's dodge: the hero vanishes, covers the distance unseen and reappears.</summary>
public sealed class SpecialMove_Teleport(UnitRef owner, float dist, float speed) : SpecialMove(owner, dist, speed)
{
    /// <summary>Play a casting animation before vanishing.</summary>
    public bool PREPARE_ANI;

    private State _state;
    private float _elapsed_time;

    private enum State
    {
        None,
        Prepare,
        Countdown,
        Moving,
        Finishing,
    }

    public override void start()
    {
        if (_owner.InWorld() is not { } unit)
            return;

        UseBaseSpeed(unit);
        Begin(unit);
        _elapsed_time = 0;
        if (PREPARE_ANI)
        {
            _state = State.Prepare;
            Play(unit, InStance(unit, "DODGE_cast"));
        }
        else
        {
            Vanish(unit);
        }
    }

    public override void update(float elapsed_time)
    {
        if (_state == State.None)
            return;

        if (_owner.Living() is not { } unit || (_state == State.Finishing && IsClipOver(unit)))
            stop();
        else if (_state == State.Prepare && IsClipOver(unit))
            Vanish(unit);
        else if (_state == State.Countdown)
            CountDown(unit, elapsed_time);
        else if (_state == State.Moving)
            Travel(unit);
    }

    public override void stop()
    {
        (_state, _elapsed_time) = (State.None, 0);
        End();
        if (_owner.InWorld() is not { } unit)
            return;

        _move_agent?.setSpeed(unit.getMoveSpeed());
        unit.show(UnitVisibleKey.SpecialMove_Teleport);
    }

    private void Vanish(Unit unit)
    {
        _state = State.Countdown;
        StartEffect(unit, Constants.HERO_SPECIAL_MOVE_TELEPORT_START_FX_NAME);
        unit.hide(UnitVisibleKey.SpecialMove_Teleport);
        SoundHelper.startSound(Constants.HERO_SPECIAL_MOVE_TELEPORT_SOUND_NAME, unit.getPosition());
    }

    private void CountDown(Unit unit, float elapsed)
    {
        _elapsed_time += elapsed;
        if (_elapsed_time < Config.SpecialMoveTeleportDelay)
            return;

        _state = State.Moving;
        _move_agent?.setSpeed(Config.SpecialMoveSpeed);
        _move_agent?.moveToDir(unit.getDirection(), Config.SpecialMoveDist);
    }

    private void Travel(Unit unit)
    {
        _move_agent?.setSpeed(Config.SpecialMoveSpeed);
        if (_move_agent?.getState() is not (null or MoveAgent.State.Staying))
            return;

        _state = State.Finishing;
        unit.show(UnitVisibleKey.SpecialMove_Teleport);
        Play(unit, InStance(unit, "DODGE_end"));
        StartEffect(unit, Constants.HERO_SPECIAL_MOVE_TELEPORT_START_FX_NAME);
    }
}
