/*
 * Shows one socket as a row with the jewel's name, its stats and a button. One SetSocketInfo draws
 * a socket without a jewel, the other a jewel, and both go through Show, which empties the slot
 * before anything is drawn on it.
 */
namespace ZV.UI;

/// <summary>A socket in an equipment popup, whose jewel can be chosen for enchanting.</summary>
public sealed class SocketSelectSlot : Behaviour
{
    private ItemSlot _jewelSlot = null!;
    private Label _labelJewelName = null!;
    private List<Label> _jewelStat = [];
    private List<Label> _jewelStatValue = [];
    private SceneObject _labelBroken = null!;
    private SceneObject _btnRegistration = null!;
    private Action<long>? _callback;

    public long ItemIdx { get; set; }

    /// <summary>
    /// For a socket with no jewel: Socket_None reads as locked, another type as empty, and neither
    /// can be chosen.
    /// </summary>
    public void SetSocketInfo(SocketType socketType)
    {
        var closed = socketType == SocketType.Socket_None;
        Show(
            (closed ? T_WINDOW_JEWELLERY_SOCKET_LOCK : T_WINDOW_JEWELLERY_NONE_EQUIP).Text(),
            0,
            0,
            broken: false,
            enchantable: false
        );
        // Comes after Show, whose EmptySlot would otherwise undo the icon.
        _jewelSlot.SetIcon(Sockets.IconOf(socketType));
    }

    public void SetSocketInfo(
        Data_Item itemData,
        int enchantLV,
        bool isBroken,
        bool isEnchantable,
        long itemIdx,
        Action<long>? callback
    )
    {
        (ItemIdx, _callback) = (itemIdx, callback);
        Show(Names.Item(itemData.ID), itemData.ID, enchantLV, isBroken, isEnchantable);
        _jewelSlot.SetInfo(itemData, 0);
        _jewelSlot.SetLabelEnchantJewelLevel(enchantLV, isBroken ? Formats.Lacking : Formats.White);
    }

    public void SetChecked(bool isChecked) => _jewelSlot.SetChecked(isChecked);

    public void SetDimmed(bool dimmed) => _jewelSlot.SetDimmed(dimmed);

    public void SetNowEquip(bool equipped) => _jewelSlot.SetNowEquip(equipped);

    /// <summary>
    /// Wired once; the callback and index are read at the tap, so a later SetSocketInfo takes
    /// effect without wiring again.
    /// </summary>
    protected override void OnCreate() => _btnRegistration.OnTap(() => _callback?.Invoke(ItemIdx));

    private void Show(string name, int jewelID, int level, bool broken, bool enchantable)
    {
        _jewelSlot.EmptySlot();
        _labelJewelName.Text = name;
        JewelLook.ShowStats(_jewelStat, _jewelStatValue, jewelID, level);
        _labelBroken.SetActive(broken);
        _btnRegistration.SetUsable(enchantable, ButtonFace.Accent, why: T_REFUSED_NOT_THIS_ITEM);
    }
}
