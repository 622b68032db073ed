/*
 * Tests the world object from adopting a map to being destroyed, along with what a load needs:
 * server data, a spawn point, a monster pool and a tower floor. The request tests pass
 * RequestInTurn a list of senders, each of which gets a callback to run when its answer is in; the
 * next request waits for that callback. Some of them also use ResponseLock, which holds back a
 * second request for the same answer. Loading's singleton and the data flags are set up before a
 * chain starts.
 */
namespace ZV.Tests;

public sealed class WorldTests : WorldTest
{
    [Fact]
    public void TheWorldAdoptsAMapAndItsUnits()
    {
        AddContent(
            "Scenes/Meadow.xml",
            """<Scene><MapRoot name="Meadow"><Node name="Portal"/><Node name="flyingBack"/></MapRoot></Scene>"""
        );
        var (monster, other) = (SpawnMonster("Dummy_Melee", At(30, 30)), SpawnHero(At(5, 5)));
        // Units are sorted under a root by kind: the main hero, other heroes and enemies each have
        // their own.
        Array.ForEach<Unit>([Hero, other, monster], unit => TheWorld.SetUnitContainer(new(unit)));
        Assert.Equal(
            ["playerRoot", "remoteRoot", "enemyRoot"],
            new Unit[] { Hero, other, monster }.Select(unit => unit.getRootTransform().Parent!.Name)
        );

        Units.disappearAll();
        Scenes.Load("Meadow");
        Host.Step(2);
        var map = TheWorld.MapRoot!;
        map.Init();
        // The adopted map loses its scene name and moves under the world. Its flyingBack part is
        // found by name and hidden.
        Assert.Equal(("MapRoot", TheWorld.Transform), (map.Name, map.Transform.Parent));
        Assert.Equal(("Portal", false), (map.portalRootGO!.Name, map.flyingBack!.ActiveSelf));
    }

    [Fact]
    public void AWorldThatWasNeverPreparedStandsStillAndCanBeDestroyed()
    {
        TheWorld.LoadCompleted = TheWorld.AutoReconnEnterZone = true;
        // Nothing has been prepared, so these calls only have to get through without an exception.
        TheWorld.update(1, 1);
        TheWorld.lateUpdate(1, 1);
        var area = Place<Area_TrapPoint>("""<Area_TrapPoint name="trap"/>""");

        TheWorld.destroy();
        Assert.False(
            TheWorld.LoadCompleted || TheWorld.AutoReconnEnterZone || area.isActivated() || DoorManager.Exists
        );
        // The main hero can still be asked for after the world is destroyed, and counts as not
        // alive.
        Assert.False(TheWorld.getMainHero().alive());
    }

    [Fact]
    public void ACutSceneThatIsMissingIsOverAtOnce()
    {
        List<string> told = [];
        // The end callback is passed before the start callback, yet start has to run first, even
        // when there is nothing to play.
        TheWorld.PlayCutscene("Nowhere", "x", () => told.Add("end"), isSkippable: true, 0, () => told.Add("start"));
        Host.Run(1);

        Assert.Equal(["start", "end"], told);
        TakeError("Nowhere");
    }

    [Fact]
    public void EveryKindOfServerDataIsRequestedOnce()
    {
        // The last enum member is no request and is skipped. Sorting makes the order of the
        // requests irrelevant, but a missing or doubled kind still fails.
        Assert.Equal(
            Enum.GetValues<InitialServerDataType>().SkipLast(1),
            TheWorld.InitialRequests().Select(request => request.Kind).Order()
        );
        Assert.Equal(
            Enum.GetValues<ResettableServerDataType>().SkipLast(1),
            TheWorld.ResettableRequests().Select(request => request.Kind).Order()
        );
    }

