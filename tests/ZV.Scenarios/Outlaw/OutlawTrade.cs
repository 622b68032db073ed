namespace ZV.Scenarios;

/// <summary>In the outlaws' land, whatever falls earns points, which the traders there take, and a boss leaves spoils.</summary>
public sealed class OutlawTrade : ShopScenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        Logic.Map.prepareChangeTeleport(_ID_Map.WM_Battlefield_02);
        player.WaitForMap(_ID_Map.WM_Battlefield_02);
        player.Wait(2);
        var (points, coins) = (Funds(CurrencyType.OutLawPoint), Funds(CurrencyType.FieldBossCoin));
        Slay(player, monster => monster.getMonsterData().RewardGroupID > 0);
        player.WaitUntil(() => Funds(CurrencyType.OutLawPoint) > points);
        Slay(player, monster => monster.Name == "Gnash the Marauder");
        player.Picture("spoils");
        player.WaitUntil(() => Funds(CurrencyType.FieldBossCoin) > coins);

        SetFunds(CurrencyType.OutLawPoint, 30);
        player.StandBefore("Outlaw_Apothecary");
        player.Click("btnJobList0");
        player.Picture("apothecary", "Outlaw Tonic");
        player.ClickGoods(0);
        player.Confirm();
        player.Confirm();
        Assert.InRange(Funds(CurrencyType.OutLawPoint), 20, 29);
    }

    private static void Slay(Player player, Func<Monster, bool> isPrey)
    {
        var prey = UnitManager
            .Instance.getAllUnits()
            .Select(unit => unit.InWorld())
            .OfType<Monster>()
            .First(monster => !monster.isCorpse() && isPrey(monster));
        for (var blow = 0; blow < 40 && !prey.isCorpse(); blow++)
        {
            prey.setHP(1);
            MyHero!.setPosition(prey.getPosition() + 2 * Vector3.UnitZ, immediatlyUpdate: true);
            player.Press(Key.Space, heldSeconds: 0.5f);
        }
    }
}
