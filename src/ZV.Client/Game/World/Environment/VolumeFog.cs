namespace ZV;

/// <summary>A bank of mist, drawn by whatever is under it, that can be kept around the hero or a camera.</summary>
public sealed class VolumeFog : Component
{
    public ViewMode View = ViewMode.ThirdPerson;

    /// <summary>What the fog follows.</summary>
    public Transform? ThirdPerson;
    public float FogHeightFromThirdPerson;

    public enum ViewMode
    {
        FirstPerson,
        ThirdPerson,
        ForCutscene,
    }
}
