/*
 * Marks a revival place, with its icon chosen once, when InitObject compares the given faction
 * with the player's own.
 */
namespace ZV.UI;

/// <summary>The marker of the place where a realm's heroes revive.</summary>
public sealed class MiniMap_Gimmick_Revive() : MiniMap_Object(Type.Gimmick)
{
    private const int ResultSize = 30;

    public bool IsMyTeam { get; private set; }

    public bool IsAegis { get; private set; }

    public void InitObject(FactionGroupType faction)
    {
        (IsMyTeam, IsAegis) = (faction == Me.CurrentFactionType, faction == FactionGroupType.FGT_PC_1);
        // The side is not compared again later, so a change of the player's faction needs a new
        // marker.
        _setDepth(Constants.MINIMAP_RVR_OBJECT_DEPTH_BASE);
        _setIcon(IsMyTeam ? "minimap_rvr_league_team_01" : "minimap_rvr_league_team_03");
    }

    public void SetOccupyResultIcon() => Icon.SetSize(ResultSize, ResultSize);
}
