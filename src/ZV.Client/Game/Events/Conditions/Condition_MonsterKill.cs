/*
 * Resolves tags and team indexes to the registered spawn teams and hands their combined size to
 * CountDown, with a test that picks out their deaths. The counting and the firing are left to
 * CountingCondition.
 */
using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>Spawn teams are beaten. Parameters: tags, their team indexes, the percentage that may be left.</summary>
public sealed class Condition_MonsterKill : CountingCondition<Message_MonsterKill>
{
    private List<string> _monsterTagList = [];
    private List<int> _teamIndexList = [];

    public override void PostCreated()
    {
        var teams = _monsterTagList.Select(TeamOf).OfType<MonsterTeamSpawnInfo>().ToList();
        // Teams of 6 and 4 with 20 percent allowed to remain give a target of 2, so the eighth
        // death fires.
        CountDown(
            teams.Sum(team => team.SpawnCount),
            death => teams.Exists(team => team.Tag == death.MonsterTag && team.TeamIndex == death.TeamIndex)
        );
    }

    protected override void _SetupParameter()
    {
        Read(_1, ref _monsterTagList);
        Read(_2, ref _teamIndexList);
        Read(_3, ref _remainMonsterPercent);
    }

    private MonsterTeamSpawnInfo? TeamOf(string tag, int position)
    {
        // Tags and indexes pair up by position; a tag beyond the end of the index list gets null,
        // not 0.
        int? index = position < _teamIndexList.Count ? _teamIndexList[position] : null;
        var found = Register
            .Instance.getMonsterSpawnTeamList()
            .Find(team => team.Tag == tag && team.TeamIndex == index);
        // The null is dropped by OfType in PostCreated, so this team adds nothing to the count.
        if (found is null)
            Logger.error("MonsterKill waits for team {0} of \"{1}\", which no action spawns.", index, tag);
        return found;
    }
}
