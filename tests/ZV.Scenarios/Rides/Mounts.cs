/*
 * Takes one mount, the first in RideInfos, from unowned to evolved and ridden. The ride window's
 * steps come first and depend on the items handed out along the way; the riding steps then use the
 * button in the field and follow courser.rideData. IsLoad tells whether the mount is being ridden,
 * IsEquipped whether it is chosen.
 */
namespace ZV.Scenarios;

/// <summary>Summons a mount, completes its essences, evolves it, combines an element, rides off and puts it away.</summary>
public sealed class Mounts : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        var courser = Me.RideContainer.RideInfos[0];
        // Thirty of each spirit are handed out before the window opens, to be used up by the
        // enchanting and combining below.
        foreach (var spirit in new[] { "Spark", "Pebble", "Breeze" })
            player.Receive($"Spirit {spirit}", 30);
        player.OpenFromMenu("buttonRide");
        // The soulstones arrive with the window already open, so it must enable the summon button
        // without being reopened.
        player.Receive("Courser Soulstone", 10);
        player.Click("essenceSlots0");
        player.Shot("unowned");
        player.ClickAt(new(640, 600));
        player.Click("enableSummonButton");
        player.Confirm();
        player.Click("equipButton");
        player.Click("displayButton");
        player.WaitUntil(() => courser.IsDisplay);

        player.Click("enableEnchantButton");
        // Each of the three essences is filled with as much as btnMax allows before evolution is
        // tried.
        for (var i = 0; i < 3; i++)
        {
            player.Click($"essenceItemUIInfos{i}");
            player.Click("btnMax");
            player.Click("left_transform/enableEnchantButton");
            player.Confirm("enchanted", "Enchantment Complete");
        }

        player.Click("enableEvolutionButton");
        // The disabled button still takes a click and answers with the reason. After 20 more
        // soulstones the enabled one must stand in its place.
        player.Click("left_transform/disableEvolutionButton");
        player.Picture("evolve", "You do not have enough Soulstones.");
        player.Receive("Courser Soulstone", 20);
        player.Click("left_transform/enableEvolutionButton");
        player.Confirm("evolved", "Evolution Complete");
        player.Wait(4);
        player.Shot("grown");
        var preview = player.PointOf("ModelTouch");
        // A drag of 180 pixels to the right across the model should turn it, which the picture
        // shows.
        player.Drag(preview, preview + new Vector2(180, 0));
        player.Shot("turned");

        player.Click("enableEnchantButton");
        player.Tap("open_buttons1");
        player.Click("material_composition_ui/btnPlus");
        player.Shot("combine");
        player.Click("composition_button");
        // The short wait catches the combining while it runs; the button is then pressed a second
        // time.
        player.Wait(0.2f);
        player.Shot("combining");
        player.Tap("composition_button");
        Assert.True(player.Sees("2/1"));
        Assert.True(player.CanClick("left_transform/enableEnchantButton"));
        player.Tap("composition_open_buttons0", "ingredient");
        player.Click("back_button");
        player.Click("closeButton");
        player.Click("objCloseButton");

        player.Click("RideButton/icon");
        player.WaitUntil(() => courser.rideData!.IsLoad);
        // Holding the key moves the mounted hero, so the picture and the check on the skins come
        // after some riding.
        player.Press(Key.A, heldSeconds: 0.6f);
        player.Wait(2);
        player.Shot("riding");
        Assert.DoesNotContain(
            MyHero!.getRootObject().GetComponentsInChildren<SkinnedMeshRenderer>(),
            skin => !skin.Enabled
        );

        player.Receive("Scroll of Might", 1);
        player.Picture("offer", "Put in Quick Slot");
        player.Click("RideButton/icon");
        player.WaitUntil(() => !courser.rideData!.IsLoad);

        // The button was used just now to dismount, so the cooldown must run out before it can
        // mount again.
        player.Wait(Config.RideCoolTime);
        player.Click("RideButton/icon");
        player.WaitUntil(() => courser.rideData!.IsLoad);
        player.OpenFromMenu("buttonRide");
        // The mount is taken off while it is being ridden. Equipping it again must leave it chosen
        // but not ridden, hence IsEquipped true and IsLoad false.
        player.Click("unEquipButton");
        player.Click("equipButton");
        player.WaitUntil(() => courser.rideData!.IsEquipped);
        Assert.False(courser.rideData!.IsLoad);
    }
}
