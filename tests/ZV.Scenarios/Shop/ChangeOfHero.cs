namespace ZV.Scenarios;

/// <summary>
/// A mirror and a deed from the shop let the lobby change a hero's looks and name; a megaphone is found from the chat.
/// </summary>
public sealed class ChangeOfHero : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.Press(Key.Enter);
        player.Wait(1);
        if (!player.CanClick("ButtonMegaphoneEnable"))
            player.Tap("objChatInputButton");
        player.Picture("chat");
        player.Click("ButtonMegaphoneEnable");
        player.Confirm("no-megaphone");
        player.Picture("megaphones", "Megaphone x5");

        BuyAndUse(player, "Mirror of Change");
        Assert.True(player.CanClick("btnShapeChange") && !player.CanClick("btnNameChange"));

        player.EnterWorld();
        BuyAndUse(player, "Deed of Naming");
        player.Tap("btnNameChange", "name");
        player.Type("Rowena");
        player.ClickText("Confirm");
        player.Confirm();
        player.EnterWorld();
        player.OpenFromMenu("buttonParty");
        player.Picture("party", "Rowena");
    }

    private static void BuyAndUse(Player player, string ticket)
    {
        player.Buy(ticket);
        player.OpenFromMenu("buttonBag");
        player.Click("tabs3");
        player.ClickItem(BagSteps.Owned(ticket).Idx);
        player.ClickText("Use");
        player.Confirm();
        player.WaitForLobby();
        player.Wait(3);
    }
}
