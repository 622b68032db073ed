using ZV.UI;

namespace ZV.Scenarios;

/// <summary>
/// Wears and pockets a delivery, which is then no longer offered, then stores and fetches at the village's storekeeper.
/// </summary>
public sealed class StoreAndFetch : Scenario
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
        player.GoBack();
        player.Picture("second-offer");
        player.Click("ButtonRegister");
        player.WaitUntil(() =>
            Holdings.Bag.GetItemByIdx(sword.ItemIdx)!.IsEquipped()
            && Holdings.Bag.GetItemByIdx(potions.ItemIdx)!.IsEquipped()
        );

        var spare = player.Receive("Iron Greatsword");
        var scrolls = player.Receive("Scroll of Might", 8);
        var ruby = player.Receive("Chipped Ruby");
        player.StandBefore("Keeper");
        player.Wait(4);
        player.Shot("keeper");
        player.Click("btnJobList0");
        player.Wait(2);

        player.ClickItem(sword.ItemIdx, Mine);
        Assert.Null(Warehouse.GetItemByIdx(sword.ItemIdx));
        player.ClickItem(spare, Mine);
        Assert.Null(Holdings.Bag.GetItemByIdx(spare));
        player.ClickItem(spare, Stored, heldSeconds: 1.5f);
        player.Shot("stored");
        player.Click("ButtonOK");
        player.ClickItem(spare, Stored);
        Assert.NotNull(Holdings.Bag.GetItemByIdx(spare));

        player.Click("bagSide/tabs4");
        player.ClickItem(scrolls, Mine);
        player.Shot("amount");
        player.ClickText("Max");
        player.ClickText("Confirm");
        player.WaitUntil(() => Warehouse.haveAllItemList.Exists(item => item.Name == "Scroll of Might"));

        player.Click("bagSide/tabs5");
        player.ClickItem(ruby, Mine);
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
        player.GoBack();

        CrossIntoOutlawLand(
            player,
            Holdings.Bag.GetItemByIdx(potions.ItemIdx)!,
            Holdings.Bag.GetItemByIdx(player.Receive("Outlaw Tonic", 5))!
        );
        OutliveLoan(player);
        OutliveLoanAmongHeroes(player);
        OutgrowOffer(player, Holdings.Bag.GetItemByIdx(sword.ItemIdx)!);
    }

    /// <summary>
    /// The bag has not been opened yet, so its pocket has never been drawn. Either land takes the other's potion off
    /// and gives its own back.
    /// </summary>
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

    private static void OutliveLoan(Player player)
    {
        var row = Design.GetData_Item(player.Record("Worn Greatsword").ZParamID)!;
        row.PeriodOfUse = 1;
        var loan = player.Receive("Worn Greatsword", change: item => item.RemainTime = 3600);
        player.OpenFromMenu("buttonBag");
        player.ClickItem(loan);
        player.Shot("loan");
        player.Click("ItemDetailInfo_Have/ButtonEquip");
        player.WaitUntil(() => Holdings.Bag.GetItemByIdx(loan)!.IsEquipped());
        Holdings.Bag.GetItemByIdx(loan)!.GetPeridoInfo()!.PeriodEndTime = Time.LocalNow;
        player.WaitUntil(() => !Holdings.Bag.GetItemByIdx(loan)!.IsEquipped());
        player.GoBack();
        // The menu opens with the bag.
        player.Click("buttonMainMenu");
        player.Picture("expired", "Item Expired");
        player.GoBack();
        Assert.True(Holdings.Bag.GetItemByIdx(loan)!.GetPeridoInfo()!.DisplayedPopup);
        row.PeriodOfUse = 0;

        var link = player.Receive("Runed Helm");
        player.Click("tabs1");
        player.ClickItem(link);
        player.Click("sideButtons6");
        player.Confirm("link-channel");
        player.Shot("linked");
        Assert.True(player.Sees("Runed Helm"));
    }

    private static void OutliveLoanAmongHeroes(Player player)
    {
        var loan = player.Receive("Lantern Ring", change: ring => ring.RemainTime = 3600);
        Logic.Items.RequestEquipItem(Holdings.Bag.GetItemByIdx(loan));
        player.CloseAll();
        Assert.True(Holdings.Bag.GetItemByIdx(loan)!.IsEquipped());
        player.LeaveWorld();
        player.Host.StartDate += TimeSpan.FromHours(2);
        player.EnterWorld();
        player.WaitUntil(() => !Holdings.Bag.GetItemByIdx(loan)!.IsEquipped());
    }

    /// <summary>A spare is offered until the smith has made the worn sword better.</summary>
    private static void OutgrowOffer(Player player, Item sword)
    {
        player.Click("buttonMainMenu");
        player.Confirm();
        Logic.Items.RequestEquipItem(sword);
        player.WaitUntil(sword.IsEquipped);
        player.Receive("Fine Weapon Stone", 50);
        var spare = player.Record("Runed Greatsword");
        spare.EnchantLevel = 1;
        player.Receiver.Send_UpdateItemDataList([spare]);
        player.WaitUntil(() => WorldScreen.Popup<ImmediatlyEquipUse>() is not null);
        player.OpenFromMenu("buttonBlacksmith");
        player.Register(sword);
        player.Click("btnMax");
        player.Work("outgrown", "gobjBtnEnchant", "btnOK");
        player.GoBack();
        Assert.True(sword.EnchantLV > 1 && WorldScreen.Popup<ImmediatlyEquipUse>() == null);
    }
}
