using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>A talk or a cut scene has ended. Parameter: the callback name that it was given.</summary>
public sealed class Condition_CheckCallback : Condition
{
    private string _callbackName = "";

    public override void PostCreated() =>
        MessageCenter.Instance.Add<Message_CheckCallback>(
            (_, message) => _ExecuteAction(message, once: true),
            (_, message) => message.CallbackName == _callbackName,
            once: true
        );

    protected override void _SetupParameter() => Read(_1, ref _callbackName);
}
