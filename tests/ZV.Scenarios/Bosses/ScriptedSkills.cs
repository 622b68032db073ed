/*
 * Casts each skill of a table under controlled conditions and compares what happens with the times
 * and counts written there. Play first checks that the table covers the skill classes, then takes
 * each row through Stand, StepAside (only where a dodge is given) and DieMidway. All three get
 * their monster from Prepare and let Run cast the skill, step the frames and return the moments of
 * injury. Expect gathers failures in _faults rather than throwing, so one run reports on the whole
 * table; Play throws them together near the end.
 */
using static ZV.Scenarios.BossSteps;
using static ZV.Scenarios.ScriptedSkills.Ending;

namespace ZV.Scenarios;

/// <summary>
/// Every scripted skill is cast at a hero who stands, at one who steps aside, and by a caster who dies over it.
/// </summary>
public sealed class ScriptedSkills : Scenario
{
    /// <summary>
    /// Upper limit in seconds for a standing run. Run normally stops sooner, because it shortens
    /// its limit once the skill has finished.
    /// </summary>
    private const float Patience = 20;
    private const float Tolerance = 0.3f;
    /// <summary>
    /// Serves both as the expected first hit of a harmless skill and as the result Stand takes from
    /// an empty list of hits, so the two cancel out to a difference of 0. It has to stay negative,
    /// since tests of the form FirstHit &gt; 0 tell real times from it.
    /// </summary>
    private const float Never = -1;

