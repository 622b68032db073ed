/*
 * Sets a declared trap at an area's position and direction. Setup must have read the tag before
 * PostCreated looks up its registration, which execution then uses.
 */
using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>Sets a trap. Parameters: area, tag.</summary>
public sealed class Action_SpawnTrap : OneTimeAction
{
    private TrapRegisterInfo? _trapInfo;
    private string _areaName = "";
    private string _trap_tag = "";

    public override void PostCreated()
    {
        base.PostCreated();
        // Looked up once, so the trap has to be registered by this time.
        _trapInfo = Register.Instance.getTrapList().Find(info => info.Tag == _trap_tag);
        if (_trapInfo is null)
            Logger.error("SpawnTrap names the tag \"{0}\", which is not declared.", _trap_tag);
    }

    protected override void _SetupParameter()
    {
        ReadArea(_1, ref _areaName);
        Read(_2, ref _trap_tag);
    }

    protected override void _Execute(Message? message)
    {
        // An undeclared tag was already logged in PostCreated, so it is skipped quietly here.
        if (_trapInfo is not null && AreaNamed(_areaName) is { } area)
            TrapManager.Instance.Spawn(_trapInfo, area.getPosition(), area.getDirection());
    }
}
