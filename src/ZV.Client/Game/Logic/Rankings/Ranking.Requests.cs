using Shared;
using ZV.UI;

namespace ZV.Logic;

public static partial class Ranking
{
    public static void Req_GetViewRankInfo(int rankType, int startCount, int endCount, Action? callback) =>
        Ask()
            .Req_GetViewRankDatas(
                (byte)rankType,
                startCount,
                endCount,
                (list, rank, value) =>
                    Keep(
                        list,
                        line => line.Rank,
                        sorted => Ranks.SetRequstedRankDatas(rankType, sorted, rank, value),
                        callback
                    )
            );

    public static void Req_GetRankPerModeWin(
        int rankType,
        int categoryType,
        int mapType,
        int startCount,
        int endCount,
        Action? callback
    ) =>
        Ask()
            .Req_GetRankPerModeWin(
                (byte)categoryType,
                (byte)mapType,
                startCount,
                endCount,
                (list, rank, value) =>
                    Keep(
                        list,
                        line => line.Rank,
                        sorted => Ranks.SetRequstedRankDatas(rankType, sorted, rank, value),
                        callback
                    )
            );

    public static void Req_MyGuildOccupyInfo(Action? callback) =>
        Ask()
            .Req_Guild_Occupy_MyRank(
                (rank, value) =>
                {
                    Prompts.EndWait();
                    Me.GuildWarContainer.SetMyGuildOccupyData(Own(rank, value));
                    callback?.Invoke();
                }
            );

    public static void Req_GuildOccupyPages(int startCount, int endCount, Action? callback) =>
        Ask()
            .Req_Guild_Occupy_RankPage(
                startCount,
                endCount,
                list => Keep(list, line => line.Rank, Me.GuildWarContainer.SetGuildWarOccupyRankData, callback)
            );

    public static void Req_GuildRankDatas(int startCount, int endCount, Action? callback) =>
        Ask()
            .Req_GuildRankDatas(
                startCount,
                endCount,
                (list, rank, value) =>
                    Keep(
                        list,
                        line => line.Rank,
                        sorted => Ranks.SetGuilBattlePowerRankData(sorted, Own(rank, value)),
                        callback
                    )
            );

    public static void Req_GuildWarPointRankDatas(int startCount, int endCount, Action? callback) =>
        Ask()
            .Req_GuildWarRankDatas(
                startCount,
                endCount,
                (list, rank, value) =>
                    Keep(
                        list,
                        line => line.Rank,
                        sorted => Ranks.SetGuilWarPointRankData(sorted, Own(rank, value)),
                        callback
                    )
            );

    public static void Req_WarMvpDatas(WarMvpType mvpType, Action? callback) =>
        Ask()
            .Req_WarMvpDatas(
                mvpType,
                (list, _, rank, value) =>
                    Keep(
                        list,
                        line => line.Rank,
                        sorted => Ranks.SetGuilWarPointMvpRankData(mvpType, sorted, Own(rank, value)),
                        callback
                    )
            );

    public static void Req_GetRankRewardDatas(Action? callback) =>
        Server.Req_GetViewRankReward(
            Prompts.Awaiting<int>(index =>
            {
                Ranks.SetMyRankRewardIndex(index);
                callback?.Invoke();
            })
        );

    /// <summary>The server, with the wait indicator up.</summary>
    private static Network.IGameSender Ask()
    {
        Prompts.BeginWait();
        return Server;
    }

    private static IntPair Own(int rank, int value) => new() { First = rank, Second = value };

    private static void Keep<T>(List<T>? list, Func<T, int> rankOf, Action<List<T>> store, Action? callback)
    {
        Prompts.EndWait();
        if (list is not null)
            store([.. list.OrderBy(rankOf)]);
        callback?.Invoke();
    }
}