    /// <summary>
    /// FirstHit and Hits describe the run in which the hero stands still. The first row therefore
    /// expects exactly one hit, between 1.4 and 2.0 seconds after the cast, and its dodge at 1.3
    /// lies before that window. A row with NaN skips the check of the time, but its count is still
    /// checked unless it is null.
    /// </summary>
    private static readonly Case[] _cases =
    [
        new("IronJaw_JumpAttack", "Ironjaw", 8, 1.7f, 1, Dodge: 1.3f),
        new("IronJaw_MoveTo", "Ironjaw", 8, Never, 0),
        new("IronJaw_Rush", "Ironjaw", 8, 1.5f, 1, Dodge: 1.25f),
        new("IronJaw_MultiRush", "Ironjaw", 8, float.NaN, null),
        new("Meruem_DeathWing", "The Spear Queen", 6, 1.55f, 2),
        new("Meruem_DespairSpear", "The Spear Queen", 8, 6, 2, Dodge: 4.5f, Ends: Forced),
        new("Meruem_FlySpear", "The Spear Queen", 8, 3.1f, 5),
        new("Meruem_TeleportAttack", "The Spear Queen", 8, 2.2f, 1, Dodge: 1.5f),
        new("Cerberus_FireField", "Warden Hound", 8, Never, 0, Ends: Forced),
        new("Cerberus_FireRoad", "Warden Hound", 8, 1.6f, null, Dodge: 1.25f),
        new("Cerberus_HellFire", "Warden Hound", 8, 1.1f, null, Dodge: 0.8f),
        new("Cerberus_Bite", "Warden Hound", 3, 0.9f, 2, Dodge: 0.5f),
        new("Cerberus_TrapAttack", "Warden Hound", 8, 1.8f, 1, Dodge: 1),
        new("ChaosMessenger_BladeRush", "Herald of Chaos", 8, 1.7f, 1, Dodge: 1.25f),
        new("ChaosMessenger_ComboSlash", "Herald of Chaos", 5, 0.4f, 5),
        new("ChaosMessenger_Sweep01", "Herald of Chaos", 3, 0.9f, 1, Dodge: 0.5f),
        new("ChaosMessenger_Sweep02", "Herald of Chaos", 3, 0.9f, 1, Dodge: 0.5f),
        new("ChaosMessenger_Whirlwind", "Herald of Chaos", 3, 1.2f, 7, Dodge: 0.5f),
        new("DarkMage_DarkRay", "The Hollow King", 8, 2.15f, 7, Dodge: 2.1f),
        new("DarkMage_HellRay", "The Hollow King", 8, 3.2f, 1, Dodge: 2.5f),
        new("DarkMage_MagicMissile", "The Hollow King", 8, 1.2f, 3),
        new("DarkMage_Summon", "The Hollow King", 8, float.NaN, null),
        new("DarkMage_Teleport", "The Hollow King", 8, Never, 0),
        new("FleshGolem_AcidBlood", "Flesh Golem", 5, 1.7f, 7, Dodge: 1),
        new("FleshGolem_DeathGrab", "Flesh Golem", 8, 1.8f, 1),
        new("FleshGolem_Parasite", "Flesh Golem", 8, 2.7f, 1),
        new("FleshGolem_Summon", "Flesh Golem", 8, float.NaN, null),
        new("SoulAbyss_AmbushAttack", "Shade of the Abyss", 8, 1.9f, 1, Dodge: 1.4f, Ends: Signalled),
        new("SoulAbyss_PhantomStrike", "Shade of the Abyss", 8, 2.4f, 4, Dodge: 1.9f, Ends: Signalled),
        new("SoulAbyss_RushAttack", "Shade of the Abyss", 8, 1.45f, 1, Dodge: 1.1f, Ends: Signalled),
        new("SoulAbyss_Teleport", "Shade of the Abyss", 8, Never, 0, Ends: Signalled),
        new("SoulAbyss_VoidSlash", "Shade of the Abyss", 3, 1.2f, 3, Dodge: 0.8f, Ends: Signalled),
        new("Beast_BackAttack", "Cave Beast", 3, 1, 1, Dodge: 0.5f),
        new("Beast_HackAttack", "Cave Beast", 9, 2.7f, 1, Dodge: 2),
        new("Beast_RampageAttack", "Cave Beast", 8, 2.9f, 4, Dodge: 2),
        new("Beast_RockAttack", "Cave Beast", 8, 2, 1, Dodge: 1),
        new("Beast_StompAttack", "Cave Beast", 8, 2.75f, 1, Dodge: 2),
        new("GodScrap_DimCut", "Broken Colossus", 8, 1, 1, Dodge: 0.7f),
        new("GodScrap_DimExplosion", "Broken Colossus", 6, 5.25f, 1, Dodge: 4),
        new("GodScrap_Guillotine", "Broken Colossus", 8, 2.7f, 1, Dodge: 2),
        new("GodScrap_RetreatAttack", "Broken Colossus", 3, 0.9f, 2, Dodge: 0.5f),
        new("GodScrap_SpawnDown", "Broken Colossus", 8, Never, 0, Ends: Forced),
        new("GodScrap_SwordRecover", "Broken Colossus", 8, Never, 0),
        new("GobElectric_Thunderstroke", "Goblin Stormcaller", 8.2f, 1.6f, 1, Dodge: 1),
        new("GobGold_DamageImmune", "Golden Goblin", 5, Never, 0, Ends: Forced),
        new("GobGold_Flee", "Golden Goblin", 5, Never, 0, Ends: Forced),
        new("GobMedic_Blizzard", "Goblin Frostcaller", 6, 1.8f, 3, Dodge: 1.2f),
        new("GobSorcerer_FireExplosion", "Goblin Sorcerer", 6, 1.9f, 1, Dodge: 1.2f),
        new("Golem_RockAttack", "Mossback Golem", 8, float.NaN, 1),
        new("GoblinGolem_RockAttack", "Scrap Golem", 8, float.NaN, null),
        new("Falling_Rock", "Scrap Golem", 8, 0.7f, 1),
        new("Gargoyle_CallFire", "Gargoyle", 8, 3.7f, 7, Dodge: 2),
        new("Gargoyle_HellFire", "Gargoyle", 8, 3.7f, 1, Dodge: 2),
        new("Monster_Statue", "Gargoyle", 8, Never, 0, Ends: Forced),
        new("Homunculus_Explosion", "Bursting Sporeling", 6, 2.8f, 1, Dodge: 2),
        new("Cob_RushAttack", "Raging Boar", 8, 2.1f, 1, Dodge: 1.7f),
    ];

    /// <summary>
    /// Filled by Expect and read once by Play after the last case.
    /// </summary>
    private readonly List<string> _faults = [];

    public enum Ending
    {
        /// <summary>
        /// Run only watches such a skill and does nothing to end it; this is the default of a case.
        /// </summary>
        ByItself,

        /// <summary>It runs until it is told to stop.</summary>
        Forced,

        /// <summary>It waits for places from the server.</summary>
        Signalled,
    }

    protected override void Play(Player player)
    {
        // Type names are compared with the text of the enum members, so a skill class has to be
        // named exactly like its ID, prefix included.
        var scripted = typeof(Skill.Object)
            .Assembly.GetTypes()
            .Where(type =>
                !type.IsAbstract
                && (type.IsSubclassOf(typeof(Skill.MonsterSkill)) || type.IsSubclassOf(typeof(Skill.DormantSkill)))
            );
        // Comparing with an empty string makes a failure print the names of the classes that have
        // no row. It comes before any cast, so a forgotten row shows at once.
        Assert.Equal(
            "",
            string.Join(' ', scripted.Select(type => type.Name).Except(_cases.Select(test => $"{test.ID}")))
        );

        player.EnterCourt();
        foreach (var test in _cases)
        {
            Stand(player, test);
            if (test.Dodge > 0)
                StepAside(player, test);
            DieMidway(player, test);
        }
        APlaceThatComesWithTheStartWaits(player);
        // Thrown only after all cases have run, with one line per failed expectation.
        if (_faults.Count > 0)
            throw new InvalidOperationException(string.Join('\n', _faults));

        // Checked last, because assets are only missed once the skills that want them have been
        // cast.
        Assert.Equal(
            "",
            string.Join(' ', player.MissingAssets.Where(name => name.Contains("_Mon_") && !name.EndsWith('@')))
        );
    }

