/*
 * Drives a quest by choosing between travel, interaction and patrol in each update. Decide first
 * handles a dead owner, the joystick and a fight by hand, then asks _needNavigationMove, which
 * reads the quest afresh, stores its state and target type in the fields, and sets NavPointInfo if
 * a journey is due. Without a journey, Pursue picks the state from those stored values, so it has
 * to run after that check. Touches use the same fields to tell whether the player may redirect the
 * hero.
 */
using ZV.UI;
using static ZV.QuestTargetType;

namespace ZV.Auto;

/// <summary>
/// Carries out one quest: travels to its map, and there fights its monsters or goes to its NPC, gate or gimmick.
/// </summary>
public sealed class Quest(Property property)
    : Object(
        property,
        HighState.Type.Nothing,
        new HighState_Navigation(),
        new HighState_Patrol(),
        new HighState_Engage(),
        new HighState_Interaction()
    )
{
    private QuestState _questState;
    private QuestTargetType _questTargetType;

    protected override void Decide(float elapsed_time)
    {
        if (StopIfOwnerIsOut())
            return;

        if (IsEnabled() && NoteJoypadTaken(IsPlayerSteering))
            AutoPlay?.DisableQuest(true);

        var isActive = IsEnabled() && Controller.isEnabled();
        if (isActive && TryGiveWay())
            return;

        // The last branch asks IsEnabled again because _needNavigationMove may have ended the
        // quest through AutoPlay and returned false.
        if (!isActive || _IsManualInputDelay() || IsOwnerResearching || Controller.PrepareResearching)
            Rest();
        else if (_needNavigationMove())
            changeState(HighState.Type.Navigation);
        else if (IsEnabled())
            Pursue();
    }

    protected override void _TouchTarget(Message_TouchTarget msg)
    {
        // While the brain is on, touches count only during a kill quest in Progress or inside a
        // dungeon. With a Talk quest in the open, for example, even clearing the target is
        // ignored.
        var isHunting =
            _questState == QuestState.Progress
            && _questTargetType is MonsterKill or MonsterKillCollect or EnemyAllianceKill;
        if (IsEnabled() && !isHunting && !InDungeon)
            return;

        if (msg.Target?.InWorld() is not { } target)
            DropTarget(patrols: IsEnabled());
        else if (
            IsEnabled()
            && !IsTarget(msg.Target)
            && target is Monster or Hero
            && Target.AreEnemies(_property.Owner, msg.Target)
        )
            SwitchTarget(msg);
    }

    protected override void _ChangeController(bool isManual)
    {
        if (isManual)
            GiveWay();
        // Repeated messages for the same controller stop here, while taking and releasing the
        // joystick both clear the helper card's callback.
        if (!NoteJoypad(isManual))
            return;

        if (isManual)
            AutoPlay?.DisableQuest(true);
        WorldScreen.HelperCards?.healperCardDelayTouchCallback = null;
    }

    private void Pursue()
    {
        // The quest state is tested before the target type: a MonsterKill quest leads to
        // Interaction in Ready or Achieve, and to patrol in Progress.
        if (
            _questState is QuestState.Ready or QuestState.Achieve or QuestState.MainRegister
            || _questTargetType
                is Talk
                    or MoveToGimmick
                    or GimmickTouch
                    or DungeonBossKill
                    or ModeClear
                    or ModeEnter
                    or PortalMove
        )
            changeState(HighState.Type.Interaction);
        else if (_questTargetType is MonsterKill or MonsterKillCollect)
            _CheckToPatrol();
    }

    /// <summary>
    /// Sets a destination when the goal lies on another map, or beyond a warp. Ends the brain when there is no way
    /// there.
    /// </summary>
    private bool _needNavigationMove()
    {
        // A journey under way is not planned again; the quest is next read once the current state
        // is no longer Navigation.
        if (CurrentStateType() == HighState.Type.Navigation)
            return true;

        if (_property.Quest is not { } quest)
        {
            AutoPlay?.DisableQuest(true);
            return false;
        }

        (_questState, _questTargetType) = (quest.GetState(), quest.GetTargetType());
        // Inside a dungeon such a quest needs no travel, whatever its goal map. The fields are
        // already refreshed above, so Pursue works with current values.
        if (quest.GetTargetMoveType() == QuestMoveType.Dungeon && InDungeon)
            return false;

        var (here, goalMap) = (_property.Owner.get().getPosition(), GoalMapOf(quest));
        var destination = goalMap == (_ID_Map)CurrentMapID ? AcrossWarp(here) : ThroughPortal(here, goalMap);
        // No destination on the goal map means that the hero can act right here; no destination
        // for another map means that there is no way, which ends the quest run.
        if (destination is not null)
            _property.NavPointInfo = destination;
        else if (goalMap != (_ID_Map)CurrentMapID)
            AutoPlay?.DisableQuest(true);
        return destination is not null;
    }

    private _ID_Map GoalMapOf(QuestBase quest)
    {
        int? map = _questState switch
        {
            QuestState.Achieve => quest.GetCompleteMapID(),
            QuestState.Progress => quest.GetTargetMapID(),
            QuestState.Ready => quest.GetStartMapID(),
            _ => null,
        };
        if (map is null)
            Logger.error(
                "AutoPlay 네비에서 알수 없는 퀘스트 상태가 들어왔다. - {0}/{1}",
                _questState,
                quest.GetTitle()
            );
        return (_ID_Map)(map ?? 0);
    }

    private NavPointInfo? AcrossWarp(Vector3 here)
    {
        // A position of zero is no goal yet, whichever section the map's origin lies in.
        var (map, goal) = ((_ID_Map)CurrentMapID, _property.TargetPos);
        if (goal == Vector3.Zero || HeroWorld.Links is not { } links)
            return null;

        var (from, to) = (links.GetSection(map, here), links.GetSection(map, goal));
        // Only two different sections, neither of them 0, need a journey: from 2 to 5 gives a
        // point in section 5, from 2 to 2 gives null.
        return from == 0 || to == 0 || from == to
            ? null
            : new()
            {
                MapID = map,
                Section = to,
                Position = goal,
            };
    }

    private NavPointInfo? ThroughPortal(Vector3 here, _ID_Map goalMap)
    {
        if (!Logic.Map.IsLinkedMap(goalMap))
        {
            // Where no quests are shown, the hero has just been led to the end of one.
            if (Logic.Quest.ModeHasCards)
                Prompts.Tell(
                    Logic.Map.IsAbyssMap(goalMap) ? T_AUTOPLAY_QUEST_BY_SCROLL
                    : ModeType == GameMode.Type.GuildTerritory ? T_AUTOPLAY_LEAVE_TERRITORY
                    : T_QUEST_PORTAL_ERROR
                );
            return null;
        }

        // The pattern skips the first entry of the path and takes the second, so a path of A, B, C
        // yields B. A missing path or one with a single entry is reported as an error.
        if (
            HeroWorld.Links?.FindPath((_ID_Map)CurrentMapID, here, goalMap, _property.TargetPos)?.NavPathList
            is not [_, var next, ..]
        )
        {
            Logger.error(
                "퀘스트 진행중 다른맵이라서 이동 하려는데 연결된 포탈이 없어서 정지했다. 시작 : {0} -> 도착 {1}",
                (_ID_Map)CurrentMapID,
                goalMap
            );
            return null;
        }

        // The map becomes the final goal, while the other values stay those of the path's second
        // entry.
        next.MapID = goalMap;
        return next;
    }
}
