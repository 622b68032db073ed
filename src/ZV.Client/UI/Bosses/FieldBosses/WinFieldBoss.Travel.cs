namespace ZV.UI;

public sealed partial class WinFieldBoss
{
    private const float ArrivalRadius = 2;
    private const int Scroll = (int)_ID_Item.Consume_Scroll_Teleport_1;

    public void MoveToBoss(int mapZParamId, int monsterZParamId)
    {
        if (!BossSites.IsShut(mapZParamId) && WalkTo(mapZParamId, monsterZParamId))
            Close();
    }

    public void TeleportToBoss(int mapZParamId, int monsterZParamId)
    {
        if (Design.GetData_Map(mapZParamId) is not { } map || BossSites.IsShut(map.ID) || !IsOpenedByQuest(map))
            return;

        Prompts.Ask(
            T_COMMON_MOVE_TELEPORT,
            T_MB_FIELDBOSS_TELEPORT_USE_MESSAGE.Text(Names.Map(map.ID)),
            () => Teleport(mapZParamId, monsterZParamId)
        );
    }

    private static bool WalkTo(int map, int monster)
    {
        if (BossSites.WalkTo<Area_FieldBossSpawn>(map, monster, ArrivalRadius))
            return true;

        Logger.error(
            "경로를 찾을 수 없습니다. 해당맵에 관련 'Area_FieldBossSpawn' 설치했는지 확인하세요, 몬스터ZParamId:{0}",
            monster
        );
        return false;
    }

    /// <summary>Names the quest when it is still to be done.</summary>
    private static bool IsOpenedByQuest(Data_Map map)
    {
        var quest = Realms.OpeningQuestOf(map);
        var isSideQuest =
            Logic.Map.IsAbyssMap((_ID_Map)map.ID)
            || Logic.Map.GetFieldGameModeTypeByMapID((_ID_Map)map.ID) == GameMode.Type.OutLawField;
        if (
            quest <= 0
            || (isSideQuest ? Logic.Quest.IsCompletedSubQuest(quest) : Logic.Quest.IsCompletedMainQuest(quest))
        )
            return true;

        Logic.Quest.ShowUncompletedQuestMessage(quest);
        return false;
    }

    private void Teleport(int map, int monster)
    {
        if (map == Here?.CurrentMapResourceID)
        {
            MoveToBoss(map, monster);
        }
        else if (Holdings.Bag.GetHaveTotalAmountByZParamId(Scroll) < 1)
        {
            Prompts.Notice(T_COMMON_TELEPORT, T_MB_MAP_TELEPORT_NEED_TELEPORTSCROLL);
        }
        else
        {
            Me.ReserveMoveMapID = map;
            MyHero?.getCurrentSkill()?.forceFinish();
            Holdings.Bag.UseSkillItem(MyHeroRef, MyHeroRef, Scroll, false, _ => WalkTo(map, monster));
            Close();
        }
    }
}
