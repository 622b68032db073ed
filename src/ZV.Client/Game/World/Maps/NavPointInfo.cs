namespace ZV;

/// <summary>One place that auto-play walks to.</summary>
public sealed class NavPointInfo
{
    public _ID_Map MapID;
    public int Section;
    public Vector3 Position;
    public float DestCheckRadius;
    public string? DestName;
    public bool IsFollow;
    public Vector3 LastPosition;
}
