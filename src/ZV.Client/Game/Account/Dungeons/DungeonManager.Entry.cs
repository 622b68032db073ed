/*
 * Decides on the client whether a dungeon can be entered, swept, opened or have its entries bought
 * back. The entrance and sweep checks start from the player's own list entry, which must exist,
 * then test the design row's conditions in a fixed order and return the first that fails. The
 * portal check instead works from the design row and a level passed in, and gathers the failures
 * together. OpenNextDungeon applies similar conditions after a clear and adds the dungeons that
 * pass to the list the other checks read.
 */
using ZV.UI;
using static ZParam3.ZParamData_Ziv;

namespace ZV;

// What the client checks before it asks the server to enter, clear quickly or reset a dungeon.
public sealed partial class DungeonManager
{
    /// <summary>Guild dungeon levels count from this guild level.</summary>
    public const int GUILD_DUNGEON_ENTER_LEVEL_CHECK = 10;

    public enum ResultCantEnter
    {
        None,
        NotOpen,
        HaveNotCurrency,
        HaveNotCurrencyOtherMember,
        HaveNotItem,
        HaveNotEnterCount,
        LowLevel,
        LowLevelOtherMember,
    }

    /// <summary>
    /// HaveNotCurrency means too few entry tickets for the runs asked for, while HaveNotTicket
    /// means the separate quick-clear price can't be paid.
    /// </summary>
    public enum ReasonCantSuppression
    {
        None,
        NotEnterable,
        HaveNotEnterCount,
        HaveNotCurrency,
        HaveNotItem,
        NotClearSRank,
        DisableSuppression,
        HaveNotTicket,
    }

    public bool IsEnterableDungeon(_ID_DungeonInfo dungeonID) => GetEnterableDungeonInfo(dungeonID) is not null;

    public bool IsEnableEntrance(_ID_DungeonInfo dungeonID, out ResultCantEnter result)
    {
        result = CheckEntrance(dungeonID);
        return result == ResultCantEnter.None;
    }

    /// <summary>
    /// Whether the dungeon may be swept, that is cleared without playing it, <paramref name="count"/> times.
    /// </summary>
    public bool IsEnableSuppression(_ID_DungeonInfo dungeonID, int count, out ReasonCantSuppression reason)
    {
        reason = CheckSuppression(dungeonID, count);
        return reason == ReasonCantSuppression.None;
    }

    /// <summary>
    /// Guild dungeons are judged by guild level alone and add nothing to the list. For the others
    /// the reasons are added after whatever the caller's list already holds, and a null list just
    /// drops them.
    /// </summary>
    public bool EnterableDungeonPortalCheck(
        _ID_DungeonInfo dungeonID,
        int level,
        List<EnterableFailReason>? outFailReasonList
    )
    {
        var row = RowOf(dungeonID);
        if ((DungeonType)row.Type == DungeonType.GuildDungeon)
            return IsGuildDungeonOpen(row.ID);

        List<EnterableFailReason> failures = [];
        if (level < row.OpenHeroLevel)
            failures.Add(EnterableFailReason.Level);
        if (!IsOpenQuestDone(row))
            failures.Add(EnterableFailReason.Quest);
        if (!IsPreviousDungeonCleared(row))
            failures.Add(EnterableFailReason.NotClearPreDungeon);

        outFailReasonList?.AddRange(failures);
        return failures.Count == 0;
    }

    /// <summary>Whether the entries may be bought back now; tells the player why not.</summary>
    public bool IsEnableInitEnterCount(_ID_DungeonInfo dungeonID)
    {
        // A dungeon without an entry is refused with no notice. Otherwise entries must be used up
        // and resets still left: with StartCountReset 2, a resetCount of 1 passes and 2 does not.
        if (GetEnterableDungeonInfo(dungeonID) is not { } entry)
            return false;
        if (entry.enterRemainCount < 1 && entry.resetCount < RowOf(dungeonID).StartCountReset)
            return true;

        Prompts.Notice(
            _ID_TextTable.T_MB_TITLE_ENTERCOUNT_RESET,
            entry.enterRemainCount < 1 ? _ID_TextTable.T_DUNGEON_NO_RESETS_LEFT : _ID_TextTable.T_DUNGEON_ENTRIES_REMAIN
        );
        return false;
    }