    [Fact]
    public void RequestsGoOutInTurnAndInstantAnswersLeaveNoTimeOutArmed()
    {
        Loading._createSingleton();
        Me.prepareResettableServerDataFlags();
        var sent = 0;
        Action? held = null;
        void Send(Action done)
        {
            // The third answer is held back while the others come inside the call itself, which is
            // the case where a time-out could be armed after its answer has arrived.
            if (++sent == 3)
                held = done;
            else
                done();
        }

        TheWorld.RequestInTurn(
            [.. TheWorld.ResettableRequests().Select(request => (request.Kind, (Action<Action>)Send))],
            TheWorld._Receive_ResettableServerData
        );
        // The chain stands at the third request, and only this one is being waited for.
        Assert.Equal((3, true), (sent, Network.Disconnection.IsWaitingForPacket));

        held!();
        // The late answer releases the other nine, and the last of them must leave no wait behind.
        Assert.Equal((12, false), (sent, Network.Disconnection.IsWaitingForPacket));
    }

    [Fact]
    public void ALoadRepeatsTheRequestThatAnotherForTheSameKeptBack()
    {
        const Rmi.MessageId Answer = GameS2C.Common.Res_CollaboEvents;
        Loading._createSingleton();
        Me.prepareResettableServerDataFlags();
        var (tries, sent) = (0, 0);
        void Send(Action done)
        {
            // On the third try someone else takes the lock first, so the next Lock returns true,
            // meaning taken, and the request gives up without calling done.
            if (++tries == 3)
                Network.ResponseLock.Lock(Answer);
            if (Network.ResponseLock.Lock(Answer))
                return;

            Network.ResponseLock.Unlock(Answer);
            sent++;
            done();
        }

        TheWorld.RequestInTurn(
            [.. TheWorld.ResettableRequests().Select(request => (request.Kind, (Action<Action>)Send))],
            TheWorld._Receive_ResettableServerData
        );
        Host.Step(2);
        // Nothing repeats while the lock is held: three tries, two of them sent.
        Assert.Equal((3, 2), (tries, sent));

        Network.ResponseLock.Unlock(Answer);
        Host.Step(2);
        // Twelve requests and one repeat make 13 tries. The count is past 3 by then, so the repeat
        // is not blocked again.
        Assert.Equal((13, 12), (tries, sent));
    }

    [Fact]
    public void ALoadTakesNoAnswerThatACancelledOneAwaited()
    {
        Loading._createSingleton();
        Me.prepareResettableServerDataFlags();
        List<Action> held = [];
        // The second round replaces the first chain while its first answer is still open, so held
        // contains one callback from each.
        for (var load = 0; load < 2; load++)
            TheWorld.RequestInTurn(
                [.. TheWorld.ResettableRequests().Select(request => (request.Kind, (Action<Action>)held.Add))],
                TheWorld._Receive_ResettableServerData
            );

        held[0]();
        // The old callback must not push the new chain on. Only held[1] brings a third request.
        Assert.Equal(2, held.Count);
        held[1]();
        Assert.Equal(3, held.Count);
    }

    [Fact]
    public void ALoadThatIsGivenUpRepeatsNoRequest()
    {
        var tries = 0;
        void Send()
        {
            tries++;
            Network.ResponseLock.Lock(GameS2C.Common.Res_CollaboEvents);
        }

        Network.ResponseLock.Lock(GameS2C.Common.Res_CollaboEvents);
        Network.ResponseLock.Insist(Send);
        // Send has run once and found the lock taken. A single Unlock would let it repeat, whereas
        // UnlockAll must drop it, so the count stays at 1.
        Network.ResponseLock.UnlockAll();
        Host.Step(2);
        Assert.Equal(1, tries);
    }

    /// <summary>
    /// A field uses the given position if it can, here 7. An x of 0 falls back to the named area at
    /// 3. NaN or 1e30 without a known area ends at the start point of the hero's own alliance, at
    /// 2. A dungeon ignores the position.
    /// </summary>
    [Theory]
    [InlineData(MapType.Field, 7, "Gate", 7)]
    [InlineData(MapType.Field, 0, "Gate", 3)]
    [InlineData(MapType.Field, float.NaN, "", 2)]
    [InlineData(MapType.Field, 1e30f, "Nowhere", 2)]
    [InlineData(MapType.Dungeon, 7, "", 2)]
    public void TheHeroStartsAtItsPositionOrElseAtAPointOfTheMap(MapType type, float x, string point, float expected)
    {
        Place(
            """
            <Area_Point name="Theirs" pos="1 0 0" pointType="Start" allianceType="Zivaradi"/>
            <Area_Point name="Ours" pos="2 0 0" pointType="Start" allianceType="Verere"/>
            <Area_Point name="Gate" pos="3 0 0"/>
            """
        );
        var map = new ChangeMapInfo
        {
            MapType = type,
            SpawnPoint = new Vector3(x, 4, 0),
            SpawnAreaName = point,
        };
        Assert.Equal(expected, World.FindSpawn(map, AllianceType.Verere).Position.X);
    }

