namespace ZV.Scenarios;

/// <summary>A hero of the second realm joins a guild, visits that realm's own territory, and leaves it for that realm's field.</summary>
public sealed class GuildLandsOfSecondRealm : Scenario
{
    protected override void Play(Player player)
    {
        player.StartAsNewcomer(realm: AllianceType.Zivaradi, level: 30);
        player.OpenFromMenu("buttonGuild");
        player.ClickText("Emberguard");
        player.Tap("btnJoin");
        player.GoBack();
        GuildLands.EnterTerritory(player);
        player.Shot("territory");
        Assert.True(IsOn(_ID_Map.WM_B_GuildTerritory_01));
        player.StandBefore("Warden");
        player.Tap("btnJobList0", "bosses");
        player.WaitForText("Ashmaw");
        player.Click("objCloseButton");
        player.Click("UIPrefab_WigGuildTerritoryExit/btnExit");
        player.WaitUntil(() => IsOn(_ID_Map.WM_B_Grass_01) && !player.IsLoading);
    }

    private static bool IsOn(_ID_Map map) => (_ID_Map?)World.Instance.CurrentMapInfo?.ResourceID == map;
}
