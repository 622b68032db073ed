/*
 * Gets the minimap and head HP bar root transforms from NotBuilt.
 */
namespace ZV.UI;

public class WinHeadBattleState : WindowBase
{
    public Transform GetMinimapRootTransform() => NotBuilt.Value<Transform>();

    public Transform GetHeadHPBarRootTransform() => NotBuilt.Value<Transform>();
}
