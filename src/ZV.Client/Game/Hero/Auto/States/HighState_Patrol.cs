/*
 * Alternates between searching for an enemy and walking to spots around StartPos until a search
 * succeeds, then asks for the change to Engage. Step searches when the repeat timer has run out,
 * and Stroll fills the steps in which no search is due or none succeeds. A kill quest outside
 * dungeons pins one kind of monster on entry and moves StartPos to where it lives, which shifts
 * both the searches and the walks. leave resets timers and flags, so the next patrol need not wait
 * out an old timer.
 */
using ZV.UI;

namespace ZV.Auto;

/// <summary>Looks for an enemy around the start position, and strolls about there meanwhile.</summary>
public sealed class HighState_Patrol() : HighState(Type.Patrol, new LowState_Idle(), new LowState_Move())
{
    private const float IGNORE_PATROL_DIST = 1.5f;
    private const float SecondsBeforeWiderSearch = 5;

    /// <summary>The monster that a quest asks for; 0 for any enemy.</summary>
    private int _pinnedTargetZParamId;
    private float _search_repeat_timer;
    private Ticker _patrol_timer;
    /// <summary>
    /// Grows until an enemy is engaged or the state is left, so past SecondsBeforeWiderSearch each
    /// failed search may get a second try.
    /// </summary>
    private float _search_fail_timer;
    private bool _arrivedStartPos;
    /// <summary>
    /// An enemy turned up in mid-cast: searching rests until the cast ends, and is then due at
    /// once.
    /// </summary>
    private bool _searched_but_not_ready;

    public enum SearchType
    {
        AllEnemy,
        PinnedEnemy,
    }

    public override void enter(Type prevType)
    {
        changeLowState(LowState.Type.Idle, force: true);
        if (_property.Quest is not { } quest || quest.GetTargetType() == QuestTargetType.ModeClear)
            return;

        if (quest.GetTargetType() is not (QuestTargetType.MonsterKill or QuestTargetType.MonsterKillCollect))
            Logger.error("이건 무슨 타입?, 퀘스트타입:{0}", quest.GetTargetType());
        else if (quest.GetTargetMoveType() != QuestMoveType.Dungeon)
            _SetPinnedTarget(quest.GetTargetZParamID());
    }

    public override void leave()
    {
        _pinnedTargetZParamId = 0;
        _search_repeat_timer = _search_fail_timer = 0;
        _patrol_timer = default;
        _arrivedStartPos = _searched_but_not_ready = false;
    }

    protected override void Step(Unit owner, float elapsed_time)
    {
        if (!_property.IsEnabled)
            return;

        var isCasting = owner.getStateType() == UnitState.Type.Skill;
        _search_repeat_timer -= elapsed_time;
        _search_fail_timer += elapsed_time;
        if (_searched_but_not_ready && !isCasting)
            (_searched_but_not_ready, _search_repeat_timer) = (false, 0);

        // The order counts: _CheckSearchingEnemy winds the timer and sets the target, so it may
        // run only when the tests before it have let it through.
        if (
            _searched_but_not_ready
            || _search_repeat_timer > 0
            || Logic.Targeting.IsTargetNullDelay()
            || !_CheckSearchingEnemy(owner)
        )
        {
            Stroll(owner, elapsed_time);
        }
        else if (isCasting)
        {
            _searched_but_not_ready = true;
        }
        else
        {
            _search_fail_timer = 0;
            _change_high_state(Type.Engage, false);
        }
    }

    private void Stroll(Unit owner, float elapsed)
    {
        if (!_patrol_timer.Ticks(elapsed, _property.PatrolRepeat))
        {
            if (!owner.IsWithin(owner.getRadius(), _property.TargetPos))
                return;

            changeLowState(LowState.Type.Idle);
            _arrivedStartPos = true;
            return;
        }

        var goal = _property.StartPos;
        // With a PatrolDist of 0 the goal is StartPos itself, which is recorded even when the hero
        // is already there. Goals closer than 1.5 are not walked to: 1.4 away gives 1.96, below
        // 1.5 * 1.5 = 2.25.
        var staysPut = _property.PatrolDist == 0;
        if (!staysPut && !Utility.randomCirclePosOnNavi(_property.StartPos, _property.PatrolDist, out goal))
            return;

        var isWorthTheWalk = owner.SqrDistance2D(goal) >= IGNORE_PATROL_DIST * IGNORE_PATROL_DIST;
        if (!staysPut && !isWorthTheWalk)
            return;

        _property.SetTargetPos(goal, _property.StartPos);
        AutoPlay?.SetMoveMessage(_property, 0);
        if (isWorthTheWalk)
            changeLowState(LowState.Type.Move);
    }

