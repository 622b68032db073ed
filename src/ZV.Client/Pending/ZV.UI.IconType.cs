/*
 * Lists icon kinds; Guild is 0 and thus the default.
 */
namespace ZV.UI;

public enum IconType
{
    Guild,
    Alliance,
    RVRRole,
    RVRLeader,
}
