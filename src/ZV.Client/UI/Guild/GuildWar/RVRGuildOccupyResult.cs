/*
 * Presents the result of the war and logs the score taken from it under the match's id, with 0 as
 * the guild when the hero has no guild data.
 */
using Shared;

namespace ZV.UI;

/// <summary>The result of a war between two guilds.</summary>
public sealed class RVRGuildOccupyResult : OccupyResultScreen
{
    public void SetData(string guid_matchid, List<OccupyResult> allianceDataList, int playTimeSec) =>
        Logic.PvpMatch.LogScore(
            XRL_Mode_ID.GUILDWAR,
            Logic.PvpMatch.ScoreOf(Present(allianceDataList, playTimeSec, true)),
            guid_matchid,
            MyHeroData.GuildSimpleData?.GIDX ?? 0
        );
}
