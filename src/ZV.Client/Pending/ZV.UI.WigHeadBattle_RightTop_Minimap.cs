/*
 * Supplies the Transform under which the head battle minimap belongs.
 */
namespace ZV.UI;

public class WigHeadBattle_RightTop_Minimap : Widget
{
    public Transform GetMinimapRootTransform() => NotBuilt.Value<Transform>();
}
