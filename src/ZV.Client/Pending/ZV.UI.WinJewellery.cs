/*
 * Fronts the jewellery window: bag refreshes, socket, insert and compose effects, enchant results
 * and tab changes go to NotBuilt. Two separate tab sets exist, one for the bag and one for the
 * menu.
 */
namespace ZV.UI;

public class WinJewellery : WindowBase
{
    public enum eTabCategory
    {
        Weapon,
        Equip,
        Accessory,
        Jewel,
    }

    public void CompleteSellMessageBox(int gold, int count) => NotBuilt.Call();

    public void RefreshInvenInfos() => NotBuilt.Call();

    public void StartSocketOpenFX() => NotBuilt.Call();

    public void StartJewelInsertFX() => NotBuilt.Call();

    public void StartComposeRunFX(List<Shared.ItemData> gainItem) => NotBuilt.Call();

    public void SetShield_Compose(bool enable) => NotBuilt.Call();

    public void Refresh(long idx, bool fromEnrollButton) => NotBuilt.Call();

    /// <summary>
    /// Takes the record defined in WigJewelleryEnchant, plus the battle power from before the
    /// enchant, which must be captured earlier.
    /// </summary>
    public void OnReceiveEnchantJewel(
        List<byte> resultList,
        WigJewelleryEnchant.JewelEnchatData data,
        int prevBattlePower
    ) => NotBuilt.Call();

    public void ShowBagTabCategory(eTabCategory category) => NotBuilt.Call();

    public void CloseDetailInfo(bool have, bool equip) => NotBuilt.Call();

    /// <summary>
    /// Not interchangeable with eTabCategory: Equip is 0 here but 1 there, so never cast between
    /// them.
    /// </summary>
    public enum eMenuTabCategory
    {
        Equip,
        Enchant,
        Compose,
        JewelleryBox,
    }

    public eMenuTabCategory CurrentMenuTab => NotBuilt.Value<eMenuTabCategory>();

    public void ChangeTabCategory(eMenuTabCategory tab, bool force) => NotBuilt.Call();

    /// <summary>
    /// Takes a long index and a menu tab, whereas WigJewelleryEnchant.InsertJewel takes only the
    /// index.
    /// </summary>
    public void InsertJewel(long idx, eMenuTabCategory tab) => NotBuilt.Call();

    public void ReleaseEquippedJewellery(long idx) => NotBuilt.Call();

    public int GetSelectCount(long idx) => NotBuilt.Value<int>();
}
