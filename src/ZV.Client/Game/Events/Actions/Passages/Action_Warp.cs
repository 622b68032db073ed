/*
 * Registers a warp from a portal area to a linked area and hands it to the map logic when the
 * player's hero steps in. Setup has to run before PostCreated, which copies the parameters into
 * the WarpInfo that entering uses.
 */
using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>Takes the hero to another place of the map. Parameters: portal area, target area, seconds.</summary>
public sealed class Action_Warp : PassageAction
{
    private WarpInfo? _warpInfo;
    private string _linkedAreaName = "";
    private float _warpTime;

    public override void PostCreated()
    {
        if (Portal is not { } portal)
        {
            ReportBroken();
            return;
        }

        _warpInfo = new()
        {
            AreaName = _areaName,
            StartPosition = portal.getPosition(),
            PortalID = portal.PortalID,
            LinkedAreaName = _linkedAreaName,
            WarpTime = _warpTime,
        };
        Here?.AddWarpInfo(_warpInfo);
        // The portal is opened without any progress check, unlike a dungeon gate.
        portal.activate();
    }

    protected override void _SetupParameter()
    {
        base._SetupParameter();
        ReadArea(_2, ref _linkedAreaName);
        Read(_3, ref _warpTime);
    }

    protected override void OnEntered(Hero hero)
    {
        // Null if PostCreated found no portal.
        if (_warpInfo is not null)
            Logic.Map.PrepareWarp(_warpInfo);
    }
}
