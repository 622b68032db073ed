using static ZV.Network.Synchronizer.DataType;

namespace ZV.Network.Synchronizer;

// Playing back runs, jumps, approaches, dodges and work at gimmicks.
public sealed partial class Replay
{
    private const float ShortestMoveSeconds = 0.01f;

    /// <summary>The hero is on its way from the first of these to the second.</summary>
    private readonly List<Data> _move_sync_data = [];
    private float _elapsed;
    private Vector3 _moveStartPosition;
    private bool _approach;
    private Vector3 _approach_dest;
    private Vector3 _approach_last_pos;
    private bool _special_move;

    /// <summary>
    /// Records that fell due in one frame are crossed almost at once, which is how the replay catches up.
    /// </summary>
    private static float MoveTime(Data start, Data end) =>
        end.DequeueTime > start.DequeueTime && end.Time > start.Time ? end.Time - start.Time : ShortestMoveSeconds;

    private void PlayMove(Data record)
    {
        switch (record.Type)
        {
            case Hero_MoveStart:
                ResetMove();
                _moveStartPosition = record.Position;
                Append(record);
                break;
            case Hero_Move:
                Append(record);
                break;
            case Hero_MoveStop:
                StopRun(record);
                break;
            case Hero_JumpStart:
                StartJump();
                break;
            case Hero_JumpStop:
                Agent?.finishedRemoteJump();
                Hero.setState(UnitState.Type.Idle);
                break;
            case Hero_ApproachStart:
                StartApproach(destination: record.Direction);
                break;
            case Hero_ApproachConvertDash:
                DashOn();
                break;
            case Hero_ApproachStop:
                StopApproach();
                break;
            case Hero_ChangedStance_BattleToNormal:
                Hero.setBattleStance(BattleStance.Normal);
                break;
            case Hero_SpecialMoveStart:
                StartSpecialMove(record);
                break;
            case Hero_SpecialMoveStop:
                StopSpecialMove();
                Hero.setState(UnitState.Type.Idle, false, new UnitStateData_Idle { NoBlend = true });
                break;
            case Hero_SpecialMoveStopAndMove:
                StopSpecialMove();
                _move_sync_data.Add(record with { Type = Hero_MoveStart, Position = Hero.getPosition() });
                Hero.setState(UnitState.Type.Move, false, new UnitStateData_Move { NoBlend = true });
                break;
            case Hero_Research_Normal or Hero_Research_Destroy or Hero_Research_Mount:
                StartResearch(record);
                break;
            case Hero_Research_Finish:
                PlaceAt(record);
                Hero.setState(UnitState.Type.Idle);
                break;
        }
    }

    private void StopRun(Data record)
    {
        if (_approach)
        {
            _move_sync_data.RemoveRange(0, Math.Max(0, _move_sync_data.Count - 1));
            Agent?.stop();
            Hero.setState(UnitState.Type.Idle);
        }
        _approach = false;
        Append(record);
    }

    private void StartJump()
    {
        Agent?.startedRemoteJump();
        if (MovesDuringJump())
            Agent?.StartRemoteRunJumping();
        Hero.setState(UnitState.Type.Jump, force: true);
    }

    private void Append(Data record)
    {
        if (_move_sync_data is [var held])
            Hero.setState(held.StateType);
        _move_sync_data.Add(record);
    }

    private bool MovesDuringJump() =>
        _replay_data
            .TakeWhile(next => next.Type != Hero_JumpStop)
            .Any(next =>
                next.Type == Hero_Move
                && !(
                    Maths.Approximately(next.Position.X, _moveStartPosition.X)
                    && Maths.Approximately(next.Position.Z, _moveStartPosition.Z)
                )
            );

    private void StartApproach(Vector3 destination)
    {
        if (Agent?.calculatePath(destination) is not { } path)
        {
            _approach = false;
            return;
        }

        ResetMove();
        (_approach, _approach_dest, _approach_last_pos) = (true, destination, Hero.getPosition2D());
        Agent.moveFrom(path);
        Hero.setState(UnitState.Type.Approach, force: true);
    }

