/*
 * Holds what the monster spawning actions share. Setup reads the parameters and registers the team
 * and group; Place later turns the area into positions and passes each to a callback from the
 * subclass, which decides how the monster comes into being. A point stacks the monsters on one
 * spot, a spawn area scatters them within its radius, and other areas get none.
 */
using static ZV.Event.ParamIdx;

namespace ZV.Event;

/// <summary>
/// Puts a tag's monsters on a point or about a spawn area. Parameters: area, tag, team index or "auto".
/// </summary>
public abstract class MonsterSpawnAction : Action
{
    private const float PointReach = 1;
    private const int NoGroup = -1;

    protected string _areaName = "";
    protected string _monsterTag = "";
    protected int _teamIndex;

    /// <summary>
    /// Stays 0 if the tag is not declared, so Place then spawns nothing.
    /// </summary>
    private int _spawnCount;

    public string GetAreaName() => _areaName;

    public string GetMonsterTag() => _monsterTag;

    protected override void _SetupParameter()
    {
        var script = Register.Instance;
        ReadArea(_1, ref _areaName);
        Read(_2, ref _monsterTag);
        var team = _GetParameter(_3);
        // With two teams already listed for this tag, "auto" gives 3. The count has to be taken
        // before AddMonsterSpawnTeam below, or this action's own team would be included.
        if (Helper.Is(team, "auto"))
            _teamIndex = 1 + script.getMonsterSpawnTeamList().Count(listed => listed.Tag == _monsterTag);
        else
            Helper.ConvertTo(team, ref _teamIndex);

        if (DeclaredMonster(_monsterTag) is not { } declared)
        {
            Logger.error("{0} names the monster tag \"{1}\", which is not declared.", Type, _monsterTag);
            return;
        }

        _spawnCount = declared.SpawnCount;
        script.AddMonsterSpawnTeam(new(_monsterTag, _teamIndex, _spawnCount));
        // Only a spawn area has a group to register; monsters on a point are spawned with NoGroup.
        if (AreaNamed(_areaName) is Area_MonsterSpawn area)
            script.AddMonsterGroup(new(_monsterTag, area.groupID, _spawnCount));
    }

    protected abstract void ReportOffMesh(Area area);

    protected void SpawnLocally(Vector3 position, Vector3 direction, int group) =>
        Logic.WorldSync.PlayRespawnFX(
            MonsterManager.Instance.spawn(_monsterTag, _teamIndex, position, direction, group)
        );

    /// <summary>Calls <paramref name="spawn"/> with each monster's position, direction and group.</summary>
    protected void Place(Area area, Action<Vector3, Vector3, int> spawn)
    {
        if (area is Area_MonsterSpawn field)
            Scatter(field, spawn);
        else if (area is Area_Point)
            Stack(area, spawn);
    }

    private void Stack(Area point, Action<Vector3, Vector3, int> spawn)
    {
        // One check serves all the monsters, since they share the spot; if it fails, none is
        // spawned.
        if (!Utility.closestPointOnNavi(point.getPosition(), PointReach, out var ground))
        {
            ReportOffMesh(point);
            return;
        }

        for (var i = 0; i < _spawnCount; i++)
            spawn(point.getPosition() with { Y = ground.Y }, point.getDirection(), NoGroup);
    }

    private void Scatter(Area_MonsterSpawn area, Action<Vector3, Vector3, int> spawn)
    {
        for (var i = 0; i < _spawnCount; i++)
        {
            // Each monster draws its own position, and a failed draw costs only that monster: with
            // a count of 5 and one failure, 4 are spawned.
            if (!Utility.randomPosOnNavi(area.getPosition(), area.radius, out var position))
            {
                ReportOffMesh(area);
                continue;
            }

            // A random heading is drawn for each monster, not once for the group.
            spawn(position, area.randomDirection ? Rng.Heading : area.getDirection(), area.groupID);
        }
    }
}
