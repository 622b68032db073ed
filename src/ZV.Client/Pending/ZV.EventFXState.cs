/*
 * Lists playback states; None is 0 and so the value of an unset field.
 */
namespace ZV;

public enum EventFXState
{
    None,
    Play,
    Clear,
    Pause,
    Resume,
}
