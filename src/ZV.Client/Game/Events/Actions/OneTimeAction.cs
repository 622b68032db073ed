namespace ZV.Event;

/// <summary>An action that stops itself after one run.</summary>
public abstract class OneTimeAction : Action
{
    public override void PostCreated() => _SetExecuteOnce();
}
