using Shared;
using ZV.UI;
using OverReason = ZV.GameMode.Dungeon_Single.OverReason;

namespace ZV.Logic;

public static partial class Map
{
    /// <summary>Hears the id of each single dungeon that is entered.</summary>
    public static Action<_ID_DungeonInfo>? CallbackTouchEnterSingleDungeon { get; set; }

    private static Data_DungeonInfo? CurrentDungeon => Design.GetData_DungeonInfo(CurrentMapID);

    /// <summary>Tells the player why, when the answer is no.</summary>
    public static bool checkEnterDungeon(_ID_DungeonInfo dungeon_id)
    {
        if (DuelPVP.IsDuel())
            Prompts.Notice(T_MESSAGE_UNABLE_GUILD_MOVE_INBATTLE);
        else if (DungeonEntry.EntryRefusalText(mayBeDead: ModeType == GameMode.Type.Dungeon_Single) is { } obstacle)
            Prompts.Notice(
                obstacle == T_MB_MESSAGE_CANTENTER_MODE_GOLD_MAX
                    ? T_MB_MESSAGE_CANTENTER_MODE_GOLD_MAX_TITLE
                    : T_COMMON_NOTICE,
                obstacle.Text(T_COMMON_DUNGEON.Text())
            );
        else if (!Me.DungeonManager.IsEnableEntrance(dungeon_id, out var reason))
            Prompts.Notice(RefusalText(reason, Design.GetData_DungeonInfo(dungeon_id) ?? new()));
        else
            return true;
        return false;
    }

    /// <summary>Loads a dungeon that the server has admitted the hero to.</summary>
    public static void prepareEnterSingleDungeon(_ID_DungeonInfo dungeon_id, Action? prepareDoneCallback)
    {
        if (Design.GetData_DungeonInfo(dungeon_id) is not { } dungeon)
            return;

        DismountUnless(
            dungeon.Rideable,
            () =>
            {
                CallbackTouchEnterSingleDungeon?.Invoke(dungeon_id);
                Prompts.EndWait();
                prepareDoneCallback?.Invoke();
                AutoPlay?.StopAll(false);
                LoadBehindScreen(ChangeMapInfo.ForSingleDungeon(dungeon));
                SaveLastDungeonKey(Me.AccountIDX, Me.CurrentHeroID, (DungeonType)dungeon.Type, dungeon.ID);
            }
        );
    }

    public static void restartSingleDungeon()
    {
        WorldScreen.DestroyOnTop<DungeonResult_Single>();
        if (CurrentDungeon is not { } dungeon)
            return;

        Me.DungeonManager.SetCurrentDungeonTicketClearCount(dungeon, GameMode.Dungeon_Single.CurrDungeon_ClearCount);
        var runs = Me.DungeonManager.GetCurrentDungeonTicketClearCount(dungeon);
        var entries = DungeonEntry.EntriesLeft(dungeon);
        var ticket = DungeonEntry.TicketOf(dungeon);
        var isCounted =
            (DungeonType)dungeon.Type
            is DungeonType.Story
                or DungeonType.GoldMine
                or DungeonType.OrdealCave
                or DungeonType.Daily;
        if (Holdings.Of(ticket) < runs || (isCounted && entries < runs))
            AskForFewerRuns(dungeon, Math.Min(Holdings.Of(ticket), entries));
        else
            GameMode.Dungeon_Single.Request_SingleGame(dungeon.ID);
    }

    public static void nextSingleDungeon()
    {
        if (Design.GetData_DungeonInfo(CurrentDungeon?.NextDungeonID ?? 0) is not { } next)
            return;

        DismountUnless(
            next.Rideable,
            () =>
            {
                if (checkEnterDungeon((_ID_DungeonInfo)next.ID))
                    GameMode.Dungeon_Single.Request_SingleGame(next.ID);
            }
        );
    }

    public static void exitSingleDungeon(OverReason exitReason) =>
        DismountUnless(
            Design.GetData_Map(LastField().ResourceID)?.Rideable,
            () =>
            {
                SoundManager.Instance?.stopBGM();
                if (exitReason is OverReason.MonsterKill or OverReason.TimeOver or OverReason.GiveUpSingle)
                {
                    Server.ReqFinishSingleGame(Prompts.Awaiting<ErrorResult>(_ => ReturnToLastField()));
                }
                else if (exitReason == OverReason.GiveUpMulti)
                {
                    MessageCenter.Instance.Post(Here, new Message_ModeEnd());
                    ReturnToLastField();
                    Me.DungeonManager.EndDungeonTimer();
                }
            }
        );

    public static void SaveLastDungeonKey(long accountIdx, _ID_Hero heroId, DungeonType type, int dungeonId) =>
        Preferences.SetInt(LastDungeonKey(accountIdx, heroId, type), dungeonId);

    public static int GetlastDungeonID(long accountIdx, _ID_Hero heroId, DungeonType type) =>
        Preferences.GetInt(LastDungeonKey(accountIdx, heroId, type));

    public static void RemoveLastDungeonKey(long accountIdx, _ID_Hero heroId, DungeonType type) =>
        Preferences.Delete(LastDungeonKey(accountIdx, heroId, type));

    public static void RemoveLastDungeonKeyAll(long accountIdx, _ID_Hero heroId)
    {
        for (DungeonType type = 0; type <= DungeonType.GuildRaid; type++)
            RemoveLastDungeonKey(accountIdx, heroId, type);
    }

    internal static string RefusalText(DungeonManager.ResultCantEnter reason, Data_DungeonInfo dungeon) =>
        reason switch
        {
            DungeonManager.ResultCantEnter.NotOpen => T_MB_MESSAGE_CANTENTER_NOT_OPEN.Text(),
            DungeonManager.ResultCantEnter.HaveNotCurrency => T_MB_MESSAGE_CANTENTER_MODE_NEED_TICKET.Text(
                TicketName(dungeon)
            ),
            DungeonManager.ResultCantEnter.HaveNotItem => T_MB_MESSAGE_CANTENTER_MODE_NEED_TICKET.Text(
                Names.Item(dungeon.EnterCost)
            ),
            DungeonManager.ResultCantEnter.HaveNotEnterCount => T_MB_MESSAGE_CANTENTER_MODE_COUNT_ZERO.Text(),
            DungeonManager.ResultCantEnter.LowLevel => T_SYSTEM_MESSAGE_MUST_COMPLETE_LEVEL.Text(dungeon.OpenHeroLevel),
            _ => "",
        };

    private static string LastDungeonKey(long accountIdx, _ID_Hero heroId, DungeonType type) =>
        $"Dungeon_{accountIdx}_{heroId}_{(int)type}";

    private static string TicketName(Data_DungeonInfo dungeon) => Utility.GetCostName(DungeonEntry.TicketOf(dungeon));

    private static void AskForFewerRuns(Data_DungeonInfo dungeon, int most)
    {
        // The result screen is closed, so the back key must leave the dungeon too.
        DungeonEntry.AskTickets(dungeon, most, Restart, Leave)?.SetCallbackTouchEscape(Leave);

        static void Leave() => exitSingleDungeon(OverReason.MonsterKill);

        void Restart(int runs)
        {
            GameMode.Dungeon_Single.CurrDungeon_ClearCount = runs;
            Me.DungeonManager.SetCurrentDungeonTicketClearCount(dungeon, runs);
            GameMode.Dungeon_Single.Request_SingleGame(dungeon.ID);
        }
    }
}
