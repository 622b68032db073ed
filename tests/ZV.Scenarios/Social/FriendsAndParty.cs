/*
 * Opens another hero's menu, the friend list and the party search one after another, using direct
 * calls into Logic and the main menu in place of the buttons a player would press.
 */
using ZV.UI;

namespace ZV.Scenarios;

public sealed class FriendsAndParty : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        Logic.RefreshUI.OtherHeroMenu(77, "Isolde", OtherHeroMenu.Pivot.Center);
        player.WaitForText("Add Friend");
        player.Shot("hero-menu");
        player.ClickText("Whisper");
        player.WaitForText("To. Isolde");
        player.Click("buttonClose");

        WorldScreen.Menu!.OpenMainMenu(WinID.Friend, 0);
        player.WaitForText("You have no friends yet.");
        // Arrives while the empty list is open, so the window has to refresh itself to show the
        // name.
        Logic.Friend.ReceiveNewFriendInfo(new() { HeroDisplayData = new() { HIDX = 77, HeroName = "Isolde", HeroLevel = 24, HeroZParamID = (int)_ID_Hero.H_Mage } });
        player.WaitForText("Isolde");
        player.Shot("friends");

        WorldScreen.Menu.OpenMainMenu(WinID.PartyFind, 0);
        player.Wait(1);
        player.Shot("party");
    }
}
