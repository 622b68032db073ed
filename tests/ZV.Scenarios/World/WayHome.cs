/*
 * Sends the hero by automatic navigation from three places near the boars to each of two
 * villagers, measuring the camera's distance all the way. The realm and the side come from the
 * constructor, so the nested class walks the other realm's village.
 */
namespace ZV.Scenarios;

/// <summary>Whoever is led from the boars back to the village keeps a free view: no wall is near enough to the way.</summary>
public class WayHome(AllianceType realm, float side) : Scenario
{
    private const float FreeView = 5;

    public WayHome()
        : this(AllianceType.Verere, side: 1) { }

    protected override void Play(Player player)
    {
        player.StartAsNewcomer(realm: realm);
        var boars = Player.PlaceOf("Boars");
        foreach (var villager in new[] { "Npc_Smith", "Npc_Guard" })
        {
            // A side of -1 turns only x: (-6, -6) becomes (6, -6), and z stays.
            foreach (var (x, z) in new[] { (-6, -6), (0, -9), (6, -6) })
            {
                Player.StandAt(boars + new Vector3(x * side, 0, z));
                player.Wait(1);
                Logic.Map.SetNavigator((_ID_Map)CurrentMapID, Player.PlaceOf(villager), villager, destCheckRadius: 2);
                // The assertion runs at each check of the wait, so one cramped moment fails the
                // walk even if the view is free on arrival.
                player.WaitUntil(
                    () =>
                    {
                        var distance = Vector3.Distance(Rig!.getCameraPosition(), Rig.Transform.Position);
                        Assert.True(distance > FreeView, $"{distance} m at {MyHero!.getPosition()}");
                        return !AutoPlay!.IsEnabledNavMove();
                    },
                    seconds: 60
                );
            }
            player.Shot(villager);
        }
    }

    public sealed class WayHomeInTheVale() : WayHome(AllianceType.Zivaradi, side: -1);
}
