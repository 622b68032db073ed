namespace ZV;

/// <summary>The bones that body customizing measures a hero by.</summary>
public enum DUMMY_CUMA_BONE
{
    NONE,
    ROOT,
    FOOT_LEFT,
    FOOT_RIGHT,
    ANCHOR,
}

/// <summary>Marks a bone for body customizing.</summary>
public sealed class DummyCumaBone : Component
{
    public DUMMY_CUMA_BONE _dummy_cumman_bone;
    public float _height;

    public DUMMY_CUMA_BONE DummyBone => _dummy_cumman_bone;
}
