/*
 * Cycles the caster through flight and rest with a state machine of its own, which Step advances.
 * Start picks a random point, Loop runs there, End draws a resting time and Stay counts it down
 * before Start picks again. None of these states finishes the skill; when it does end, OnFinished
 * stops the agent and removes the buff.
 */
namespace ZV.Skill;

/// <summary>Runs from one random place to the next, and gasps at each.</summary>
public sealed class SKILL_GobGold_Flee(UnitRef caster, CastingInfo casting_info, Property property)
    : GoldenGoblinSkill(caster, casting_info, property)
{
    private const string FLEE_ANI = Constants.NPC_BATTLE_MOVE_ANI_NAME;
    private const string GASP_ANI = Constants.UNIT_BATTLE_IDLE_ANI_NAME;
    private const int MIN_FLEE_DIST = 10;
    private const int MAX_FLEE_DIST = 35;
    private const int MIN_GASP_TIME = 2;
    private const int MAX_GASP_TIME = 5;
    private const float MoveCheckInterval = 0.2f;
    private const float ArrivalDist = 3;

    private eState _currState;
    private Vector3 _randomFleePos;
    private Vector3 _prevPos;
    private Ticker _prevMoveCheckTimer = Ticker.Due;
    private float _gaspTimer;

    private enum eState
    {
        Start,
        Loop,
        End,
        Stay,
    }

    protected override string LOOP_FX_NAME => "FX_Mon_GobGold_BarrierDisable";

    protected override void Step(Unit unit, float elapsed_time)
    {
        switch (_currState)
        {
            // If no point is found or the path to it is null, no case matches and the state stays
            // Start, so the next step draws another point.
            case eState.Start
                when Utility.randomCirclePosOnNavi(
                    Position,
                    Rng.Range(MIN_FLEE_DIST, MAX_FLEE_DIST),
                    out _randomFleePos
                ) && Agent?.calculatePath(_randomFleePos) is not null:
                _currState = eState.Loop;
                break;
            case eState.Loop:
                Flee(unit, elapsed_time);
                break;
            case eState.End:
                (_gaspTimer, _currState) = (Rng.Range(MIN_GASP_TIME, MAX_GASP_TIME), eState.Stay);
                break;
            case eState.Stay:
                unit.playAni(GASP_ANI, loop: true);
                Agent?.stop();
                if ((_gaspTimer -= elapsed_time) <= 0)
                    _currState = eState.Start;
                break;
        }
    }

    protected override void OnFinished(Unit unit)
    {
        Agent?.stop();
        unit.getBuffManager().deactivate(_ID_Buff.BUFF_GobGold_Flee);
    }

    private void Flee(Unit unit, float elapsed)
    {
        unit.playAni(FLEE_ANI, loop: true);
        Agent?.moveTo(_randomFleePos);
        unit.setDirection(Agent?.getDesiredVelocity() ?? Vector3.Zero);
        // The ticker limits how often this is tested, but _prevPos is renewed on each step, so the
        // comparison is with the step before. No movement at all means stuck, and a new place is
        // drawn.
        if (_prevMoveCheckTimer.Ticks(elapsed, MoveCheckInterval) && Position == _prevPos)
            _currState = eState.Start;
        _prevPos = Position;
        // Tested last, so arrival wins over a restart when both hold in the same step.
        if ((_randomFleePos - Position).Flat.Length() <= ArrivalDist)
            _currState = eState.End;
    }
}
