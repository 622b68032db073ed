using static ZV.Config;

namespace ZV;

/// <summary>Reads the values of every camera mode out of the configuration.</summary>
internal static class CameraTuning
{
    private static (float, float, float) DungeonAngles =>
        (DungeonCameraInitAngle, DungeonCameraMinAngle, DungeonCameraMaxAngle);

    public static Dictionary<_ID_Hero, Dictionary<CameraMode, CameraValues>> ForAllClasses()
    {
        var npc = Still("Npc", NpcCameraFollowSpeed, NpcCameraInitAngle, NpcCameraFov, CameraCollisionMode.OneLine);
        npc.CameraType = CameraType.NpcCamera;
        var finish = Free(["Warrior"], 0, DungeonAngles, DungeonCameraFov, (0, 0));

        return new()
        {
            [_ID_Hero.H_Warrior] = For("Warrior", DungeonCameraMinZoomDistWarrior, QuarterViewCameraMinDist),
            [_ID_Hero.H_Assassin] = For("Assassin", DungeonCameraMinZoomDistAssassin, QuarterViewCameraMinDist),
            [_ID_Hero.H_Mage] = For("Mage", DungeonCameraMinZoomDistMage, QuarterViewCameraMinDist),
            [_ID_Hero.H_Gunslinger] = For("Gunslinger", DungeonCameraMinZoomDistWarrior, 0),
        };

        Dictionary<CameraMode, CameraValues> For(string heroClass, float dungeonMinZoom, float quarterViewMinZoom) =>
            new()
            {
                [CameraMode.Character] = Lobby(heroClass + "Character"),
                [CameraMode.Customzing] = Lobby(heroClass + "CustomizingBody", heroClass + "CustomizingFace"),
                [CameraMode.Field] = Free(
                    [heroClass],
                    FieldCameraFollowSpeed,
                    (FieldCameraInitAngle, FieldCameraMinAngle, FieldCameraMaxAngle),
                    FieldCameraFov,
                    (FieldCameraRotateSpeedX, FieldCameraRotateSpeedY)
                ),
                [CameraMode.Manual] = Free(
                    [heroClass],
                    ManualCameraFollowSpeed,
                    (ManualCameraInitAngle, ManualCameraMinAngle, ManualCameraMaxAngle),
                    ManualCameraFov,
                    (ManualCameraRotateSpeedX, ManualCameraRotateSpeedY),
                    returns: false
                ),
                [CameraMode.QuarterView] = QuarterView(heroClass, quarterViewMinZoom),
                [CameraMode.FixedTarget] = Dungeon(heroClass, dungeonMinZoom),
                [CameraMode.ReturnToPreMode] = Dungeon(heroClass, DungeonCameraMinZoomDistWarrior),
                [CameraMode.Raid] = Still(heroClass, RaidCameraFollowSpeed, RaidCameraInitAngle, DungeonCameraFov),
                [CameraMode.Deathmatch] = Still(heroClass, PVPCameraFollowSpeed, PVPCameraInitAngle, DungeonCameraFov),
                [CameraMode.ArtilleryFire] = Still(
                    "Artillery",
                    ArtilleryCameraFollowSpeed,
                    ArtilleryCameraInitAngle,
                    ArtilleryCameraFov,
                    CameraCollisionMode.None
                ),
                [CameraMode.Npc] = npc,
                [CameraMode.DungeonFinish] = finish,
            };
    }

    private static CameraValues Lobby(params string[] curves) =>
        Free(
            curves,
            CharacterSceneCameraFollowSpeed,
            (CharacterSceneCameraInitAngle, CharacterSceneCameraMinAngle, CharacterSceneCameraMaxAngle),
            CharacterSceneCameraFov,
            (CharacterSceneCameraRotateSpeedX, CharacterSceneCameraRotateSpeedY),
            collision: CameraCollisionMode.OneLine
        );

    private static CameraValues Dungeon(string curve, float minZoom) =>
        Free(
            [curve],
            DungeonCameraFollowSpeed,
            DungeonAngles,
            DungeonCameraFov,
            (DungeonCameraRotateSpeedX, DungeonCameraRotateSpeedY),
            minZoom
        );

    private static CameraValues QuarterView(string curve, float minZoom)
    {
        var values = Free(
            [curve],
            QuarterViewCameraFollowSpeed,
            (QuarterViewCameraInitAngle, QuarterViewCameraMinAngle, QuarterViewCameraMaxAngle),
            QuarterViewCameraFov,
            (QuarterViewCameraRotateSpeedX, QuarterViewCameraRotateSpeedY),
            minZoom,
            returns: false
        );
        values.TargetToDist = QuarterViewCameraMaxDist;
        return values;
    }

    /// <summary>A view that the player can neither turn nor zoom.</summary>
    private static CameraValues Still(
        string curve,
        float follow,
        float angle,
        float fov,
        CameraCollisionMode collision = CameraCollisionMode.Sphere
    )
    {
        var values = Free([curve], follow, (angle, 0, 0), fov, (0, 0), returns: false, collision: collision);
        values.EnableZoom = false;
        return values;
    }

    private static CameraValues Free(
        string[] curves,
        float follow,
        (float Init, float Min, float Max) angle,
        float fov,
        (float X, float Y) rotate,
        float minZoom = 0,
        bool returns = true,
        CameraCollisionMode collision = CameraCollisionMode.Sphere
    ) =>
        new()
        {
            CurveDataName = Array.ConvertAll(curves, curve => curve + "CameraCurve"),
            FollowSpeed = follow,
            AngleFromHorizon = angle.Init,
            InitAngle = angle.Init,
            MinAngle = angle.Min,
            MaxAngle = angle.Max,
            Fov = fov,
            RotateSpeedX = rotate.X,
            RotateSpeedY = rotate.Y,
            MinZoomDist = minZoom,
            EnableZoom = true,
            EnableReturn = returns,
            CollisionMode = collision,
        };
}