    /// <summary>
    /// Dungeons with no predecessor are considered too, not just those that name the cleared one.
    /// GetOrAddEntry leaves an existing entry as it is, so calling this again for the same clear
    /// adds no duplicates.
    /// </summary>
    public void OpenNextDungeon(_ID_DungeonInfo clearedDungeonID, int HeroLv, ClearRankType clearedRank)
    {
        foreach (var row in AllRows)
        {
            // Ranks are compared as numbers, so a ContentsOpenParam of 2 needs a clearedRank of at
            // least 2. An open type not named here keeps the dungeon shut.
            var openedByRank = (ContentsOpenType)row.ContentsOpenType switch
            {
                ContentsOpenType.COT_None => true,
                ContentsOpenType.COT_ClearRank => (int)clearedRank >= row.ContentsOpenParam,
                _ => false,
            };
            var follows =
                row.ID != (int)clearedDungeonID
                && (row.PreClearDungeon == 0 || row.PreClearDungeon == (int)clearedDungeonID);
            if (follows && openedByRank && HeroLv >= row.OpenHeroLevel && IsOpenQuestDone(row))
                GetOrAddEntry((_ID_DungeonInfo)row.ID);
        }
    }

    private static bool IsGuildDungeonOpen(int dungeonID)
    {
        var row = Design.GetData_GuildDungeonInfo(dungeonID);
        if (row is null)
            Logger.error("[EnterableDungeonPortalCheck] GuildDungeonInfo 데이터를 ZParam에서 불러올 수 없습니다!");

        var guild = Me.GuildContainer;
        // Guild level 13 counts as 3, which opens guild dungeons with a DungeonLv up to 3.
        var level = guild.HasGuild ? guild.MyGuildData.GuildLevel - GUILD_DUNGEON_ENTER_LEVEL_CHECK : 0;
        return level >= (row?.DungeonLv ?? 0);
    }

    /// <summary>
    /// A quest of 0 means that the dungeon waits for no quest.
    /// </summary>
    private static bool IsOpenQuestDone(Data_DungeonInfo row) =>
        Realms.OpeningQuestOf(row) is var quest && (quest == 0 || Logic.Quest.IsCompletedMainQuest(quest));

    /// <summary>
    /// A dungeon without a ticket kind counts as 0 tickets held, so it still passes the price
    /// checks when its price is 0.
    /// </summary>
    private static int TicketsHeld(int ticketKind) =>
        ticketKind == (int)ModeTicketType.MTT_None
            ? 0
            : Holdings.Of(CurrencyContainer.ConvertToCurrencyType(CostType.CT_ModeTicket, ticketKind));

    /// <summary>
    /// The order decides which reason the player sees when several apply: a hero below the level
    /// who also lacks tickets gets LowLevel.
    /// </summary>
    private ResultCantEnter CheckEntrance(_ID_DungeonInfo dungeonID)
    {
        if (GetEnterableDungeonInfo(dungeonID) is not { } entry)
            return ResultCantEnter.NotOpen;

        var row = RowOf(dungeonID);
        if (MyHeroData.Level < row.OpenHeroLevel)
            return ResultCantEnter.LowLevel;
        if (!IsPreviousDungeonCleared(row))
            return ResultCantEnter.NotOpen;
        if (!entry.HasEntryLeft)
            return ResultCantEnter.HaveNotEnterCount;

        return TicketsHeld(row.EnterCost) < ServicePrices.EntryTickets(row)
            ? ResultCantEnter.HaveNotCurrency
            : ResultCantEnter.None;
    }

    private ReasonCantSuppression CheckSuppression(_ID_DungeonInfo dungeonID, int count)
    {
        if (GetEnterableDungeonInfo(dungeonID) is not { } entry)
            return ReasonCantSuppression.NotEnterable;

        var row = RowOf(dungeonID);
        if (!entry.HasEntryLeft)
            return ReasonCantSuppression.HaveNotEnterCount;
        // Tickets are needed for all the runs together: 3 sweeps at 2 tickets each need 6.
        if (TicketsHeld(row.EnterCost) < count * ServicePrices.EntryTickets(row))
            return ReasonCantSuppression.HaveNotCurrency;
        if (entry.clearRank != ClearRankType.Rank_S)
            return ReasonCantSuppression.NotClearSRank;
        // A row without a quick-clear item can't be swept, whatever the rank.
        if (row.QuickClearItemID == 0)
            return ReasonCantSuppression.DisableSuppression;

        return ServicePrices.ForQuickClear(row, count).IsAffordable
            ? ReasonCantSuppression.None
            : ReasonCantSuppression.HaveNotTicket;
    }

    /// <summary>
    /// The rank comes from the player's list, so a predecessor with no entry there counts as not
    /// cleared.
    /// </summary>
    private bool IsPreviousDungeonCleared(Data_DungeonInfo row) =>
        row.PreClearDungeon == 0 || GetClearRankType((_ID_DungeonInfo)row.PreClearDungeon) != ClearRankType.Rank_None;
}
