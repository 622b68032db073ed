using ZV.UI;

namespace ZV.Tests;

public sealed class ControllerTests : PlayTest
{
    [Fact]
    public void TheJoystickRunsTheHeroAndAJumpKeepsItsCourse()
    {
        Steer(Vector3.Left);
        Host.Run(1);
        Assert.Equal(-Hero.getMoveSpeed(), Hero.getPosition().X, 0.4f);

        Controller.jump();
        Steer(Vector3.Forward);
        Host.Run(0.3f);
        Assert.Equal((UnitState.Type.Jump, 0), (Hero.getStateType(), MathF.Round(Hero.getPosition().Z, 2)));

        Host.Run(1);
        Assert.Equal(UnitState.Type.Move, Hero.getStateType());
        Assert.True(Hero.getPosition().Z > 1);

        Steer(Vector3.Zero);
        Assert.Equal(
            (UnitState.Type.Idle, HeroController.Controller.None),
            (Hero.getStateType(), Controller.GetMoveController())
        );
    }

    [Fact]
    public void ADisabledControllerTakesNoInputAndStaysDisabled()
    {
        Controller.disable();
        Controller.SetIdle();
        Steer(Vector3.Left);
        Controller.PressQuickslot(QuickslotID._2);
        Host.Run(0.3f);
        Assert.Equal(HeroController.State.Disabled, Controller.CurrentState);
        AssertNear(Vector3.Zero, Hero.getPosition());
        Assert.Empty(Casts);

        Controller.enable();
        Host.Step(2);
        Assert.Equal(UnitState.Type.Move, Hero.getStateType());
    }

    [Fact]
    public void AHeroHeldUntilAnAnswerComesWalksAgainAfterALostConnection()
    {
        UITest.StartInterface();
        Controller.DisableMove();
        Controller.PrepareResearching = true;
        TheWorld.OnDisconnectedGameServer();

        Controller.enable();
        Steer(Vector3.Left);
        Host.Step(2);
        Assert.Equal((UnitState.Type.Move, false), (Hero.getStateType(), Controller.PrepareResearching));
    }

    [Fact]
    public void TheChainRunsWhileTheButtonIsHeldAndWindsDownAfterwards()
    {
        Enemy(0, 2);
        Controller.PressQuickslot(QuickslotID._0);
        Host.Run(2);
        Assert.InRange(Casts.Count, 3, 5);

        Controller.ReleasedQuickslot(QuickslotID._0);
        var swings = Casts.Count;
        Host.Run(2);
        Assert.InRange(Casts.Count, swings, swings + 1);
        Assert.False(Controller.isStartedNormalAttack());
        AssertNear(Vector3.Zero, Hero.getPosition());
    }

    [Fact]
    public void AnAttackUnderWayEndsWithItsMap()
    {
        UITest.StartInterface();
        Controller.startNormalAttack();
        Controller.Reset(mainHero: true);
        Assert.False(Controller.isStartedNormalAttack());
    }

    [Theory]
    [InlineData(3f, QuickslotID._1, 0, false)]
    [InlineData(11f, QuickslotID._2, 0, false)]
    [InlineData(7f, QuickslotID._1, 3.9f, true)]
    [InlineData(11f, QuickslotID._1, 7.9f, false)]
    public void ASkillClosesInOnlyIfItMustAndMayAndDashesTheLastStretch(
        float enemyAt,
        QuickslotID slot,
        float walks,
        bool dashesAtOnce
    )
    {
        var enemy = Enemy(0, enemyAt);
        Controller.PressQuickslot(slot);
        Assert.Equal((dashesAtOnce, walks == 0), (Controller.IsDashApproach(), Casts.Count == 1));

        Host.Run(1.5f);

        Assert.Single(Casts);
        Assert.Same(enemy, Hero.getMainTargetUnit().get());
        Assert.Equal(walks, Hero.getPosition().Z, 0.5f);
    }

    [Fact]
    public void TheJoystickEndsAWalkingApproachButNeitherItNorADodgeEndsADash()
    {
        Enemy(0, 11);
        Controller.PressQuickslot(QuickslotID._1);
        Controller.move(Vector3.Left);
        Assert.Equal(HeroController.State.Move, Controller.CurrentState);
        Controller.stop();

        PutHero(0, 4);
        Controller.PressQuickslot(QuickslotID._1);
        Controller.move(Vector3.Left);
        Controller.specialMove();
        Assert.True(Controller.IsDashApproach());
    }

    [Fact]
    public void AnApproachAfterADashWalksAndGivesUpWhenItsTargetLeaves()
    {
        Enemy(0, 7);
        Controller.PressQuickslot(QuickslotID._1);
        Host.Run(1.5f);
        var far = Enemy(0, 15);
        Hero.setMainTargetUnit(new UnitRef(far), force: true);
        var start = Hero.getPosition().Z;

        Controller.PressQuickslot(QuickslotID._0);
        Controller.ReleasedQuickslot(QuickslotID._0);
        Host.Run(0.3f);
        Assert.Equal(0.3f * Hero.getMoveSpeed(), Hero.getPosition().Z - start, 0.4f);

        Units.disappear(far.getHandle());
        Host.Run(1);
        Assert.Equal([Smash], Casts);
        Assert.Equal(UnitState.Type.Idle, Hero.getStateType());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AimingPrefersMonstersToHeroesUnlessPvpIsOn(bool pvp)
    {
        var rival = SpawnHero(At(0, pvp ? 6 : 2));
        rival.setFaction(FactionGroupType.FGT_PC_2);
        var friend = SpawnHero(At(1, 1));
        friend.setFaction(FactionGroupType.FGT_PC_1);
        var monster = Enemy(0, pvp ? -2 : -6);
        AutoPlay._PvpButtonCallback(pvp);

        var aim = CastingInfo.create(new UnitRef(Hero), Vector3.Zero, 10, 5, true);

        Assert.Same(pvp ? rival : monster, aim.ClosestEnemy.get());
        Assert.Same(friend, aim.ClosestFriendly.get());
        Assert.Equal(6, aim.Direction.Length(), 0.01f);
    }

    [Fact]
    public void AResearchStopsTheRunAndEndsWithItsResult()
    {
        List<bool> results = [];
        Controller.move(Vector3.Left);
        Assert.True(Controller.CheckingResearch());

        Controller.StartResearch(1, At(5, 0), "SEARCH", 0, results.Add);
        AssertNear(Vector3.Right, Hero.getDirection());
        Assert.False(Controller.CheckingResearch());
        Controller.CompleteResearch();

        Assert.Equal([true], results);
        Assert.Equal(UnitState.Type.Idle, Hero.getStateType());
    }
}
