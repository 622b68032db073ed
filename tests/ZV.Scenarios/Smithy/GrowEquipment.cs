using Shared;
using static ZParam3.ZParamData_Ziv.ItemMainCategory;
using static ZParam3.ZParamData_Ziv.ItemSubCategory;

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

    private Item _sword = null!;

    protected override void Play(Player player)
    {
        player.StartInField(_ID_Hero.H_Warrior);
        EmptyBag();
        _sword = Piece(player, "Royal Greatsword");
        player.OpenFromMenu("buttonBlacksmith");
        player.Wait(1);

        BeRefusedWithoutStones(player);
        Enchant(player);
        BreakWithASpare(player);
        BreakWithBreakers(player);
        Promote(player);
        CraftUnique(player);
        CraftImmortals(player);
        var heir = Inherit(player);
        InheritStats(player);
        EnchantBeyond(player, heir);
        Feed(player);
        Reroll(player);
    }

    private static void EmptyBag()
    {
        foreach (var held in Bag.haveAllItemList.Where(item => !item.IsEquipped()).ToList())
            Bag.UpdateItem(
                new()
                {
                    ItemIdx = held.Idx,
                    ZParamID = held.ZParamID,
                    ItemState = ItemState.Inven,
                }
            );
    }

    private static void EnchantBeyond(Player player, Item heir)
    {
        player.Click("workTabs5");
        player.Click($"{Grid}/tabs0");
        Register(player, heir);
        Work(player, "plus", "btnEnchant", "button");
        Assert.True(heir.ExtraLevel + heir.ExtraEnchantPoint > 0);
    }

    private static void Craft(Player player, Item piece, Item blood, string name, string? tab = null)
    {
        player.Click("workTabs4");
        if (tab is not null)
            player.Click($"{UniqueGrid}/{tab}");
        Register(player, piece, UniqueGrid);
        ClickItem(player, blood.Idx, UniqueGrid);
        player.Click("PotionDetailInfo_Have/actions7");
        Work(player, name, "objCraftButton", "Button_1", "configBtn");
        player.Click("workTabs0");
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

    private static Item Piece(Player player, string name, int stack = 1) =>
        Bag.GetItemByIdx(
            player.Receive(
                name,
                stack,
                record => record.SubGrade = (byte)Design.GetData_Item(record.ZParamID)!.EquipmentSubGrade
            )
        )!;

    private void BeRefusedWithoutStones(Player player)
    {
        Register(player, _sword);
        player.SetFunds(CurrencyType.Gold, 9_000_000);
        var gold = Holdings.Gold;
        player.Click("gobjBtnEnchant");
        player.WaitForText("You do not have enough materials.");
        Assert.Equal((0, gold), (_sword.EnchantLV, Holdings.Gold));
    }

    private void Enchant(Player player)
    {
        foreach (
            var row in Design.GetAllData_Item().Values.Where(row => row.Main == IC_Main_Material && row.MaxStack > 999)
        )
        {
            if (row.Sub != IC_Sub_LimitBreaker)
                Piece(player, Names.Item(row.ID), 200);
        }

        var gold = Holdings.Gold;
        ClickItem(player, _sword.Idx);
        Register(player, _sword);
        player.Click("btnMax");
        Work(player, "enchant", "gobjBtnEnchant", "btnOK");
        Assert.True(_sword.EnchantLV > 1 && Holdings.Gold < gold);
    }

    private void BreakWithASpare(Player player)
    {
        var spare = Piece(player, "Royal Greatsword");
        player.Click("workTabs1");
        Register(player, _sword);
        Register(player, spare);
        Work(player, "break", "objRunButton", "Button_1", "button");
        Assert.Null(Bag.GetItemByIdx(spare.Idx));
    }

    private void BreakWithBreakers(Player player)
    {
        var breakers = Piece(player, "Royal Weapon Limit Breaker", 3);
        _sword.DBData.BreakCount = 0;
        Me.EventContainer.UpdateEventProbData(new() { EventType = ProbControlType.ProbControlType_BreakItem_1 });
        player.Click("workTabs0");
        player.Click("workTabs1");
        Register(player, _sword);
        Register(player, breakers);
        Work(player, "breakers", "objRunButton", "Button_1", "button");
        Assert.Equal(1, Holdings.CountOf(breakers.ZParamID));
    }

    private void Promote(Player player)
    {
        (_sword.DBData.BreakCount, _sword.DBData.EnchantLevel) = (2, 12);
        player.Click("workTabs2");
        Register(player, _sword);
        Work(player, "promote", "runButton", "button");
        Assert.Equal(6, _sword.Data.Grade);
    }

    private void CraftUnique(Player player)
    {
        Craft(player, _sword, Piece(player, "Weapon Dragon Blood"), "unique");
        Assert.NotEmpty(_sword.UniqueOptionSkillList);
    }

    private void CraftImmortals(Player player)
    {
        foreach (var (name, tab, blood) in _immortalPieces)
        {
            var piece = Piece(player, name);
            piece.DBData.EnchantLevel = 14;
            Craft(player, piece, Piece(player, blood), name.Replace(' ', '-'), tab);
            Assert.True(piece.HasImmortalBlood);
        }
    }

    /// <summary>Hands a grown sword's levels down to a new one, which is returned.</summary>
    private Item Inherit(Player player)
    {
        var giver = Piece(player, "Immortal Greatsword");
        giver.DBData.EnchantLevel = 10;
        giver.DBData.SubGrade = 4;
        giver.DBData.OptionSkillDataList = _sword.UniqueOptionSkillList;
        var heir = Piece(player, "Immortal Greatsword");
        player.Click("workTabs3");
        Register(player, giver);
        player.Confirm();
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
        return heir;
    }

    private void InheritStats(Player player)
    {
        var (elder, younger) = (Piece(player, "Elder Dragonbone Helm"), Piece(player, "Elder Dragonbone Helm"));
        elder.DBData.EnchantLevel = 5;
        player.Click("workTabs0");
        player.Click("workTabs3");
        player.Click($"{Grid}/tabs1");
        Register(player, elder);
        Register(player, younger);
        Work(player, "stats", "objRunButton", "buttonPreviewOK", "buttonOK");
        Assert.Equal(5, younger.EnchantLV);
    }

    private void Feed(Player player)
    {
        player.OpenFromMenu("buttonEquipGrowth");
        player.Wait(1);
        Register(player, _sword);
        var food = Piece(player, "Dragonbone Greatsword");
        food.DBData.GrowthAttributeDataList = _sword.GrowthAttributeDataList;
        Register(player, food);
        Work(player, "growth", "objRunButton", "objButtonOK", "Button_1");
        Assert.Equal(100, _sword.GrowthAttributeDataList[0].GrowthExp);

        var seeds = Bag.haveAllItemList.First(item => Names.Item(item.ZParamID) == "Weapon Growth Seed");
        Register(player, _sword);
        Register(player, seeds);
        Work(player, "seeds", "objRunButton", "objButtonOK", "Button_1");
        Assert.True(seeds.ItemStack < 200);
    }

    private void Reroll(Player player)
    {
        player.Click("tab_objects1");
        Register(player, _sword);
        player.Click("btnAllChange");
        Work(player, "reroll", "btnChangeRun", "buttonPreviewOK", "buttonOK");
        player.Click("btnSelectChange");
        Work(player, "reroll-one", "btnChangeRun", "lblStatName", "buttonPreviewOK", "buttonOK");
        Assert.True(_sword.DBData is { AllChangeRandomOptionCurCount: 1, SelectChangeRandomOptionCurCount: 1 });
    }
}
