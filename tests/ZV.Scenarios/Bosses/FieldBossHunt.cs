/*
 * Follows the boss list from browsing to killing. The hero is refused a teleport for want of a
 * scroll, receives one and is carried to a boss, then walks to another, fells four in turn and
 * passes the outlaw gate for a fifth. Boss coins link the parts: the shop spends them, and Hunt
 * accepts a kill only when their number has risen.
 */
using ZV.Network;

namespace ZV.Scenarios;

/// <summary>
/// The boss list and its shop are browsed; the hero teleports to one boss, walks on to another, fells it and its
/// rivals, and hunts the last in the outlaw field.
/// </summary>
public sealed class FieldBossHunt : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.OpenFromMenu("buttonFieldBoss");
        player.Shot("bosses");
        // This boss is not listed until checkButton has been clicked, which is why the later visit
        // clicks it too.
        Assert.False(player.Sees("Old Tusker"));
        player.Click("checkButton");
        player.ClickText("By Level");
        player.ClickText("Old Tusker");
        player.Picture("out-of-reach", "Boss coins only");
        player.Click("teleportMoveButton");
        player.Confirm();
        player.Confirm(text: "You need a teleport scroll.");

        player.ClickText("Boss Shop");
        player.Picture("shop", "Today: 3/3");
        player.Tap("buyButton", "buy");
        player.Confirm();
        // Waits for an exact balance, so it depends on both the coins the hero began with and the
        // price of this purchase.
        player.WaitUntil(() => Holdings.Of(CurrencyType.FieldBossCoin) == 994);
        player.Confirm();
        player.Click("tabs3");
        player.WaitForText("This week: 1/1");
        player.ClickText("Bosses");
        player.Receive("Teleport Scroll");
        player.ClickText("Shade of the Abyss");
        player.Click("teleportMoveButton");
        player.Confirm();
        player.WaitForMap(_ID_Map.WM_Swamp_Dark);
        // Reaching the map is not enough: the hero must also come within 5 units of the boss's
        // place.
        player.WaitUntil(() => (MyHero!.getPosition() - Player.PlaceOf("Shade")).Length() < 5, seconds: 60);

        player.OpenFromMenu("buttonFieldBoss");
        player.Click("checkButton");
        player.ClickText("Old Tusker");
        player.Click("walkMoveButton");
        player.WaitForMap(_ID_Map.WM_Wilds);
        var haunt = Player.PlaceOf("Tusker");
        player.WaitUntil(() => (MyHero!.getPosition() - haunt).Length() < 5, seconds: 60);
        foreach (var boss in new[] { "Old Tusker", "Greymane", "The Broodmother", "Barrow Warden" })
            Hunt(player, boss);

        // The map has just asked how late it is there, and the gate has to wait for its turn.
        ResponseLock.Lock(GameS2C.Common.Res_OutlawField_Time);
        Player.StandAt("Portal_Outlaw");
        player.Wait(2);
        // Two seconds at the portal bring no question while the response is locked. The hero does
        // not move again, so the unlocking alone has to bring it up.
        Assert.False(player.CanClick("Button_1"));
        ResponseLock.Unlock(GameS2C.Common.Res_OutlawField_Time);
        player.WaitUntil(() => player.CanClick("Button_1"));
        player.Confirm("outlaw-question");
        player.WaitForMap(_ID_Map.WM_Battlefield_02);
        player.Wait(3);
        player.Shot("outlaw");
        // Checks the mode as well as the map, as the outlaw field has a game mode of its own.
        Assert.Equal(GameMode.Type.OutLawField, ModeType);
        Hunt(player, "Gnash the Marauder");
    }

    /// <summary>
    /// Coins are counted before the fight and must then rise by any amount, so the check does not
    /// depend on what each boss pays.
    /// </summary>
    private static void Hunt(Player player, string boss)
    {
        var coins = Holdings.Of(CurrencyType.FieldBossCoin);
        player.Fell(boss);
        player.Shot(boss);
        player.WaitUntil(() => Holdings.Of(CurrencyType.FieldBossCoin) > coins);
    }
}
