namespace ZV.Scenarios;

/// <summary>In the outlaws' land, what falls is plundered and earns points, which the traders there take.</summary>
public sealed class OutlawTrade : ShopScenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        Logic.Map.prepareChangeTeleport(_ID_Map.WM_Battlefield_02);
        player.WaitForMap(_ID_Map.WM_Battlefield_02);
        player.Wait(2);
        var (points, gold) = (Funds(CurrencyType.OutLawPoint), Funds(CurrencyType.Gold));
        Slay(player);
        Look(player, "spoils");
        player.WaitUntil(() => Funds(CurrencyType.OutLawPoint) > points && Funds(CurrencyType.Gold) > gold);

        SetFunds(CurrencyType.OutLawPoint, 30);
        player.StandBefore("Outlaw_Apothecary");
        player.Click("btnJobList0");
        player.WaitForText("Outlaw Tonic");
        Look(player, "apothecary");
        player.ClickGoods(0);
        Confirm(player);
        Confirm(player);
        Assert.Equal(20, Funds(CurrencyType.OutLawPoint));
    }

    private static void Slay(Player player)
    {
        var prey = UnitManager
            .Instance.getAllUnits()
            .Select(unit => unit.InWorld())
            .OfType<Monster>()
            .First(monster => monster.getMonsterData().RewardGroupID > 0);
        MyHero!.setPosition(prey.getPosition() + 2 * Vector3.UnitZ, immediatlyUpdate: true);
        for (var blow = 0; blow < 40 && prey.getHP() > 0; blow++)
            player.Press(Key.Space, heldSeconds: 0.5f);
    }
}
