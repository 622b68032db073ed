namespace ZV.Scenarios;

/// <summary>In the outlaws' land, whatever falls earns points, which the traders there take, and a boss leaves spoils.</summary>
public sealed class OutlawTrade : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        Logic.Map.prepareChangeTeleport(_ID_Map.WM_Battlefield_02);
        player.WaitForMap(_ID_Map.WM_Battlefield_02);
        player.Wait(2);
        var (points, coins) = (Holdings.Of(CurrencyType.OutLawPoint), Holdings.Of(CurrencyType.FieldBossCoin));
        Slay(player, monster => monster.getMonsterData().RewardGroupID > 0);
        player.WaitUntil(() => Holdings.Of(CurrencyType.OutLawPoint) > points);
        Slay(player, monster => monster.Name == "Gnash the Marauder");
        player.Picture("spoils");
        player.WaitUntil(() => Holdings.Of(CurrencyType.FieldBossCoin) > coins);

        player.SetFunds(CurrencyType.OutLawPoint, 30);
        player.StandBefore("Outlaw_Apothecary");
        player.Click("btnJobList0");
        player.Picture("apothecary", "Outlaw Tonic");
        player.ClickGoods(0);
        player.Confirm();
        player.Confirm();
        Assert.InRange(Holdings.Of(CurrencyType.OutLawPoint), 20, 29);
    }

    private static void Slay(Player player, Func<Monster, bool> isPrey)
    {
        var prey = player.Await(isPrey, "prey");
        for (var blow = 0; blow < 40 && !prey.isCorpse(); blow++)
        {
            prey.setHP(1);
            MyHero!.setPosition(prey.getPosition() + 2 * Vector3.UnitZ, immediatlyUpdate: true);
            player.Press(Key.Space, heldSeconds: 0.5f);
        }
    }
}
