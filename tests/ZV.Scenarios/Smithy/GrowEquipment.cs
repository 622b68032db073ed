using Shared;

namespace ZV.Scenarios;

/// <summary>Takes a sword through every kind of smithy work, then feeds and rerolls it.</summary>
public sealed class GrowEquipment : Scenario
{
    private const string Grid = "wig_haveItemArea";
    private const string UniqueGrid = "wig_haveItemArea_Unique";

    // With the ranks that promotion gives them.
    private static readonly (string Piece, EquipmentSubGrade Rank, string Tab, string Blood)[] _immortalPieces =
    [
        ("Immortal Helm", ESG_Plus, "tabs1", "Immortal Armour Blood II"),
        ("Immortal Ring", ESG_Trans, "tabs2", "Immortal Accessory Blood I"),
    ];

    private Item _sword = null!;

    protected override void Play(Player player)
    {
        player.StartInField();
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
        foreach (var held in Holdings.Bag.haveAllItemList.Where(item => !item.IsEquipped()).ToList())
            Holdings.Bag.UpdateItem(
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
        player.Register(heir);
        player.Work("plus", "btnEnchant", "button");
        Assert.True(heir.ExtraLevel + heir.ExtraEnchantPoint > 0);
    }

    private static void Craft(Player player, Item piece, Item blood, string name, string? tab = null)
    {
        player.Click("workTabs4");
        if (tab is not null)
            player.Click($"{UniqueGrid}/{tab}");
        player.Register(piece, UniqueGrid);
        player.ClickItem(blood.Idx, UniqueGrid);
        player.ClickText("Craft");
        player.Work(name, "objCraftButton", "Button_1", "configBtn");
        player.Click("workTabs0");
    }

    private static Item Piece(Player player, string name, int stack = 1) =>
        Holdings.Bag.GetItemByIdx(
            player.Receive(
                name,
                stack,
                record => record.SubGrade = (byte)Design.GetData_Item(record.ZParamID)!.EquipmentSubGrade
            )
        )!;

    private static void CraftImmortals(Player player)
    {
        foreach (var (name, rank, tab, blood) in _immortalPieces)
        {
            var piece = Piece(player, name);
            (piece.DBData.EnchantLevel, piece.DBData.SubGrade) = (14, (byte)rank);
            Craft(player, piece, Piece(player, blood), name.Replace(' ', '-'), tab);
            Assert.True(piece.HasImmortalBlood);
        }
        KeepBlood(player, Holdings.Bag.haveAllItemList.First(item => item.Name == "Immortal Helm"));
        ReadBlood(player, Holdings.Bag.haveAllItemList.First(item => item.Name == "Immortal Ring"));
    }

    private static void ReadBlood(Player player, Item ring)
    {
        player.Click("workTabs3");
        player.Click($"{Grid}/tabs2");
        player.Register(ring);
        player.Confirm();
        player.Register(Piece(player, "Immortal Ring"));
        player.Click("objRunButton");
        player.Click("buttonPreviewOK");
        player.WaitForText("more damage as Fire");
        player.Click("buttonSelectCancel");
        player.Click($"{Grid}/tabs0");
        player.Click("workTabs0");
    }

    private static void KeepBlood(Player player, Item helm)
    {
        (helm.DBData.BreakCount, helm.DBData.EnchantLevel) = (2, 18);
        player.Click("workTabs2");
        player.Click($"{Grid}/tabs1");
        player.Register(helm);
        player.Click("runButton");
        player.WaitForText("removes its unique bonuses");
        player.GoBack();
        Assert.True(helm.HasImmortalBlood);
        player.Click($"{Grid}/tabs0");
        player.Click("workTabs0");
    }

    private static void InheritStats(Player player)
    {
        var (elder, younger) = (Piece(player, "Elder Dragonbone Helm"), Piece(player, "Elder Dragonbone Helm"));
        elder.DBData.EnchantLevel = 5;
        player.Click("workTabs0");
        player.Click("workTabs3");
        player.Click($"{Grid}/tabs1");
        player.Register(elder);
        player.Register(younger);
        player.Work("stats", "objRunButton", "buttonPreviewOK", "buttonOK");
        Assert.Equal(5, younger.EnchantLV);
    }

    private void BeRefusedWithoutStones(Player player)
    {
        player.Register(_sword);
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
        player.ClickItem(_sword.Idx);
        player.Register(_sword);
        player.Click("btnMax");
        player.Work("enchant", "gobjBtnEnchant", "btnOK");
        Assert.True(_sword.EnchantLV > 1 && Holdings.Gold < gold);
    }

    private void BreakWithASpare(Player player)
    {
        var spare = Piece(player, "Royal Greatsword");
        player.Click("workTabs1");
        player.Register(_sword);
        player.Register(spare);
        player.Work("break", "objRunButton", "Button_1", "button");
        Assert.Null(Holdings.Bag.GetItemByIdx(spare.Idx));
    }

    private void BreakWithBreakers(Player player)
    {
        var breakers = Piece(player, "Royal Weapon Limit Breaker", 3);
        _sword.DBData.BreakCount = 0;
        Me.EventContainer.UpdateEventProbData(new() { EventType = ProbControlType.ProbControlType_BreakItem_1 });
        player.Click("workTabs0");
        player.Click("workTabs1");
        player.Register(_sword);
        player.Register(breakers);
        player.Work("breakers", "objRunButton", "Button_1", "button");
        Assert.Equal(1, Holdings.CountOf(breakers.ZParamID));
    }

    private void Promote(Player player)
    {
        (_sword.DBData.BreakCount, _sword.DBData.EnchantLevel) = (2, 12);
        player.Click("workTabs2");
        player.Register(_sword);
        player.Work("promote", "runButton", "button");
        Assert.Equal(6, _sword.Data.Grade);
    }

    private void CraftUnique(Player player)
    {
        Craft(player, _sword, Piece(player, "Weapon Dragon Blood"), "unique");
        Assert.NotEmpty(_sword.UniqueOptionSkillList);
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
        player.Register(giver);
        player.Confirm();
        player.Register(heir);
        player.Work("succession", "objRunButton", "buttonPreviewOK");
        player.DoubleClick("buttonSelectOK");
        player.Work("succession", "buttonConfirmOK", "buttonOK", "configBtn");
        Assert.Equal((10, 4), (heir.EnchantLV, heir.SubGrade));
        return heir;
    }

    private void Feed(Player player)
    {
        player.OpenFromMenu("buttonEquipGrowth");
        player.Wait(1);
        player.Register(_sword);
        var food = Piece(player, "Dragonbone Greatsword");
        food.DBData.GrowthAttributeDataList = _sword.GrowthAttributeDataList;
        food.SetLock(true);
        player.Register(food);
        player.WaitForText("Locked items cannot be selected.");
        food.SetLock(false);
        var gold = CostSets.Of(CurrencyType.Gold, Holdings.Gold);
        player.SetFunds(CurrencyType.Gold, 0);
        player.Register(food);
        player.Receiver.Send_UpdateCostDataList(0, [new() { CostSet = gold }]);
        player.Work("growth", "objRunButton", "objButtonOK", "Button_1");
        Assert.Equal(100, _sword.GrowthAttributeDataList[0].GrowthExp);

        var seeds = BagSteps.Owned("Weapon Growth Seed");
        player.Register(_sword);
        player.Register(seeds);
        player.Work("seeds", "objRunButton", "objButtonOK", "Button_1");
        Assert.True(seeds.ItemStack < 200);

        player.Register(_sword);
        player.Register(seeds);
        player.Click("objRunButton");
        player.Click("objButtonOK");
        player.Wait(0.3f);
        player.Click("objRunButton");
        player.Wait(4);
        player.Click("Button_1");
        player.Wait(0.5f);
        Assert.False(player.CanClick("objButtonOK"));
    }

    private void Reroll(Player player)
    {
        player.Click("tab_objects1");
        var gold = Holdings.Gold;
        player.SetFunds(CurrencyType.Gold, 0);
        player.Register(_sword);
        player.Click("btnAllChange");
        player.EarnGold(gold);
        player.Work("reroll", "btnChangeRun", "buttonPreviewOK", "buttonOK");
        player.Click("btnSelectChange");
        player.Work("reroll-one", "btnChangeRun", "lblStatName", "buttonPreviewOK", "buttonOK");
        Assert.True(_sword.DBData is { AllChangeRandomOptionCurCount: 1, SelectChangeRandomOptionCurCount: 1 });
    }
}
