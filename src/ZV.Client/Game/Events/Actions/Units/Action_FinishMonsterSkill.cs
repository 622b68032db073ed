/*
 * Ends one skill on a random few of the tagged monsters, within a cap on how many are awake
 * together and a limit over all runs. Each run splits the live monsters by whether this action has
 * already woken them, works out the room left, and wakes some of the others. The set of woken IDs
 * and the running total carry over between runs.
 */
using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>
/// Wakes a few monsters at random by ending the skill that holds them. Parameters: skill, tags, fewest, most awake,
/// total limit.
/// </summary>
public sealed class Action_FinishMonsterSkill : Action
{
    private readonly HashSet<int> _finishMonsterIdList = [];
    private int _totalFinishCount;
    private _ID_Skill _finishSkillID;
    private List<string> _monsterTagList = [];
    private int _finishCountStart;
    private int _finishCountEnd;
    private int _finishLimit;

    protected override void _SetupParameter()
    {
        Read(_1, ref _finishSkillID);
        Read(_2, ref _monsterTagList);
        Read(_3, ref _finishCountStart);
        Read(_4, ref _finishCountEnd);
        Read(_5, ref _finishLimit);
    }

    protected override void _Execute(Message? message)
    {
        // A woken monster that LiveMonsters no longer returns gives its place back, whereas
        // _totalFinishCount never goes down.
        var byAwake = LiveMonsters()
            .Where(monster => _monsterTagList.Contains(monster.getMonsterTag()))
            .ToLookup(monster => _finishMonsterIdList.Contains(monster.UnitIdx));
        var room = _finishCountEnd - byAwake[true].Count();
        if (_totalFinishCount >= _finishLimit || room <= 0)
            return;

        // With at most 5 awake and 2 awake now, room is 3; with a limit of 10 and 9 already
        // counted, the result is held to 1.
        var count = Math.Min(Rng.Range(_finishCountStart, room), _finishLimit - _totalFinishCount);
        _totalFinishCount += count;
        foreach (var monster in byAwake[false].Shuffled().Take(count))
        {
            Action_FinishSkill.Finish(monster, _finishSkillID);
            if (_finishSkillID == _ID_Skill.SKILL_GodScrap_SpawnDown)
                UnitWorld.ShowName(monster, null);
            _finishMonsterIdList.Add(monster.UnitIdx);
        }
    }
}
