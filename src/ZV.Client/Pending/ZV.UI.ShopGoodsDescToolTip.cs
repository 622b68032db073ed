/*
 * Description tooltip placed by a 3D position and a separate 2D offset.
 */
namespace ZV.UI;

public class ShopGoodsDescToolTip : Widget
{
    public void SetDesc(string desc, Vector3 position, Vector2 offset) => NotBuilt.Call();
}
