namespace ZV.Engine;

/// <summary>Calls a method by name on the actor's components, as a <see cref="ClipEvent"/> does.</summary>
public sealed class CallItem : SequenceItem
{
    [Authored]
    public string Call { get; set; } = "";

    /// <summary>The argument, for a method that takes a text.</summary>
    [Authored]
    public string Text { get; set; } = "";

    /// <summary>The argument, for a method that takes a number.</summary>
    [Authored]
    public int Int { get; set; }

    protected override void OnBegin()
    {
        if (Actor is { } actor)
            EventReceivers.Send(
                actor.SceneObject,
                new ClipEvent
                {
                    Call = Call,
                    Text = Text,
                    Int = Int,
                    Float = Int,
                }
            );
    }
}
