/*
 * Runs boss scripts written as JSON and checks their conditions, data rows, phases and weighted
 * choice of skills. Tests call Start first: it stores the script, spawns the boss and a hero as
 * its target, and puts the brain straight into Engage. Several scripts use IncreasePhase as a
 * counter, since Phase begins at 1 and each run of the action adds one. The last two tests skip
 * scripts and write the skill list of phase 2 directly.
 */
using High = ZV.AI.HighState.Type;

namespace ZV.Tests;

public sealed class BossScriptTests : UnitTest
{
    /// <summary>
    /// Start sets this, so Brain may only be used after it.
    /// </summary>
    private Monster _boss = null!;

    private AI.Object Brain => _boss.getAI()!;
    private int Roar => (int)SkillNamed("Dummy_Roar");

    /// <summary>The boss faces +z at full health, and its target stands 6 metres behind it.</summary>
    [Theory]
    [InlineData(""" "Spawned" """, 1)]
    [InlineData(""" "Activated" """, 1)]
    [InlineData(""" "Hit" """, 2)]
    [InlineData(""" "Hit", "ONCE" """, 1)]
    [InlineData(""" "CompareVariable", "mood", "30" """, 1)]
    [InlineData(""" "CompareVariable", "mood", "31" """, 0)]
    [InlineData(""" "LessHpRatio", "100", "once" """, 1)]
    [InlineData(""" "LessHpRatio", "99" """, 0)]
    [InlineData(""" "OnInterval", "0.4" """, 2)]
    [InlineData(""" "OnTime", "5" """, 1)]
    [InlineData(""" "MonsterDie", "a;b", "1" """, 0)]
    [InlineData(""" "TargetDist", "over", "5", "once" """, 1)]
    [InlineData(""" "TargetDist", "Less", "5", "once" """, 0)]
    [InlineData(""" "TargetPlace", "rear", "9", "LessEqual", "150", "once" """, 1)]
    [InlineData(""" "TargetPlace", "front", "9", "LessEqual", "60", "once" """, 0)]
    [InlineData(""" "NoSuchKind" """, 0)]
    public void AConditionFiresAsOftenAsItShould(string condition, int times)
    {
        // The unknown action "Nonsense" stands first to show that it does not keep IncreasePhase
        // from running.
        Start(
            $$"""{ "Variables": [["Int", "mood", "0"]], "Event": [{ "Condition": [{{condition}}], "Action": [["Nonsense"], ["IncreasePhase"]] }] }"""
        );
        // Without turning and moving, the target stays 6 metres behind the boss, as the distance
        // and place conditions expect.
        _boss.turnOffRotate();
        _boss.getMoveAgent()!.disable();
        Brain.setVariable("mood", "30");
        // The hit in the middle comes from the boss itself and does not count, so "Hit" fires
        // twice for three messages.
        foreach (var attacker in new[] { Brain.Property.TargetUnit!, new UnitRef(_boss), Brain.Property.TargetUnit! })
            Brain.message(new AI.Message_Hit { Attacker = attacker });
        // One second holds two intervals of 0.4, at 0.4 and 0.8.
        Host.Run(1);
        Assert.Equal(times, Brain.Property.Phase - 1);
    }

    [Fact]
    public void ADestroyedBrainReactsNoMore()
    {
        Start("""{ "Event": [{ "Condition": ["Spawned"], "Action": [["IncreasePhase"]] }] }""");
        // The brain goes before the first frame, while its Spawned event is still waiting to run.
        Brain.destroy();
        Host.Step(2);
        Assert.Equal(1, Brain.Property.Phase);
    }

    [Fact]
    public void AScriptCanForceASkillThatIsCoolingAndNeverDrawn()
    {
        Start(
            $$"""
            { "Data": [["AttackDelay", "50"], ["AttackDelay", "1"], ["Skill", "1", "{{Roar}}", "99", "-1"]],
              "Update": [{ "Condition": ["LessHpRatio", "50", "once"], "Action": [["ExecuteSkill", "{{Roar}}", "_ignorecooltime_;_Force_"]] }] }
            """
        );
        var roar = Brain.Property.getNormalSkillData((_ID_Skill)Roar, 1)!;
        Host.Run(1);
        // The second AttackDelay row does not replace the 50 of the first. The skill has a weight
        // of 0 and has not been used, so a later use must come from the forced action.
        Assert.Equal((50, 0, 0), (Brain.Property.AttackDelay, roar.Probability, roar.UseCount));
        // Losing 6 tenths leaves 40% health, below the 50 of the condition, and the next step runs
        // the action.
        _boss.decreaseHP(_boss.getMaxHP() * 6 / 10);
        Host.Step();
        Assert.Equal(1, roar.UseCount);
    }

