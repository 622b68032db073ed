/*
 * Guild occupation result, filled by one call with match id, alliance results and play time.
 */
namespace ZV.UI;

public class RVRGuildOccupyResult : Widget
{
    public void SetData(string guid_matchid, List<Shared.OccupyResult> allianceDataList, int playTimeSec) =>
        NotBuilt.Call();
}
