/*
 * Plays the smithy's work tab by tab, then the growth window. Items are put straight into the bag
 * by Give, placed on the bench by Register, and each job is confirmed button by button through
 * Work. One sword is carried through most of the steps, and its state is set by hand where a step
 * needs more than the earlier ones gave it. Its options later pass to a giver and its growth
 * attributes to the food, so the order of the steps matters.
 */
using Shared;
using ZParam3;
using ZV.UI;
using static ZParam3.ZParamData_Ziv.ItemMainCategory;

namespace ZV.Scenarios;

/// <summary>Takes a sword through every kind of smithy work, then feeds and rerolls it.</summary>
public sealed class GrowEquipment : Scenario
{
    private const string Grid = "wig_haveItemArea";
    /// <summary>
    /// The index last given out. Give counts up before use, so the first item gets 900,001.
    /// </summary>
    private long _nextIdx = 900_000;

    private static ItemContainer Bag => Account.Instance.ItemContainer;

    protected override void Play(Player player)
    {
        player.StartInField(_ID_Hero.H_Warrior);
        // Updates everything not worn with an entry that has no stack count, to begin without the
        // sample hero's materials. The list is copied first because the updates may change the one
        // being read.
        foreach (var held in Bag.haveAllItemList.Where(item => !item.IsEquipped()).ToList())
            Bag.UpdateItem(
                new()
                {
                    ItemIdx = held.Idx,
                    ZParamID = held.ZParamID,
                    ItemState = ItemState.Inven,
                }
            );
        var sword = Give("Royal Greatsword");
        WorldScreen.Menu!.OnTouchBlacksmith();
        player.Wait(1);
        Register(player, sword);
        int gold = Holdings.Gold;
        player.Click("gobjBtnEnchant");
        player.WaitForText("You do not have enough materials.");
        // The first attempt has to be refused for want of materials, with neither level nor gold
        // touched.
        Assert.Equal((0, gold), (sword.EnchantLV, Holdings.Gold));

        // Hands out 200 of every main material that stacks beyond 999, instead of naming the ones
        // this sword needs.
        foreach (
            var row in ZParam.Instance.data_Item.Values.Where(row => row.Main == IC_Main_Material && row.MaxStack > 999)
        )
            Give(Formats.ItemName(row.ID), 200);
        ClickItem(player, sword);
        Register(player, sword);
        player.Click("btnMax");
        Work(player, "enchant", "gobjBtnEnchant", "btnOK");
        // Filling up with btnMax lets a single run gain more than one level.
        Assert.True(sword.EnchantLV > 1 && Holdings.Gold < gold);

        var spare = Give("Royal Greatsword");
        player.Click("workTabs1");
        Register(player, sword);
        Register(player, spare);
        Work(player, "break", "objRunButton", "Button_1", "button");
        // The spare is used up by the limit break and must be gone from the bag.
        Assert.Null(Bag.GetItemByIdx(spare.Idx));

        (sword.DBData.BreakCount, sword.DBData.EnchantLevel) = (2, 12);
        // Break count 2 and level 12 have just been written into the sword directly, so that
        // promotion can follow at once.
        player.Click("workTabs2");
        Register(player, sword);
        Work(player, "promote", "runButton", "button");
        Assert.Equal(6, sword.Data.Grade);

        var blood = Give("Weapon Dragon Blood");
        player.Click("workTabs4");
        // This tab lists its items under a grid of its own, so the name has to be passed along.
        Register(player, sword, "wig_haveItemArea_Unique");
        ClickItem(player, blood, "wig_haveItemArea_Unique");
        player.Click("PotionDetailInfo_Have/actions7");
        Work(player, "unique", "objCraftButton", "Button_1", "configBtn");
        // The succession below depends on this, since the giver gets its options from here.
        Assert.NotEmpty(sword.UniqueOptionSkillList);

        var giver = Give("Immortal Greatsword");
        (giver.DBData.EnchantLevel, giver.DBData.SubGrade, giver.DBData.OptionSkillDataList) = (
            10,
            4,
            sword.UniqueOptionSkillList
        );
        // The heir is made plain. The giver's level 10 and subgrade 4, set above, are what it must
        // show afterwards.
        var heir = Give("Immortal Greatsword");
        player.Click("workTabs3");
        Register(player, giver);
        // Button_1 has to be answered after the giver is placed and before the heir can be.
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

        player.Click("workTabs5");
        Register(player, heir);
        Work(player, "plus", "btnEnchant", "button");
        // The gain may show as a whole level or only as points towards one, so either counts.
        Assert.True(heir.ExtraLevel + heir.ExtraEnchantPoint > 0);

        // The food shares the sword's own list of growth attributes, so the two match.
        var food = Give("Dragonbone Greatsword");
        food.DBData.GrowthAttributeDataList = sword.GrowthAttributeDataList;
        WorldScreen.Menu.OnTouchEquipGrowth();
        player.Wait(1);
        Register(player, sword);
        Register(player, food);
        Work(player, "growth", "objRunButton", "objButtonOK", "Button_1");
        Assert.Equal(100, sword.GrowthAttributeDataList[0].GrowthExp);

        player.Click("tab_objects1");
        Register(player, sword);
        player.Click("btnAllChange");
        Work(player, "reroll", "btnChangeRun", "buttonPreviewOK", "buttonOK");
        player.Click("btnSelectChange");
        Work(player, "reroll-one", "btnChangeRun", "lblStatName", "buttonPreviewOK", "buttonOK");
        // One run of each kind of reroll must have been counted, and no more.
        Assert.True(sword.DBData is { AllChangeRandomOptionCurCount: 1, SelectChangeRandomOptionCurCount: 1 });
    }

    /// <summary>
    /// Presses the buttons in the order given, each once it can be clicked, and takes a picture
    /// before the press, such as "enchant-btnOK". Button_1 goes without a picture except in
    /// "growth".
    /// </summary>
    private static void Work(Player player, string name, params string[] buttons)
    {
        foreach (string button in buttons)
        {
            player.WaitUntil(() => player.CanClick(button));
            player.Wait(0.3f);
            if (button != "Button_1" || name == "growth")
                player.Shot($"{name}-{button}");
            player.Click(button);
        }

        player.Wait(0.5f);
    }

    /// <summary>
    /// Selects the item first, since ButtonRegister acts on the selection.
    /// </summary>
    private static void Register(Player player, Item item, string grid = Grid)
    {
        ClickItem(player, item, grid);
        player.Click("ButtonRegister");
    }

    private static void ClickItem(Player player, Item item, string grid = Grid)
    {
        player.Wait(0.5f);
        var slot = player.Find(grid)!.GetComponent<WigHaveItemArea>()!.GetItemSlot(item.Idx)!;
        player.ClickAt(Manager.Instance.UICamera.WorldToScreenPoint(slot.Transform.Position).XY);
    }

    /// <summary>
    /// Finds the row by its displayed name and throws if no row bears it. The item is read back
    /// from the bag, so that callers watch the one that the windows change.
    /// </summary>
    private Item Give(string name, int stack = 1)
    {
        var row = ZParam.Instance.data_Item.Values.First(row => Formats.ItemName(row.ID) == name);
        Bag.AddItem(
            new Item(
                new()
                {
                    ItemIdx = ++_nextIdx,
                    ZParamID = row.ID,
                    ItemStack = stack,
                    SubGrade = (byte)row.EquipmentSubGrade,
                    ItemState = ItemState.Inven,
                }
            )
        );
        return Bag.GetItemByIdx(_nextIdx)!;
    }
}
