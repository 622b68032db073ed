using System.Collections;
using ZV.UI;

namespace ZV;

public sealed partial class World
{
    /// <summary>Whether the current map is a floor of the infinity tower.</summary>
    public bool CurrentInifinityTower()
    {
        if (getCurrentGameModeType() != GameMode.Type.Dungeon_Single)
            return false;

        var dungeon = Design.GetData_DungeonInfo(CurrentMapResourceID);
        if (dungeon is null)
            Logger.error("지금 싱글던전모드인데 던전데이터를 못 찾았다....{0}", CurrentMapResourceID);
        return IsInfinityTower(dungeon);
    }

    /// <summary>Fetches the hero's companions. The loading item ends with the answer.</summary>
    public IEnumerator _Process_InfinityTower_Hero()
    {
        Sender.Req_SubHeroDatas(companions =>
        {
            Logic.Heroes.Received_SubHeroDatas(companions);
            if (_main_skill_property_container is { } skills)
            {
                LearnTowerSkills(skills);
                LearnChanceSkills(skills);
            }
            Loading.Instance.MethodUpdateComplete();
        });
        yield break;
    }

    /// <summary>The tower's floors borrow other dungeons' maps, each with one of several scripts.</summary>
    internal static void ChooseInfinityTowerFloor(ChangeMapInfo mapInfo)
    {
        if (mapInfo.MapType != MapType.Dungeon || !IsInfinityTower(Design.GetData_DungeonInfo(mapInfo.ResourceID)))
            return;

        if (ZParam.GetInfinityBaseInfoData(Me.SelectInfinityTowerFloor) is not { } floor)
        {
            Logger.error("ChangeMap::현재 층에 맞는 InfinityBase Data를 찾지 못함 : {0}", Me.SelectInfinityTowerFloor);
            return;
        }

        var scripts = floor.SetMapEvents.Where(script => script.Length > 0).ToList();
        mapInfo.EventSystemFileName = scripts.Random() ?? mapInfo.EventSystemFileName;
        if (Design.GetData_DungeonInfo(floor.SetDungeonInfo) is { } borrowed)
            (mapInfo.SceneFileName, mapInfo.GimmickPrefabName) = (borrowed.SceneName, borrowed.GimmickPrefab);
    }

    private static bool IsInfinityTower(Data_DungeonInfo? dungeon) => dungeon?.Type == (int)DungeonType.InfinityTower;

    private static void LearnChanceSkills(Skill.PropertyContainer skills)
    {
        var chanceSkills = Design.GetAllData_StochasticSkill().Values;
        foreach (var option in MyHeroData.EquippedItemList.SelectMany(item => item.OptionSkillDataList))
        {
            if (chanceSkills.Any(row => row.SkillID == option.ZParamID))
                skills.UpdateSkillProperty(new Shared.SkillData { ZParamID = option.ZParamID, Level = 1 });
        }
    }

    private void LearnTowerSkills(Skill.PropertyContainer skills)
    {
        if (Design.GetData_Hero(Me.CurrentHeroID) is not { } hero)
            return;

        skills.Set_InfinityTower_Skills(
            Me.CurrentHeroID,
            [(_ID_Skill)hero.Expedition_Skill_Active, (_ID_Skill)hero.Expedition_Skill_Passive]
        );
        if (skills.Get_InfinityTower_ActiveSkillProperty(Me.CurrentHeroID) is { } active)
            WorldScreen.SkillButtons?.SetInfinityTowerSkillQuickslotIcon(
                Logic.Heroes.GetInfinityTowerHeroIndex(Me.CurrentHeroID),
                active.ID,
                0
            );
    }
}
