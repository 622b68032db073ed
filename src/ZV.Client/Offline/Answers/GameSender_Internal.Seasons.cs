using Shared;
using RewardCalcMethod = ZParam3.ZParamData_Ziv.RewardCalcMethod;

namespace ZV.Network;

// The rankings that end with the week and pay for a place.
public sealed partial class GameSender_Internal
{
    /// <summary>Mails what the hero's places have won, and lets the next seasons begin.</summary>
    public static void EndSeasons()
    {
        var power = PowerRank;
        foreach (
            var row in Design
                .GetAllData_PowerRanking()
                .Values.Where(row => power >= row.RankMin && power <= row.RankMax)
        )
            Mail(
                [CostSets.Of(row.RankRewardType, row.RankReward, row.RewardValue)],
                TextInfo.PowerRanking.EventTitle.Of(row.Index)
            );

        var climbers = TowerRanking();
        if (climbers.Find(entry => IsMyHero(entry.HeroDisplayData.HIDX)) is { } own)
            PayPlace(
                T_HUB_TOWER,
                own.Rank,
                climbers.Count,
                Design
                    .GetAllData_ChallengeTowerRankReward()
                    .Values.Select(row => (row.RewardCalcMethod, row.MaxValue, row.RankReward))
            );
        Runs.TowerPoints = 0;
        Runs.ForgetBestTimes();

        var place = DeathmatchRanking().Find(entry => IsMyHero(entry.HeroDisplayData.HIDX))?.Rank ?? 0;
        if (place > 0)
            PayPlace(
                T_MODE_TITLE_DEATHMATCH,
                place,
                DeathmatchRanks + 1,
                Design
                    .GetAllData_DeathMatchReward()
                    .Values.Select(row => (row.RewardCalc, row.MaxValue, row.RewardGroup))
            );
        Runs.Deathmatches = new() { LastRank = place };

        var guild = GuildRanking((int)Journal.Guild.Data.WarTotalPoint).OwnPlace;
        foreach (
            var row in Design
                .GetAllData_GuildAllianceBattleReward()
                .Values.Where(row => guild >= row.Rankmin && guild <= row.RankMax)
        )
            Mail(RewardsOf(row.RewardID), T_PVP_WAR_POINTS.Text());

        var realm = Design.GetAllData_AllianceReward().Values.First(row => row.LinkedClass == OwnRealmClass);
        Mail(RewardsOf(realm.RewardGroup), T_PVP_REALM.Text());

        // The ranking by power has a page among the events, which ended with the week that the client knows of.
        Interface.receiver<GameReceiver>().Send_OnOffEvent((byte)EventType.EventType_PowerRanking, true);
    }

    /// <param name="bands">Each reaches down to a place, or to a percentage of all that are ranked.</param>
    private static void PayPlace(
        _ID_TextTable title,
        int place,
        int ranked,
        IEnumerable<(int Method, int Max, int Group)> bands
    )
    {
        var percent = (int)MathF.Ceiling(100f * place / ranked);
        var prize = bands.First(band => (band.Method == (int)RewardCalcMethod.Rank ? place : percent) <= band.Max);
        Mail(RewardsOf(prize.Group), title.Text());
    }
}
