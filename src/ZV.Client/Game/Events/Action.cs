namespace ZV.Event;

/// <summary>One thing that a map script does.</summary>
public abstract class Action : ScriptEntry
{
    private bool _executeOnce;

    protected Condition? _ownerCondition;

    public ActionType Type { get; private set; }

    public void Init(ActionType type, string[] entry, Condition condition)
    {
        Type = type;
        _AddParameter(entry);
        _SetupParameter();
        _ownerCondition = condition;
    }

    /// <param name="message">What fired the condition; null from a composite and when the action was held back.</param>
    public void Execute(Message? message)
    {
        if (_stop)
            return;

        _Execute(message);
        _stop |= _executeOnce;
    }

    protected abstract void _Execute(Message? message);

    protected void _SetExecuteOnce() => _executeOnce = true;

    protected static MonsterRegisterInfo? DeclaredMonster(string tag) =>
        Register.Instance.getMonsterList().Find(info => info.Tag == tag);

    protected static NpcRegisterInfo? DeclaredNpc(string tag) =>
        Register.Instance.getNpcList().Find(info => info.Tag == tag);

    protected static Npc? NpcTagged(string tag) => NpcManager.Instance.FindNpc(tag).InWorld();
}
