namespace ZV.Event;

/// <summary>Plays, clears, pauses or resumes an effect that is placed in the scene.</summary>
public abstract class EventFXAction : NamedAction
{
    protected EventFXState _state;

    protected void Apply(System.Action play, System.Action clear, System.Action pause, System.Action resume)
    {
        var change = _state switch
        {
            EventFXState.Play => play,
            EventFXState.Clear => clear,
            EventFXState.Pause => pause,
            EventFXState.Resume => resume,
            _ => () => Logger.error("잘못된 타입의 EventFXState가 들어왔다. - {0}", _state),
        };
        change();
    }
}
