namespace ZV.Event;

/// <summary>Spawns a tag's monsters: at once offline, through the server in a single dungeon.</summary>
public sealed class Action_SpawnMonster : MonsterSpawnAction
{
    private static bool SpawnsLocally =>
        Main.PlayWithoutServer || Register.Instance.getMonsterList().Exists(info => info is MonsterRegisterInfo_Random);

    protected override void _Execute(Message? message)
    {
        if (AreaNamed(_areaName) is not { } area)
            return;

        if (SpawnsLocally)
        {
            Place(area, SpawnLocally);
            // No confirmation will come. Not now, as the condition is still going through its actions.
            CoroutineDelegate.Instance.nextFrame(ReleaseHeldActions);
        }
        else if (ModeType == GameMode.Type.Dungeon_Single)
        {
            Place(area, Deliver);
        }
    }

    protected override void ReportOffMesh(Area area) =>
        Logger.error("네비위에 몬스터 생성실패, _monster_tag : {0}", _monsterTag);

    private void Deliver(Vector3 position, Vector3 direction, int group) =>
        MonsterManager.Instance.DeliverMonsterSpawnListInSingleDungeon(
            _monsterTag,
            _teamIndex,
            group,
            position,
            direction,
            _ownerCondition,
            this
        );

    private void ReleaseHeldActions()
    {
        if (!_stop)
            Register.Instance?.DoneActionForDelayExec(_ownerCondition, this);
    }
}
