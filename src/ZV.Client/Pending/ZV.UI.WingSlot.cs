/*
 * Shares one slot selection callback, taking an int, among all wing slots.
 */
namespace ZV.UI;

public class WingSlot : Widget
{
    public static Action<int>? OnSelectWingSlot;
}
