namespace ZV.Engine;

/// <summary>Which way the flat side of a line or trail is turned.</summary>
public enum RibbonFacing
{
    Camera,
    Up,
}
