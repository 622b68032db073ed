using Shared;

namespace ZV.UI;

/// <summary>The result of an occupation war between the realms.</summary>
public sealed class RVROccupyResult : OccupyResultScreen
{
    public void SetData(string guid_matchid, List<OccupyResult> allianceDataList, int playTimeSec, bool isGuildWar) =>
        Logic.PvpMatch.LogScore(
            XRL_Mode_ID.RVROccupy,
            Logic.PvpMatch.ScoreOf(Present(allianceDataList, playTimeSec, isGuildWar)),
            guid_matchid
        );
}