    [Fact]
    public void ThePoolIsSizedByTheMapsAreasAndItsScript()
    {
        var gimmicks = Place(
            """
            <Area_ServerMonsterSpawn name="one" monsterList="1" maxCount="5"/>
            <Area_ServerMonsterSpawn name="several" monsterList="2 3" maxCount="5"/>
            <Area_FieldBossSpawn name="boss" fieldBossID="4"/>
            """
        );
        // Monster 0 means a pick from the group: group 1 gives monster 5. The second entry names
        // monster 6 itself, and group 9 does not exist.
        List<Event.MonsterRegisterInfo> script = [Random(1, 0), Random(1, 6), Random(9, 0)];

        var demand = MonsterDemand
            .OfAreas(gimmicks)
            .Concat(MonsterDemand.OfScript(script, [Random(1, 5), Random(2, 7)]));
        // An area with one monster needs its full maxCount of 5, while one with several needs 1 of
        // each, as a boss does. Script entries bring their SpawnCount of 2.
        Assert.Equal(
            [(1, 5), (2, 1), (3, 1), (4, 1), (5, 2), (6, 2)],
            demand.Select(need => ((int)need.Monster, need.Count))
        );
        // Taken after the comparison, because Concat is lazy and the script may not be read until
        // the list is walked.
        TakeError("9 그룹을 찾지 못함");

        static Event.MonsterRegisterInfo_Random Random(int group, int monster) =>
            new()
            {
                GroupNumber = group,
                MonsterID = (_ID_Monster)monster,
                SpawnCount = 2,
            };
    }

    [Fact]
    public void ATowerFloorBorrowsASceneAndOneOfItsScripts()
    {
        UseDesign(
            """
            DungeonInfo:
              - { ID: Test_Tower, Type: InfinityTower }
              - { ID: Test_Cave, SceneName: Cave, GimmickPrefab: CaveGimmicks }
            InfinityBaseInfo:
              - { StartStage: 9000, EndStage: 9001, SetDungeonInfo: Test_Cave, SetMapEvent3: Waves }
            """
        );
        Me.SelectInfinityTowerFloor = 9000;
        var map = new ChangeMapInfo
        {
            MapType = MapType.Dungeon,
            ResourceID = Id("Test_Tower"),
            EventSystemFileName = "Own",
        };

        World.ChooseInfinityTowerFloor(map);
        // Floor 9000 lies in the range 9000 to 9001, whose record points to Test_Cave for scene
        // and gimmicks. Only one script is filled in, so the choice is certain, and it replaces
        // "Own".
        Assert.Equal(
            ("Cave", "CaveGimmicks", "Waves"),
            (map.SceneFileName, map.GimmickPrefabName, map.EventSystemFileName)
        );
    }

    [Fact]
    public void TheBackKeyIsLockedUntilEveryReasonHasGone()
    {
        TheWorld.LockEscapeKey(LockEscapeKeyType.QuestChapter);
        TheWorld.LockEscapeKey(LockEscapeKeyType.QuestChapter);
        TheWorld.LockEscapeKey(LockEscapeKeyType.CutscenePlaying);
        TheWorld.UnLockEscapeKey(LockEscapeKeyType.QuestChapter);
        // Locking twice for one reason needs only one unlock, so reasons are not counted. The
        // cutscene alone still holds the key.
        Assert.True(TheWorld.IsEscapeKeyLocked);
        TheWorld.UnLockEscapeKey(LockEscapeKeyType.CutscenePlaying);
        Assert.False(TheWorld.IsEscapeKeyLocked);
    }
}
