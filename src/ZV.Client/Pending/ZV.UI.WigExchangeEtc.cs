/*
 * Exchange tab that keeps its target and material in static fields, shared across instances.
 */
namespace ZV.UI;

public class WigExchangeEtc : Widget
{
    public static int TargetZParam;

    public static Item? MaterialItem;

    public void InitHaveItemArea(bool isSelected) => NotBuilt.Call();

    public void UnLockWidget() => NotBuilt.Call();
}
