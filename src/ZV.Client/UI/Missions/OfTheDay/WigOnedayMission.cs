using Shared;

namespace ZV.UI;

/// <summary>The list of the day's missions: those to claim first, those claimed last.</summary>
public sealed class WigOnedayMission : Widget
{
    private UIReuseGrid _missionGrid = null!;
    private List<int> _sortIDs = [];

    /// <param name="sort">Otherwise the missions keep the order in which they were last shown.</param>
    public void Refresh(List<AchievementInfo> missions, bool sort)
    {
        if (sort)
            _sortIDs =
            [
                .. missions.OrderBy(Rank).ThenBy(mission => mission.ZParamID).Select(mission => mission.ZParamID),
            ];
        _missionGrid.SetItems(
            missions
                .OrderBy(mission => _sortIDs.IndexOf(mission.ZParamID))
                .Select(mission => new AchievementCellData { AchievementInfo = mission }),
            scroll: true
        );
    }

    private static int Rank(AchievementInfo mission) =>
        mission.State switch
        {
            AchievementState.Completed => 0,
            AchievementState.Received => 2,
            _ => 1,
        };
}