    /// <summary>The rest of an approach is run at the speed of a dash.</summary>
    private void DashOn()
    {
        Hero.getCurrentState().message(UnitState.Message.Approach_ConvertDash);
        Agent?.setSpeed(Config.DashSpeed);
        if (_approach)
            Hero.setDirection(_approach_dest - Hero.getPosition(), immediate: true);
    }

    private void StopApproach()
    {
        _approach = false;
        Agent?.stop();
        Agent?.setSpeed(Hero.getMoveSpeed());
        Hero.setState(UnitState.Type.Idle);
    }

    private void StartSpecialMove(Data record)
    {
        ResetMove();
        StopSpecialMove();
        Logic.Ride.Dismount(Hero);
        Hero.finishSkill();
        PlaceAt(record);
        _special_move = true;
        _special_move_object?.start();
    }

    private void StopSpecialMove()
    {
        _special_move = false;
        Agent?.stop();
        if (_special_move_object?.isStarted() == true)
            _special_move_object.stop();
    }

    private void StartResearch(Data record)
    {
        var animation = record.Type switch
        {
            Hero_Research_Destroy => Constants.HERO_RESEARCH_DESTROY_ANI_NAME,
            Hero_Research_Mount => Constants.HERO_MOUNT_NORMAL_ANI_NAME,
            _ => Constants.HERO_RESEARCH_NORMAL_ANI_NAME,
        };
        ResetMove();
        PlaceAt(record);
        Hero.setState(UnitState.Type.Research, true, new UnitStateData_Research { AnimationName = animation });
    }

    private void ResetMove()
    {
        Agent?.setSpeed(Hero.getMoveSpeed());
        if (_approach)
            Agent?.stop();
        _move_sync_data.Clear();
        _elapsed = 0;
        _approach = _special_move = false;
        _slide.Interrupt();
    }

    private void Advance(float elapsed_time)
    {
        if (_approach)
        {
            Hero.setDirection(Hero.getPosition2D() - _approach_last_pos);
            _approach_last_pos = Hero.getPosition2D();
            return;
        }
        if (AdvanceSpecialMove(elapsed_time))
            return;

        if (_slide.IsRunning)
            Agent?.moveAlways(_slide.Advance(elapsed_time));
        else if (_move_sync_data.Count >= 2)
            Interpolate(elapsed_time);
    }

    /// <returns>Whether it is still under way.</returns>
    private bool AdvanceSpecialMove(float elapsed)
    {
        if (_special_move_object is not { } dodge)
            return false;
        if (!_special_move)
        {
            if (dodge.isStarted() && Hero.getStateType() != UnitState.Type.SpecialMove)
                dodge.stop();
            return false;
        }

        if (dodge.isStarted())
            dodge.update(elapsed);
        _special_move = !dodge.isFinished();
        if (!_special_move)
            Hero.setState(UnitState.Type.Idle, false, new UnitStateData_Idle { NoBlend = true });
        return _special_move;
    }

    private void Interpolate(float elapsed)
    {
        var (start, end) = (_move_sync_data[0], _move_sync_data[1]);
        _elapsed += elapsed;
        while (_elapsed > MoveTime(start, end) && _move_sync_data.Count > 2)
        {
            _elapsed -= MoveTime(start, end);
            _move_sync_data.RemoveAt(0);
            (start, end) = (end, _move_sync_data[1]);

            // A run's record may still say "jumping" after the landing was played.
            if (start is not { Type: Hero_Move, StateType: UnitState.Type.Jump } || Agent?.isRemoteJumping() == true)
                Hero.setState(start.StateType);
        }

        var progress = _elapsed / MoveTime(start, end);
        if (progress > 1)
            ArriveAt(end);
        Hero.setPosition(Vector3.LerpClamped(start.Position, end.Position, progress));
        Hero.setDirection(Vector3.LerpClamped(start.Direction, end.Direction, progress));
    }

    /// <summary>The hero has reached the newest record played, and waits there if more are to come.</summary>
    private void ArriveAt(Data last)
    {
        var stopped = last.Type == Hero_MoveStop;
        _move_sync_data.RemoveRange(0, stopped ? 2 : 1);
        _elapsed = 0;
        if (stopped || _replay_data.Count == 0)
            Hero.setState(UnitState.Type.Idle);
    }
}
