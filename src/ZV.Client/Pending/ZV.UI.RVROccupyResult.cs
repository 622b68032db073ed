/*
 * Occupation result whose caller states whether it was a guild war, and which exposes a Transform
 * for the minimap.
 */
namespace ZV.UI;

public class RVROccupyResult : Widget
{
    public void SetData(
        string guid_matchid,
        List<Shared.OccupyResult> allianceDataList,
        int playTimeSec,
        bool isGuildWar
    ) => NotBuilt.Call();

    public Transform GetMinimapRootTransform() => NotBuilt.Value<Transform>();
}
