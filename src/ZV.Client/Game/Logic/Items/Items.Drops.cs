using Shared;
using ZV.UI;

namespace ZV.Logic;

// A kill's gains are applied at once; the objects that fly to the hero are only for show.
public static partial class Items
{
    private const float DropViewDistance = 50;

    public static void ReceiveDropItemDataForMyHero(
        List<DropItemData> drop_item_data_list,
        int deadUnitIdx,
        List<ItemData> itemDatas,
        List<CostData> costData
    )
    {
        CountGains(itemDatas, costData);
        updateCurrency(costData, XRL_ACTION_FIELD_DROP);
        TakeItems(itemDatas);
        _receiveDropItemData(Me.CurrentUnitIdx, deadUnitIdx, drop_item_data_list, null);
        if (itemDatas.Count > 0)
            BMPopupManager.Instance?.CheckGained(itemDatas);
    }

    public static void ReceiveDropItemDataForOtherHero(
        int actor_unit_idx,
        int target_monster_idx,
        List<DropItemData> drop_item_data_list
    )
    {
        if (actor_unit_idx != Me.CurrentUnitIdx)
            _receiveDropItemData(actor_unit_idx, target_monster_idx, drop_item_data_list, null);
    }

    public static void _receiveDropItemData(
        int actor_unit_idx,
        int target_monster_idx,
        List<DropItemData> drop_item_data_list,
        Action? finishCallback
    )
    {
        if (drop_item_data_list.Count == 0)
            return;
        if (!Options.isItemDropEffect())
        {
            finishCallback?.Invoke();
            return;
        }
        if (
            Here?.DropObjectManager is not { } objects
            || DropSourceOf(target_monster_idx) is not var (monsterID, center, height)
        )
            return;

        if (
            UnitWith(actor_unit_idx) is not { } actor
            || Vector3.Distance(actor.getPosition(), center) > DropViewDistance
            || Design.GetData_Monster(monsterID) is not { } monster
        )
            return;

        var others = drop_item_data_list.Count(drop => drop.CostMainType != (int)CostType.CT_Gold);
        var coins =
            others == drop_item_data_list.Count
                ? 0
                : RewardRows
                    .Of(monster.RewardGroupID)
                    .FirstOrDefault(row => row.RewardType == (int)CostType.CT_Gold)
                    ?.Repeat
                    ?? 0;
        var flying = coins + others;
        var radius = monster.Radius.Unscaled() + Config.DropObjDropRadiusZX;
        objects.GenerateDropObject(
            actor_unit_idx,
            flying,
            coins,
            center,
            radius,
            height,
            drop_item_data_list,
            () =>
            {
                if (--flying == 0)
                    finishCallback?.Invoke();
            }
        );
    }

    private static (int MonsterID, Vector3 Center, float Height)? DropSourceOf(int unitIdx)
    {
        if (MonsterManager.Instance?.GetDeadMonsterInfo(unitIdx) is { } dead)
            return ((int)dead.ZParamId, dead.CenterPosition, dead.Height);
        if (UnitWith(unitIdx) is Monster monster)
            return (
                monster.ZParamID,
                monster.getCenter(),
                monster.getCenter().Y - monster.getRootObject().Transform.LocalPosition.Y
            );
        return null;
    }

    /// <summary>
    /// Adds a kill to the tallies of the running mode and of power saving, before its totals are applied.
    /// </summary>
    private static void CountGains(List<ItemData> items, List<CostData> costs)
    {
        var single = Mode<GameMode.Dungeon_Single>();
        var elite = Mode<GameMode.Dungeon_Elite>();
        var raid = Mode<GameMode.MultiRaid>();
        single?.AddGainItem(items);
        elite?.AddDropGainItem(items);
        raid?.AddDropGainItem(items);
        if (PowerSaveMode.isOnPowerSave)
            PowerSaveMode.AddAcquiredItem(items);

        foreach (var gold in GainsOf(costs, CurrencyType.Gold))
        {
            single?.AddGainGold(gold);
            elite?.AddGainGold(gold);
            raid?.AddGainGold(gold);
            CountFinishGold(gold);
            if (PowerSaveMode.isOnPowerSave)
                PowerSaveMode.AddGainGold(gold);
        }

        foreach (var ether in GainsOf(costs, CurrencyType.Ether))
        {
            if (elite is { _gameEnd: true })
            {
                elite.AddGainEtherAtDungeonFinish(ether);
                elite.ShowDungeonResultCallback();
            }
            else
            {
                elite?.AddGainEther(ether);
            }
        }
    }
}
