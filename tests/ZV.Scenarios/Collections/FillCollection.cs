namespace ZV.Scenarios;

/// <summary>Entries of the collection book are filled with diamonds, materials and a piece of armour.</summary>
public sealed class FillCollection : BelongingScenario
{
    private const int SwordEntry = 102;
    private const int ArmourEntry = 107;
    private const int EssenceEntry = 126;

    protected override void Play(Player player)
    {
        player.StartInField();
        var essence = Names.Item(Design.GetData_CollectionInfo(EssenceEntry)!.Demand_ItemID);
        var held = Give(essence, 40);
        player.OpenFromMenu("buttonDogam");
        Press(player, "slots0", "weapons");
        player.ClickText("Iron Greatsword");
        player.Wait(1);
        player.Shot("group");
        Assert.True(!player.CanClick("BtnRegister"));
        // The button of the group's first entry, below the one for the whole group.
        player.ClickAt(player.PointOf("BtnDia") + new Vector2(0, -118));
        Confirm(player, "diamonds");
        Confirm(player);
        Assert.True(Me.CollectionContainer.IsSingleOrSubComplete(SwordEntry));
        Press(player, "objBackButton");
        Press(player, "slots2");
        Press(player, "BtnRegister");
        player.ClickAt(SlotOf(player, "wig_have_item", held));
        Press(player, "btnMax", "register");
        var power = MainHero.Power;

        // More of it arrives, which is listed and leaves the choice as it is.
        var more = Give(essence, 5);
        player.Wait(0.5f);
        SlotOf(player, "wig_have_item", more);
        Press(player, "BtnConfirm");
        Confirm(player, "complete");
        Assert.True(player.Sees("30/30") && MainHero.Power > power);
        Press(player, "objBackButton", "book");
        Assert.True(player.Sees("1 / 4"));
        Press(player, "helpSlots2");
        Assert.True(player.Sees("(40/100)"));
        Confirm(player, "rewards");
        UI.MessageBoxScrollCollectionProgress.ShowFor(Design.GetData_CollectionInfo(118)!.Demand_ItemID);
        player.Wait(1);
        player.Shot("progress");
        Press(player, "btn");
        player.WaitForText("Enchant Stones");
        Press(player, "objBackButton");
        RegisterArmour(player);
    }

    private void RegisterArmour(Player player)
    {
        var name = Names.Item(Design.GetData_CollectionInfo(ArmourEntry)!.Demand_ItemID);
        var armour = Give(name, change: item => item.JewelLinkList = [new() { Socket = 1, SocketType = 1 }]);
        Press(player, "slots0");
        player.ClickText("Armour");
        player.ClickText(name);
        Press(player, "BtnRegister");
        player.ClickAt(SlotOf(player, "wig_have_item", armour));
        player.Wait(1);
        player.Shot("armour");
        Press(player, "ButtonOK");
        Press(player, "BtnConfirm");
        Confirm(player, "socket-warning");
        Assert.True(Me.CollectionContainer.IsSingleOrSubComplete(ArmourEntry));
    }
}
