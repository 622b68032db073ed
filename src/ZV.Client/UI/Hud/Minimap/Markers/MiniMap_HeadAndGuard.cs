/*
 * Picks the depth, the icon and the pace of updates from two flags at set-up; a head is followed
 * on every tick, a guard only at intervals.
 */
namespace ZV.UI;

/// <summary>The marker of a head or a guard in the head battle.</summary>
public sealed class MiniMap_HeadAndGuard() : MiniMap_Object(Type.Monster)
{
    public void InitObject(bool isMyTeam, bool isHead)
    {
        CheckEveryTick(isHead);
        _setDepth(isHead ? Constants.MINIMAPOBJECT_DEPTH_BOSS : Constants.MINIMAPOBJECT_DEPTH_MONSTER);
        _setIcon(
            (isHead, isMyTeam) switch
            {
                (true, true) => "minimap_king_01",
                (true, false) => "minimap_king_02",
                (false, true) => "minimap_rvr_npc_01",
                _ => "minimap_rvr_npc_02",
            }
        );
    }
}
