/*
 * Spawns the monsters of a tag whose registration is a random draw, with the setup and placing of
 * the base class. Each run checks the registration first, then places the monsters locally.
 */
namespace ZV.Event;

/// <summary>Spawns the monster that was drawn for a random group, always on the client.</summary>
public sealed class Action_SpawnMonsterRandom : MonsterSpawnAction
{
    protected override void _Execute(Message? message)
    {
        if (AreaNamed(_areaName) is not { } area)
            return;

        // The registration must be of the random kind and hold an id other than 0; otherwise
        // nothing is placed.
        if (DeclaredMonster(_monsterTag) is not MonsterRegisterInfo_Random drawn)
            Logger.error("{0} 이 태그로 찾은 등록정보가 MonsterRegisterInfo_Random 이 아니다.", _monsterTag);
        else if (drawn.MonsterID == 0)
            Logger.error("{0} 이 태그로 찾은 등록정보에 몬스터 아이디가 0 !!!", _monsterTag);
        else
            Place(area, SpawnLocally);
    }

    protected override void ReportOffMesh(Area area) =>
        Logger.error(
            "{2} 네비위에 몬스터 생성실패, group:{0}, _monster_tag : {1}",
            0,
            _monsterTag,
            area.GetType().Name
        );
}
