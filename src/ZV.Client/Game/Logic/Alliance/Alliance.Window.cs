/*
 * Fills the alliance window by a chain of requests and lights the menu badge when a new season has
 * begun. The Info and Rank tabs each fetch their own data, then the hero's rank, then the season's
 * closing time, and only the last answer redraws the window. Where a step is locked, the chain
 * ends there and the window is redrawn from the data already held.
 */
using Shared;
using ZV.Network;
using ZV.UI;

namespace ZV.Logic;

public static partial class Alliance
{
    private const string SeenClosingKey = "AllianceRankNextClosingTime";
    private const int ClosingToleranceSeconds = 10;
    private const int RankersShown = 100;

    private static WinAlliance? Window => WorldScreen.IfOpen<WinAlliance>();

    public static void OpenAllianceWindow(WindowBase winbase)
    {
        // Releases the lock that FetchSeason sets, so that the first refresh after opening may ask
        // for the season again.
        PacketChecker.Instance.UnLock(PacketCheckType.AllianceResetTime);
        RefreshUI();
    }

    public static void RefreshUI()
    {
        if (WorldScreen.IsReady)
            _RefreshAllianceWindow();
    }

    /// <summary>The badge shows once the season has rolled over since the player last saw the window.</summary>
    public static void RefreshBadge()
    {
        if (!WorldScreen.IsReady || WorldScreen.Menu is not { } menu)
            return;

        var seen = Preferences.GetInt(KeyOfHero(SeenClosingKey), 0);
        var closing = Me.RankContainer.GetResetData(ClosingContentsType.Alliance) is { } season ? ClosingOf(season) : 0;
        // With 1000 stored, a closing time of 1008 is taken for the same season, since 1010 < 1008
        // fails, while 1011 lights the badge. A stored 0 means that the window has never recorded
        // a season, and shows nothing.
        menu.SetBadge(WinID.Alliance, BadgeState.Of(awaits: seen >= 1 && seen + ClosingToleranceSeconds < closing));
    }

    /// <summary>
    /// Built from the time of receipt plus the seconds left, so two answers about one season can
    /// differ by a few seconds; ClosingToleranceSeconds absorbs that.
    /// </summary>
    private static int ClosingOf(RankContainer.ResetData season) =>
        (int)Utility.DateTimeToUnixTimeStamp(season.ReceivedDataTime.AddSeconds(season.RemainTime));

    private static void _RefreshAllianceWindow()
    {
        switch (Window?.GetCurrentTab())
        {
            case WinAlliance.eTabType.Info:
                SendUnlessLocked(PacketCheckType.AllianceInfo, () => Req_AllianceInfo(FetchOwnRank));
                break;
            case WinAlliance.eTabType.Rank:
                SendUnlessLocked(
                    PacketCheckType.AllianceRankList,
                    () => _Req_GetAllianceRankDataList(1, RankersShown, FetchOwnRank)
                );
                break;
            case WinAlliance.eTabType.RewardRanker or WinAlliance.eTabType.RewardNoneRanker:
                Window?.Refresh();
                break;
        }
    }

    private static void FetchOwnRank() =>
        SendUnlessLocked(PacketCheckType.AllianceRank, () => Req_GetMyAllianceRankData(FetchSeason));

    private static void FetchSeason()
    {
        if (PacketChecker.Instance.IsLock(PacketCheckType.AllianceResetTime))
        {
            Window?.Refresh();
            return;
        }

        PacketChecker.Instance.ForceLock(PacketCheckType.AllianceResetTime);
        GameModeCommon.Req_ClosiongContentsData(
            ClosingContentsType.Alliance,
            season =>
            {
                // Records the season as seen before RefreshBadge reads the value back.
                // ReqClosingData does not record it, which is how a badge can light at all.
                Preferences.SetInt(KeyOfHero(SeenClosingKey), ClosingOf(season));
                Window?.Refresh();
                RefreshBadge();
            }
        );
    }

    private static void SendUnlessLocked(PacketCheckType kind, Action request) =>
        PacketChecker.Instance.SendUnlessLocked(kind, request, instead: () => Window?.Refresh());
}
