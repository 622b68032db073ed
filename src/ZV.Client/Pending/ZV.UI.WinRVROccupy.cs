/*
 * Takes occupation results and leader mark updates for display, and supplies the minimap root, all
 * by way of NotBuilt.
 */
namespace ZV.UI;

public class WinRVROccupy : WindowBase
{
    public void Refresh(List<Shared.OccupyResult> dataList, bool finalResult, float playingTime, bool isGuildWar) =>
        NotBuilt.Call();

    public void LeaderMarkUpdate(float cooltimeRatio) => NotBuilt.Call();

    public void EnableLeaderMark(bool enable) => NotBuilt.Call();

    public Transform GetMinimapRootTransform() => NotBuilt.Value<Transform>();
}
