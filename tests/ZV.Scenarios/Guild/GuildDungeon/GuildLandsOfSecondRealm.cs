namespace ZV.Scenarios;

/// <summary>
/// A hero of the second realm joins a guild, visits that realm's own territory, and leaves it for that realm's field.
/// </summary>
public sealed class GuildLandsOfSecondRealm : Scenario
{
    protected override void Play(Player player)
    {
        player.StartAsNewcomer(realm: AllianceType.Zivaradi, level: 30);
        player.OpenFromMenu("buttonGuild");
        player.ClickText("Emberguard");
        player.Tap("btnJoin");
        player.GoBack();
        player.EnterTerritory();
        player.Shot("territory");
        Assert.True(Player.IsOn(_ID_Map.WM_B_GuildTerritory_01));
        // Guild wars are fought online only.
        Assert.False(player.CanClick("iconList6"));
        player.StandBefore("Warden");
        player.Tap("btnJobList0", "bosses");
        player.WaitForText("Ashmaw");
        player.Click("objCloseButton");
        player.Click("UIPrefab_WigGuildTerritoryExit/btnExit");
        player.WaitForMap(_ID_Map.WM_B_Grass_01);
    }
}
