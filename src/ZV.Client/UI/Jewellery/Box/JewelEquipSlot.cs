/*
 * Shows one place of the board with its jewel, enchant level and lock, and opens the jewel's
 * details on a tap. WigJewelleryBox calls Clear and SetLockState on each place at a redraw, then
 * SetTargetItem where there is a jewel.
 */
namespace ZV.UI;

/// <summary>A place on the jewellery box's board.</summary>
public sealed class JewelEquipSlot : Behaviour
{
    private SceneObject _lock_obj = null!;
    private Picture _jewelTexture = null!;
    private Label _enchantLV = null!;
    /// <summary>
    /// Null means an empty place; the tap handler goes by this and not by the lock.
    /// </summary>
    private Item? _equippedJewel;

    public bool LockState { get; private set; }

    public void Clear() => (_equippedJewel, _jewelTexture.Enabled, _enchantLV.Text) = (null, false, "");

    public void SetTargetItem(Item equippedJewel)
    {
        _equippedJewel = equippedJewel;
        // This writes to the data of the item passed in, so the caller's object changes too.
        equippedJewel.DBData.IsEquipped = false;
        _jewelTexture.Enabled = true;
        _jewelTexture.ShowIcon(equippedJewel.Data.IconName);
        // Level 0 shows no text, level 7 shows "+7".
        _enchantLV.Text = equippedJewel.EnchantLV == 0 ? "" : $"+{equippedJewel.EnchantLV}";
    }

    public void SetLockState(bool isLock)
    {
        LockState = isLock;
        _lock_obj.SetActive(isLock);
    }

    protected override void OnCreate() => SceneObject.OnTap(_TouchSlot, offset: false);

    private void _TouchSlot()
    {
        if (_equippedJewel is null)
        {
            Prompts.Tell(T_REFUSED_CHOOSE_JEWEL);
            return;
        }

        // An open popup of this kind is closed before the new one is shown.
        DetailPopups.Close(DetailPopups.Have);
        var popup = DetailPopups.ShowGoods(DetailPopups.Have, _equippedJewel, GoodsMode.DM_JEWELLERY_BOX);
        popup?.SetPotionAmount(0);
        popup?.SetForcePosition(GoodsMode.DM_HAVE_POTION);
    }
}
