using ZV.Logic;

namespace ZV.Tests;

public sealed class CameraTests : WorldTest
{
    public CameraTests()
    {
        CurveDataContainer._createSingleton(CurveDataContainer.Folder, nameof(CurveDataContainer));
        CameraShakeContainer._createSingleton(CameraShakeContainer.Folder, nameof(CameraShakeContainer));
        CameraFOVZoomContainer._createSingleton(CameraFOVZoomContainer.Folder, nameof(CameraFOVZoomContainer));
        CameraAnchor._createSingleton("Prefabs", nameof(CameraAnchor));
        Hero.setExp(1);
        EachFrame(delta =>
        {
            Rig.update(delta);
            Rig.lateUpdate(delta);
        });
    }

    private static CameraAnchor Rig => CameraAnchor.Instance;
    private static Camera Eye => Rig.CurrentCamera!;
    private static float Distance => Vector3.Distance(Rig.getCameraPosition(), Rig.Transform.Position);
    private static CameraValues Values => Rig.GetCameraValues(_ID_Hero.H_Warrior, Rig.getCurrentMode())!;

    [Fact]
    public void EveryClassHasEveryModeAndOneCameraIsOn()
    {
        foreach (var heroClass in HeroClass.IDs)
        {
            foreach (var mode in Enum.GetValues<CameraMode>().Except([CameraMode.None]))
            {
                Rig.changeMode(heroClass, mode);
                Host.Step(2);
                Assert.Same(Eye, Assert.Single(Rig.SceneObject.GetComponentsInChildren<Camera>()));
                Assert.Equal(mode == CameraMode.Npc, Eye.Name == "NpcCamera");
                Assert.True(float.IsFinite(Distance), $"{mode}");
            }
        }
    }

    [Fact]
    public void TheFieldCameraFollowsFromBehindAndGivesWayToWalls()
    {
        Enter(CameraMode.Field);
        PutHero(5, 10);
        Host.Run(2);
        AssertNear(At(5, 10) + Vector3.Up * Values.OffsetY, Rig.Transform.Position);
        AssertNear(Quaternion.Euler(Config.FieldCameraInitAngle, 0, 0) * Vector3.Forward, Eye.Transform.Forward);
        Assert.Equal(Values.TargetToDist, Distance, 0.05f);

        var wall = Place("""<BoxCollider name="wall" layer="Cam_Collider" pos="5 0 4.5" size="20 20 1"/>""");
        Host.Step(2);
        Assert.InRange(Rig.getCameraPosition().Z, 5, 6);

        wall.DestroyNow();
        Host.Run(2);
        Assert.Equal(Values.TargetToDist, Distance, 0.05f);
    }

    [Fact]
    public void ADragStaysWithinThePitchLimitsAndCancelsATurn()
    {
        Enter(CameraMode.Field);
        Rig.setDirection(Vector3.Left, 30, false);
        Rig.rotate(90 / (Values.RotateSpeedX * 0.1f), -9999);
        Rig.offsetRotate();
        Host.Run(0.5f);

        AssertNear(Vector3.Right, Rig.getDirection());
        Assert.Equal(Values.MaxAngle, Values.AngleFromHorizon);
    }

    [Theory]
    [InlineData(CameraMode.Manual)]
    [InlineData(CameraMode.QuarterView)]
    public void ASwitchOfModeKeepsTheHeadingAndTheZoom(CameraMode next)
    {
        Enter(CameraMode.Field);
        Rig.setDirection(Vector3.Left, 0, true);
        Rig.zoom(20);
        Assert.Equal(1, Rig.getLastCameraCurveRatio());

        Rig.changeMode(_ID_Hero.H_Warrior, next);
        Rig.SyncOffsetPrevMode(_ID_Hero.H_Warrior, next);
        Rig.setDirection(Vector3.Right, 0, false);
        Host.Run(2);

        AssertNear(Vector3.Left, Rig.getDirection());
        Assert.Equal(Rig.getLastCameraDistance(), Distance, 0.05f);
    }

