/*
 * Maintains the badges for newly opened dungeons and derives the main menu's badge from them.
 * CheckOpenDungeon turns a message into the rows it has opened, then stores and saves a badge for
 * each. RefreshBadge later reads those badges, together with the tickets held, and sets the menu
 * entry. Both paths go through _badgedKinds, which ties a dungeon type to its content, badge store
 * and ticket.
 */
using ZV.UI;
using static ZParam3.ZParamData_Ziv;

namespace ZV;

// The dots that point at newly opened dungeons and unspent tickets.
public sealed partial class DungeonManager
{
    /// <summary>
    /// Only the types listed here get a stored badge or count towards the menu's; DungeonsOpenedBy
    /// may return rows of others, which are then passed over.
    /// </summary>
    private static readonly BadgedKind[] _badgedKinds =
    [
        new(DungeonType.Story, ContentsType.Story, BadgeType.Dungeon_Story, ModeTicketType.MTT_BloodWings),
        new(DungeonType.GoldMine, ContentsType.GoldMine, BadgeType.Dungeon_Gold, ModeTicketType.MTT_GoldTicket),
        new(DungeonType.OrdealCave, ContentsType.OrdealCave, BadgeType.Dungeon_Cave, ModeTicketType.MTT_ExpTicket),
        new(DungeonType.Daily, ContentsType.DailyGolem, BadgeType.Dungeon_Daily, ModeTicketType.MTT_GolemTicket),
    ];

    /// <summary>Marks the dungeons that a level-up or a completed main quest has just opened.</summary>
    public void CheckOpenDungeon(Message? msg)
    {
        var opened = DungeonsOpenedBy(msg);
        foreach (var kind in _badgedKinds)
        {
            // Dungeons that already carry a badge are filtered out, so the store is saved only
            // when something was added.
            var unmarked = opened.FindAll(row =>
                row.Type == (int)kind.Dungeon && !BadgeManager.Contain(kind.Badge, row.ID)
            );
            unmarked.ForEach(row => BadgeManager.AddBadge(kind.Badge, row.ID));
            if (unmarked.Count > 0)
                BadgeManager.SaveData(kind.Badge);
        }
    }

    /// <summary>
    /// An unknown dungeon id counts as nothing waiting, as do a lack of tickets and a dungeon the
    /// hero cannot enter.
    /// </summary>
    public BadgeState GetBadgeStateByDungeonID(int dungeonId) =>
        BadgeState.Of(
            awaits: Design.GetData_DungeonInfo(dungeonId) is { } row
                && TicketsHeld(row.EnterCost) > 0
                && EnterableDungeonPortalCheck((_ID_DungeonInfo)dungeonId, MyHeroData.Level, null)
        );

    public void RefreshBadge()
    {
        if (WorldScreen.Main is not { } ui)
            return;

        // Registration is tested first, so the window is asked for only when it is registered. Its
        // own badge takes precedence over the one worked out from the stored badges.
        var windowHasBadge =
            ui.GetWindowManager().IsRegisterWindow(WinID.DungeonSelectAdventure)
            && WorldScreen.Window<WinDungeonSelectAdventure>()?.IsActiveBadge() == true;
        ui.WigMainMenu?.SetBadge(WinID.DungeonSelectAdventure, windowHasBadge ? BadgeState.New : OpenKindsBadge());
    }

    /// <summary>
    /// Reads the isOpen flag stored by the last UpdateOpenState rather than judging again, so that
    /// should run first. A new dungeon outranks unspent tickets.
    /// </summary>
    internal static BadgeState OpenKindsBadge()
    {
        var open = Array.FindAll(_badgedKinds, kind => ContentsGate.InfoOf(kind.Contents) is { isOpen: true });
        if (Array.Exists(open, HasNewDungeon))
            return BadgeState.New;

        return BadgeState.Of(awaits: Array.Exists(open, kind => TicketsHeld((int)kind.Ticket) > 0));
    }

    /// <summary>
    /// A story badge counts only if its id is in the story dungeon list; for the other kinds any
    /// stored badge will do.
    /// </summary>
    private static bool HasNewDungeon(BadgedKind kind) =>
        kind.Dungeon == DungeonType.Story
            ? BadgeManager.GetDataList(kind.Badge).Exists(id => DungeonHelper.IsStoryDungeon((int)id))
            : BadgeManager.GetDataCount(kind.Badge) > 0;

    /// <summary>
    /// A level-up matches only rows that open at exactly the new level: reaching 30 picks those
    /// with 30, not 29. A completed quest accepts any level already reached, since the level may
    /// have come long before the quest. A hero without a realm is not held to the quest condition.
    /// Initial level messages, null and other messages open nothing.
    /// </summary>
    private static List<Data_DungeonInfo> DungeonsOpenedBy(Message? msg)
    {
        var hasNoRealm = !Me.CurrentAlliance.IsRealm;
        return msg switch
        {
            Message_MainQuestChanged { SimpleQuestInfo: { QuestState: QuestState.Completed } quest } =>
            [
                .. AllRows.Where(row =>
                    MyHeroData.Level >= row.OpenHeroLevel
                    && (hasNoRealm || Realms.OpeningQuestOf(row) == quest.QuestZParamID)
                ),
            ],
            Message_HeroLevelUp { IsInit: false } =>
            [
                .. AllRows.Where(row => MyHeroData.Level == row.OpenHeroLevel && (hasNoRealm || IsOpenQuestDone(row))),
            ],
            _ => [],
        };
    }

    private sealed record BadgedKind(
        DungeonType Dungeon,
        ContentsType Contents,
        BadgeType Badge,
        ModeTicketType Ticket
    );
}
