namespace ZV;

/// <summary>Settings for placing a cut scene's object while editing; the game has no use for them.</summary>
public sealed class CutSceneObjOnTerrain : Component
{
    public bool DontSyncGroundY;
    public float OffsetY;

    protected override void OnCreate() => this.Destroy();
}
