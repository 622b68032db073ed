/*
 * Follows monsters and computer-led heroes through whole situations: finding, chasing and losing a
 * target, taking places round a hero, dying, obeying the server and being spawned again. Tests
 * spawn units at fixed points, run the simulated clock and then compare states and positions.
 * Where the server leads, the test plays its part by handing messages to the unit's synchronizer.
 * Monsters keeps the lists of corpses and spawn requests that the death and reconnection tests
 * read.
 */
using ZV.Network.Synchronizer;
using High = ZV.AI.HighState.Type;
using Low = ZV.AI.LowState.Type;

namespace ZV.Tests;

public sealed class MonsterTests : UnitTest
{
    [Fact]
    public void AMonsterFindsAHeroChasesItRoundAWallLosesOneThatHidesAndGoesHome()
    {
        var home = At(17, 0);
        var monster = SpawnMonster("Dummy_Melee", home);
        var hero = SpawnHero(At(40, 0));
        var brain = monster.getAI()!;
        // The hero is 23 metres away and goes unnoticed; the move below brings it within 7.
        Host.Run(1);
        Assert.Equal(High.Patrol, brain.currentStateType());

        hero.setPosition(At(24, 0));
        var detour = 0f;
        // Monster and hero both stand on z = 0, so the largest sideways distance shows whether the
        // monster really went round the wall.
        EachFrame(_ => detour = MathF.Max(detour, MathF.Abs(monster.getPosition().Z)));
        Assert.True(Host.RunUntil(() => brain.currentState()?.currentState()?.ThisType == Low.Attack));
        Assert.InRange(detour, 4.9f, 6);
        Assert.InRange(Vector3.Distance(monster.getPosition(), hero.getPosition()), 2 * Radius, 2.3f);
        Assert.Same(hero, monster.getMainTargetUnit().get());

        // The exclusion makes the monster drop its target, and lifting it under the same buff ID
        // lets the hero be found again.
        hero.excludeSearching((_ID_Buff)1, removeTargeting: true);
        Assert.True(Host.RunUntil(() => !monster.getMainTargetUnit().alive()));
        hero.includeSearching((_ID_Buff)1);
        Assert.True(Host.RunUntil(() => ReferenceEquals(monster.getMainTargetUnit().get(), hero)));

        // This is too far to follow: the monster turns to Escape, walks home without a target and
        // only then patrols again.
        hero.setPosition(At(48, 40));
        Assert.True(Host.RunUntil(() => brain.currentStateType() == High.Escape));
        Assert.True(Host.RunUntil(() => brain.currentStateType() == High.Patrol));
        AssertNear(home, monster.getPosition(), 0.2f);
        Assert.Equal(BattleStance.Normal, monster.getBattleStance());
        Assert.False(monster.getMainTargetUnit().alive());
    }

    [Fact]
    public void AMonsterStopsOnItsWayToAHeroThatFalls()
    {
        var (monster, hero) = (SpawnMonster("Dummy_Melee", At(0, 0)), SpawnHero(At(7, 0)));
        // The monster has to be under way but not yet at the hero when it falls, or stopping would
        // prove nothing.
        Assert.True(Host.RunUntil(() => monster.getPosition().X > 2));
        hero.makeCorpse();
        Host.Run(0.1f);
        var place = monster.getPosition();
        Host.Run(0.5f);
        AssertNear(place, monster.getPosition());
    }

    [Fact]
    public void AMeekMonsterWaitsToBeHitAndGoesStraightForAnAttackerWithoutAFormation()
    {
        var (meek, bully) = (SpawnMonster("Dummy_Meek", At(0, 0)), SpawnMonster("Dummy_Meek", At(0, 10)));
        SpawnHero(At(2, 0));
        Host.Run(1);
        Assert.Equal(High.Patrol, meek.getAI()!.currentStateType());

        // The attacker is another monster, which has no ring of places around it, so the meek one
        // walks straight up and stops about 1.7 metres short.
        meek.getAI()!.message(new AI.Message_Hit { Attacker = new UnitRef(bully) });
        Assert.True(Host.RunUntil(() => meek.getAI()!.Property.getNormalSkillData(0, 1)!.UseCount > 0));
        AssertNear(At(0, 8.3f), meek.getPosition(), 0.3f);
    }

