namespace ZV.UI;

/// <summary>How a place in the realm's ranking is put into words.</summary>
internal static class RealmStanding
{
    private const int NamedPlaces = 100;

    public static Data_AllianceClasses? OwnClass =>
        Design.GetData_AllianceClasses(Me.CurrentHeroAllianceData?.ClassesZParamID ?? 0);

    /// <summary>Beyond the first hundred, a rank also tells its share of the rest.</summary>
    public static string Describe(int rank, int totalRanker)
    {
        if (rank > NamedPlaces && totalRanker > NamedPlaces)
            return T_WINDOW_ALLIANCE_INFO_RANK_RATIO.Text(
                rank,
                (float)(rank - NamedPlaces) / (totalRanker - NamedPlaces) * 100
            );
        if (rank > NamedPlaces)
            Logger.error("서버로부터 받은 totalCount(랭크집계인원) 이 문제있다, {0}", totalRanker);
        return T_COMMON_RANKING.Text(rank);
    }

    public static void ShowClass(Data_AllianceClasses? row, Picture icon, Label name)
    {
        icon.ShowOrHide(row?.IconName);
        name.Text = row is null ? "" : Names.RealmClass(row.ID);
    }
}
