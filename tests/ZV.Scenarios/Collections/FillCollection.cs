/*
 * Completes three entries of the collection book in three ways: one with diamonds, one with a
 * stack of materials, and one with a piece of armour that has a socket. Along the way it checks
 * what the book lists, its progress figures and the gain in power. RegisterArmour comes last and
 * starts from the book's main page, to which Play has returned.
 */
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>Entries of the collection book are filled with diamonds, materials and a piece of armour.</summary>
public sealed class FillCollection : Scenario
{
    private const int EarringEntry = 112;
    private const int ArmourEntry = 108;
    private const int EssenceEntry = 126;

    protected override void Play(Player player)
    {
        player.StartInField(_ID_Hero.H_Assassin);
        // The name comes from what the entry demands, so the scenario follows the table if the
        // item changes.
        var essence = Names.Item(Design.GetData_CollectionInfo(EssenceEntry)!.Demand_ItemID);
        var held = player.Receive(essence, 40);
        player.OpenFromMenu("buttonDogam");
        player.Tap("slots0", "weapons");
        // The hero is an assassin, so the book must show her daggers and leave out another class's
        // sword.
        Assert.True(player.Sees("Iron Daggers") && !player.Sees("Iron Greatsword"));
        player.ClickText("Accessories");
        player.ClickText("Iron Earring");
        player.Picture("group");
        Assert.True(!player.CanClick("BtnRegister"));
        // The button of the group's first entry, below the one for the whole group.
        player.ClickAt(player.PointOf("BtnDia") + new Vector2(0, -118));
        player.Confirm("diamonds");
        player.Confirm();
        // Reads the account's own state, so the purchase is proven apart from what the window
        // shows.
        Assert.True(Me.CollectionContainer.IsSingleOrSubComplete(EarringEntry));
        player.Tap("objBackButton");
        player.Tap("slots2");
        player.Tap("BtnRegister");
        player.ClickAt(player.SlotOf("wig_have_item", held));
        player.Tap("btnMax", "register");
        // Taken before the entry is completed, for the comparison further down.
        var power = MainHero.Power;

        // More of it arrives, which is listed and leaves the choice as it is.
        var more = player.Receive(essence, 5);
        player.Wait(0.5f);
        player.SlotOf("wig_have_item", more);
        // The mark must still be there after the second stack has arrived, or the confirmation
        // below would have nothing chosen.
        Assert.NotNull(player.Find("wig_have_item/obj_select"));
        player.Tap("BtnConfirm");
        player.Confirm("complete");
        // The 40 received at the start cover the 30 that the entry takes, and completing it must
        // raise the hero's power.
        Assert.True(player.Sees("30/30") && MainHero.Power > power);
        player.Tap("objBackButton", "book");
        Assert.True(player.Sees("1 / 4"));
        player.Tap("helpSlots2");
        Assert.True(player.Sees("(40/100)") && player.Sees("(0.00%/3.00%)"));
        player.Confirm("rewards");
        MessageBoxScrollCollectionProgress.ShowFor(Design.GetData_CollectionInfo(118)!.Demand_ItemID);
        player.Picture("progress");
        player.Tap("btn");
        player.WaitForText("Enchant Stones");
        player.Tap("objBackButton");
        RegisterArmour(player);
    }

    private static void RegisterArmour(Player player)
    {
        var piece = Design.GetData_CollectionInfo(ArmourEntry)!.Demand_ItemID;
        // The piece is given a socket on purpose: registering such a piece must first bring up the
        // warning confirmed below.
        var armour = player.Receive(piece, change: item => item.JewelLinkList = [new() { Socket = 1, SocketType = 1 }]);
        player.Tap("slots0");
        player.ClickText("Armour");
        player.Tap("BtnRegister");
        player.ClickAt(player.SlotOf("wig_have_item", armour));
        player.Picture("armour");
        player.Press(Key.Enter);
        player.Tap("BtnConfirm");
        player.Confirm("socket-warning");
        // Checked only after the warning has been accepted, as that is what completes the entry.
        Assert.True(Me.CollectionContainer.IsSingleOrSubComplete(ArmourEntry));
    }
}