    [Fact]
    public void AFullRingYieldsOnlyToAHeavierUnitWhoseTicketThenHolds()
    {
        var formation = SpawnHero(At(0, 0)).getEncircleFormation()!;
        UnitRef Visitor() => new(SpawnMonster("Dummy_Meek", At(0, 5)));
        // ToList takes the tickets once; a lazy query would ask for new ones each time it is read.
        // Twelve places fill the first ring, 2 metres from the hero, and the second ring lies at
        // 4.
        var ring = Enumerable.Range(0, 12).Select(_ => formation.getTicket_1(Visitor(), 3, 1)!).ToList();
        Assert.Equal(12, ring.DistinctBy(ticket => ticket.Handle).Count());
        AssertNear(At(0, 2), ring[0].Position);

        var late = Visitor();
        // The ring is full, and a weight of 3 cannot push out another 3, so both ways give null.
        // The 4 used further down can.
        Assert.Null(formation.getTicket_1(late, 3, 1) ?? formation.stealTicket(late, 3, 1));
        AssertNear(At(0, 4), formation.getTicket_2(late, 3, 1)!.Position);

        var stolen = formation.stealTicket(late, 4, 1)!;
        Assert.True(ring[0].YieldFlag && !stolen.YieldFlag && stolen.Handle == ring[0].Handle);
        // The old owner's ticket has already yielded, so freeing it must not open the place that
        // the new owner holds under the same handle.
        ring[0].free();
        Assert.Null(formation.getTicket_1(Visitor(), 3, 1));
        // A dead owner does give up its place, and the next visitor gets that very ticket.
        ring[6].Owner!.get().makeCorpse();
        Assert.Same(ring[6], formation.getTicket_1(Visitor(), 3, 1));
    }

    [Theory]
    [InlineData("Dummy_Melee", false)]
    [InlineData("Dummy_Meek", true)]
    public void ADeathIsAnnouncedOnceAndTheCorpseGoesUnlessItIsKept(string kind, bool kept)
    {
        var monster = new MonsterRef(SpawnMonster(kind, At(0, 0), tag: "guard"));
        var kills = 0;
        MessageCenter.Instance.Add<Message_MonsterKill>((_, _) => kills++);
        monster.get().makeCorpse();
        // The same death is handed in twice, and the kill count below must still be one.
        Monsters.corpseProcessAndReserveDisappear(monster, 0, 0);
        Monsters.corpseProcessAndReserveDisappear(monster, 0, 0);
        Host.Step(2);
        // After a forced collection the corpse must still be alive to its reference, although it
        // is no longer among the units.
        GC.Collect();
        Assert.True(monster.alive());
        Assert.Empty(Units.getAllUnits());
        Assert.Equal((1, "guard"), (kills, Assert.Single(Monsters.GetAllDeadMonsterInfo()).Tag));

        Host.Run(Config.CorpseDisappearTime + 1);
        Assert.Equal(kept, monster.alive());
        // A kept corpse outlasts CorpseDisappearTime and goes only with this call; the other kind
        // is gone by now.
        Monsters.DisappearAllReservedImmediately();
        Assert.False(monster.alive());
    }

    [Fact]
    public void TheServersMonsterArrivesOnTimeAndSlidesToItsSkill()
    {
        var monster = SpawnMonster("Dummy_Melee", At(0, 0), byServer: true);
        var server = monster.getSynchronizer()!;

        // This kind has no spawn state, and must not be left without any.
        server.receive(DataType.Monster_StateChanged, High.Spawn, 0f);
        Host.Step();
        // The walk of 10 metres is given 2000 milliseconds, so the monster is at 5 after one
        // second and has arrived after 2.2.
        server.receive(DataType.Monster_PatrolPointChanged, At(10, 0), At(0, 0), 2000);
        Host.Run(1);
        AssertNear(At(5, 0), monster.getPosition(), 0.3f);
        Host.Run(1.2f);
        AssertNear(At(10, 0), monster.getPosition());
        Assert.Equal(UnitState.Type.Idle, monster.getStateType());

        server.receive(DataType.Monster_StateChanged, High.Engage, 0f);
        // The skill starts 3 metres to the side of the monster. The attack state is entered on
        // receipt, while the position slides over within 0.35 seconds.
        server.receive(DataType.Monster_EngageSkillStart, (int)SkillNamed("Dummy_Bite"), At(10, 3), Vector3.Forward);
        Assert.Equal(Low.Attack, monster.getAI()!.currentState()!.currentState()!.ThisType);
        Host.Run(0.35f);
        AssertNear(At(10, 3), monster.getPosition());
    }

