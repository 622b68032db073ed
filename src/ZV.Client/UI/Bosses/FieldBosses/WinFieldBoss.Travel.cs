/*
 * Brings the hero to a field boss on foot or by teleport. A teleport needs a known map that admits
 * the hero and that quests have opened, and then the player's consent. The walk to the boss is
 * handed to the teleport as its scrollUsed callback.
 */
namespace ZV.UI;

public sealed partial class WinFieldBoss
{
    private const float ArrivalRadius = 2;

    public void MoveToBoss(int mapZParamId, int monsterZParamId)
    {
        // The window closes only when a walk has begun, so a refusal or a missing path leaves it
        // open.
        if (!BossSites.RefusesEntry(mapZParamId) && WalkTo(mapZParamId, monsterZParamId))
            Close();
    }

    public void TeleportToBoss(int mapZParamId, int monsterZParamId)
    {
        if (Design.GetData_Map(mapZParamId) is not { } map || BossSites.RefusesEntry(map.ID))
            return;
        if (!Logic.Map.IsOpenedByQuest(map))
        {
            Logic.Quest.ShowUncompletedQuestMessage(Realms.OpeningQuestOf(map));
            return;
        }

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

    private void Teleport(int map, int monster)
    {
        // Tested before the scroll, so a hero already on the map walks and needs none.
        if (map == CurrentMapID)
        {
            MoveToBoss(map, monster);
        }
        else if (!Logic.Map.HasTeleportScroll)
        {
            Prompts.Notice(T_COMMON_TELEPORT, T_MB_MAP_TELEPORT_NEED_TELEPORTSCROLL);
        }
        else
        {
            Logic.Map.TeleportTo(map, scrollUsed: () => WalkTo(map, monster));
            Close();
        }
    }
}
