using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>
/// Changes the music. Parameters: its name or "ZParamDefault" for the map's own, once or repeat, fade time.
/// </summary>
public sealed class Action_ChangeBGM : NamedAction
{
    private bool _once_check;
    private float _fade_time;

    protected override void _SetupParameter()
    {
        base._SetupParameter();
        ReadOnce(_2, ref _once_check);
        Read(_3, ref _fade_time);
    }

    protected override void _Execute(Message? message)
    {
        var map = Here?.CurrentMapInfo;
        SoundManager.Instance?.changeBGM(
            _name == "ZParamDefault" ? map?.BGM : _name,
            !_once_check,
            map?.BGMRestartSec ?? 0,
            _fade_time
        );
    }
}
