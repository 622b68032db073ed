/*
 * Two tables map a dungeon type or a map type to its link; callers look one up with To, or take
 * Event directly, and then call Open. Open passes the window its page arguments, except for the
 * challenge tower, which loads its data first.
 */
using ZV.UI;

namespace ZV;

/// <summary>
/// The way into one kind of dungeon or match: its content, its window, and the window that going back opens.
/// </summary>
internal sealed record DungeonLink(ContentsType Contents, WinID Window, WinID Back)
{
    public static readonly DungeonLink Event = new(ContentsType.EventDungeon, WinID.EventDungeon, WinID.NONE);

    private const WinID Adventure = WinID.DungeonSelectAdventure;
    private const WinID Challenge = WinID.DungeonSelectChallenge;

    /// <summary>
    /// Static fields are initialised from top to bottom, so this link, _deathmatch and Event must
    /// stay above the tables that use them; below, the tables would store null.
    /// </summary>
    private static readonly DungeonLink _elite = new(ContentsType.Elite, WinID.Elite, Adventure);
    private static readonly DungeonLink _deathmatch = new(ContentsType.MT_DeathMatch, WinID.Deathmatch, Challenge);

    private static readonly Dictionary<DungeonType, DungeonLink> _dungeons = new()
    {
        [DungeonType.Story] = new(ContentsType.Story, WinID.Story, Adventure),
        [DungeonType.ChallengeTower] = new(ContentsType.ChallengeTower, WinID.ChallengeTower, Adventure),
        [DungeonType.GoldMine] = new(ContentsType.GoldMine, WinID.GoldMine, Adventure),
        [DungeonType.OrdealCave] = new(ContentsType.OrdealCave, WinID.OrdealCave, Adventure),
        [DungeonType.Daily] = new(ContentsType.DailyGolem, WinID.Daily, Adventure),
        [DungeonType.Elite] = _elite,
    };

    private static readonly Dictionary<DesignMapType, DungeonLink> _maps = new()
    {
        [DesignMapType.MT_EliteDungeon] = _elite,
        [DesignMapType.MT_EventEliteDungeon] = Event,
        [DesignMapType.MT_DeathMatch] = _deathmatch,
        [DesignMapType.MT_DeathMatchAI] = _deathmatch,
        [DesignMapType.MT_Occupy] = new(ContentsType.MT_RVROccupy, WinID.RVROccupyEntry, Challenge),
        [DesignMapType.MT_Arena] = new(ContentsType.TeamBattle, WinID.Arena, Challenge),
    };

    /// <summary>
    /// Null for a type without an entry, such as a dungeon that has no window here.
    /// </summary>
    public static DungeonLink? To(DungeonType dungeon) => _dungeons.GetValueOrDefault(dungeon);

    public static DungeonLink? To(DesignMapType map) => _maps.GetValueOrDefault(map);

    /// <param name="place">The dungeon to show, or an elite dungeon's map; 0 leaves the choice to the window.</param>
    public void Open(int place = 0)
    {
        // The tower's window needs its answers from the server before it opens, so place and Back
        // are not used.
        if (Window == WinID.ChallengeTower)
            Logic.ChallengeTower.OpenChallengeTowerWindow();
        else
            Ui?.GoToWindow(Window, Back, PageOf(place));
    }

    /// <summary>
    /// The arguments depend on the window. Story takes the chapter's index and the dungeon, or
    /// nothing when no chapter is found for the place. Other windows get the place itself, even 0,
    /// so Elite opened without a place receives a single 0.
    /// </summary>
    private object[] PageOf(int place) =>
        Window != WinID.Story ? [place]
        : ZParam.GetStoryDungeonListByDungeonInfoID(place) is { } chapter ? [chapter.Index, place]
        : [];
}