    [Fact]
    public void TheServersBossShowsItsPhaseAndWithdraws()
    {
        var boss = SpawnMonster("Dummy_Raid", At(0, 0), byServer: true);
        var server = boss.getSynchronizer()!;
        server.receive(DataType.Monster_StateChanged, High.Engage, 0f);
        server.receive(DataType.RaidBoss_PhaseChanged, 2);
        Host.Step();
        Assert.Equal("Phase_2", boss.getCurrentAniName());

        // The boss is hidden at once, but counts as disappeared only some time later.
        server.receive(DataType.Monster_StateChanged, High.Deactivate, 0f);
        Assert.False(boss.IsShow());
        Host.Run(0.8f);
        Assert.True(boss.isDisappeared());
    }

    [Fact]
    public void ADeathmatchOpponentWaitsForItsStartAndThenClosesIn()
    {
        var (opponent, player) = (SpawnHero(At(0, 0)), SpawnHero(At(0, 30)));
        var brain = Assert.IsType<AI.Hero>(
            AI.Factory.create(_ID_AIData.AI_Hero, new UnitRef(opponent), remote_ai: false)
        );
        Assert.IsType<AI.Scarecrow>(AI.Factory.create(_ID_AIData.AI_Hero, new UnitRef(opponent), remote_ai: true));
        // The test drives this brain itself, and until StartAI its updates leave it in the None
        // state.
        EachFrame(brain.update);
        Host.Run(1);
        Assert.Equal(High.None, brain.currentStateType());

        brain.StartAI();
        Host.Run(2);
        Assert.Same(player, opponent.getMainTargetUnit().get());
        Assert.InRange(opponent.getPosition().Z, 9, 13);

        brain.StopAI(force: false);
        Host.Step();
        Assert.Equal((false, UnitState.Type.Idle), (brain.Enable, opponent.getStateType()));
    }

    [Fact]
    public void UnconfirmedSpawnRequestsAreSentAgainAfterAReconnection()
    {
        var server = new SpawnLog();
        Network.Interface.register<Network.IGameSender>(server);
        Monsters.prepare([new() { Tag = "imp", MonsterID = (_ID_Monster)7 }], null, null);
        foreach (var tag in new[] { "imp", "unknown", "imp" })
            Monsters.ReserveSpawn(tag, At(1, 2));
        // The unknown tag sends nothing, so three calls make two requests.
        Assert.Equal(2, server.Requests.Count);

        // Pulling an entry confirms and removes it, so a second pull finds nothing. After the
        // reconnection only the other request goes out again, with its old ID.
        Assert.Equal("imp", Monsters.PullSpawnPostInfoInDungeon(server.Requests[0].Id)!.Tag);
        Assert.Null(Monsters.PullSpawnPostInfoInDungeon(server.Requests[0].Id));
        Monsters.OnReConnectedGameServerInSingle();
        Assert.Equal((server.Requests[1].Id, 7), Assert.Single(server.Requests.Skip(2)));
    }

    /// <summary>
    /// Records each spawn request as its ID and monster, in the order of sending, instead of
    /// passing it to a server.
    /// </summary>
    private sealed class SpawnLog : Network.SilentGameSender
    {
        public List<(int Id, int Monster)> Requests { get; } = [];

        public override void SendMonListSingleGame(Shared.cMonListSingleGame list) =>
            Requests.AddRange(
                list.listMonSingleGame.Select(request => (request.ExtDataIndexInDungeon, request.monsterZParamID))
            );
    }
}
