using Shared;

namespace ZV.UI;

/// <summary>A field raid's result as one realm sees it.</summary>
internal sealed record RaidSide(RaidBossResult Result, AllianceType Realm)
{
    public enum VictoryType
    {
        None,
        Draw,
        Win,
        Lose,
    }

    public RaidSide Rival => this with { Realm = Realm.Rival };

    public VictoryType Victory =>
        Result.winAlliance == 0 ? VictoryType.Draw
        : Result.winAlliance == (int)Realm ? VictoryType.Win
        : VictoryType.Lose;

    public string Stamp =>
        Victory switch
        {
            VictoryType.Win => PvpLook.Victory,
            VictoryType.Lose => PvpLook.Defeat,
            _ => PvpLook.Draw,
        };

    public bool IsConqueror =>
        (AllianceType)Result.conquerorAlliance is var winner && (winner == AllianceType.All || winner == Realm);

    /// <summary>The realm has conquered, and the player's hero is in its ranking.</summary>
    public bool HeroConquered => IsConqueror && Ranks.Exists(entry => IsMyHero(entry.HeroDisplayData.HIDX));

    public List<RaidBosssRankData> Ranks => Realm.Choose(Result.verereRankDatas, Result.zivaradiRankDatas);

    /// <summary>The winner of a kill is credited with all that the loser did not deal.</summary>
    public long Damage => Victory == VictoryType.Win && Result.isClear ? Result.maxHP - Rival.Dealt : Dealt;

    public double Share => GetAllianceRatio(Damage, Result.maxHP);

    private long Dealt => Realm.Choose(Result.verereTotalDamage, Result.zivaradiTotalDamage);

    public static RaidSide Mine(RaidBossResult result) => new(result, Me.CurrentAlliance);

    /// <summary>In percent, to two decimals.</summary>
    public static double GetAllianceRatio(double damage, double total) =>
        damage <= 0 || total <= 0 ? 0 : Math.Min(Math.Round(damage / total * 10000) / 100, 100);

    public void ShowRanks(List<FieldRaidResultRankItem> rows) =>
        rows.Fill(Ranks, (row, entry) => row.SetData(entry.Rank, entry.HeroDisplayData, entry.Damage));

    /// <param name="slots">For the kill, the outcome and the conquest; those without a reward are hidden.</param>
    public void ShowRewards(List<ItemSlot> slots, int depth)
    {
        slots.ForEach(slot => slot.SetShown(false));
        if (RaidLook.RewardsOfEvent(Result.eventID) is not { } row)
            return;

        var won = Victory == VictoryType.Win;
        WinFieldRaidInfo.SetDataReward(
            slots[0],
            slots[1],
            slots[1],
            slots[2],
            If(Result.isClear, row.Reward_Kill),
            If(!won, row.Reward_Join),
            If(won, row.Reward_Win),
            If(HeroConquered, row.Reward_King),
            depth
        );

        static CostSet? If(bool earned, int group) => earned ? RaidLook.ItemOf(group) : null;
    }
}