    /// <summary>
    /// Gives each run its own confrontation on a cleared court. Fire Road and Hell Fire get a Fire
    /// Field cast before them; the skill under test is cast later, by Run.
    /// </summary>
    private static Monster Prepare(Player player, Case test)
    {
        player.ClearCourt();
        var monster = player.Confront(test.Monster, test.Distance);
        if (test.ID is _ID_Skill.SKILL_Cerberus_FireRoad or _ID_Skill.SKILL_Cerberus_HellFire)
            Cast(monster, _ID_Skill.SKILL_Cerberus_FireField);
        return monster;
    }

    /// <returns>The times at which the hero was hurt.</returns>
    private static List<float> Run(Player player, Case test, Monster monster, float until, Action<float> eachFrame)
    {
        // Later than the latest hit expected of a forced row, which is 6 plus the tolerance of
        // 0.3, so the first hit is not cut off.
        const float ForcedAfterSeconds = 7;
        // With the first signal due after 1 second, places are sent just after 1, 3.6, 6.2 and so
        // on.
        const float SignalInterval = 2.6f;
        // Hits may still land after the skill itself has finished, so the watch goes on this long.
        const float AftermathSeconds = 1.6f;

        var skill = Cast(monster, test.ID);
        List<float> hits = [];
        var (health, nextSignal) = (MyHero!.getHP(), 1f);
        // Time is the sum of simulated frames, not of the clock, and the limit may shrink inside
        // the loop.
        for (var time = 0f; time < until; time += player.Host.FrameTime)
        {
            // Called before the frame is simulated, so a hero moved here already stands elsewhere
            // when that frame's damage is dealt.
            eachFrame(time);
            // From then on the order is repeated on each frame until the loop ends.
            if (test.Ends == Forced && time > ForcedAfterSeconds)
                skill.forceFinish();
            if (test.Ends == Signalled && time > nextSignal)
            {
                // Moved on even when the caster has no current skill, in which case this signal is
                // dropped and the next one comes a full interval later.
                nextSignal += SignalInterval;
                monster
                    .getCurrentSkill()
                    ?.receivedSyncData(
                        Skill.SyncDataType.ActionPositionList,
                        new List<Vector3> { Center - Vector3.UnitZ }
                    );
            }

            // Health is compared across a single frame, so several wounds in one frame count as
            // one hit. The baseline follows healing too: 100, 90, 95, 90 gives two hits.
            player.Step();
            if (MyHero!.getHP() < health)
                hits.Add(time);
            health = MyHero!.getHP();
            // MaxNumber ignores NaN, so a row without a set time simply gets the aftermath. A
            // skill that is finished at 2 seconds but due to hit at 5.25 is watched until 5.55
            // rather than 3.6. Later frames cannot extend the limit, because Min keeps the
            // earliest.
            if (skill.isFinished())
                until = Math.Min(until, float.MaxNumber(time + AftermathSeconds, test.FirstHit + Tolerance));
        }
        return hits;
    }

    /// <summary>
    /// Sends the place right after the cast, before a frame has passed. The caster must neither
    /// jump there at once nor lose it: after two frames it is still at its old depth, and later it
    /// arrives within 1 of the goal.
    /// </summary>
    private static void APlaceThatComesWithTheStartWaits(Player player)
    {
        player.ClearCourt();
        var shade = player.Confront("Shade of the Abyss", 8);
        var (origin, goal) = (shade.getPosition(), Center - Vector3.UnitZ);

        Cast(shade, _ID_Skill.SKILL_SoulAbyss_AmbushAttack)
            .receivedSyncData(Skill.SyncDataType.ActionPositionList, new List<Vector3> { goal });
        player.Step(2);
        Assert.Equal(origin.Z, shade.getPosition().Z, 0.1f);
        player.WaitUntil(() => Vector3.Distance(shade.getPosition(), goal) < 1);
    }

