using ZV.Network;

namespace ZV.Tests;

public sealed class OfflineDropTests : UnitTest
{
    [Theory]
    [InlineData(50, "Equip_Warrior_set01_head02")]
    [InlineData(0, null)]
    public void AFoeLeavesGoldAndWhatSuitsItsSlayerAndFitsTheBag(int bagSize, string? expected)
    {
        UseDesign(
            """
            Monster:
              - { ID: Dummy_Hoarder, BaseModel: Dummy, Scale: 1.0, Radius: 0.5, Level: 1, BaseStatID: BS_Monster_Normal, Type: MONSTER_NORMAL, AIDataID: AI_Melee, RewardGroupID: 9990 }
            RewardGroupInfo:
              - defaults: { Group: 9990, Type: RewardType_Each }
              - { RewardType: CT_Gold, RewardMin: 7, RewardMax: 7, WarriorProp: 100% }
              - { RewardType: CT_Item, RewardParam: Equip_Warrior_set01_head02, RewardMin: 1, RewardMax: 1, WarriorProp: 100% }
              - { RewardType: CT_Item, RewardParam: Equip_Mage_set01_head02, RewardMin: 1, RewardMax: 1, MageProp: 100% }
            """
        );
        AreaManager._createSingleton();
        Main.PlayWithoutServer = true;
        Interface.setup();
        Logic.Items.prepare();
        Give(CurrencyType.Gold, 5);
        Give(CurrencyType.InventorySize, bagSize);

        GameSender_Internal.GiveDrops(SpawnMonster("Dummy_Hoarder", At(0, 3)));

        Assert.Equal(12, Holdings.Gold);
        Assert.Equal(
            expected is null ? [] : [Id(expected)],
            Holdings.Bag.haveAllItemList.Select(item => item.ZParamID)
        );
    }
}
