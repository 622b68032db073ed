/*
 * Plays a list of dungeons one after another: two rooms of ordinary monsters, then the boss in the
 * third. Clear waits for a room's pack, lets SeeTricks watch for special attacks not yet seen, and
 * slays it; Fight waits for the boss to use its listed skills before killing it. The dictionary
 * _tricks is shared by all dungeons and shrinks as tricks are seen, so a kind met again later
 * holds nothing up.
 */
using static ZV.Scenarios.BossSteps;
using static ZV.Scenarios.FightSteps;

namespace ZV.Scenarios;

/// <summary>
/// Each story dungeon is played through its rooms to a boss of its own, which gets round to its skills there.
/// </summary>
public sealed class StoryLairs : Scenario
{
    /// <summary>
    /// How long one room may take to show the tricks still outstanding for its pack.
    /// </summary>
    private const float SecondsForTricks = 60;

    /// <summary>
    /// Played in this order. The boss name has to equal the monster's Name exactly, since Clear
    /// uses it to spare the boss and Fight to find it. Skills are separated by spaces and handed to
    /// SeeSkills as one string.
    /// </summary>
    private static readonly (string Dungeon, string Boss, string Skills)[] _lairs =
    [
        ("Grass_0101_Normal", "Mossback Golem", "Golem_RockAttack IronJaw_JumpAttack"),
        (
            "Grass_0101_Nightmare",
            "Cinder Hound",
            "Cerberus_FireField Cerberus_Bite Cerberus_HellFire Cerberus_FireRoad"
        ),
        (
            "Grass_0101_Hell",
            "The Hollow King",
            "DarkMage_MagicMissile DarkMage_HellRay DarkMage_DarkRay DarkMage_Teleport DarkMage_Summon"
        ),
        ("Warren_Normal", "Scrap Golem", "GoblinGolem_RockAttack Falling_Rock"),
        ("Warren_Nightmare", "Ironjaw", "IronJaw_JumpAttack IronJaw_MoveTo IronJaw_Rush IronJaw_MultiRush"),
        (
            "Warren_Hell",
            "Flesh Golem",
            "FleshGolem_AcidBlood FleshGolem_DeathGrab FleshGolem_Parasite FleshGolem_Summon"
        ),
        ("Kennels_Normal", "Warden Hound", "Cerberus_FireField Cerberus_Bite Cerberus_HellFire Cerberus_FireRoad"),
        (
            "Kennels_Nightmare",
            "Cave Beast",
            "Beast_BackAttack Beast_HackAttack Beast_RampageAttack Beast_RockAttack Beast_StompAttack"
        ),
        (
            "Kennels_Hell",
            "Herald of Chaos",
            "ChaosMessenger_Sweep01 ChaosMessenger_BladeRush ChaosMessenger_ComboSlash ChaosMessenger_Whirlwind"
        ),
        ("Crypt_Normal", "Gargoyle", "Gargoyle_CallFire Gargoyle_HellFire"),
        (
            "Crypt_Nightmare",
            "Broken Colossus",
            "GodScrap_Guillotine GodScrap_RetreatAttack GodScrap_SwordRecover GodScrap_DimCut GodScrap_DimExplosion"
        ),
        ("Crypt_Hell", "The Spear Queen", "Meruem_DeathWing Meruem_DespairSpear Meruem_FlySpear Meruem_TeleportAttack"),
    ];

    /// <summary>What each kind in the rooms does besides striking, and has not done yet.</summary>
    private readonly Dictionary<string, string> _tricks = new()
    {
        ["Goblin Stormcaller"] = "SKILL_GobElectric_Thunderstroke",
        ["Tunnel Spider"] = "Mon_Web",
        ["Goblin Frostcaller"] = "SKILL_GobMedic_Blizzard",
        ["Goblin Sorcerer"] = "SKILL_GobSorcerer_FireExplosion",
        ["Bursting Sporeling"] = "SKILL_Homunculus_Explosion",
        ["Ember Wolf"] = "Mon_Rend",
        ["Raging Boar"] = "SKILL_Cob_RushAttack",
        ["Chaos Thrall"] = "Mon_Curse",
        ["Grave Knight"] = "Mon_Dread",
        ["Frost Wight"] = "Mon_Freeze",
    };

    protected override void Play(Player player)
    {
        player.StartInField();
        foreach (var (dungeon, boss, skills) in _lairs)
        {
            player.EnterLair(dungeon);
            // Only the first two rooms are cleared; the third belongs to the boss and is entered
            // by Fight.
            foreach (var room in new[] { "Room1", "Room2" })
                Clear(player, room, boss);
            Fight(player, boss, skills);
            player.LeaveLair();
        }
    }

    private static void Fight(Player player, string name, string skills)
    {
        Player.StandAt("Room3");
        // The boss need not be there when the hero arrives, so it is looked up only once it has
        // appeared.
        player.WaitUntil(() => Foes.Any(foe => foe.Name == name));
        player.Picture($"{name} waits");
        var boss = Foes.First(foe => foe.Name == name);
        Player.StandAt(Center - Vector3.UnitZ * 5);
        // Has to come before the killing, as a dead boss would show no more skills.
        player.SeeSkills(boss, skills);
        Slay([boss]);
    }

    // A boss that sleeps may be there already.
    private void Clear(Player player, string room, string boss)
    {
        Player.StandAt(room);
        player.WaitUntil(() => Pack().Any());
        player.Wait(2);
        player.Shot($"{boss} {room}");
        // Turns Room1 into Way1, so the hero meets the pack at the marker of the same number.
        Player.StandAt(room.Replace("Room", "Way"));
        // Copies only those monsters whose trick is still outstanding. If there are none, the wait
        // in SeeTricks is over at once.
        SeeTricks(player, [.. Pack().Where(foe => _tricks.ContainsKey(foe.Name))]);
        // Asks for the pack anew, so monsters that have joined since the copy above are included.
        Slay(Pack());
        player.Wait(1);

        // Leaving the boss out keeps it alive for Fight, and keeps its presence from passing for
        // the arrival of the pack.
        IEnumerable<Monster> Pack() => Foes.Where(foe => foe.Name != boss);
    }

    private void SeeTricks(Player player, List<Monster> pack)
    {
        // Each monster reports the skills it executes. Removing the entry doubles as the test for
        // the first time: of two Ember Wolves that use Mon_Rend, only the first is pictured, as
        // the second finds no entry.
        foreach (var foe in pack)
            foe.SetSkillExecuteCallback(id =>
            {
                if (
                    _tricks.TryGetValue(foe.Name, out var trick)
                    && (int)id == Player.IdOf(trick)
                    && _tricks.Remove(foe.Name)
                )
                    player.Shot($"{foe.Name} {trick}");
            });
        // Waits for kinds, not for single monsters: one Raging Boar that has charged settles it
        // for all boars in the pack.
        player.WaitUntil(() => !pack.Exists(foe => _tricks.ContainsKey(foe.Name)), SecondsForTricks);
    }
}
