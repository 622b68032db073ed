namespace ZV;

/// <summary>What the camera is doing. The player chooses among Field, Manual and QuarterView.</summary>
public enum CameraMode
{
    None,
    Character,
    Field,
    FixedTarget,
    Raid,
    Deathmatch,
    Npc,
    DungeonFinish,
    ArtilleryFire,
    Manual,
    QuarterView,
    ReturnToPreMode,
    Customzing,
}
