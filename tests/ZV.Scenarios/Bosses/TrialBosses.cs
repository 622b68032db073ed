/*
 * Plays three trials in a row, each entered through Face and left before the next. In the gold
 * mine the waves are slain first, then the goblin's immunity is checked before and after its
 * guards die. In the other two, HoldOut ends two waves and returns the boss, which must show its
 * listed skills before it is slain.
 */
using static ZV.Scenarios.FightSteps;

namespace ZV.Scenarios;

/// <summary>
/// The gold mine's goblin hides behind its guards and then runs; the dead king calls his own in the cave; a hound waits
/// up in the tower.
/// </summary>
public sealed class TrialBosses : Scenario
{
    private const int WavesBeforeTheGoblin = 4;

    protected override void Play(Player player)
    {
        player.StartInField();
        Face(player, "GoldMine_1");
        // Three waves are slain here, each followed by a pause for the next to arrive. The fourth
        // follows outside the loop without a pause, so the wait for the barrier text starts at
        // once.
        for (var wave = 1; wave < WavesBeforeTheGoblin; wave++, player.Wait(2))
            Slay(Foes);
        Slay(Foes);
        player.WaitForText("Its guards feed the barrier");
        player.Wait(2);
        player.Shot("barrier");
        var goblin = Foes.First(foe => foe.Name == "Golden Goblin");
        // Has to be checked while the guards still live; the same feature must be gone after their
        // death.
        Assert.True(goblin.getBuffManager().hasFeature(ZParamData_Ziv.BuffFeature.BF_DamageImmune));

        Slay(Foes.Where(foe => foe != goblin));
        player.WaitForText("the gold is getting away");
        // Taken when the flight is announced. Three seconds later the goblin must be more than 3
        // units away from it.
        var place = goblin.getPosition();
        player.Wait(3);
        player.Shot("flight");
        // Proves that the barrier has fallen before the goblin is attacked.
        Assert.False(goblin.getBuffManager().hasFeature(ZParamData_Ziv.BuffFeature.BF_DamageImmune));
        Assert.True(Vector3.Distance(place, goblin.getPosition()) > 3);
        Slay(Foes);
        player.LeaveLair();

        Face(player, "OrdealCave_3");
        var king = HoldOut(player, "The Hollow King");
        player.SeeSkills(king, "DarkMage_Teleport DarkMage_Summon");
        player.Wait(2);
        player.Shot("court");
        // Shows that the summoning has had its effect, not merely that the skill was cast.
        Assert.Contains(Foes, foe => foe.Name == "Restless Soldier");
        Assert.True(Vector3.Distance(king.getPosition(), MyHero!.getPosition()) > 1);
        Slay([king]);
        player.LeaveLair();

        Face(player, "Challenge_6");
        var hound = HoldOut(player, "Cinder Hound");
        player.SeeSkills(hound, "Cerberus_HellFire Cerberus_FireRoad");
        Slay([hound]);
        player.LeaveLair();
    }

    /// <summary>Ends both waves, which brings out whoever has sent them.</summary>
    private static Monster HoldOut(Player player, string boss)
    {
        // The pause between the two calls gives the second wave time to appear, since Slay is
        // handed the foes of the moment.
        Slay(Foes);
        player.Wait(2);
        Slay(Foes);
        player.WaitUntil(() => Foes.Any(foe => foe.Name == boss));
        return Foes.First();
    }

    /// <summary>
    /// Entering is not enough: the hero is placed in the first room and the foes are awaited, so
    /// that callers can slay them right away.
    /// </summary>
    private static void Face(Player player, string dungeon)
    {
        player.EnterLair(dungeon);
        Player.StandAt("Room1");
        player.WaitUntil(() => Foes.Any());
        player.Wait(2);
        player.Shot(dungeon);
    }
}
