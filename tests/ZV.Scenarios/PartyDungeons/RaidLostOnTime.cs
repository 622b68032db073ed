using ZV.Network;

namespace ZV.Scenarios;

/// <summary>
/// A teleport to a party raid costs its price; the raid's time runs out, and the hero goes home, and on fighting. The
/// next one is won, and its result read twice.
/// </summary>
public sealed class RaidLostOnTime : Scenario
{
    private const int Seconds = 20;

    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 45);
        player.SetFunds(CurrencyType.Dia, 10);
        Design
            .GetAllData_DungeonInfo()
            .Values.First(row => row.PairMapID == (int)_ID_Map.WM_RaidDungeon_01)
            .TimeOverTime = Seconds;
        player.OpenFromMenu("buttonFieldRaid");
        player.ClickText("Party Raid");
        player.ClickText("Heart of the Hill");
        player.Click("teleportButton");
        player.Confirm("price");
        player.WaitForMap(_ID_Map.WM_RaidDungeon_01);
        Assert.Equal(0, Holdings.Of(CurrencyType.Dia));

        player.AnswerSummoningCircle();
        Player.StandBefore(player.Await("Elder Golem"), distance: 16);
        player.Picture("begun", "Who treads on my hill?");
        Player.StandAt("StartPoint");
        player.WaitForText("Leave", Seconds + 10);
        player.Wait(6);
        player.Shot("lost");
        player.ClickText("Leave");
        player.WaitForMap(_ID_Map.WM_Wilds);
        player.Picture("home");

        // Wolves stray near the camp, for who fights automatically there.
        var exp = MyHeroData.Exp;
        player.Click("autoBattleButton");
        player.WaitUntil(() => MyHeroData.Exp > exp);

        player.TravelTo(_ID_Map.WM_RaidDungeon_01);
        player.AnswerSummoningCircle();
        var level = MyHeroData.Level;
        OfflineLevels.Gain(Logic.Heroes.GetHeroExp(level) - MyHeroData.Exp - 1);
        player.Fell("Elder Golem");
        player.WaitForText("One member's bonus");
        player.Wait(8);
        player.ClickText("Close");
        player.Click("btnShowRaidResult");
        player.Wait(8);
        player.Shot("read-again");
        Assert.Equal(level + 1, MyHeroData.Level);
    }
}
