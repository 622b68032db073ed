/*
 * Keeps the spawns that a single-player dungeon has asked the server for until the answer comes.
 * Each request carries its own DeliverID, is listed as pending and then sent.
 * PullSpawnPostInfoInDungeon hands it back once, when the server has confirmed that ID. After a
 * reconnect, whatever is still pending is sent again. Nothing is spawned here; the pulled request
 * holds what the spawn needs.
 */
namespace ZV;

// In a single-player dungeon the script asks for a monster and the server confirms it.
public sealed partial class MonsterManager
{
    private const int SummonsTeam = 1;

    /// <summary>
    /// Holds one request for each DeliverID; AddSpawnPostInfoInDungeon turns duplicates away.
    /// </summary>
    private readonly List<DungeonSpawnPostInfo> _spawnPostInfoListInSingle = [];

    /// <returns>0 for an unknown tag.</returns>
    public _ID_Monster GetMonsterZParamIDFromTag(string tag) => _monster_list.GetValueOrDefault(tag)?.MonsterID ?? 0;

    /// <summary>Asks for the tag's registered number of monsters at a random point of a spawn area.</summary>
    public void ReserveSpawn(string tag, string area_name)
    {
        // Without gimmicks in the map there are no areas to search, and the call ends without a
        // request.
        var areas = AreaManager.Instance.AIGimmicks.OrNull()?.GetComponentsInChildren<Area_MonsterSpawn>() ?? [];
        if (
            !_monster_list.TryGetValue(tag, out var registered)
            || Array.Find(areas, area => area.Name == area_name) is not { } area
        )
            return;

        // If no point on the navigation mesh is found, the centre of the area serves, and the
        // failure is logged.
        if (!Utility.randomPosOnNavi(area.getPosition(), area.radius, out var position))
        {
            position = area.getPosition();
            Logger.error("네비위에 몬스터 좌표 얻기실패, _monster_tag : {0}", tag);
        }
        // The point was picked once, so all of them share it. A SpawnCount of 3 makes three
        // requests, each sent by itself.
        for (var i = 0; i < registered.SpawnCount; i++)
            DeliverMonsterSpawnListInSingleDungeon(tag, SummonsTeam, area.groupID, position, Vector3.Zero, null, null);
    }

    public void ReserveSpawn(string tag, Vector3 position)
    {
        // The tag is checked here because the call below does not check it and would send monster
        // ID 0.
        if (_monster_list.ContainsKey(tag))
            DeliverMonsterSpawnListInSingleDungeon(tag, SummonsTeam, 0, position, Vector3.Zero, null, null);
    }

    public void DeliverMonsterSpawnListInSingleDungeon(
        string tag,
        int teamIndex,
        int groupId,
        Vector3 position,
        Vector3 direction,
        Event.Condition? condition,
        Event.Action? action
    )
    {
        // The fresh handle becomes the DeliverID, by which the answer finds its request.
        var request = new DungeonSpawnPostInfo(
            tag,
            teamIndex,
            groupId,
            UnitCreator.GET_INSTANT_HANDLE,
            position,
            direction,
            condition,
            action
        );
        // Listed before it is sent, so that an answer always finds it.
        AddSpawnPostInfoInDungeon(request);
        Send([request]);
    }

    public void AddSpawnPostInfoInDungeon(DungeonSpawnPostInfo info)
    {
        if (!_spawnPostInfoListInSingle.Exists(pending => pending.DeliverID == info.DeliverID))
            _spawnPostInfoListInSingle.Add(info);
    }

    /// <summary>Takes out the request that the server has confirmed.</summary>
    public DungeonSpawnPostInfo? PullSpawnPostInfoInDungeon(int deliverId)
    {
        // Null for an ID that is unknown or was pulled before, so a second confirmation of one
        // request yields nothing.
        var request = _spawnPostInfoListInSingle.Find(pending => pending.DeliverID == deliverId);
        if (request is not null)
            _spawnPostInfoListInSingle.Remove(request);
        return request;
    }

    public void OnReConnectedGameServerInSingle()
    {
        // The requests stay listed and keep their DeliverIDs, so each can still be confirmed only
        // once.
        if (_spawnPostInfoListInSingle.Count > 0)
            Send(_spawnPostInfoListInSingle);
    }

    private void Send(List<DungeonSpawnPostInfo> requests)
    {
        // Only the ID, the monster and the place are sent. Team, group, direction and script step
        // stay in the local request.
        var monsters = requests.ConvertAll(request => new Shared.cMonSingleGame
        {
            ExtDataIndexInDungeon = request.DeliverID,
            monsterZParamID = (int)GetMonsterZParamIDFromTag(request.Tag),
            pos = request.SpawnPos,
        });
        Server.SendMonListSingleGame(new Shared.cMonListSingleGame { listMonSingleGame = monsters });
    }

    /// <summary>A spawn that waits for the server's word, and the script step that asked for it.</summary>
    public sealed record DungeonSpawnPostInfo(
        string Tag,
        int TeamIndex,
        int GroupId,
        int DeliverID,
        Vector3 SpawnPos,
        Vector3 SpawnDir,
        Event.Condition? OwnerCondition,
        Event.Action? SpawnAction
    );
}
