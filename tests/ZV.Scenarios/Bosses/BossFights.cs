/*
 * Confronts the hero with one boss at a time and lets its AI fight until every listed skill has
 * been executed. A callback strikes each skill off a set, and the run fails if any remain after 90
 * waits of one second. The court is cleared at the end of each round, before the next boss comes.
 */
namespace ZV.Scenarios;

/// <summary>Left to their own wits, the story dungeon's bosses get round to every one of their scripted skills.</summary>
public sealed class BossFights : BossScenario
{
    /// <summary>
    /// Skills are split at spaces and given the prefix SKILL_, so Golem_RockAttack is parsed as
    /// SKILL_Golem_RockAttack; a name missing from the enum throws.
    /// </summary>
    private static readonly (string Boss, string Skills)[] Fights =
    [
        ("Mossback Golem", "Golem_RockAttack IronJaw_JumpAttack"),
        ("Cinder Hound", "Cerberus_FireField Cerberus_Bite Cerberus_HellFire Cerberus_FireRoad"),
        (
            "The Hollow King",
            "DarkMage_MagicMissile DarkMage_HellRay DarkMage_DarkRay DarkMage_Teleport DarkMage_Summon"
        ),
    ];

    protected override void Play(Player player)
    {
        EnterCourt(player);
        foreach (var (name, skills) in Fights)
        {
            var boss = Confront(player, name, 8);
            var unused = skills.Split(' ').Select(skill => Enum.Parse<_ID_Skill>($"SKILL_{skill}")).ToHashSet();
            boss.SetSkillExecuteCallback(id => unused.Remove(id));
            boss.resumeAI();
            boss.getAI()!.changeState(AI.HighState.Type.Engage);
            for (var second = 0; second < 90 && unused.Count > 0; second++)
                player.Wait(1);
            Assert.Equal("", string.Join(" ", unused));
            player.Wait(2.5f);
            player.Shot(name);
            Assert.True(Hero.getHP() < Hero.getMaxHP());
            ClearCourt(player);
        }
    }
}