    private void Stand(Player player, Case test)
    {
        var monster = Prepare(player, test);
        // Read after Prepare and before the cast, as the pace to which the hero must return.
        var pace = MyHero!.getMoveSpeed();
        var pictured = false;
        var hits = Run(
            player,
            test,
            monster,
            Patience,
            time =>
            {
                // Takes one picture, shortly before the expected hit: at 1.4 seconds for a hit at
                // 1.7. Harmless and random rows fail the comparison with 0, NaN included, and are
                // pictured after 1 second.
                if (pictured || time < (test.FirstHit > 0 ? test.FirstHit - Tolerance : 1))
                    return;

                pictured = true;
                player.Shot(test.Name);
            }
        );

        // If a hit is due at 1.7 and none comes, the difference is 2.7 and the report reads -1.00.
        // An unexpected hit on a harmless row fails in the same way.
        var first = hits.FirstOrDefault(Never);
        Expect(
            test,
            float.IsNaN(test.FirstHit) || Math.Abs(first - test.FirstHit) <= Tolerance,
            $"first hit at {first:F2}"
        );
        Expect(test, test.Hits is null || hits.Count == test.Hits, $"{hits.Count} hits");
        // Asks the monster's own list, where a skill that has been removed counts as ended.
        Expect(
            test,
            !monster.GetSkillList().Any(skill => skill.getID() == test.ID && !skill.isFinished()),
            "never ends"
        );
        // A caster that is a corpse by now is exempt; a living one must be visible and open to
        // searching again.
        Expect(
            test,
            monster.isCorpse() || (monster.IsShow() && !monster.isExcludedSearching()),
            "leaves its caster hidden"
        );
        // Buffs are ended first, so a pace that still differs is a change the skill has left
        // outside them.
        MyHero!.finishAllBuff();
        Expect(test, MyHero!.getMoveSpeed() == pace, "leaves the hero slow");
    }

    /// <summary>
    /// Runs 1 second past the expected hit, which is enough because rows with a dodge have a
    /// definite first hit. A hit before the step aside counts against the skill as well.
    /// </summary>
    private void StepAside(Player player, Case test)
    {
        var hits = Run(
            player,
            test,
            Prepare(player, test),
            test.FirstHit + 1,
            time =>
            {
                // Repeated on each frame from the dodge onwards, which holds the hero in place
                // even if something moves him.
                if (time >= test.Dodge)
                    Player.StandAt(Center + new Vector3(11.5f, 0, -1));
            }
        );
        Expect(test, hits.Count == 0, "cannot be dodged");
    }

    private void DieMidway(Player player, Case test)
    {
        const float SettlingSeconds = 3;

        var monster = Prepare(player, test);
        var pace = MyHero!.getMoveSpeed();
        // Stops just after the first hit is due, such as 2.0 for 1.7, or after 1 second where no
        // time is set, so that death falls into the skill's course.
        Run(player, test, monster, test.FirstHit > 0 ? test.FirstHit + Tolerance : 1, _ => { });
        monster.makeCorpse();
        // The hero's buffs end here, so that what remains after the settling time is not kept up
        // by them.
        MyHero!.finishAllBuff();
        player.Wait(SettlingSeconds);

        // A lazy query, evaluated afresh for the check and again for the message. Effects without
        // an asset have a null name and are left out.
        var effects = FXContainer
            .Instance.getFXUsingHelpers()
            .Select(fx => fx.GetFXAsset()?.Name)
            .Where(name => name?.StartsWith("FX_Mon_") == true || name == "FX_PC_Wr_Skill_04_hand");
        Expect(test, !effects.Any(), $"leaves {string.Join(' ', effects)}");
        Expect(test, monster.GetSkillList().All(skill => skill.isFinished()), "outlives its caster");
        Expect(test, monster.IsShow() || monster.isDisappeared(), "leaves a hidden corpse");
        // Only a slower hero fails here, unlike in Stand, where the pace must be equal.
        Expect(test, MyHero!.getMoveSpeed() >= pace, "leaves the hero slow after its caster's death");
    }

    /// <summary>
    /// Notes the failure and returns, so the remaining expectations and cases still run.
    /// </summary>
    private void Expect(Case test, bool holds, string fault)
    {
        if (!holds)
            _faults.Add($"{test.Name}: {fault}");
    }

    /// <param name="FirstHit">Seconds after the cast; not a number where chance decides.</param>
    /// <param name="Hits">Until shortly after the skill has ended; null where chance decides.</param>
    /// <param name="Dodge">A moment at which stepping aside saves the hero; 0 for none.</param>
    private sealed record Case(
        string Name,
        string Monster,
        float Distance,
        float FirstHit,
        int? Hits,
        float Dodge = 0,
        Ending Ends = ByItself
    )
    {
        /// <summary>
        /// Parsed while the static table is built. A misspelt name therefore throws before any case
        /// is played, not when its row is reached.
        /// </summary>
        public _ID_Skill ID { get; } = Enum.Parse<_ID_Skill>($"SKILL_{Name}");
    }
}
