namespace ZV.Event;

/// <summary>What a map script waits for, with the actions that it then runs.</summary>
public abstract class Condition : ScriptEntry
{
    private readonly List<Action> _actionList = [];
    private Action<Condition>? _executeCallback;
    private System.Action? _missed;

    protected bool _executed;

    public ConditionType Type { get; private set; }

    /// <summary>The area that an area condition watches.</summary>
    public string AreaName { get; protected set; } = "";

    /// <param name="executeCallback">How a member of an AND or OR tells its composite.</param>
    public void Init(ConditionType type, string[] entry, Action<Condition>? executeCallback)
    {
        (Type, _executeCallback) = (type, executeCallback);
        _AddParameter(entry);
        _SetupParameter();
    }

    public void AddActionList(Action action) => _actionList.Add(action);

    public List<Action> GetActionList() => _actionList;

    /// <summary>Holds the other actions back until the server has confirmed this event's spawns.</summary>
    public void ReadyDelayActions()
    {
        var spawns = _actionList.FindAll(action => action.Type == ActionType.SpawnMonster);
        if (spawns.Count == 0)
            return;

        List<Action> others = [.. _actionList.Except(spawns)];
        others.ForEach(action => action.Stop());
        Register.Instance.AddDelayEventInfo(new(this, spawns, others));
    }

    /// <summary>Fires if it came true while the connection was lost. What it waits for may never happen again.</summary>
    public void CatchUp() => OneShot.Run(ref _missed);

    protected void _ExecuteAction(Message? message, bool once)
    {
        if (once && _executed)
            return;
        if (_stop)
        {
            _missed = () => _ExecuteAction(message, once);
            return;
        }

        foreach (var action in _actionList)
            action.Execute(message);
        _executeCallback?.Invoke(this);
        _executed = true;
    }
}