    [Fact]
    public void TheBossViewFacesTheBossAndItsZoomHasAFloorAndIsNotRemembered()
    {
        Enter(CameraMode.FixedTarget);
        Rig.setViewObject(new UnitRef(SpawnHero(At(-8, 0))), 0, false);
        var ratio = Values.CurveRatio;
        Rig.zoom(-20);
        Host.Run(5);

        AssertNear(Vector3.Left, Rig.getDirection());
        Assert.Equal((ratio, Values.MinZoomDist), (Values.CurveRatio, Values.TargetToDist));
        Assert.False(Preferences.Has(Constants.LAST_CAMERA_DISTANCE));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void OnlyASeasonedHeroGetsTheEntryShotWhichGlidesBackToTheRememberedZoom(int exp, bool getsShot)
    {
        Preferences.SetInt(Constants.IS_FIRST_CAMERA, 1);
        Preferences.SetInt(Constants.LAST_CAMERA_MODE, (int)CameraMode.Deathmatch);
        Hero.setExp(exp);
        Enter(CameraMode.Manual);
        Assert.Equal((getsShot, getsShot), (Rig.IsFirstCamera(), Values.CurveRatio == Config.FirstCameraCurveRatio));

        Assert.True(Rig.RestoreFieldCamera());
        Host.Run(2);

        Assert.Equal(
            (CameraMode.Field, false, 0),
            (Rig.getCurrentMode(), Rig.IsCameraRestore(), Preferences.GetInt(Constants.IS_FIRST_CAMERA))
        );
        Assert.Equal(Rig.getLastCameraCurveRatio(), Values.CurveRatio, 0.05f);
    }

    [Fact]
    public void ShakesTakeTheWidestOffsetAndTurnFadeOutAndDropOutTogetherWhenTooMany()
    {
        Enter(CameraMode.Field);
        var wide = Shake(offset: 200, turn: 0);
        var turning = Shake(offset: 100, turn: 3000);
        Host.Step(2);
        Assert.Equal(0.2f, MathF.Abs(Eye.Transform.LocalPosition.X), 0.001f);
        Assert.Equal(3, Quaternion.Angle(Quaternion.Identity, Eye.Transform.LocalRotation), 0.1f);

        Rig.stopShake(wide, 0);
        Rig.stopShake(turning, 1);
        Host.Run(0.5f);
        Assert.Equal(0.05f, MathF.Abs(Eye.Transform.LocalPosition.X), 0.01f);

        Assert.All(Enumerable.Range(0, 4), _ => Assert.NotEqual(0, Rig.shake("CameraShake_FieldRaid")));
        Host.Step(2);
        Assert.Equal(Vector3.Zero, Eye.Transform.LocalPosition);

        Options.SetOptionValue(GameOptionType.Option_Game_CameraShake, 0);
        Assert.Equal(0, Shake(200, 0));

        static int Shake(float offset, float turn) =>
            Rig.shake(
                CameraShake.PRIORITY_LOW,
                Vector3.Right * offset,
                Vector3.Right * offset,
                9999,
                Vector3.Up * turn,
                Vector3.Up * turn,
                9999,
                0,
                0
            );
    }

    [Fact]
    public void AFieldOfViewZoomRunsItsCurveAndEnds()
    {
        Enter(CameraMode.Field);
        Rig.StartFOVZoom("FOVZoom_Punch");
        Host.Run(0.1f);
        Assert.Equal(0.9f * Rig.fov, Eye.FieldOfView, 0.5f);

        Host.Run(0.5f);
        Assert.Equal(Rig.fov, Eye.FieldOfView);
    }

    [Fact]
    public void ADeathmatchIsCircledAndThenWatchedSteadilyFromTheSide()
    {
        Enter(CameraMode.Deathmatch);
        Rig.SetDeathmatchAround();
        TakeError("StartAround");

        Rig.SetDeathmatchTarget(new UnitRef(SpawnHero(At(10, 0))));
        Rig.SetDeathmatchRotationDirection(Vector3.Forward, clockwise: false);
        Rig.SetDeathmatchAround();
        Host.Run(3.1f);
        Assert.Equal(2, Distance, 0.01f);
        AssertNear(Vector3.Right, Eye.Transform.Forward);

        Rig.SetDeathmatchBattle(false);
        Host.Run(12);
        var settled = Rig.getCameraPosition();
        Host.Step();
        AssertNear(At(5, 0), Rig.Transform.Position.Flat);
        Assert.Equal(5, settled.X, 0.05f);
        AssertNear(settled, Rig.getCameraPosition(), 0.01f);
    }

    [Fact]
    public void TheResultShotLooksTheHeroInTheFaceAndNotAtAWall()
    {
        Enter(CameraMode.Field);
        Hero.setDirection(Vector3.Forward, immediate: true);
        Place("""<BoxCollider name="wall" layer="Cam_Collider" pos="0 0 1.5" size="20 20 1"/>""");
        Rig.changeMode(_ID_Hero.H_Warrior, CameraMode.DungeonFinish, new(Hero), new(Hero), 0, true);
        Rig.SetFocusDirectionAtCombatResult(CameraOffset_DungeonFinish.FOCUS_DIRECTION.CENTER);
        Host.Run(1);

        AssertNear(At(Config.DungeonResult_CameraDist_W, 0), Rig.getCameraPosition().Flat);
        AssertNear(Vector3.Left, Eye.Transform.Forward.Flat.Normalized);
        Assert.Equal(Config.DungeonResult_CameraFieldOfView, Eye.FieldOfView);
    }

    [Fact]
    public void AFinishSequenceThatRunsOutOfCamerasHandsTheViewBack()
    {
        Enter(CameraMode.Field);
        var finish = Place<FinishCamera>(
            """<FinishCamera name="finish" cameras="a b" cameraTimes="1 1 1"/><Camera name="a" active="false"/><Camera name="b" active="false"/>"""
        );
        finish.Play();
        Host.Run(1.5f);
        Assert.Equal("b", Assert.Single(Camera.All).Name);

        Host.Run(1);
        Assert.Same(Eye, Assert.Single(Camera.All));
    }

    private void Enter(CameraMode mode)
    {
        Rig.changeMode(_ID_Hero.H_Warrior, mode);
        Rig.setFollowTarget(new HeroRef(Hero), true);
    }
}
