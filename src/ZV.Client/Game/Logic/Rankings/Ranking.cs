/*
 * Answers a click on a ranking tab. PointAtList finds the list behind the tab and the request that
 * fills it, and IsFresh judges its age from the stamp of the last answer. A held and fresh list is
 * shown at once; otherwise the request goes out under a packet lock, and its answer sets the stamp
 * and refreshes the window. The tab key, class type plus rank type, links the stamp to the
 * refresh, and prepare has to run first to hook up the click.
 */
using Shared;
using ZV.Network;
using ZV.UI;
using Rank_Type = ZParam3.ZParamData_Ziv.Rank_Type;

namespace ZV.Logic;

/// <summary>Feeds the ranking window: a tab's list is fetched again only when the one held has gone stale.</summary>
public static partial class Ranking
{
    public const float RANKING_RESET_INTERVAL_SECOND = 10;

    /// <summary>
    /// These two are list keys for the ranker buff tab, and also go to the server as the rank type;
    /// the hero's realm picks one.
    /// </summary>
    private const int VerereRankers = 2;
    private const int ZivaradiRankers = 3;

    /// <summary>By tab key: the clock hour and the real time of the last answer.</summary>
    private static readonly Dictionary<int, (long Hour, double Seconds)> _stamps = [];

    /// <summary>Counts on from day to day: at the same hour of the next one, a list is old.</summary>
    private static long ClockHour => Time.LocalNow.Ticks / TimeSpan.TicksPerHour;

    public static void prepare()
    {
        // Without a stamp no list counts as fresh, so the first click on each tab asks the server
        // even if a list is still held.
        _stamps.Clear();
        WinRanking.ChangedTabCallbackGuje = _ClickedLeftTab;
    }

    /// <summary>
    /// The stamps stay, but an emptied list counts as not held, so the next click on its tab
    /// fetches it anyway.
    /// </summary>
    public static void ClearGuildRelatedRanking()
    {
        Me.RankContainer.ResetGuildBattlePowerData();
        Me.RankContainer.ResetGuildWarPointRankData();
    }

    /// <summary>Whether a ranking of one realm or one class has room for a hero.</summary>
    internal static bool Includes(DropDown_Category filter, AllianceType realm, _ID_Hero heroClass) =>
        filter switch
        {
            DropDown_Category.RDC_AEGIS => realm == AllianceType.Verere,
            DropDown_Category.RDC_BIDENT => realm == AllianceType.Zivaradi,
            DropDown_Category.RDC_WARRIOR => heroClass == _ID_Hero.H_Warrior,
            DropDown_Category.RDC_ASSASSIN => heroClass == _ID_Hero.H_Assassin,
            DropDown_Category.RDC_MAGE => heroClass == _ID_Hero.H_Mage,
            DropDown_Category.RDC_GUNSLINGER => heroClass == _ID_Hero.H_Gunslinger,
            _ => true,
        };

    private static void _ClickedLeftTab(int classType, int RankType, int countEnd)
    {
        if (WorldScreen.Window<WinRanking>() is not { } window)
            return;

        // Two tabs whose class and rank type gave the same sum would share a stamp, so the values
        // must be spaced to keep the sums apart.
        var key = classType + RankType;
        // Called even when nothing needs fetching, because it also sets the keys on the window
        // that must be in place before Refresh.
        var (isHeld, fetch) = PointAtList(window, (Rank_Type)RankType, classType, countEnd);
        if (isHeld && IsFresh(key, (Rank_Type)RankType))
        {
            window.Refresh(key);
            return;
        }

        // While another ranking answer is awaited, a click on a tab that needs fetching sends
        // nothing.
        if (PacketChecker.Instance.IsLock(PacketCheckType.Ranking))
            return;

        PacketChecker.Instance.Lock(PacketCheckType.Ranking);
        fetch(() =>
        {
            PacketChecker.Instance.UnLock(PacketCheckType.Ranking);
            // Stamped when the answer arrives, not when it is asked for, so a request without an
            // answer never makes a list look fresh.
            _stamps[key] = (ClockHour, Time.Real);
            // The window may have gone while the answer was on its way.
            window.OrNull()?.Refresh(key);
        });
    }

    /// <summary>
    /// Battle power ages in real seconds, and exactly 10 is still fresh. The others age by clock
    /// hour: a list stamped at 10:59 is one hour old at 11:00. A clock set back gives a negative
    /// age, which counts as stale.
    /// </summary>
    private static bool IsFresh(int key, Rank_Type type) =>
        _stamps.TryGetValue(key, out var stamp)
        && (
            type == Rank_Type.RT_CHAR_BATTLEPOWER
                ? Time.Real - stamp.Seconds <= RANKING_RESET_INTERVAL_SECOND
                : ClockHour - stamp.Hour is >= 0 and var hours && hours < SharedConstants.RANKING_RESET_INTERVAL_HOUR
        );

