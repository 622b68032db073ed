using Shared;
using ZV.Network;

namespace ZV.Tests;

public sealed class FakeServerTests : UnitTest
{
    private const int AreaRadius = 4;

    public FakeServerTests()
    {
        AreaManager._createSingleton();
        FakeServer._createSingleton();
        EachFrame(FakeServer.Instance.update);
    }

    private static List<Monster> Alive => Units.Monsters.FindAll(monster => !monster.isCorpse());

    [Fact]
    public void AnAreaIsFilledAndRefilledAfterItsInterval()
    {
        StartWithArea(Vector3.Zero);
        Assert.Equal(3, Alive.Count);
        Assert.All(Alive, monster => Assert.InRange(monster.getPosition().Length(), 0, AreaRadius + 1));

        var victim = Alive[0];
        victim.makeCorpse();
        FakeServer.Instance.addedCorpse(new(victim));
        Host.Run(9);
        Assert.Equal(2, Alive.Count);
        Host.Run(1.5f);
        Assert.Equal(3, Alive.Count);
    }

    [Fact]
    public void AnAreaWithoutGroundStaysEmpty()
    {
        StartWithArea(new(500, 0, 500));
        Assert.Empty(Alive);
    }

    [Fact]
    public void OnlyPlayedTimeCountsForItsGifts()
    {
        var gifts = HeroJournal.Current.CheckIns;
        var wait = gifts.PlayTime().Next;
        Host.Step(5);
        Assert.Equal(wait, gifts.PlayTime().Next);
        FakeServer.Instance.startMonsterSpawnProcess();
        FakeServer.Instance.update(5);
        Assert.Equal(wait - 5, gifts.PlayTime().Next);
    }

    [Fact]
    public void TheLongerTheRestTheBetterItsReward()
    {
        CheckIns gifts = new(grown: false);
        foreach (var (hours, step) in new[] { (3, 0), (4, 1), (9, 2), (5, 2) })
        {
            Host.StartDate += TimeSpan.FromHours(hours);
            gifts.Play(0.1f);
            Assert.Equal(step, gifts.RestStep);
        }
    }

    [Fact]
    public void DailyCheckInsBeginAgainWhileANewHerosComeToAnEnd()
    {
        CheckIns gifts = new(grown: false);
        for (var day = 1; day <= 29; day++)
        {
            var (daily, newcomer) = (Find(EventType.EventType_RegularAttend), Find(EventType.EventType_NewUserAttend));
            Assert.Equal(((day - 1) % 28, true), (daily.AttendCount, daily.AttendAble));
            Assert.Equal(day <= 14, newcomer.AttendAble);
            gifts.CheckIn(EventType.EventType_RegularAttend);
            gifts.CheckIn(EventType.EventType_NewUserAttend);
            Assert.False(Find(EventType.EventType_RegularAttend).AttendAble);
            Host.StartDate += TimeSpan.FromDays(1);
        }

        EventAttendData Find(EventType kind) => gifts.Days().Find(days => days.EventType == (byte)kind)!;
    }

    private void StartWithArea(Vector3 center)
    {
        var area = new SceneObject("Dummies").AddComponent<Area_ServerMonsterSpawn>();
        area.Transform.Position = center;
        (area.radius, area.maxCount, area.respawnIntervalSec) = (AreaRadius, 3, 10);
        area.monsterList = [(_ID_Monster)Id("Dummy_Meek")];
        AreaManager.Instance.addArea(area);
        FakeServer.Instance.startMonsterSpawnProcess();
        Host.Step(2);
    }
}
