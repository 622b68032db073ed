/*
 * Takes the hero to bosses on two open maps and then on three raid maps, holding still while
 * SeeSkills waits for each boss's named skills. A raid map starts without foes, so there the
 * summoning circle is answered first, the boss's companions are slain and the rune is taken before
 * the challenge.
 */
using static ZV.Scenarios.FightSteps;

namespace ZV.Scenarios;

/// <summary>The bosses that wait beyond the dungeons: in the mere, on the moor and in the raids' lairs.</summary>
public sealed class FarLairs : Scenario
{
    /// <summary>
    /// Skills has the form SeeSkills expects: names separated by spaces, without the SKILL_ prefix.
    /// </summary>
    private static readonly (_ID_Map Map, string Boss, string Skills)[] _raids =
    [
        (_ID_Map.WM_RaidDungeon_01, "Elder Golem", "Lair_StoneRing"),
        (_ID_Map.WM_RaidDungeon_02, "Furnace Hound", "Lair_CinderLeaps"),
        (_ID_Map.WM_RaidDungeon_03, "The King Unbound", "Lair_FallingCrowns"),
    ];

    protected override void Play(Player player)
    {
        player.StartInField();
        player.TravelTo(_ID_Map.WM_Swamp_Dark);
        player.Shot("hermit");
        var shade = player.Challenge("Shade of the Abyss");
        HoldStill();
        player.SeeSkills(
            shade,
            "SoulAbyss_AmbushAttack SoulAbyss_PhantomStrike SoulAbyss_RushAttack SoulAbyss_Teleport SoulAbyss_VoidSlash"
        );

        player.TravelTo(_ID_Map.WM_Wilds);
        var wolf = player.Challenge("Greymane");
        HoldStill();
        player.SeeSkills(wolf, "Haunt_Tremor");

        foreach (var (map, name, skills) in _raids)
        {
            player.TravelTo(map);
            // Proves that the foes met afterwards came with the circle.
            Assert.Empty(Foes);
            player.AnswerSummoningCircle();
            player.WaitUntil(() => Foes.Any(foe => foe.Name == name));
            // Spares the boss by name, since its skills have yet to be seen.
            Slay(Foes.Where(foe => foe.Name != name));
            TakeRune(player);
            var master = player.Challenge(name);
            HoldStill();
            player.SeeSkills(master, skills);
        }
    }

    private static void TakeRune(Player player)
    {
        Player.StandAt("Rune");
        player.Wait(1);
        player.Click("UIPrefab_WigRaidInterationButton/button");
        player.WaitForText("The rune's power is with you.");
        // Waits for the attack bonus itself and not just the message, so the boss is not
        // challenged without it.
        player.WaitUntil(() => MyHero!.getStat().getStat(STAT_AttackRatio) > 0);
    }
}
