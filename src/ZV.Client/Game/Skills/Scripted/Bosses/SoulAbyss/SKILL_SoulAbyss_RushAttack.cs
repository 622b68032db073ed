/*
 * Runs a telegraphed charge: READY turns the caster to the target under a warning line, RUSH moves
 * it, RUSH_DONE holds a looped pose and RUSH_END plays the rise. The server's place is taken only
 * once the wind-up animation has finished, and it sets the speed, while the direction is the last
 * one aimed in READY. Exclusion from searches and the warning line both last until the rush ends,
 * or until the skill is cut short.
 */
namespace ZV.Skill;

/// <summary>Shows a line, and on the server's word rushes as far as it says.</summary>
public sealed class SKILL_SoulAbyss_RushAttack(UnitRef caster, CastingInfo casting_info, Property property)
    : SoulAbyssSkill(caster, casting_info, property)
{
    /// <summary>
    /// Sets only the length of the drawn line; how far the caster really rushes follows from the
    /// server's place.
    /// </summary>
    private const float _rushDist = 25;
    private const float LineWidth = 4;
    private const float LineLift = 0.3f;
    private const int RiseAni = 3;

    private static readonly Color _lineColor = new(0, 1, 1, 0.4f);

    private Stage _currentStep;
    private float _rushTime = 0.5f;
    private float _rushDoneTime = 3;
    private float _rushSpeedPerSec;
    private Vector3 _rushDir;
    private SceneObject? _warningLine;

    private enum Stage
    {
        NONE,
        READY,
        RUSH,
        RUSH_DONE,
        RUSH_END,
        DONE,
    }

    protected override bool IsDone => _currentStep == Stage.DONE;

    /// <summary>The line is a warning, so it stands for as long as the boss winds up.</summary>
    protected override bool AwaitsSignal => _currentStep == Stage.READY && IsAniFinished;

    public override void startCustom()
    {
        if (Caster is not { } unit)
            return;

        TryPlay(StartAni);
        (_currentStep, _rushDir) = (Stage.READY, ToTarget);
        Exclude(UnitExcludeKey.SKILL_SoulAbyss_RushAttack);

        var start = Position + Vector3.Up * LineLift;
        _warningLine = new SceneObject("Warning_Line");
        var line = _warningLine.AddComponent<LineRenderer>();
        line.Points = [start, start + unit.getDirection() * _rushDist];
        line.StartWidth = line.EndWidth = LineWidth;
        line.StartColor = line.EndColor = _lineColor;
        line.Facing = RibbonFacing.Up;
    }

    protected override void _updateCustom(float elapsed_time)
    {
        switch (_currentStep)
        {
            case Stage.READY:
                _rushDir = ToTarget;
                FaceTarget();
                // Asked on every frame, because a place that came during the wind-up is kept until
                // the animation ends and nothing else would pick it up.
                TakeSignal();
                break;
            case Stage.RUSH:
                Rush(elapsed_time);
                break;
            // The time runs down inside the guard, which is evaluated only in this step. The pose
            // loops, so this timer and not the animation ends it.
            case Stage.RUSH_DONE when (_rushDoneTime -= elapsed_time) <= 0:
                _currentStep = Stage.RUSH_END;
                TryPlay(RiseAni);
                break;
            case Stage.RUSH_END when IsAniFinished:
                (_state, _currentStep) = (State.Instant_End, Stage.DONE);
                break;
        }
    }

    protected override void Signalled(Unit unit, Vector3 place)
    {
        _currentStep = Stage.RUSH;
        TryPlay(LoopAni, loop: true);
        // The time is fixed and the speed fits the distance: a place 10 away gives 10 / 0.5 = 20
        // per second. This must be read before Rush starts to count _rushTime down.
        _rushSpeedPerSec = Vector3.Distance(place, Position) / _rushTime;
    }

    /// <summary>
    /// Covers a skill cut short before Rush could remove the line; after a full rush the line is
    /// already gone.
    /// </summary>
    protected override void OnFinished(Unit unit) => _warningLine.OrNull()?.Destroy();

    private void Rush(float elapsed)
    {
        MoveBy(_rushDir.Normalized * elapsed * _rushSpeedPerSec);
        if ((_rushTime -= elapsed) > 0)
            return;

        _currentStep = Stage.RUSH_DONE;
        TryPlay(EndAni, loop: true);
        _warningLine.OrNull()?.Destroy();
        Include();
    }
}
