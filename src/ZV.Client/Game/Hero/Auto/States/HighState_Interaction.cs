/*
 * Runs one errand at a time: walk to a thing, then use it. On entry the destination comes from the
 * touched NPC or, with a quest, from its state and target type. Every errand but the one for
 * gimmicks goes through GoTo, which stores purpose and stop radius; Step then calls TryArrive
 * until the hero is near enough, and the purpose picks the low state that follows. For gimmicks
 * the search itself is repeated during the walk, because the nearest active one can change. The
 * fields describe the current errand, and leave wipes them.
 */
using ZV.UI;

namespace ZV.Auto;

/// <summary>
/// Walks to something that has to be used (an NPC, a waypoint, a gate, a portal or a gimmick), and uses it.
/// </summary>
public sealed class HighState_Interaction()
    : HighState(
        Type.Interaction,
        new LowState_Idle(),
        new LowState_Move(),
        new LowState_Research(),
        new LowState_Talk(),
        new LowState_JobOpen()
    )
{
    private const float GateRadius = 1;
    private const float WaypointStopShare = 0.4f;

    private MoveState _moveState;
    private Ticker _searching_timer = Ticker.Due;
    private float _interactionStopRadius;
    private DungeonGateInfo? _targetDungeonGateInfo;
    private List<Gimmick> _targetGimmickList = [];

    /// <summary>What the walk is for.</summary>
    public enum MoveState
    {
        None,
        ForTalking,
        ForJopOpen,
        ToWaypoint,
        ToDungeonGate,
        ForResearching,
        ToPortal,
    }

    public override void enter(Type prevType)
    {
        // Whatever was going on when the state was last left must not carry on.
        changeLowState(LowState.Type.Idle, force: true);
        if (_property.SimpleQuestInfo is null)
            VisitTouchedNpc();
        else if (_property.Quest is { } quest)
            Advance(quest);
    }

    public override void leave()
    {
        _moveState = MoveState.None;
        _interactionStopRadius = 0;
        _searching_timer = Ticker.Due;
        // TryArrive enters the gate whenever this is set, whatever the purpose, so a leftover
        // would be set off on reaching an NPC in a later errand.
        _targetDungeonGateInfo = null;
        _targetGimmickList = [];
    }

    protected override void Step(Unit owner, float elapsed_time)
    {
        Guide(elapsed_time);
        // The search for gimmicks rests while the hero is at work on one, or it could be sent
        // walking in the middle of it.
        if (_moveState != MoveState.ForResearching)
            TryArrive(force: false);
        else if (
            owner.getStateType() != UnitState.Type.Research
            && _searching_timer.Ticks(elapsed_time, _property.SearchingRepeat)
        )
            _MoveAndResearchGimmick(force_state: false);
    }

    private void VisitTouchedNpc()
    {
        switch (_property.TargetUnit.InWorld())
        {
            case Npc npc:
                // A quest comes before a job: an NPC with both is talked to, one with only a job
                // has it opened, and one with neither is talked to.
                var talks =
                    Me.QuestContainer.FindNpcQuestOne(npc.GetZParamID(), true) is not null || !npc.HasEnabledJob();
                Visit(npc, talks ? MoveState.ForTalking : MoveState.ForJopOpen);
                break;
            case { } other:
                Logger.error("퀘스트가 아닌 인터랙션 상태는 대상이 npc여야 한다, {0}", other.Name);
                break;
            default:
                Logger.error("퀘스트가 아닌 인터랙션 상태는 대상이 있어야 한다.");
                break;
        }
    }

    private void Advance(QuestBase quest)
    {
        switch (quest.GetState())
        {
            // Quests accepted by Auto or UserManual need no walk to the start NPC; they fail this
            // guard and drop to the next case, so the order of the two counts.
            case QuestState.Ready
                when quest.GetAcceptType() is not (QuestAcceptType.Auto or QuestAcceptType.UserManual):
                _MoveAndInteraction(quest.GetStartNpcID());
                break;
            case QuestState.Ready or QuestState.MainRegister:
                break;
            case QuestState.Achieve:
                _MoveAndInteraction(quest.GetCompleteNpcID());
                break;
            // Out in the field the way to a dungeon target leads through a gate; elsewhere the
            // case below goes for the target itself.
            case QuestState.Progress when quest.GetTargetMoveType() == QuestMoveType.Dungeon && InField:
                _MoveToDungeonGate(quest.GetTargetOptionID());
                break;
            case QuestState.Progress:
                GoToTarget(quest);
                break;
            case var other:
                Logger.error("알수 없는 상태를 자동플레이 하려 했다. {0}", other);
                break;
        }
    }

    private void GoToTarget(QuestBase quest)
    {
        var id = quest.GetTargetZParamID();
        switch (quest.GetTargetType())
        {
            case QuestTargetType.Talk:
                _MoveAndInteraction(quest.GetCompleteNpcID());
                break;
            case QuestTargetType.MoveToGimmick:
                _MoveToWaypoint(id);
                break;
            case QuestTargetType.GimmickTouch:
                // Gathered once per errand. The repeated searches filter this list by state, so a
                // gimmick that becomes active again is picked up.
                _targetGimmickList = GimmickManager.Instance.FindGimmickListAll(id);
                _MoveAndResearchGimmick(force_state: true);
                break;
            case QuestTargetType.DungeonBossKill or QuestTargetType.ModeClear or QuestTargetType.ModeEnter:
                _MoveToDungeonGate(id);
                break;
            case QuestTargetType.PortalMove:
                _MoveToPortal(id);
                break;
            case var other:
                Logger.error("인터랙션과 관련없는 퀘스트 타입을 자동진행, type:{0}", other);
                break;
        }
    }

    private void _MoveAndInteraction(_ID_Npc npcID)
    {
        if (NpcManager.Instance.FindNpc(npcID).InWorld() is { } npc)
            Visit(npc, MoveState.ForTalking);
    }

    private void Visit(Npc npc, MoveState purpose) =>
        GoTo(npc.getPosition(), npc.getPosition(), npc.GetInteractionStopRadius(), purpose);

    /// <summary>
    /// Takes the first waypoint with this ID that has a navmesh point within its radius. With a
    /// radius of 5 the hero has arrived once within 5 * 0.4 = 2 of that point. If none fits, no
    /// walk starts.
    /// </summary>
    private void _MoveToWaypoint(int waypointID)
    {
        foreach (var waypoint in GimmickManager.Instance.GetGimmickList<Gimmick_Waypoint>())
        {
            if (
                waypoint.GetGimmickZParamID() != waypointID
                || !Utility.closestPointOnNavi(waypoint.getPosition(), waypoint.radius, out var spot)
            )
                continue;

            GoTo(spot, waypoint.getPosition(), waypoint.radius * WaypointStopShare, MoveState.ToWaypoint);
            return;
        }
    }

    private void _MoveToDungeonGate(int dungeonID)
    {
        var type = (DungeonType?)Design.GetData_DungeonInfo(dungeonID)?.Type;
        // Gates match by dungeon type alone, except for Story, where the gate must also list this
        // dungeon, as the type would not tell two Story gates apart.
        _targetDungeonGateInfo = Here
            ?.GetDungeonGateInfo()
            .Find(gate =>
                gate.DungeonType == type
                && (type != DungeonType.Story || gate.DungeonIdList.Contains((_ID_DungeonInfo)dungeonID))
            );
        if (_targetDungeonGateInfo is { } gate)
        {
            GoTo(gate.GatePosition, gate.GatePosition, GateRadius, MoveState.ToDungeonGate);
            return;
        }

        AutoPlay?.DisableQuest(true);
        Prompts.Tell(T_AUTOPLAY_NO_ROUTE);
    }

    private void _MoveToPortal(int portalID)
    {
        if (Here?.GetPortalList().Find(portal => portal.PortalID == portalID) is not { } portal)
            Logger.error("자동진행시 맵에서 해당 포탈 ID 찾을수 없다, PortalID:{0}", portalID);
        else if (Utility.closestPointOnNavi(portal.PortalPosition, GateRadius, out var spot))
            GoTo(spot, portal.PortalPosition, GateRadius, MoveState.ToPortal);
    }

    /// <summary>Goes to the nearest gimmick that is still there; without one, waits for one to come back.</summary>
    private void _MoveAndResearchGimmick(bool force_state)
    {
        if (_property.Owner.InWorld() is not { } owner)
            return;

        (Gimmick Gimmick, Vector3 Spot)? nearest = null;
        foreach (
            var gimmick in _targetGimmickList.Where(gimmick =>
                gimmick != null && gimmick.GetState() == Gimmick.State.Active
            )
        )
        {
            // Gimmicks without a navmesh point in their interaction radius are passed over.
            // Squared distances keep the order, as spots 3 and 4 away compare as 9 and 16; on a
            // tie the later one wins.
            if (
                Utility.closestPointOnNavi(gimmick.getPosition(), gimmick.GetInteractionRadius(), out var spot)
                && (nearest is not { } best || owner.SqrDistance2D(spot) <= owner.SqrDistance2D(best.Spot))
            )
                nearest = (gimmick, spot);
        }

        // Set before the result is looked at, so that Step goes on searching when nothing is
        // active yet.
        _moveState = MoveState.ForResearching;
        if (nearest is not var (target, place))
        {
            changeLowState(LowState.Type.Idle, force_state);
            return;
        }

        _property.SetTargetPos(place, target.getPosition());
        if (!owner.IsWithin(target.GetInteractionStopRadius(), target.getPosition()))
        {
            StartWalk(force_state);
            return;
        }

        // Ends the search: LowState_Research takes over, and another tick could start a walk to a
        // different gimmick before the button is pressed.
        _moveState = MoveState.None;
        changeLowState(LowState.Type.Research, force_state);
    }

    /// <summary>
    /// TryArrive reads the target position, the radius and the purpose, so all three are stored
    /// before it is called. A hero already in range uses the thing without walking.
    /// </summary>
    private void GoTo(Vector3 spot, Vector3 center, float stopRadius, MoveState purpose)
    {
        _property.SetTargetPos(spot, center);
        (_interactionStopRadius, _moveState) = (stopRadius, purpose);
        if (!TryArrive(force: true))
            StartWalk(force: true);
    }

    private bool TryArrive(bool force)
    {
        // An open window holds back the entry into a gate but not the other errands; Step asks
        // again until it is closed. An owner outside the world counts as not arrived, since null
        // != true holds.
        if (
            _moveState == MoveState.None
            || (_moveState == MoveState.ToDungeonGate && Stage.IsWindowOpen)
            || _property.Owner.InWorld()?.IsWithin(_interactionStopRadius, _property.TargetPos) != true
        )
            return false;

        // Talk and JobOpen go on to press a button; for the other purposes being there is enough,
        // and the hero stands still.
        var use = _moveState switch
        {
            MoveState.ForTalking => LowState.Type.Talk,
            MoveState.ForJopOpen => LowState.Type.JobOpen,
            _ => LowState.Type.Idle,
        };
        _moveState = MoveState.None;
        changeLowState(use, force);
        if (_targetDungeonGateInfo is { } gate)
            Enter(gate);
        return true;
    }

    /// <summary>Sets the gate off as if the hero had walked into its trigger.</summary>
    private void Enter(DungeonGateInfo gate)
    {
        // Cleared before anything else runs, so that one arrival posts one message; the parameter
        // still holds the gate.
        _targetDungeonGateInfo = null;
        AutoPlay?.DisableQuest(true);
        MessageCenter.Instance.Post(
            this,
            new Message_EnterArea { AreaObjName = gate.AreaName, TriggerUnit = _property.Owner }
        );
    }
}