    /// <summary>Points the window at a tab's list, and says whether that is held and how to fetch it.</summary>
    private static (bool IsHeld, Action<Action> Fetch) PointAtList(
        WinRanking window,
        Rank_Type type,
        int classType,
        int count
    )
    {
        var key = classType + (int)type;
        switch (type)
        {
            case Rank_Type.RT_GUILD_BATTLEPOWER:
                return (
                    Me.RankContainer.GetGuidBattlePowerRanking().Count > 0,
                    done => Req_GuildRankDatas(1, count, done)
                );
            // Must stand before the plain case. A guild member whose own occupation record is
            // missing, or has a zero in either half, is treated as holding nothing. Own rank is
            // fetched first and the pages after it, so done runs once both are stored.
            case Rank_Type.RT_GUILD_OCCUPY
                when Me.GuildContainer.HasGuild
                    && Me.GuildWarContainer.GetMyGuildOccupySimpleData() is not { First: not 0, Second: not 0 }:
                return (false, done => Req_MyGuildOccupyInfo(() => Req_GuildOccupyPages(1, count, done)));
            case Rank_Type.RT_GUILD_OCCUPY:
                return (
                    Me.GuildWarContainer.GetGuildWarOccupyRankData().Count > 0,
                    done => Req_GuildOccupyPages(1, count, done)
                );
            case Rank_Type.RT_GUILD_WAR:
                return (
                    Me.RankContainer.GetGuildWarPointRanking().Count > 0,
                    done => Req_GuildWarPointRankDatas(1, count, done)
                );
            case Rank_Type.RT_GUILD_CHAR_MVP_SLAYER or Rank_Type.RT_GUILD_CHAR_MVP_WARBRINGER:
                var mvp = type == Rank_Type.RT_GUILD_CHAR_MVP_SLAYER ? WarMvpType.Slayer : WarMvpType.Warbringer;
                // A list that is null gives a null comparison, which is false, so it counts as not
                // held.
                return (
                    Me.RankContainer.GetGuildWarPointMvpRanking(mvp)?.Count > 0,
                    done => Req_WarMvpDatas(mvp, done)
                );
            case Rank_Type.RT_BATTLE_POWER_RANK_REWARD:
                // The request is passed as it stands, since it takes just the callback and no
                // range.
                return (Me.RankContainer.MyRankRewardIndex != 0, Req_GetRankRewardDatas);
            case Rank_Type.RT_RANKER_BUFF:
                // The window and the request share this key, while the stamp stays under the tab
                // key.
                var realm = window.rankerBuffKey = Realms.Own(VerereRankers, ZivaradiRankers);
                return (Holds(realm), done => Req_GetViewRankInfo(realm, 1, count, done));
            case Rank_Type.RT_CHAR_BATTLEPOWER or Rank_Type.RT_CHAR_AWAKEN_LV:
                window.NormalRankKey = key;
                // Battle power is reported as held without a look at the list, which leaves the
                // decision to the stamp: with none yet, IsFresh is false and the list is fetched.
                return (
                    type == Rank_Type.RT_CHAR_BATTLEPOWER || Holds(key),
                    done => Req_GetViewRankInfo(key, 1, count, done)
                );
            default:
                window.NormalRankKey = key;
                return (
                    Holds(key),
                    done => Req_GetRankPerModeWin(key, classType, (int)MapTypeOf(type), 1, count, done)
                );
        }

        // Tests for null, not for a count, so an empty answer counts as held here, unlike in the
        // guild lists above.
        static bool Holds(int listKey) => Me.RankContainer.GetRequstedRankDatas(listKey) is not null;
    }

    /// <summary>
    /// Supplies the map for the win rankings; a rank type without an arm is requested with MT_None.
    /// </summary>
    private static DesignMapType MapTypeOf(Rank_Type type) =>
        type switch
        {
            Rank_Type.RT_CHAR_OCCUPY_WIN_NUM => DesignMapType.MT_Occupy,
            Rank_Type.RT_CHAR_TEAM_BATTLE_WIN_NUM => DesignMapType.MT_Arena,
            Rank_Type.RT_CHAR_GREATBATTLE_WIN_NUM => DesignMapType.MT_GreatBattle,
            _ => DesignMapType.MT_None,
        };
}
