/*
 * Moves the hero to another map when he enters a portal area. PostCreated collects the portal's
 * requirements from the design data, registers them with the current world and refreshes the open
 * state as progress changes. OnEntered checks alliance, match waiting, map rules, level and quest
 * in that order, and tells the player about most refusals. Depart then takes control away and
 * either requests the move or, for the outlaw field, calls AskAboutOutlawField first.
 */
using ZV.UI;
using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>A portal to another map. Parameters: portal area, map, the spawn point there.</summary>
public sealed partial class Action_ChangeMap : PassageAction
{
    /// <summary>So that a hero who arrives inside a portal is not sent straight back.</summary>
    private const float ArrivalGraceSeconds = 5;

    private PortalInfo _portalInfo = new();
    /// <summary>
    /// Stays null when PostCreated finds no portal or map row, and OnEntered then ignores the hero.
    /// </summary>
    private Data_Map? _map;
    private _ID_Map _target_map_id;
    private string _spawn_point_name = "";
    private bool _readingMassage;
    private double _delayForExcute;

    private bool LeadsToOutlawField =>
        Logic.Map.GetFieldGameModeTypeByMapID(_target_map_id) == GameMode.Type.OutLawField;

    /// <summary>
    /// The opening quest is looked up among the sub quests for the outlaw field and abyss maps, and
    /// among the main quests for other maps.
    /// </summary>
    private bool IsQuestDone =>
        LeadsToOutlawField || Logic.Map.IsAbyssMap(_target_map_id)
            ? Logic.Quest.IsCompletedSubQuest(_portalInfo.CheckMainQuestZParamID)
            : Logic.Quest.IsCompletedMainQuest(_portalInfo.CheckMainQuestZParamID);

    public override void PostCreated()
    {
        if (Portal is not { } portal || Design.GetData_Map(_target_map_id) is not { } map)
        {
            ReportBroken();
            return;
        }

        _map = map;
        _portalInfo = new()
        {
            AreaName = _areaName,
            PortalPosition = portal.getPosition(),
            LinkedMapID = _target_map_id,
            CheckLevel = map.OpenLevel,
            CheckMainQuestZParamID = Realms.OpeningQuestOf(map),
            PortalID = portal.PortalID,
            DedicatedPortal = portal.DedicatedPortal,
        };
        Here?.AddPortalInfo(_portalInfo);
        WatchProgress(_CheckPortalActivation);
        // Needed because IsQuestDone may rest on a sub quest.
        MessageCenter.Instance.Add<Message_SubQuestChanged>((_, _) => _CheckPortalActivation());
        // A point in time, not a length: set at 100, it ignores entries up to and including 105.
        _delayForExcute = Time.Real + ArrivalGraceSeconds;
    }

    protected override void _SetupParameter()
    {
        base._SetupParameter();
        Read(_2, ref _target_map_id);
        Read(_3, ref _spawn_point_name);
    }

    protected override void OnEntered(Hero hero)
    {
        if (_map is null || !NowPlaying || Time.Real <= _delayForExcute)
            return;

        // Tested before SwallowEcho, so this refusal is told at each trigger.
        if (!Logic.Map.IsOurAllianceMap() || Logic.Map.IsForeign((int)_portalInfo.DedicatedPortal))
        {
            Prompts.Tell(T_SYSTEM_MESSAGE_DONT_USING_ENEMY_ALLIANCE_PORTAL);
        }
        else if (!Me.IsWaitEnterMultiMatch && !SwallowEcho())
        {
            // While the outlaw question is pending, a trigger neither repeats the checks nor
            // departs. This branch and Depart leave _readingMassage set, so the next trigger that
            // gets this far is swallowed; a refusal clears it on the next frame.
            if (_checkingMoveCondition)
                AskAgainOnceFree();
            else if (CheckMap(_map) && CheckHero(hero))
                Depart();
            else
                AnswerNextVisit();
        }
    }

    /// <summary>Tells the player what forbids it.</summary>
    private static bool CheckMap(Data_Map map)
    {
        var isRaid = map.Type == (int)DesignMapType.MT_PartyRaid;
        if (Logic.DuelPVP.IsDuel())
            Prompts.Announce(T_SYSTEM_MESSAGE_CANT_USE_PORTAL_DURING_DUEL);
        else if (Logic.Map.IsForeign(map.AllianceType))
            Prompts.Tell(T_SYSTEM_MESSAGE_DONT_USING_ENEMY_ALLIANCE_PORTAL);
        else if (isRaid && Me.MultiMatchContainer.HasMatching())
            Prompts.Tell(T_SYSTEM_MESSAGE_RAIDDUNGEON_CANT_ENTRY_MATCHING);
        else
            return !isRaid || CheckRaid(map);
        // Reached after a message has been shown; only the last branch above can allow the
        // passage.
        return false;
    }

    /// <summary>
    /// A map without a raid passes. For a raid the time test comes second and refuses without a
    /// message here.
    /// </summary>
    private static bool CheckRaid(Data_Map map) =>
        Logic.DungeonPair.DungeonOn(map.ID) is not { } raid
        || (Logic.MultiRaid.CheckEnterableAndPushMsg(raid) && Time.Real > Logic.MultiRaid.delayForMultiRaid);

    /// <summary>
    /// Without a hero the level comparison is false, so the portal shows as closed. A level equal
    /// to CheckLevel is enough.
    /// </summary>
    private void _CheckPortalActivation() => SetOpen(MyHero?.getLevel() >= _portalInfo.CheckLevel && IsQuestDone);

    /// <summary>Every other trigger is swallowed.</summary>
    private bool SwallowEcho()
    {
        if (_readingMassage)
        {
            AnswerNextVisit();
            return true;
        }

        _readingMassage = true;
        return false;
    }

    /// <summary>Lets a refused hero who comes back hear the reason again.</summary>
    private void AnswerNextVisit() => CoroutineDelegate.Instance.nextFrame(() => _readingMassage = false);

    /// <summary>Tells the player what is missing.</summary>
    private bool CheckHero(Hero hero)
    {
        if (hero.getLevel() < _portalInfo.CheckLevel)
            Prompts.Tell(T_SYSTEM_MESSAGE_CAN_ENTER_LEVEL_OVER, _portalInfo.CheckLevel);
        else if (!IsQuestDone)
            Logic.Quest.ShowUncompletedQuestMessage(_portalInfo.CheckMainQuestZParamID);
        else
            return true;

        // Only refusals get here, and they also end automatic play.
        StopAutoPlay();
        return false;
    }

    private void Depart()
    {
        // An automatic walk to this map has arrived. Left running, it would lead back through the passage from the
        // other side.
        if (AutoPlay?.IsHeadingFor((_ID_Map)CurrentMapID) == true)
            AutoPlay.DisableNavMove(isReach: true);

        // Before the request, whose refusal gives control back and may come at once.
        Control?.disable();
        // The outlaw field needs the player's consent, so Move follows later from a callback;
        // other maps are requested at once.
        if (LeadsToOutlawField)
            AskAboutOutlawField();
        else
            Move(GameMode.Type.Field);
    }

    private void Move(GameMode.Type mode) =>
        Logic.Map.prepareChangeFieldByPortal(_target_map_id, _portalInfo.PortalID, _spawn_point_name, mode);
}
