/*
 * Answers guild war and occupation requests from Journal.Guild and the account's list of guilds.
 * Applying only sets the guild's war state, which the occupation info then reports along with both
 * sides. Sign-up counts are random and win records are derived from guild level, so neither is
 * stored. Replies are queued with NextFrame and read the guild when they run, not when they are
 * requested.
 */
using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    public override void Req_Guild_ContentsInfo(Action<List<BytePair>>? callback) =>
        NextFrame(() =>
            Park(ref Res_Guild_ContentsInfoCallback, callback).Res_Guild_ContentsInfo([new() { First = 1, Second = 1 }])
        );

    public override void Req_Apply_Guild_Contents(Guild_Contents contents, bool apply, Action<Error_GuildWar>? callback)
    {
        // Withdrawing sets the state back to None, whatever it was before.
        Journal.Guild.War = apply ? GuildMatchType.Apply : GuildMatchType.None;
        NextFrame(() =>
            Park(ref Res_Apply_Guild_ContentsCallback, callback).Res_Apply_Guild_Contents(Error_GuildWar.SUCCESS)
        );
    }

    /// <summary>
    /// The two counts come from separate draws, so they need not match.
    /// </summary>
    public override void Req_GuildWar_MatchCount(
        Guild_Contents contents,
        Action<GuildWarMatchData, GuildWarMatchData>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_GuildWar_MatchCountCallback, callback).Res_GuildWar_MatchCount(WarSignUps(), WarSignUps())
        );

    // Always refused: offline there is no battle to enter, and the box that waits for one cannot be closed.
    public override void Req_GuildWar_Enter(Guild_Contents contents, Action<Error_GuildWar>? callback) =>
        NextFrame(() =>
            Park(ref Res_GuildWar_EnterCallback, callback)
                .Res_GuildWar_Enter(Error_GuildWar.FAILED_NOT_ENABLE_ENTER_TIME)
        );

    /// <summary>
    /// The opponent is the first guild in the account that is not the hero's own. At least one
    /// other guild must exist, because First throws when it finds none.
    /// </summary>
    public override void Req_Guild_Occupy_Info(Action<Error_GuildWar, GuildOccupyData>? callback) =>
        NextFrame(() =>
            Park(ref Res_Guild_Occupy_InfoCallback, callback)
                .Res_Guild_Occupy_Info(
                    Error_GuildWar.SUCCESS,
                    new()
                    {
                        State = Journal.Guild.War,
                        OurGuildData = WarSide(Journal.Guild.Data),
                        EnemyGuildData = WarSide(
                            OfflineAccount.AccountJournal.Guilds.First(guild => guild != Journal.Guild).Data
                        ),
                    }
                )
        );

    public override void Req_Guild_Occupy_RankPage(
        int startNum,
        int count,
        Action<List<GuildOccupyRankData>>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_Guild_Occupy_RankPageCallback, callback)
                .Res_Guild_Occupy_RankPage(
                    Numbered(
                        0,
                        4,
                        i =>
                        {
                            // Guild and score are fetched with the same index, and the rank is
                            // that index plus one, so a row stays consistent.
                            var guild = OtherGuild(i);
                            return new GuildOccupyRankData
                            {
                                Rank = i + 1,
                                Point = ScoreAt(i),
                                GuildName = guild.GuildName,
                                GuildLevel = guild.GuildLevel,
                                EmblemSymbol = guild.EmblemSymbol,
                                EmblemBackground = guild.EmblemBackground,
                            };
                        }
                    )
                )
        );

    /// <summary>
    /// The points are cast to int to fit the callback, so the total must stay within that range.
    /// </summary>
    public override void Req_Guild_Occupy_MyRank(Action<int, int>? callback) =>
        NextFrame(() =>
            Park(ref Res_Guild_Occupy_MyRankCallback, callback)
                .Res_Guild_Occupy_MyRank(Journal.Guild.Data.WarRanking, (int)Journal.Guild.Data.WarTotalPoint)
        );

    private static GuildWarMatchData WarSignUps()
    {
        // Used for the draw's upper bound and for the maximum shown, so changing it here keeps the
        // two in step.
        const int Places = 20;
        return new() { CurCount = (byte)Rng.Range(1, Places + 1), MaxCount = Places };
    }

    /// <summary>A guild that a new hero has founded has fought nobody.</summary>
    private static GuildOccupySimpleData WarSide(GuildData guild)
    {
        // Level stands in for the number of wars. Both conditions must hold for 0: the hero is the
        // guild's master, and the account is not a ready hero. Other guilds always go by their
        // level.
        var wars = IsMyHero(guild.MasterHIDX) && !OfflineAccount.IsReadyHero ? 0 : guild.GuildLevel;
        // At level 7 this gives 6 wins and 3 losses, and at level 1 none of either. Without Max, 0
        // wars would give -1 wins.
        return new()
        {
            GuildSimpleData = Logic.Guild.SummaryOf(guild),
            Point = guild.WarTotalPoint,
            Win = (short)Math.Max(0, wars - 1),
            Lose = (short)(wars / 2),
        };
    }
}
