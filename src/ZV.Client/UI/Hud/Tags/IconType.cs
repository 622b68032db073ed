namespace ZV.UI;

/// <summary>What the icons beside a name tag stand for.</summary>
public enum IconType
{
    Guild,
    Alliance,
    RVRRole,
    RVRLeader,
}
