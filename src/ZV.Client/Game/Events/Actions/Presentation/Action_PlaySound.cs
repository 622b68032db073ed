/*
 * Starts a named sound at the position of an area, which is looked up at each run.
 */
using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>Plays a sound. Parameters: sound, the area that it comes from.</summary>
public sealed class Action_PlaySound : NamedAction
{
    private string _areaName = "";

    protected override void _SetupParameter()
    {
        base._SetupParameter();
        ReadArea(_2, ref _areaName);
    }

    protected override void _Execute(Message? message)
    {
        // The sound needs a place to come from, so without the area it is not played.
        if (AreaNamed(_areaName) is { } area)
            SoundHelper.startSound(_name, area.getPosition());
        else
            Logger.error(
                "이벤트시스템에서 사운드 위치를 잡을 object 를 찾을수 없다. : sound:{0}/object:{1} ",
                _name,
                _areaName
            );
    }
}
