/*
 * Plays a movie with optional subtitles and reports its outcome through callbacks given per call
 * to Play.
 */
namespace ZV.UI;

public class MoviePlayer : Behaviour
{
    public bool VideoOpened => NotBuilt.Value<bool>();

    public float GetDurationTimeMs() => NotBuilt.Value<float>();

    public void Stop() => NotBuilt.Call();

    /// <summary>
    /// Ready, end, load failure and decode failure have separate callbacks, and null is accepted
    /// for any of them.
    /// </summary>
    public bool Play(
        VideoLocation fileLaction,
        string moviefilePath,
        string subTitlePath,
        bool isLoop,
        bool isSkippable,
        bool isAutoPlay,
        bool isAutoDeactivete,
        float skipStartTime,
        float movieVolume,
        Action? readyCallback,
        Action? playEndCallback,
        Action? loadFailCallback,
        Action? decodeFailCallback
    ) => NotBuilt.Value<bool>();
}
