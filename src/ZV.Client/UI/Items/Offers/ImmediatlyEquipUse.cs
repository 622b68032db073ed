using Shared;

namespace ZV.UI;

/// <summary>A small offer to equip or pocket an item, which is declined when its countdown ends.</summary>
public sealed class ImmediatlyEquipUse() : ManagedBehaviour(UpdateType.Update), IEscapeKeyListener
{
    private Label _labelItemName = null!;
    private Label _labelItemStatDiff = null!;
    private Label _buttonCaption = null!;
    private ItemSlot _itemSlot = null!;
    private SceneObject _objGroupItemStat = null!;
    private SceneObject _buttonEquip = null!;
    private SceneObject _objBtnClose = null!;
    private _ID_TextTable _caption = T_WIDGET_AUTOEQUIP;
    private float _durationTime = SharedConstants.AUTO_EQUIP_TIME;
    private int _old_time = -1;
    private EscapeListenerInfo? _escapeInfo;

    public bool Pause { get; set; }
    public Action? CallbackTouchEquip { get; set; }
    public Action? CallbackTouchClose { get; set; }

    public void SetItemInfo(Item item, int powerGain)
    {
        _itemSlot.ShowPlain(item);
        (_labelItemName.Text, _labelItemName.Color) = (
            item.Name,
            Formats.GradeColor(item.IsEquipment ? item.Data.Grade : 0)
        );
        _objGroupItemStat.SetActive(item.IsEquipment);
        _labelItemStatDiff.Text = $"+{Formats.Grouped(powerGain)}";
        _caption = item.IsEquipment ? T_WIDGET_AUTOEQUIP : T_WIDGET_AUTOREGISTER;
    }

    public void OnTouchEscapeKey() => CallbackTouchClose?.Invoke();

    public override void update(float elapsed_time)
    {
        if (Pause)
            return;

        _durationTime -= elapsed_time;
        if (_durationTime <= 0 || Holdings.Bag.GetItemByIdx(_itemSlot.GetItemIdx()) is null)
            OnTouchEscapeKey();
        else if (_old_time != (int)_durationTime)
            _buttonCaption.Text = _caption.Text(_old_time = (int)_durationTime);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _buttonEquip.OnTap(() => CallbackTouchEquip?.Invoke());
        _objBtnClose.OnTap(OnTouchEscapeKey);
        _escapeInfo = BackKey.Listen(this);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        BackKey.Release(ref _escapeInfo);
    }
}
