namespace ZV;

/// <summary>A monster that the world map shows for a region. It is never found by name.</summary>
public sealed class Area_RepresentationMonster : Area
{
    public int index_monster;
    public bool IsBossOnTimeEvent;

    [Authored]
    public _ID_Map WorldMapID { get; set; } = _ID_Map.WM_Grass_01;

    [Authored]
    public _ID_Monster MonsterID { get; set; }

    public void ResetMonsterIdx() => index_monster = 0;

    public override void Register()
    {
        if (MonsterID == 0)
            Logger.error("대표몬스터 기믹({0})에 몬스터를 설정하지 않았다.", Name);
    }
}
