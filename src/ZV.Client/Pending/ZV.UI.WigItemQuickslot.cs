/*
 * Item quickslot bar with icons, cooldowns and per-slot automatic use.
 */
namespace ZV.UI;

public class WigItemQuickslot : Widget
{
    /// <summary>
    /// Being a class, an instance is shared by whoever holds it; a new one has IsAuto false and
    /// AutoRatio 0.
    /// </summary>
    public sealed class AutoInfo
    {
        public bool IsAuto;
        public int AutoRatio;
    }

    public void RefreshAll(List<int> itemQuickSlotList) => NotBuilt.Call();

    public void RefreshIconAndStack() => NotBuilt.Call();

    public AutoInfo GetAutoInfo(QuickslotID id) => NotBuilt.Value<AutoInfo>();

    public void SetAutoInfo(QuickslotID id, bool isAuto) => NotBuilt.Call();

    /// <summary>
    /// May return null, so check the button before using it.
    /// </summary>
    public ItemQuickslotButton? GetItemQuickslotBtn(int index) => NotBuilt.Value<ItemQuickslotButton?>();

    public void SetCoolTime(int slot, float remainTime, float coolTime) => NotBuilt.Call();

    public void SetDisableOutLawFieldItemButton() => NotBuilt.Call();

    public void SetAutoEffect(QuickslotID id, bool isActive) => NotBuilt.Call();

    /// <summary>
    /// An int selects this ratio overload, while a bool selects the on/off one.
    /// </summary>
    public void SetAutoInfo(QuickslotID id, int autoRatio) => NotBuilt.Call();
}
