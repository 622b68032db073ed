using Shared;

namespace ZV;

// Enemy heroes for battles that no server runs.
public sealed partial class World
{
    private const string EnemyLayer = "Enemy";

    /// <summary>Spawns an enemy hero that no server knows of, ready to fight. The caller gives it a brain.</summary>
    public HeroRef? SpawnLocalOpponent(
        HeroData data,
        Vector3 position,
        Vector3 direction,
        Shared.WingData? wing,
        List<CostumeData> costumes
    )
    {
        const FactionGroupType Faction = FactionGroupType.FGT_MOB_1;
        var handle = UnitCreator.GET_INSTANT_HANDLE;
        var reference = UnitCreator.createHero(
            handle,
            data,
            async: true,
            limited_render: false,
            showHelmet: true,
            heroLoadCompleted
        );
        if (reference.InWorld() is not { } hero)
        {
            Logger.error("히어로 유닛 생성 실패, UnitIdx:{0}/{1}", handle, data.HeroName);
            return null;
        }

        hero.setFaction(Faction);
        hero.SetFieldUnit();
        hero.setRenderTicket(UnitRenderManager.requestGoldTicket());
        SetUnitContainer(reference);
        _Decoration_Wing_Costume_Ride_Fairy(
            reference,
            new(data.EquippedItemList, wing?.ZParamID > 0 ? wing : null, 0, null, null, costumes)
        );
        foreach (var item in data.EquippedItemList)
            ItemHelper.ChangeStatByEquipment(reference, new Item(item));
        hero.getStat().calculate();
        hero.resetHP();

        _spawnHero(
            reference,
            new(
                position,
                direction,
                EnemyLayer,
                Utility.GetAreaMask(Faction),
                (AllianceType)data.AllianceType,
                MoveAgent.CollidePriority.Low,
                AvoidanceQuality.NoObstacleAvoidance
            )
        );
        hero.setSynchronizer(null);
        hero.enableAlwaysAnimate();
        hero.playAni(Constants.UNIT_BATTLE_IDLE_ANI_NAME, loop: true);
        hero.setBattleStance(BattleStance.Battle);
        Logic.RefreshUI.CreateUnitlabel(reference, 0, 0, null);
        return reference;
    }
}
