/*
 * Marks a portal with an icon for its type; InitObject sets only the depth, so the icon waits for
 * IconUpdate.
 */
namespace ZV.UI;

/// <summary>The marker of a portal, a warp or a dungeon's gate.</summary>
public sealed class MiniMap_Gimmick_Portal() : MiniMap_Object(Type.Gimmick)
{
    public void InitObject() => _setDepth(Constants.MINIMAPOBJECT_DEPTH_PORTAL);

    /// <summary>
    /// An unlisted type passes the current name back, which _setIcon takes as no change.
    /// </summary>
    public void IconUpdate(Area_TriggerPortal.Type portalType) =>
        _setIcon(
            portalType switch
            {
                Area_TriggerPortal.Type.Portal or Area_TriggerPortal.Type.GuildTerritory => "minimap_worldportal",
                Area_TriggerPortal.Type.DungeonGate => "minimap_dungeonportal",
                Area_TriggerPortal.Type.Warp => "minimap_portal",
                _ => GetIconName(),
            }
        );
}
