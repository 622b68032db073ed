/*
 * Runs two levels of state: _spearState moves the whole volley from creation through display to
 * attack, while each FlySpear has a state of its own. A custom point starts creation and names the
 * prefab, and Step then advances the volley before it updates every spear. Glide carries a spear
 * along a curve to its hovering place, and Plunge sends it down in a straight line. The skill's
 * own loop ends when all spears are destroyed, and OnFinished removes any that are left.
 */
namespace ZV.Skill;

/// <summary>Spears rise behind the boss, hover, and plunge at the target one by one.</summary>
public sealed class SKILL_Meruem_FlySpear(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private const string _spearCurveDataName = "SKILL_FlySpearCurve";
    private const string BirthFX = "FX_Mon_Meruem_FlySpear_Birth";
    private const string LandingFX = "FX_Mon_Meruem_FlySpear_Attack";
    /// <summary>
    /// Hits that must come before the one that also starts effect 1.
    /// </summary>
    private const int HitsBeforeSecondEffect = 2;

    /// <summary>A spear aimed at someone above it would never come down.</summary>
    private const float LongestFlightSeconds = 5;

    private readonly List<FlySpear> _spearList = [];
    private CurveData? _spearCurveData;
    private SkillState _spearState;
    private string _pjt_template_name = "";
    private int _spearCreateCount;
    private int _hitCount;
    private Ticker _timer;
    private Line _createLine;
    private Line _bezierLine;
    private Line _displayLine;

    private enum SkillState
    {
        None,
        Create,
        Display,
        Attack,
    }

    private enum SpearState
    {
        Create,
        Display,
        Launching,
        Landing,
        Destroy,
    }

    public override void startInstant()
    {
        base.startInstant();
        _spearCurveData = CurveDataContainer.Instance?.getCurve(_spearCurveDataName);
        _spearCreateCount = Whole("FlySpearCreateCount");
        _createLine = Read("FlySpearCreateLine");
        _bezierLine = Read("FlySpearBezierLine");
        _displayLine = Read("FlySpearDisplayLine");

        // Builds three setting names from one prefix, such as FlySpearCreateLineSize,
        // FlySpearCreateLineOffsetZ and FlySpearCreateLineOffsetY.
        Line Read(string name) => new(Number($"{name}Size"), Number($"{name}OffsetZ"), Number($"{name}OffsetY"));
    }

    /// <summary>
    /// Creation cannot begin before this point arrives, since _spearState is None until then.
    /// </summary>
    public override void customPoint(SkillCustomPoint point) =>
        (_spearState, _pjt_template_name) = (SkillState.Create, point.StringParam_1);

    /// <summary>
    /// Waits for queued effects as well as the closing animation, so the skill does not end with an
    /// effect still pending.
    /// </summary>
    public override bool isFinished() =>
        IsCutShort || (_state == State.Instant_End && _next_effect_data_list.Count == 0 && IsAniFinished);

    protected override void Step(Unit unit, float elapsed_time)
    {
        if (Pinned is not { } target)
        {
            Enter(State.Instant_End, EndAni);
            return;
        }

        // An empty list also passes this test, so the first spear has to exist by the update after
        // Instant_Loop is entered.
        if (_state == State.Instant_Loop && _spearList.TrueForAll(static spear => spear.State == SpearState.Destroy))
            Enter(State.Instant_End, EndAni);
        else if (_state == State.Instant_Start && IsAniFinished)
            Enter(State.Instant_Loop, LoopAni, loop: true);

        switch (_spearState)
        {
            // The guard does the creating, and is true only when the last spear is made. All
            // spears then start to glide together.
            case SkillState.Create when _createSpear(target, elapsed_time):
                _spearList.ForEach(spear => spear.State = SpearState.Display);
                _spearState = SkillState.Display;
                break;
            // The timer is reached only after every spear has come to the end of its curve, so the
            // hover time counts from the slowest one.
            case SkillState.Display
                when _spearList.TrueForAll(static spear => spear.BezierTime >= 1)
                    && _timer.Ticks(elapsed_time, Number("FlySpearDisplayTime")):
                _spearState = SkillState.Attack;
                break;
            case SkillState.Attack when _timer.Ticks(elapsed_time, Number("FlySpearAttackInterval")):
                // Releases one spear per interval in order of creation. When none is left in
                // Display, Find gives null and nothing is assigned.
                _spearList.Find(static spear => spear.State == SpearState.Display)?.State = SpearState.Launching;
                break;
        }

        // Comes after the state changes, so a spear acts on its new state in the same update.
        foreach (var spear in _spearList)
            _spearUpdate(spear, unit, target, elapsed_time);
    }

    /// <summary>
    /// OrNull leaves out spears whose object has already been destroyed.
    /// </summary>
    protected override void OnFinished(Unit unit) => _spearList.ForEach(spear => spear.PJT_Object.OrNull()?.Destroy());

    /// <returns>Whether no more are to come.</returns>
    private bool _createSpear(Unit target, float elapsed_time)
    {
        if (!_timer.Ticks(elapsed_time, Number("FlySpearCreateInterval")))
            return false;

        var body = ResourceManager.Instance.Load<SceneObject>("Projectile/Prefabs", _pjt_template_name);
        // Returning true ends creation, so a prefab without an Animator is not loaded again at
        // each interval.
        if (body?.GetComponent<Animator>() is not { } animator)
        {
            Logger.error("메르엠 창에 Animator가 붙어있지 않다.");
            body?.Destroy();
            return true;
        }

        // The index is taken before the spear is added and starts at 0, while the animation names
        // use the count afterwards and start at loop1. The target's height is stored as the level
        // at which this spear lands.
        var spear = new FlySpear(_spearList.Count, body, target.getRootTransform().Position.Y);
        _spearList.Add(spear);
        spear.PJT_AnimatorAgent.Init(animator);
        spear.PJT_AnimatorAgent.PlayAni(
            $"loop{_spearList.Count}",
            loop: true,
            isCorpse: false,
            1,
            force: false,
            no_blend: false,
            0,
            null
        );
        Hold(_GetFX(BirthFX)).Playing?.setParent(body);
        return _spearList.Count >= _spearCreateCount;
    }

    /// <summary>A spear's place on a line across the boss's back. The first stands at the right end.</summary>
    private Vector3 _calcSpearOffset(Line line, FlySpear spear, Unit unit)
    {
        // With 5 spears and a size of 8 the offsets are 4, 2, 0, -2 and -4. A single spear stands
        // in the middle, which also avoids dividing by zero.
        var aside = _spearCreateCount > 1 ? line.Size * (0.5f - spear.SpearIndex / (_spearCreateCount - 1f)) : 0;
        return Position - unit.getDirection() * line.Back + Vector3.Up * line.Height + unit.getRight() * aside;
    }

    private void _spearUpdate(FlySpear spear, Unit unit, Unit target, float elapsed_time)
    {
        switch (spear.State)
        {
            case SpearState.Create:
                // Placed again on each update, so waiting spears follow the boss as it moves or
                // turns.
                spear.Pose(_calcSpearOffset(_createLine, spear, unit), Vector3.Down);
                break;
            case SpearState.Display:
                Glide(spear, unit, target.getCenter(), elapsed_time);
                break;
            // Has to stand before the plain Launching case, which would otherwise take every
            // launched spear and none would land.
            case SpearState.Launching
                when spear.Position.Y <= spear.TargetRootPos || spear.LaunchTimer > LongestFlightSeconds:
                spear.State = SpearState.Landing;
                spear.PJT_AnimatorAgent.StopAni("", false);
                // Drawn at the stored ground level, because the last step may have carried the
                // spear below it.
                ShowAt(LandingFX, spear.Position with { Y = spear.TargetRootPos })
                    ?.setDirection(spear.TargetDir.Flat.Normalized);
                break;
            case SpearState.Launching:
                Plunge(spear, target, elapsed_time);
                break;
            // The guard adds up the time, and the landed spear stays in place until it passes the
            // limit.
            case SpearState.Landing when (spear.DestroyTime += elapsed_time) > Number("FlySpearDestroyTime"):
                spear.PJT_Object.Destroy();
                spear.State = SpearState.Destroy;
                break;
        }
    }

    private void Glide(FlySpear spear, Unit unit, Vector3 aim, float elapsed)
    {
        // Without curve data the factor is 1, which gives a constant pace.
        var pace = Number("FlySpearDisplaySpeed") * (_spearCurveData?.evaluate_1(spear.BezierTime) ?? 1);
        var end = _calcSpearOffset(_displayLine, spear, unit);
        // Refreshed until launch and not after, so Plunge follows the last aim taken here.
        spear.TargetDir = (aim - spear.Position).Normalized;
        // Clamped to 1, the value that Step waits for in every spear.
        spear.BezierTime = Maths.Clamp01(spear.BezierTime + pace * elapsed);
        // The curve's points are computed anew from the boss's present position, and the spear
        // swings from pointing down to pointing at the target as it travels.
        spear.Pose(
            Utility.Bezier(
                _calcSpearOffset(_createLine, spear, unit),
                _calcSpearOffset(_bezierLine, spear, unit),
                end,
                spear.BezierTime
            ),
            Vector3.Lerp(Vector3.Down, (aim - end).Normalized, spear.BezierTime)
        );
    }

    private void Plunge(FlySpear spear, Unit target, float elapsed)
    {
        var speed = Number("FlySpearLaunchSpeed") * (_spearCurveData?.evaluate_2(spear.LaunchTimer) ?? 1);
        spear.PJT_Object.Transform.Position += spear.TargetDir * speed * elapsed;
        spear.LaunchTimer += elapsed;
        // Tested after the move and against the spear's new position. A spear that has hit flies
        // on to the ground without testing again.
        if (!spear.HitCheck || !InCircle(target, spear.Position, Number("FlySpearRadius")))
            return;

        spear.HitCheck = false;
        // The count is compared before it is raised, so the third hit starts effect 1 and then
        // effect 0 as well.
        if (_hitCount++ == HitsBeforeSecondEffect)
            startEffect(1);
        startEffect(0);
    }

    private readonly record struct Line(float Size, float Back, float Height);

    /// <summary>
    /// Holds the progress of one spear. The two timers and BezierTime start at zero, and HitCheck
    /// is true until its single hit is used.
    /// </summary>
    private sealed record FlySpear(int SpearIndex, SceneObject PJT_Object, float TargetRootPos)
    {
        public AnimatorAgent PJT_AnimatorAgent { get; } = new();
        public SpearState State { get; set; }
        public float BezierTime { get; set; }
        public float DestroyTime { get; set; }
        public float LaunchTimer { get; set; }
        public bool HitCheck { get; set; } = true;
        public Vector3 TargetDir { get; set; } = Vector3.Down;
        public Vector3 Position => PJT_Object.Transform.Position;

        public void Pose(Vector3 position, Vector3 forward)
        {
            PJT_Object.Transform.Position = position;
            // Turns the model so that its forward axis points along the given direction.
            PJT_Object.Transform.Rotation = Quaternion.FromTo(Vector3.Forward, forward.Normalized);
        }
    }
}
