using Shared;
using ZParam3;
using ZV.UI;
using static ZParam3.ZParamData_Ziv.ItemMainCategory;

namespace ZV.Scenarios;

/// <summary>Takes a sword through every kind of smithy work, then feeds and rerolls it.</summary>
public sealed class GrowEquipment : BagScenario
{
    private const string Grid = "wig_haveItemArea";
    private const string UniqueGrid = "wig_haveItemArea_Unique";

    private static readonly (string Piece, string Tab, string Blood)[] _immortalPieces =
    [
        ("Immortal Helm", "tabs0", "Immortal Armour Blood II"),
        ("Immortal Ring", "tabs2", "Immortal Accessory Blood I"),
    ];

    protected override void Play(Player player)
    {
        player.StartInField(_ID_Hero.H_Warrior);
        foreach (var held in Bag.haveAllItemList.Where(item => !item.IsEquipped()).ToList())
            Bag.UpdateItem(
                new()
                {
                    ItemIdx = held.Idx,
                    ZParamID = held.ZParamID,
                    ItemState = ItemState.Inven,
                }
            );
        var sword = Piece("Royal Greatsword");
        player.OpenFromMenu("buttonBlacksmith");
        player.Wait(1);
        Register(player, sword);
        Me.CurrencyContainer.SetCurrency(CurrencyType.Gold, 9_000_000, 0, 0);
        var gold = Holdings.Gold;
        player.Click("gobjBtnEnchant");
        player.WaitForText("You do not have enough materials.");
        Assert.Equal((0, gold), (sword.EnchantLV, Holdings.Gold));

        foreach (var row in Design.data_Item.Values.Where(row => row.Main == IC_Main_Material && row.MaxStack > 999))
        {
            if (row.SubCategory != (int)ZParamData_Ziv.ItemSubCategory.IC_Sub_LimitBreaker)
                Piece(Names.Item(row.ID), 200);
        }

        ClickItem(player, sword.Idx);
        Register(player, sword);
        player.Click("btnMax");
        Work(player, "enchant", "gobjBtnEnchant", "btnOK");
        Assert.True(sword.EnchantLV > 1 && Holdings.Gold < gold);

        var spare = Piece("Royal Greatsword");
        player.Click("workTabs1");
        Register(player, sword);
        Register(player, spare);
        Work(player, "break", "objRunButton", "Button_1", "button");
        Assert.Null(Bag.GetItemByIdx(spare.Idx));

        var breakers = Piece("Royal Weapon Limit Breaker", 3);
        sword.DBData.BreakCount = 0;
        Me.EventContainer.UpdateEventProbData(
            new() { EventType = ZParamData_Ziv.ProbControlType.ProbControlType_BreakItem_1 }
        );
        player.Click("workTabs0");
        player.Click("workTabs1");
        Register(player, sword);
        Register(player, breakers);
        Work(player, "breakers", "objRunButton", "Button_1", "button");
        Assert.Equal(1, Holdings.CountOf(breakers.ZParamID));

        (sword.DBData.BreakCount, sword.DBData.EnchantLevel) = (2, 12);
        player.Click("workTabs2");
        Register(player, sword);
        Work(player, "promote", "runButton", "button");
        Assert.Equal(6, sword.Data.Grade);

        var blood = Piece("Weapon Dragon Blood");
        player.Click("workTabs4");
        Register(player, sword, UniqueGrid);
        ClickItem(player, blood.Idx, UniqueGrid);
        player.Click("PotionDetailInfo_Have/actions7");
        Work(player, "unique", "objCraftButton", "Button_1", "configBtn");
        Assert.NotEmpty(sword.UniqueOptionSkillList);

        player.Click("workTabs0");
        foreach (var (name, tab, bloodName) in _immortalPieces)
        {
            var piece = Piece(name);
            var drop = Piece(bloodName);
            piece.DBData.EnchantLevel = 14;
            player.Click("workTabs4");
            player.Click($"{UniqueGrid}/{tab}");
            Register(player, piece, UniqueGrid);
            ClickItem(player, drop.Idx, UniqueGrid);
            player.Click("PotionDetailInfo_Have/actions7");
            Work(player, name.Replace(' ', '-'), "objCraftButton", "Button_1", "configBtn");
            Assert.True(piece.HasImmortalBlood);
            player.Click("workTabs0");
        }

        var giver = Piece("Immortal Greatsword");
        (giver.DBData.EnchantLevel, giver.DBData.SubGrade, giver.DBData.OptionSkillDataList) = (
            10,
            4,
            sword.UniqueOptionSkillList
        );
        var heir = Piece("Immortal Greatsword");
        player.Click("workTabs3");
        Register(player, giver);
        player.Click("Button_1");
        Register(player, heir);
        Work(
            player,
            "succession",
            "objRunButton",
            "buttonPreviewOK",
            "buttonSelectOK",
            "buttonConfirmOK",
            "buttonOK",
            "configBtn"
        );
        Assert.Equal((10, 4), (heir.EnchantLV, heir.SubGrade));

        var (elder, younger) = (Piece("Elder Dragonbone Helm"), Piece("Elder Dragonbone Helm"));
        elder.DBData.EnchantLevel = 5;
        player.Click("workTabs0");
        player.Click("workTabs3");
        player.Click($"{Grid}/tabs1");
        Register(player, elder);
        Register(player, younger);
        Work(player, "stats", "objRunButton", "buttonPreviewOK", "buttonOK");
        Assert.Equal(5, younger.EnchantLV);

        player.Click("workTabs5");
        player.Click($"{Grid}/tabs0");
        Register(player, heir);
        Work(player, "plus", "btnEnchant", "button");
        Assert.True(heir.ExtraLevel + heir.ExtraEnchantPoint > 0);

        var food = Piece("Dragonbone Greatsword");
        food.DBData.GrowthAttributeDataList = sword.GrowthAttributeDataList;
        player.OpenFromMenu("buttonEquipGrowth");
        player.Wait(1);
        Register(player, sword);
        Register(player, food);
        Work(player, "growth", "objRunButton", "objButtonOK", "Button_1");
        Assert.Equal(100, sword.GrowthAttributeDataList[0].GrowthExp);

        var seeds = Bag.haveAllItemList.First(item => Names.Item(item.ZParamID) == "Weapon Growth Seed");
        Register(player, sword);
        Register(player, seeds);
        Work(player, "seeds", "objRunButton", "objButtonOK", "Button_1");
        Assert.True(seeds.ItemStack < 200);

        player.Click("tab_objects1");
        Register(player, sword);
        player.Click("btnAllChange");
        Work(player, "reroll", "btnChangeRun", "buttonPreviewOK", "buttonOK");
        player.Click("btnSelectChange");
        Work(player, "reroll-one", "btnChangeRun", "lblStatName", "buttonPreviewOK", "buttonOK");
        Assert.True(sword.DBData is { AllChangeRandomOptionCurCount: 1, SelectChangeRandomOptionCurCount: 1 });
    }

    private static void Work(Player player, string name, params string[] buttons)
    {
        foreach (var button in buttons)
        {
            player.WaitUntil(() => player.CanClick(button));
            player.Wait(0.3f);
            if (button != "Button_1" || name == "growth")
                player.Shot($"{name}-{button}");
            player.Click(button);
        }

        player.Wait(0.5f);
    }

    private static void Register(Player player, Item item, string grid = Grid)
    {
        ClickItem(player, item.Idx, grid);
        player.Click(item.IsEquipment ? "ButtonRegister" : "PotionDetailInfo_Have/actions3");
    }

    private Item Piece(string name, int stack = 1) =>
        Bag.GetItemByIdx(
            Give(name, stack, record => record.SubGrade = (byte)ItemRow.Of(record.ZParamID)!.EquipmentSubGrade)
        )!;
}
