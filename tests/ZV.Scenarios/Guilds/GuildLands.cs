using static ZV.Scenarios.GuildSteps;

namespace ZV.Scenarios;

/// <summary>The guild dungeon stays shut in the field; in the territory a boss is summoned, and the dungeon opened and entered for a price.</summary>
public sealed class GuildLands : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.OpenHub();
        player.Visit("GuildDungeon", "from-the-field");
        Assert.False(player.CanClick("enterButton"));
        player.Click("objCloseButton");

        EnterTerritory(player);
        player.Shot("territory");
        player.Click("UIPrefab_WigGuildTerritoryExit/btnExit");
        Arrive(player, GameMode.Type.Field);
        EnterTerritory(player);

        StandAt(player, "Npc_Warden", 1.5f);
        player.Click("btnJobList0");
        player.WaitForText("Locked");
        player.Wait(0.5f);
        player.Shot("bosses");
        player.Click("bossResetButton");
        player.Answer();
        player.WaitForText("Ashmaw has been summoned.");
        player.Click("objCloseButton");

        StandAt(player, "Gate_Story", 0);
        Served.Entries = 2;
        player.Visit("openButton", "opened");
        player.Click("enterButton");
        player.Wait(1);
        if (player.Sees("Battle power needed"))
            player.Answer();
        player.Shot("re-entry");
        player.Click("Button_2");
        player.WaitForText("Spend 500 tribute points");
        player.Answer();
        Arrive(player, GameMode.Type.Dungeon_Guild);
        player.Shot("dungeon");
        player.AnswerSummoningCircle();
        player.Fell("Vaultkeeper");
        player.Wait(8);
        player.Shot("vault-won");
        Assert.True(Me.MailContainer.HeroTotalCount > 0);
    }

    internal static void EnterTerritory(Player player)
    {
        player.OpenFromMenu("buttonGuild");
        player.Click("btnGuildZone");
        player.Answer();
        Arrive(player, GameMode.Type.GuildTerritory);
    }

    private static void Arrive(Player player, GameMode.Type mode)
    {
        player.WaitUntil(() => World.Instance.getCurrentGameModeType() == mode && !player.IsLoading);
        player.Wait(4);
    }

    internal static void StandAt(Player player, string area, float before)
    {
        var place = AreaManager.Instance.getArea(area)!.getPosition();
        MyHero!.setPosition(place - before * System.Numerics.Vector3.UnitZ, immediatlyUpdate: true);
        player.Wait(1.5f);
    }
}
