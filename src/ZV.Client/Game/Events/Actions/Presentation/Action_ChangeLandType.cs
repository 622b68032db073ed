using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>Changes what a hero's steps sound like. Parameter: a land type or "default".</summary>
public sealed class Action_ChangeLandType : AreaAction
{
    private LandType _landType;

    protected override void _SetupParameter()
    {
        var name = _GetParameter(_1);
        if (Helper.Is(name, "default"))
            _landType = Here?.DefaultLandType ?? default;
        else
            Helper.ConvertTo(name, ref _landType);
    }

    protected override void OnCrossed(Unit unit, string areaName) => (unit as Hero)?.SetStandingLandType(_landType);
}
