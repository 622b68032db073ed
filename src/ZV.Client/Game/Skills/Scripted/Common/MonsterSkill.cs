namespace ZV.Skill;

/// <summary>
/// A skill choreographed in code. However it ends, its effects go and its caster is left as it was found.
/// </summary>
public abstract partial class MonsterSkill(UnitRef caster, CastingInfo casting_info, Property property)
    : Object(caster, casting_info, property)
{
    private readonly List<HeldFX> _held = [];
    private UnitExcludeKey? _excludedBy;
    private UnitVisibleKey? _hiddenBy;
    private bool _changedSpeed;

    protected Unit? Pinned => _casting_info.PinnedTarget.InWorld();
    protected Unit? MainTarget => Caster?.getMainTargetUnit().InWorld();
    protected MoveAgent? Agent => Caster?.getMoveAgent();
    protected virtual AI.Object? Brain => (Caster as Monster)?.getAI();
    protected Vector3 Position => Caster?.getPosition() ?? Vector3.Zero;

    /// <summary>Where the target is, or was when the cast began.</summary>
    protected Vector3 TargetPosition => Pinned?.getPosition() ?? _casting_info.PinnedPosition;
    protected Vector3 ToTarget => TargetPosition - Position;
    protected bool IsCasterAlive => Caster?.isCorpse() == false;
    protected bool IsCutShort => Caster is null || _is_finished;
    protected bool IsMoving => Agent is { } agent && agent.getState() != MoveAgent.State.Staying;
    protected bool InFirstPhase => Brain?.Property.Phase is null or 1;

    /// <summary>Whether the AI is to forget its reserved skill when this one ends.</summary>
    protected virtual bool ClearsReservation => false;

    public override void LoseCaster() => forceFinish();

    public sealed override void finishProc()
    {
        if (Caster is not { } unit || _is_completed_finish_proc)
            return;

        base.finishProc();
        OnFinished(unit);
        _held.ForEach(fx => fx.Destroy());
        Include();
        Show();
        if (_changedSpeed)
            RestoreSpeed();
        if (ClearsReservation)
            Brain?.currentState()?.message(new AI.Message_ClearReserveSkill());
    }

    protected static Vector3 RandomFlatDirection() => new Vector3(Rng.Range(-1f, 1f), 0, Rng.Range(-1f, 1f)).Normalized;

    /// <summary>Lays an effect that is long in x along a direction.</summary>
    protected static void LayAlong(FXHelper? fx, Vector3 direction) =>
        fx?.setWorldRotation(Quaternion.Euler(0, -float.RadiansToDegrees(MathF.Atan2(direction.Z, direction.X)), 0));

    /// <summary>Runs once, whether the skill played out or was cut short.</summary>
    protected virtual void OnFinished(Unit unit) { }

    /// <summary>
    /// One frame of an instant skill whose caster lives. By default, the start, loop and end animations in turn.
    /// </summary>
    protected virtual void Step(Unit unit, float elapsed_time) => base._updateInstant(elapsed_time);

    protected sealed override void _updateInstant(float elapsed_time)
    {
        if (Caster is { } unit && !unit.isCorpse())
            Step(unit, elapsed_time);
    }

    /// <summary>A variable of the boss's script. Text that is no number is 0.</summary>
    protected float Number(string name, float ifMissing = 0) => Brain?.NumberOf(name) ?? ifMissing;

    protected int Whole(string name, int ifMissing = 0) =>
        Brain?.TextOf(name) is { } text ? AI.Event.ScriptText.ToInteger(text) : ifMissing;

    protected string Text(string name) => Brain?.TextOf(name) ?? "";

    /// <summary>
    /// Plays an animation that the row does not list, with the blending and move data of one that it does.
    /// </summary>
    protected void Play(string name, bool loop = false, float speed = 1, int like = 0) =>
        _cur_ani_name = _playAni(like, name, loop, speed);

    /// <summary>Ties an effect to the skill: it ends with it at the latest.</summary>
    protected HeldFX Hold(FXHelper? fx)
    {
        _held.RemoveAll(static held => held.Playing is null);
        _held.Add(new(fx));
        return _held[^1];
    }

    /// <summary>An effect on the ground, whether or not the caster is drawn.</summary>
    protected FXHelper? ShowAt(string name, Vector3 position) =>
        name.Length == 0 ? null : FXHelper.startFX(name, position, _caster, false);

    protected void Exclude(UnitExcludeKey key)
    {
        _excludedBy = key;
        Caster?.excludeSearching(key, false);
    }

    protected void Include()
    {
        if (_excludedBy is { } key)
            Caster?.includeSearching(key);
        _excludedBy = null;
    }

    protected void Hide(UnitVisibleKey key)
    {
        _hiddenBy = key;
        Caster?.hide(key);
    }

    protected void Show()
    {
        if (_hiddenBy is { } key)
            Caster?.show(key);
        _hiddenBy = null;
    }

    protected void SetSpeed(float speed)
    {
        _changedSpeed = true;
        Agent?.setSpeed(speed);
    }

    protected void RestoreSpeed()
    {
        _changedSpeed = false;
        if (Caster is { } unit)
            Agent?.setSpeed(unit.getMoveSpeed());
    }

    /// <summary>Sends the caster the whole of a way.</summary>
    protected void Run(Vector3 way, float speed)
    {
        SetSpeed(speed);
        Agent?.moveToDir(way.Normalized, way.Length());
    }

    protected void MoveBy(Vector3 offset) => Caster?.setPosition(Position + offset);

    protected void FaceTarget() => Caster?.setDirection(ToTarget);
}
