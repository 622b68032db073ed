/*
 * Ties a test or a notice to the actions it sets off. Polled conditions override Test, which check
 * consults, and check only reports the result without running the actions. Observing ones call
 * Observe from prepare, and the message handler then calls executeActions itself.
 */
namespace ZV.AI.Event;

/// <summary>
/// Decides when a list of actions runs: by a test in each boss update, or on a notice from the message bus.
/// </summary>
public abstract class Condition(Condition.ProcessType processType, Object ai_object, params ParameterType[] paramTypes)
    : Clause(ai_object, paramTypes)
{
    protected bool _once_check;

    private readonly List<Action> _action_list = [];
    private bool _checked;

    public enum ProcessType
    {
        None,
        Update,
        Event,
    }

    public ProcessType ThisProcessType { get; } = processType;

    public static List<Keyword> _checkKeyword(string text) => ScriptText.ToKeywords(text);

    /// <summary>Runs once the whole script has been read.</summary>
    public virtual void prepare() { }

    public bool check(float elapsed_time)
    {
        // Test comes last so that a cleared or spent condition does not advance any timer inside
        // it.
        if (Brain is null || (_once_check && _checked) || !Test(Brain.Property, elapsed_time))
            return false;

        _checked = true;
        return true;
    }

    public void addAction(Action action) => _action_list.Add(action);

    public void executeActions() => _action_list.ForEach(action => action.execute());

    public override void clear()
    {
        _action_list.ForEach(action => action.clear());
        base.clear();
    }

    /// <summary>
    /// The value stands on the left: Over with target 5 and value 7 is true.
    /// </summary>
    protected static bool _operator(OperatorType type, float target, float value) =>
        type switch
        {
            OperatorType.OverEqual => value >= target,
            OperatorType.LessEqual => value <= target,
            OperatorType.Over => value > target,
            OperatorType.Less => value < target,
            OperatorType.Equal => value == target,
            _ => false,
        };

    protected virtual bool Test(Property boss, float elapsed_time) => false;

    protected override void Read(ParameterType type, string text)
    {
        // Any other word leaves the flag as the constructor set it.
        if (type == ParameterType.Once && text.ToLowerInvariant() is ("once" or "repeat") and var word)
            _once_check = word == "once";
    }

    /// <summary>
    /// The once flag is read at registration, so the parameters must have been read before prepare
    /// runs. The Brain test silences the handler after clear.
    /// </summary>
    protected void Observe<T>(Predicate<T> matches, bool alwaysOnce = false) =>
        MessageCenter.Instance.Add<T>(
            (_, _) => executeActions(),
            (_, notice) => Brain is not null && matches(notice),
            alwaysOnce || _once_check
        );

    /// <summary>
    /// Without an owner in the world this is false, so two missing units never count as a match.
    /// </summary>
    protected bool IsBoss(UnitRef? unit) => Owner is { } boss && unit.InWorld() == boss;
}
