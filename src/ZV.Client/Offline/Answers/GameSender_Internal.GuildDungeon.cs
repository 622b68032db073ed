/*
 * Answers requests about the guild's raid bosses and its dungeon from Journal.Guild, the day's
 * counts in Journal.GuildToday and the boss timers in BossReturns. Summoning a boss, opening the
 * dungeon and paid entry follow one order: work out the price, charge it, and only then change
 * state and queue the reply. If the charge fails, the method returns with no state changed by its
 * later steps and no reply queued.
 */
using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    /// <summary>
    /// Worked out anew on each read, so a change of guild level shows at once. With rows opening at
    /// levels 2, 4 and 6, a level 5 guild is at stage 2.
    /// </summary>
    private static GuildRaidInfo RaidInfo =>
        new()
        {
            CurrentStage = (byte)
                Design
                    .GetAllData_GuildRaidInfo()
                    .Values.Count(raid => raid.OpenStageGuildLevel <= Journal.Guild.Data.GuildLevel),
            GuildLevel = Journal.Guild.Data.GuildLevel,
        };

    /// <summary>
    /// Replies at once and not through NextFrame, so the callback can run before this call returns.
    /// The destination is the home of the hero's alliance.
    /// </summary>
    public override void Req_EscapeGuildTerritory(Action<ErrorResult, int>? callback) =>
        Park(ref ResEscapeGuildTerritoryCallback, callback)
            .Res_EscapeGuildTerritory(ErrorResult.SUCCESS, (int)Me.CurrentAlliance.Home);

    public override void Req_GuildRaidBossInfo(Action<List<Shared.GuildRaidBossInfo>>? callback) =>
        NextFrame(() =>
            Park(ref Res_GuildRaidBossInfoCallback, callback)
                .Res_GuildRaidBossInfo([.. BossReturns.GuildBosses.Select(RaidBoss)])
        );

    public override void Req_ForceSpawnGuildRaidBoss(int GuildRaidBossID, Action<Error_ForceSpawnGuildRaid>? callback)
    {
        // The stage is the boss's place in the list counted from 1, so the third boss gives 3.
        // IndexOf returns -1 for an unknown boss, which makes the stage 0. The order of
        // GuildBosses must therefore follow the stages.
        var stage = Array.IndexOf(BossReturns.GuildBosses, (_ID_Monster)GuildRaidBossID) + 1;
        var terms = Design.GetData_GuildRaidReset(Logic.GuildTerritory.StageAt(stage)?.ResetID ?? 0);
        if (!Charge(new(CurrencyType.Dia, ServicePrices.ForGuildBoss(terms))))
            return;

        // RaidBoss compares this day with today, so the boss shows no resets left until the game
        // day changes.
        Journal.Guild.SummonedBosses[GuildRaidBossID] = GameDay.Today;
        // With no FakeServer instance the summon is skipped, while the charge and the record of
        // the day stand.
        FakeServer.Instance?.Summon((_ID_Monster)GuildRaidBossID);
        NextFrame(() =>
            Park(ref Res_ForceSpawnGuildRaidBossCallback, callback)
                .Res_ForceSpawnGuildRaidBoss(Error_ForceSpawnGuildRaid.SUCCESS)
        );
    }

    public override void Req_GuildRaidInfo(Action<Error_GuildRaidInfo, GuildRaidInfo>? callback) =>
        NextFrame(() =>
            Park(ref Res_GuildRaidInfoCallback, callback).Res_GuildRaidInfo(Error_GuildRaidInfo.SUCCESS, RaidInfo)
        );

    public override void Req_GuildRaidDungeonInfo(bool firstReq, Action<bool, int, int, int, int, int>? callback)
    {
        // Comes first because it may change the dungeon whose closing time and ID are read next.
        Journal.Guild.LetOfficersOpenDungeon();
        var seconds = Clock.SecondsUntil(Journal.Guild.Dungeon.Closes);
        NextFrame(() =>
            Park(ref Res_GuildRaidDungeonInfoCallback, callback)
                .Res_GuildRaidDungeonInfo(
                    firstReq,
                    seconds > 0 ? Journal.Guild.Dungeon.ID : 0,
                    seconds,
                    Journal.Guild.Tribute,
                    Journal.GuildToday.DungeonRewards,
                    Journal.GuildToday.DungeonEntries
                )
        );
    }

    public override void Req_GuildRaidDungeonOpen(int dungeonID, Action<Error_GuildRaidDungeon>? callback)
    {
        var row = Design.GetData_GuildDungeonInfo(dungeonID) ?? new();
        // Tribute is passed by reference so that Charge can take the price from the guild itself.
        // The dungeon is opened only after this succeeds.
        if (!Charge(ref Journal.Guild.Tribute, ServicePrices.TributeFor(row)))
            return;

        Journal.Guild.OpenDungeon(row);
        NextFrame(() =>
            Park(ref Res_GuildRaidDungeonOpenCallback, callback)
                .Res_GuildRaidDungeonOpen(Error_GuildRaidDungeon.SUCCESS)
        );
    }

    public override void Req_GuildRaidDungeonEnterEnableCheck(
        int dungeonID,
        bool useDia,
        Action<Error_GuildRaidDungeon, List<CostData>>? callback
    )
    {
        // Only the diamond price goes on the bill. Free entries and those paid in tribute settle
        // an empty one, which still supplies the purse for the reply.
        Bill bill = new();
        if (ServicePrices.ForGuildDungeonEntry(Me.GuildDungeonContainer.EnterCount) is { } price)
        {
            if (useDia)
                bill.Add(CurrencyType.Dia, price.Dia);
            else if (!Charge(ref Journal.Guild.Tribute, price.Tribute))
                return;
        }
        if (!bill.Settle(out _, out var purse))
            return;

        // Counted only once payment has gone through, so a refused entry does not use one up.
        Journal.GuildToday.DungeonEntries++;
        NextFrame(() =>
            Park(ref Res_GuildRaidDungeonEnterEnableCheckCallback, callback)
                .Res_GuildRaidDungeonEnterEnableCheck(Error_GuildRaidDungeon.SUCCESS, purse)
        );
    }

    /// <summary>
    /// A boss with no entry in SummonedBosses gets the default value, which counts as one reset
    /// left as long as it is not today.
    /// </summary>
    private static Shared.GuildRaidBossInfo RaidBoss(_ID_Monster boss) =>
        new()
        {
            RaidBossID = (int)boss,
            RemainTimeSec = BossReturns.SecondsUntil(boss),
            ResetCount = Journal.Guild.SummonedBosses.GetValueOrDefault((int)boss) == GameDay.Today ? 0 : 1,
            ResetPossible = true,
        };
}
