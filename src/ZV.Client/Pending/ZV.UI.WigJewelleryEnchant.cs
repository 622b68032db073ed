/*
 * Exposes the jewel enchant panel's calls, which go through NotBuilt, and the plain record
 * describing one enchant attempt.
 */
namespace ZV.UI;

public class WigJewelleryEnchant : Widget
{
    /// <summary>
    /// Reference type handed to WinJewellery.OnReceiveEnchantJewel, so a later write is seen by
    /// both sides. Item fields left unset stay null.
    /// </summary>
    public sealed class JewelEnchatData
    {
        public Shared.ItemData? TargetItemData,
            LeftItemData,
            RightItemData,
            ResultItemData;
        public ItemSubCategory LeftSubCategory,
            RightSubCategory;
        public bool IsBroken;
        public int EnchantLvBefore,
            EnchantLvAfter,
            successCount;
    }

    public void SetSocketInfo(Item item) => NotBuilt.Call();

    public void InsertJewel(long itemIdx) => NotBuilt.Call();

    public void Clear() => NotBuilt.Call();

    public long GetTargetIdx() => NotBuilt.Value<long>();
}
