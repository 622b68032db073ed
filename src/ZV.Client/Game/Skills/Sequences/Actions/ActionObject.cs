/*
 * Holds the life cycle that the concrete actions share. start records the sequence and calls
 * Begin, and finishProc calls End at most once. Subclasses supply Begin, and End where there is
 * something to undo.
 */
namespace ZV.Skill;

/// <summary>An action over its record. It starts once, and ends once if it has started.</summary>
public abstract class ActionObject<T>(UnitRef actor_unit, T data) : IActionObject
    where T : ActionData
{
    protected readonly T _data = data;

    public Shared.SkillActionType Type => (Shared.SkillActionType)_data.ActionType;
    public float Time => Utility.Seconds(_data.Time);
    public bool IsStarted { get; private set; }
    public bool IsFinished { get; private set; }

    protected Unit? Actor => actor_unit.InWorld();

    /// <summary>Set once the action has started.</summary>
    protected SequenceObject Sequence { get; private set; } = null!;

    public virtual void update(float elapsed_time) { }

    public void start(SequenceObject sequence_object, Positions position_data, Targets target_data)
    {
        // Set even if the caster is gone, so the start is not tried again; End may therefore run
        // without Begin.
        IsStarted = true;
        Sequence = sequence_object;
        if (Actor is { } actor)
            Begin(actor, position_data, target_data);
    }

    public void finishProc(bool force)
    {
        if (!IsStarted || IsFinished)
            return;

        // Set before End, so a nested call returns at once.
        IsFinished = true;
        End(force);
    }

    protected abstract void Begin(Unit actor, Positions positions, Targets targets);

    protected virtual void End(bool force) { }
}
