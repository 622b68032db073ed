/*
 * Sends the ranking requests and stores each answer in the rank or guild war container before it
 * calls the caller's callback, which can therefore read the new data. The handlers are wrapped by
 * Prompts.Awaiting, with type arguments that follow the shape of the answer. Answers with a list
 * end in StoreSorted; StoreHeroes and AwaitingRanks adapt it to stores that also take the player's
 * own rank and value.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

public static partial class Ranking
{
    /// <summary>
    /// The rank type serves twice: cast to a byte for the server, and whole as the key the list is
    /// stored under. The two agree for values from 0 to 255.
    /// </summary>
    public static void Req_GetViewRankInfo(int rankType, int startCount, int endCount, Action? callback) =>
        Server.Req_GetViewRankDatas(
            (byte)rankType,
            startCount,
            endCount,
            Prompts.Awaiting<List<ViewRankData>, int, long>(
                (list, rank, value) => StoreHeroes(rankType, list, rank, value, callback)
            )
        );

    /// <summary>
    /// The rank type is not sent here. It is just the key for storing the answer, while category
    /// and map type tell the server what to rank.
    /// </summary>
    public static void Req_GetRankPerModeWin(
        int rankType,
        int categoryType,
        int mapType,
        int startCount,
        int endCount,
        Action? callback
    ) =>
        Server.Req_GetRankPerModeWin(
            (byte)categoryType,
            (byte)mapType,
            startCount,
            endCount,
            Prompts.Awaiting<List<ViewRankData>, int, int>(
                (list, rank, value) => StoreHeroes(rankType, list, rank, value, callback)
            )
        );

    public static void Req_MyGuildOccupyInfo(Action? callback) =>
        Server.Req_Guild_Occupy_MyRank(
            Prompts.Awaiting<int, int>(
                (rank, value) =>
                {
                    Me.GuildWarContainer.SetMyGuildOccupyData(OwnRank(rank, value));
                    callback?.Invoke();
                }
            )
        );

    /// <summary>
    /// This answer carries no rank of the player's own guild; Req_MyGuildOccupyInfo fetches that
    /// separately.
    /// </summary>
    public static void Req_GuildOccupyPages(int startCount, int endCount, Action? callback) =>
        Server.Req_Guild_Occupy_RankPage(
            startCount,
            endCount,
            Prompts.Awaiting<List<GuildOccupyRankData>>(list =>
                StoreSorted(list, line => line.Rank, Me.GuildWarContainer.SetGuildWarOccupyRankData, callback)
            )
        );

    public static void Req_GuildRankDatas(int startCount, int endCount, Action? callback) =>
        Server.Req_GuildRankDatas(
            startCount,
            endCount,
            AwaitingRanks<GuildRankData>(line => line.Rank, Me.RankContainer.SetGuilBattlePowerRankData, callback)
        );

    public static void Req_GuildWarPointRankDatas(int startCount, int endCount, Action? callback) =>
        Server.Req_GuildWarRankDatas(
            startCount,
            endCount,
            AwaitingRanks<GuildWarRankData>(line => line.Rank, Me.RankContainer.SetGuilWarPointRankData, callback)
        );

    /// <summary>
    /// The byte in the answer is ignored, and the list is filed under the MVP type that was asked
    /// for.
    /// </summary>
    public static void Req_WarMvpDatas(WarMvpType mvpType, Action? callback) =>
        Server.Req_WarMvpDatas(
            mvpType,
            Prompts.Awaiting<List<WarMvpData>, byte, int, int>(
                (list, _, rank, value) =>
                    StoreSorted(
                        list,
                        line => line.Rank,
                        sorted => Me.RankContainer.SetGuilWarPointMvpRankData(mvpType, sorted, OwnRank(rank, value)),
                        callback
                    )
            )
        );

    /// <summary>
    /// Stores a single index instead of a list. The ranking window takes an index of 0 as nothing
    /// held.
    /// </summary>
    public static void Req_GetRankRewardDatas(Action? callback) =>
        Server.Req_GetViewRankReward(
            Prompts.Awaiting<int>(index =>
            {
                Me.RankContainer.SetMyRankRewardIndex(index);
                callback?.Invoke();
            })
        );

    /// <summary>
    /// Builds the answer handler without sending anything. Own rank and value are stored together
    /// with the list, so an answer with a null list leaves them unchanged too.
    /// </summary>
    private static Action<List<T>, int, int> AwaitingRanks<T>(
        Func<T, int> rankOf,
        Action<List<T>, IntPair> store,
        Action? callback
    ) =>
        Prompts.Awaiting<List<T>, int, int>(
            (list, rank, value) => StoreSorted(list, rankOf, sorted => store(sorted, OwnRank(rank, value)), callback)
        );

    /// <summary>
    /// Passes the value on as a long instead of through OwnRank, whose pair holds ints.
    /// </summary>
    private static void StoreHeroes(int rankType, List<ViewRankData>? list, int rank, long value, Action? callback) =>
        StoreSorted(
            list,
            line => line.Rank,
            sorted => Me.RankContainer.SetRequstedRankDatas(rankType, sorted, rank, value),
            callback
        );

    private static IntPair OwnRank(int rank, int value) => new() { First = rank, Second = value };

    private static void StoreSorted<T>(List<T>? list, Func<T, int> rankOf, Action<List<T>> store, Action? callback)
    {
        // An empty list is stored and replaces the old one, while null leaves the old one in
        // place. The sort is stable, so lines that share a rank keep the order they arrived in.
        if (list is not null)
            store([.. list.OrderBy(rankOf)]);
        // Runs for a null list as well, because the ranking window releases its request lock in
        // this callback.
        callback?.Invoke();
    }
}