    private bool _CheckSearchingEnemy(Unit owner)
    {
        _search_repeat_timer = _property.SearchingRepeat;
        // A target that still passes the check ends the search without a scan.
        if (Ref.check(_property.TargetUnit))
        {
            _property.SetTargetUnit(_property.TargetUnit);
            return true;
        }

        var (center, range, isPinned) = (_property.StartPos, _property.SearchingDist, _pinnedTargetZParamId > 0);
        if (isPinned)
            _property.SetTargetUnit(_GetClosestEnemy(owner, center, range, SearchType.PinnedEnemy), force: true);
        else
            _property.SetTargetUnit(
                _GetClosestEnemy(owner, center, range * (AutoPlay?.SearchingDistRatio ?? 1), SearchType.AllEnemy)
            );

        // The second try depends on the place. In a dungeon it takes any enemy around the hero
        // instead of StartPos. Elsewhere it serves only a pinned search, once the hero has reached
        // a walking target, and takes any enemy within half the range: 10 for a SearchingDist of
        // 20.
        if (!Ref.check(_property.TargetUnit) && _search_fail_timer > SecondsBeforeWiderSearch)
        {
            if (InDungeon)
                _property.SetTargetUnit(_GetClosestEnemy(owner, owner.getPosition(), range, SearchType.AllEnemy));
            else if (isPinned && _arrivedStartPos)
                _property.SetTargetUnit(_GetClosestEnemy(owner, center, range / 2, SearchType.AllEnemy));
        }

        return _property.TargetUnit.Living() is not null;
    }

    /// <summary>The nearest enemy that can be walked to, of the preferred kind if there is one.</summary>
    private UnitRef? _GetClosestEnemy(Unit owner, Vector3 center, float check_dist, SearchType searchType)
    {
        if (owner.getMoveAgent()?.isEnabled() != true)
            return null;

        Scanner.circle(
            center,
            check_dist,
            _property.SearchingDist_Y,
            UnitManager.Instance.getAllUnits(),
            out var found
        );
        var prefersHeroes = AutoPlay?.IsEnablePVP_Battle == true;
        // False sorts before true, so the preferred kind comes first, then the nearest by its
        // edge: a unit 10 away with radius 4 counts as 6 and beats one 8 away with radius 1, which
        // counts as 7. The walk test follows that order and stops at the first unit that can be
        // reached.
        return found
            .Where(IsWanted)
            .OrderBy(unit => unit.Is<Hero>() != prefersHeroes)
            .ThenBy(unit =>
                Vector3.Distance(owner.getPosition2D(), unit.get().getPosition2D()) - unit.get().getRadius()
            )
            .FirstOrDefault(unit => owner.CanWalkTo(unit.get().getPosition()));

        // A pinned search refuses whatever is not a Monster with that ID. The height is compared
        // with the hero's own, though the scan was made around center, which may lie elsewhere.
        bool IsWanted(UnitRef candidate) =>
            candidate.Living() is { } unit and not Hero { IsRTTHero: true }
            && Target.AreEnemies(_property.Owner, candidate)
            && (searchType == SearchType.AllEnemy || (unit as Monster)?.getMonsterData().ID == _pinnedTargetZParamId)
            && Math.Abs(unit.getPosition().Y - owner.getPosition().Y) <= _property.SearchingDist_Y;
    }

    /// <summary>Moves the patrol to the nearest place where that monster lives.</summary>
    private void _SetPinnedTarget(int monsterZParamId)
    {
        // Set first, because NearestLair reads this field.
        _pinnedTargetZParamId = monsterZParamId;
        if (
            _property.Owner.InWorld() is { } owner
            && Design.GetData_Monster(monsterZParamId) is not null
            && NearestLair(owner) is { } lair
        )
        {
            _property.StartPos = lair.getPosition();
            return;
        }

        AutoPlay?.StopAll(false);
        Prompts.Announce(T_AUTOPLAY_QUEST_NO_MONSTER);
    }

    /// <summary>
    /// Picks the nearest by straight line whose path holds, which need not be the shortest walk. A
    /// partial path will do outside dungeons, but inside one it must be complete.
    /// </summary>
    private Area_ServerMonsterSpawn? NearestLair(Unit owner) =>
        AreaManager
            .Instance.getAreas<Area_ServerMonsterSpawn>()
            .Where(area => area.getMonsterList().Contains((_ID_Monster)_pinnedTargetZParamId))
            .OrderBy(area => owner.SqrDistance2D(area.getPosition()))
            .FirstOrDefault(area =>
                owner.PathTo(area.getPosition())?.Status switch
                {
                    PathStatus.Complete => true,
                    PathStatus.Partial => !InDungeon,
                    _ => false,
                }
            );
}