    [Fact]
    public void EachPhaseCastsItsSkillAndThenFightsOn()
    {
        Start($$"""{ "Data": [["Phase", "skill", "{{Roar}}", "{{Roar}}"]] }""");
        // The two skills of the Phase row serve phases 2 and 3. Each round has to end in Engage
        // again before the next phase begins.
        for (var phase = 2; phase <= 3; phase++)
        {
            Host.Step();
            Brain.increasePhase();
            Host.Step(2);
            Assert.Equal(
                (High.Phase, AI.LowState.Type.Attack),
                (Brain.currentStateType(), Brain.currentState()!.currentState()!.ThisType)
            );
            Assert.Equal(Roar, (int)Brain.Property.ReservedData_Skill.SkillData.ID);
            Assert.True(Host.RunUntil(() => Brain.currentStateType() == High.Engage, 3));
        }
    }

    [Fact]
    public void AMalformedEntryIsReportedAndTheRestStillLoads()
    {
        // The Int row lacks its value, and Update holds a number and an empty object. The Real row
        // after the bad one must still be read.
        Start("""{ "Variables": [["Int", "short"], ["Real", "speed", "1.5"]], "Update": [3, {}] }""");
        TakeError("Dummy");
        Assert.True(Brain.getVariable("speed")!.getValue(out float speed) && speed == 1.5f);
    }

    /// <summary>
    /// A 0 is an open weight that takes an equal share of what is missing to 100, so 40, 0, 0
    /// leaves 60 and gives 30 to each. A -1 becomes 0 and takes no share. With no open weight, 50
    /// alone is raised to 100, while 120 leaves nothing to share and is not cut down.
    /// </summary>
    [Theory]
    [InlineData(new[] { 40f, 0, 0 }, new[] { 40f, 30, 30 })]
    [InlineData(new[] { 40f, -1, 0 }, new[] { 40f, 0, 60 })]
    [InlineData(new[] { 50f, -1 }, new[] { 100f, 0 })]
    [InlineData(new[] { 120f, 0 }, new[] { 120f, 0 })]
    public void OpenWeightsShareWhatIsLeft(float[] written, float[] expected)
    {
        Start("{}");
        var skills = Brain.Property.NormalSkillList[2] = [
            .. written.Select(weight => new AI.Property.SkillData { Probability = weight }),
        ];
        Brain.Property.recalculateSkillProbability();
        Assert.Equal(expected, skills.Select(skill => skill.Probability));
    }

    [Fact]
    public void TheDrawTakesTheLeastUsedSkillThatIsReadyAndReaches()
    {
        Start("{}");
        // For a distance of 4, the first skill is still cooling, the second reaches only 3.5 and
        // the third has been used more often. That leaves the last two, which are equally used and
        // weigh 30 to 70.
        var skills = Brain.Property.NormalSkillList[2] = [
            new() { Probability = 99, RemainCooltime = 1 },
            new() { Probability = 99, MaxDist = 3.5f },
            new() { Probability = 99, UseCount = 2 },
            new() { Probability = 30, UseCount = 1 },
            new() { Probability = 70, UseCount = 1 },
        ];
        // A draw without a result would give index -1 and fail the check of the distinct values.
        var drawn = Enumerable
            .Range(0, 1000)
            .Select(_ => skills.IndexOf(Brain.Property.getRandomNormalSkillData(2, 4)!))
            .ToList();
        Assert.Equal([3, 4], drawn.Distinct().Order());
        // A weight of 30 in 100 means about 300 of 1000 draws; the range allows roughly four
        // standard deviations to either side, so chance rarely fails the test.
        Assert.InRange(drawn.Count(index => index == 3), 240, 360);
    }

    private void Start(string script)
    {
        // The script is stored before the spawn, so that it is there when the boss gets its brain.
        AddContent($"{Constants.BOSS_AI_FILE_PATH}/Dummy.json", script);
        _boss = SpawnMonster("Dummy_Boss", At(0, 0));
        Brain.Property.TargetUnit = new UnitRef(SpawnHero(At(0, -6)));
        Brain.changeStateImmediately(High.Engage);
    }
}
