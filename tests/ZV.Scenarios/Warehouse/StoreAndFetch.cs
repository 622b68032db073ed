using ZV.UI;

namespace ZV.Scenarios;

/// <summary>Wears and pockets a delivery, which is then no longer offered, then stores and fetches at the village's storekeeper.</summary>
public sealed class StoreAndFetch : BagScenario
{
    private const string Mine = "bagSide/area";
    private const string Stored = "wareHouseSide/area";

    private static ItemContainer Warehouse => Holdings.Warehouse;

    protected override void Play(Player player)
    {
        player.StartInField();
        Options.SetOptionValue(GameOptionType.Option_Game_AutoEquip, 1);
        var (sword, potions) = (player.Record("Runed Greatsword"), player.Record("Healing Potion", 10));
        player.Receiver.Send_UpdateItemDataList([sword, potions]);
        player.Picture("offer");
        player.OpenFromMenu("buttonBag");
        player.Tap("objButtonAutoEquip");
        player.Press(Key.Escape);
        player.Picture("second-offer");
        player.Click("ButtonRegister");
        player.WaitUntil(() =>
            Bag.GetItemByIdx(sword.ItemIdx)!.IsEquipped() && Bag.GetItemByIdx(potions.ItemIdx)!.IsEquipped()
        );

        var spare = player.Receive("Iron Greatsword");
        var scrolls = player.Receive("Scroll of Might", 8);
        var ruby = player.Receive("Chipped Ruby");
        player.StandBefore("Keeper");
        player.Wait(4);
        player.Shot("keeper");
        player.Click("btnJobList0");
        player.Wait(2);

        ClickItem(player, sword.ItemIdx, Mine);
        Assert.Null(Warehouse.GetItemByIdx(sword.ItemIdx));
        ClickItem(player, spare, Mine);
        Assert.Null(Bag.GetItemByIdx(spare));
        ClickItem(player, spare, Stored, heldSeconds: 1.5f);
        player.Shot("stored");
        player.Click("ButtonOK");
        ClickItem(player, spare, Stored);
        Assert.NotNull(Bag.GetItemByIdx(spare));

        player.Click("bagSide/tabs4");
        ClickItem(player, scrolls, Mine);
        player.Shot("amount");
        player.ClickText("Max");
        player.ClickText("Confirm");
        player.WaitUntil(() => Warehouse.haveAllItemList.Exists(item => item.Name == "Scroll of Might"));

        player.Click("bagSide/tabs5");
        ClickItem(player, ruby, Mine);
        player.WaitUntil(() => Warehouse.GetHaveItemByState(Shared.ItemState.JewelWarehouse) == 1);
        player.Shot("jewels");
        player.Click("bagSide/tabs4");

        var room = Holdings.Of(CurrencyType.WarehouseSize);
        player.Click("wareHouseSide/buttonSlot");
        player.Confirm("more-room");
        Assert.True(Holdings.Of(CurrencyType.WarehouseSize) > room);
        player.Confirm();
        player.Shot("enlarged");
        player.Tap("stateTabs1", "account");
        player.Press(Key.Escape);
        player.Wait(2);

        CrossIntoOutlawLand(
            player,
            Bag.GetItemByIdx(potions.ItemIdx)!,
            Bag.GetItemByIdx(player.Receive("Outlaw Tonic", 5))!
        );
        OutliveLoan(player);
    }

    /// <summary>The bag has not been opened yet, so its pocket has never been drawn. Either land takes the other's potion off and gives its own back.</summary>
    private static void CrossIntoOutlawLand(Player player, Item potion, Item tonic)
    {
        var (homely, lawless) = (potion.Data.ItemMapFaction, tonic.Data.ItemMapFaction);
        Arrive(barred: potion, welcome: tonic);
        Logic.Items.EquipQuickSlotItem(tonic, ItemHelper.PotionSlot);
        player.Wait(1);
        Arrive(barred: tonic, welcome: potion);
        player.WaitUntil(potion.IsEquipped);
        Arrive(barred: potion, welcome: tonic);
        player.WaitUntil(tonic.IsEquipped);
        (potion.Data.ItemMapFaction, tonic.Data.ItemMapFaction) = (homely, lawless);

        void Arrive(Item barred, Item welcome)
        {
            (barred.Data.ItemMapFaction, welcome.Data.ItemMapFaction) = (lawless, homely);
            WorldScreen.QuickSlotBar!.SetDisableOutLawFieldItemButton();
            player.WaitUntil(() => !barred.IsEquipped() && player.Find("slotButtonList0/dismountTextrue") is null);
        }
    }

    private void OutliveLoan(Player player)
    {
        var row = Design.GetData_Item(player.Record("Worn Greatsword").ZParamID)!;
        row.PeriodOfUse = 1;
        var loan = player.Receive("Worn Greatsword", change: item => item.RemainTime = 3600);
        player.OpenFromMenu("buttonBag");
        ClickItem(player, loan);
        player.Shot("loan");
        player.Click("ItemDetailInfo_Have/ButtonEquip");
        player.WaitUntil(() => Bag.GetItemByIdx(loan)!.IsEquipped());
        Bag.GetItemByIdx(loan)!.GetPeridoInfo()!.PeriodEndTime = Time.LocalNow;
        player.WaitUntil(() => !Bag.GetItemByIdx(loan)!.IsEquipped());
        player.Press(Key.Escape);
        player.Wait(2);
        // The menu opens with the bag.
        player.Click("buttonMainMenu");
        player.Confirm("expired");
        Assert.True(Bag.GetItemByIdx(loan)!.GetPeridoInfo()!.DisplayedPopup);
        row.PeriodOfUse = 0;

        var link = player.Receive("Runed Helm");
        player.Click("tabs1");
        ClickItem(player, link);
        player.Click("sideButtons6");
        player.Confirm("link-channel");
        player.Shot("linked");
        Assert.True(player.Sees("Runed Helm"));
    }
}
