namespace ZV;

/// <summary>What a map's script asks of an effect.</summary>
public enum EventFXState
{
    None,
    Play,
    Clear,
    Pause,
    Resume,
}
