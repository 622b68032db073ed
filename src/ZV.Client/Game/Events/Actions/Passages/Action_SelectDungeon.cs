/*
 * Ties a portal area to a DungeonRepresent row and opens the matching window when the player's
 * hero walks in. Setup reads the parameters; PostCreated then resolves the portal, the row and the
 * dungeon list, registers the gate and subscribes the open check to progress news. Entering relies
 * on what PostCreated stored, and either opens the window for the row's type or tells the player
 * why it stays shut. Until PostCreated succeeds, _represent is null and entering does nothing.
 */
using ZV.UI;
using static ZV.Event.ParamIdx;
using ContentsOpenType = ZParam3.ZParamData_Ziv.ContentsOpenType;

namespace ZV.Event;

/// <summary>A gate that opens a dungeon's window. Parameters: gate area, dungeon type, DungeonRepresent row.</summary>
public sealed class Action_SelectDungeon : PassageAction
{
    private DungeonType _dungeonType;
    private int _target_dungeon_representIndex;
    private ContentsOpenType _contentsOpenType;
    private Data_DungeonRepresent? _represent;
    private List<_ID_DungeonInfo> _dungeons = [];
    private _ID_DungeonInfo _firstDungeon;

    public override void PostCreated()
    {
        // The list pattern also rejects an empty dungeon list, so _firstDungeon is a real entry
        // whenever _represent is set. A failure here leaves nothing stored, registered or
        // subscribed.
        if (
            Portal is not { } gate
            || Design.GetData_DungeonRepresent(_target_dungeon_representIndex) is not { } row
            || DungeonHelper.GetDungeonIDList(row) is not [var first, ..] dungeons
        )
        {
            ReportBroken();
            return;
        }

        (_represent, _dungeons, _firstDungeon) = (row, dungeons, first);
        // Taken from the first DungeonInfo row that shares the scene name of the represent row;
        // without a match the value is 0.
        _contentsOpenType = (ContentsOpenType)(
            Design
                .GetAllData_DungeonInfo()
                .Values.FirstOrDefault(dungeon => dungeon.SceneName == row.SceneName)
                ?.ContentsOpenType
            ?? 0
        );
        Here?.AddDungeonGateInfo(
            new()
            {
                AreaName = _areaName,
                GatePosition = gate.getPosition(),
                DungeonType = _dungeonType,
                DungeonRepresentIndex = _target_dungeon_representIndex,
                DungeonIdList = dungeons,
            }
        );
        WatchProgress(_CheckPortalOpen);
    }

    protected override void _SetupParameter()
    {
        base._SetupParameter();
        Read(_2, ref _dungeonType);
        Read(_3, ref _target_dungeon_representIndex);
    }

    protected override void OnEntered(Hero hero)
    {
        // A quest knocks again once the player's window is closed.
        if (_represent is null || (AutoPlay?.IsEnabledQuest() == true && Stage.IsWindowOpen))
            return;

        // The entry check fills this list, and the last branch turns each reason into its own
        // message.
        List<EnterableFailReason> reasons = [];
        if (!Logic.Map.IsOurAllianceMap())
            Prompts.Tell(T_SYSTEM_MESSAGE_DONT_USING_ENEMY_ALLIANCE_PORTAL);
        else if (Me.DungeonManager.EnterableDungeonPortalCheck(_firstDungeon, hero.getLevel(), reasons))
            OpenWindowOf(_represent);
        else if (_contentsOpenType == ContentsOpenType.COT_GuildLevel)
            Prompts.Tell(T_GUILDRAID_LEVEL_FAIL, GuildDungeonContainer.GUILD_DUNGEON_ENTERABLE_LEVEL);
        else if (Design.GetData_DungeonInfo(_firstDungeon) is { } dungeon)
            reasons.ForEach(reason => Explain(reason, dungeon));
    }

    private static void Explain(EnterableFailReason reason, Data_DungeonInfo dungeon)
    {
        // Any reason other than Level and Quest is explained as an earlier dungeon not yet
        // cleared; if PreClearDungeon has no row, nothing is said.
        if (reason == EnterableFailReason.Level)
            Prompts.Tell(T_SYSTEM_MESSAGE_MUST_COMPLETE_LEVEL, dungeon.OpenHeroLevel);
        else if (reason == EnterableFailReason.Quest)
            Logic.Quest.ShowUncompletedQuestMessage(Realms.OpeningQuestOf(dungeon));
        else if (Design.GetData_DungeonInfo(dungeon.PreClearDungeon) is { } earlier)
            Prompts.Tell(T_SYSTEM_MESSAGE_MUST_COMPLETE_PREDUNGEON, Names.Dungeon(earlier.ID));
    }

    private void _CheckPortalOpen()
    {
        // Without guild data the comparison with null gives false, and without a hero the default
        // case is false too, so the portal counts as shut in both cases.
        var isOpen = _contentsOpenType switch
        {
            ContentsOpenType.COT_GuildLevel => Me.GuildContainer.MyGuildData?.GuildLevel
                >= GuildDungeonContainer.GUILD_DUNGEON_ENTERABLE_LEVEL,
            ContentsOpenType.COT_Event => Logic.EventDungeon.IsExistsOpenEventDungeon(),
            _ => MyHero is { } hero
                && Me.DungeonManager.EnterableDungeonPortalCheck(_firstDungeon, hero.getLevel(), null),
        };
        // While the guild window is open, a guild portal waits for that window to call back before
        // it opens. Shutting is never put off.
        if (
            isOpen
            && _contentsOpenType == ContentsOpenType.COT_GuildLevel
            && WorldScreen.IfOpen<WinGuild>() is { } guild
        )
            guild.SetGuildDungeonOpenCallback(() => SetOpen(true));
        else
            SetOpen(isOpen);
    }

    private void OpenWindowOf(Data_DungeonRepresent represent)
    {
        switch ((DungeonType)represent.Type)
        {
            case DungeonType.Story:
                OpenStory();
                break;
            case DungeonType.ChallengeTower:
                Logic.ChallengeTower.OpenChallengeTowerWindow(represent);
                break;
            // These three types differ only in the link that their type selects, so they share one
            // case.
            case var type and (DungeonType.GoldMine or DungeonType.OrdealCave or DungeonType.Daily):
                DungeonLink.To(type)?.Open();
                break;
            case DungeonType.GuildDungeon:
                WorldScreen.Open(WinID.GuildDungeon, WinID.DungeonSelectAdventure);
                // Returning instead of breaking skips StopAutoPlay, so auto play goes on for this
                // window and for types not listed.
                return;
            default:
                return;
        }
        StopAutoPlay();
    }

    /// <summary>Opens the chapter at the difficulty that the main quest asks for, if any.</summary>
    private void OpenStory()
    {
        // Without a main quest the target is 0. With dungeons 101 and 102, a target of 102 opens
        // 102, while a target of 205 is not in the list and falls back to 101.
        var wanted = Me.QuestContainer.FindCurrentMainQuest()?.GetTargetZParamID() ?? 0;
        var id = _dungeons.Contains((_ID_DungeonInfo)wanted) ? wanted : (int)_firstDungeon;
        // For event content the chosen id is not used; whether an event dungeon is open decides
        // between its window and an announcement.
        if (_contentsOpenType != ContentsOpenType.COT_Event)
            DungeonLink.To(DungeonType.Story)?.Open(id);
        else if (Logic.EventDungeon.IsExistsOpenEventDungeon())
            DungeonLink.Event.Open();
        else
            Prompts.Announce(T_WINDOW_EVENT_NO_EVENT);
    }
}
