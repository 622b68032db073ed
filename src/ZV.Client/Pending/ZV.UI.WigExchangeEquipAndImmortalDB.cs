/*
 * Exchange tab whose items can be unregistered singly by index or together by flag.
 */
namespace ZV.UI;

public class WigExchangeEquipAndImmortalDB : Widget
{
    public enum eTabCategory
    {
        Weapon,
        Armor,
        Accessory,
    }

    public void UnregisterItem(bool isAll, long itemIdx) => NotBuilt.Call();

    public void UnLockWidget() => NotBuilt.Call();
}
