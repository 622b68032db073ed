namespace ZV.Event;

/// <summary>
/// Changes a variable. A delayed change is dropped if something else has changed the variable meanwhile.
/// </summary>
public abstract class VariableAction : NamedAction
{
    protected int _value;
    protected float _delay;

    protected abstract int Compute(int current);

    /// <summary>True when a delayed change that is due has been put off instead.</summary>
    protected virtual bool PutOff(Register script) => false;

    protected sealed override void _Execute(Message? message)
    {
        var start = Register.Instance.GetVariableValue(_name);
        if (_delay > 0)
            CoroutineDelegate.Instance.startTimer(_delay, () => OnDue(start));
        else
            Register.Instance.ChangeVariableAndPostMessage(_name, Compute(start));
    }

    private void OnDue(int start)
    {
        if (Register.Instance is not { } script)
            Logger.error("Register.Instance가 null 이다!!!");
        else if (!PutOff(script) && !_stop && script.GetVariableValue(_name) == start)
            script.ChangeVariableAndPostMessage(_name, Compute(start));
    }
}
