using Shared;

namespace ZV.Network;

// What a kill brings besides experience.
public sealed partial class GameSender_Internal
{
    private const int OutlawPointsOfABoss = 20;

    /// <summary>For what comes of itself, without a request to this sender.</summary>
    private static GameReceiver Receiver => Interface.receiver<GameReceiver>();

    /// <summary>Hands over what a monster drops, and the reward of the event that it may have been.</summary>
    internal static void GiveDrops(Monster monster)
    {
        var row = monster.getMonsterData();
        var lots = RewardsOf(row.RewardGroupID);
        foreach (var boss in Design.GetAllData_BossEventInfo().Values.Where(boss => boss.MonsterID == row.ID).Take(1))
            lots.AddRange(RewardsOf(boss.Reward));
        if (TerritoryPrize(row.ID) is > 0 and var prize)
            lots.Add(CostSets.Of((int)CostType.CT_Item, prize, 1));
        if (GameMode.Field.DropsNoItems(monster))
            lots.RemoveAll(lot => lot.Type == (int)CostType.CT_Item);
        var taken = lots.FindAll(lot =>
            lot.Type != (int)CostType.CT_Item || Bag.IsEnableContaining(lot.Param, lot.Amount)
        );
        if (lots.Count > 0 && Parcel.HandOver(taken, []) is { } parcel)
            Receiver.Send_DropItemDatasFromMonsterKill_ToMe(
                lots.ConvertAll(lot => Shown(lot, isFull: !taken.Contains(lot))),
                monster.UnitIdx,
                parcel.Items,
                parcel.Costs
            );
        if (ModeType == GameMode.Type.OutLawField)
        {
            var points = (MonsterType)row.Type >= MonsterType.MONSTER_BOSS ? OutlawPointsOfABoss : 1;
            TellOutlawPoints(Plus(CurrencyType.OutLawPoint, points), points);
        }
    }

    /// <summary>What the guild's territory shows for one of its bosses; 0 for anyone else.</summary>
    private static int TerritoryPrize(int monsterID)
    {
        var lair = AreaManager
            .Instance.getAreas<Area_GuildRaidBossSpawn>()
            .Find(area => (int)area.raidBossID == monsterID);
        return lair is null ? 0 : Logic.GuildTerritory.StageAt(lair.StageStep)?.Reward ?? 0;
    }

    /// <summary>The outlaws' land keeps a count of its own beside the purse.</summary>
    private static void TellOutlawPoints(int total, int change) =>
        Receiver.Send_OutlawField_OutlawPoint((uint)total, change);

    private static DropItemData Shown(CostSet lot, bool isFull) =>
        new()
        {
            IsFull = isFull,
            CostMainType = lot.Type,
            CostSubType = lot.Type == (int)CostType.CT_Item ? (byte)0 : (byte)lot.Param,
            Category = (byte)(Design.GetData_Item(lot.Param)?.MainCategory ?? 0),
            Grade = (byte)(Design.GetData_Item(lot.Param)?.Grade ?? 0),
        };
}
