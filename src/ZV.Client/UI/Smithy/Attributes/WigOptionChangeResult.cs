using Shared;
using ZV.UI;

namespace ZV;

/// <summary>The options that a reroll would change, and afterwards what they have become.</summary>
public sealed class WigOptionChangeResult : WorkPopup
{
    private readonly InterfaceEffect _objBackFX = new("FX_UI_OptionChange_Result", InterfaceEffect.Behind);
    private Label _lblTitle = null!;
    private Label _text = null!;
    private ItemSlot _slot = null!;
    private Label _itemName = null!;
    private Grid _grid = null!;
    private OptionChangeStatInfo _statInfoPrefab = null!;
    private SceneObject _buttonPreviewOK = null!;
    private SceneObject _buttonPreviewCancel = null!;
    private SceneObject _buttonOK = null!;
    private int _currSelectedItemOptionDataID;
    private Action? _send;

    public void ActiveWorkEffect() => _objBackFX.Show(_slot.GetFrameSprite());

    public void SetPreview(bool isSelect, Item registItem)
    {
        _slot.ShowNamed(_itemName, registItem);
        _currSelectedItemOptionDataID = 0;
        _send = isSelect
            ? () => Logic.Items.Req_ItemRandomOptionSelectChange(registItem.Idx, _currSelectedItemOptionDataID)
            : () => Logic.Items.Req_ItemRandomOptionAllChange(registItem.Idx);
        _buttonPreviewOK.SetUsable(!isSelect, ButtonFace.Accent, why: T_REFUSED_CHOOSE_BONUS);
        Show(
            T_POPUP_TITLE_RANDOM_OPTION_CHANGE_01,
            isSelect ? T_POPUP_DESC_RANDOM_OPTION_CHANGE_03 : T_POPUP_DESC_RANDOM_OPTION_CHANGE_01,
            registItem.OptionList,
            isSelect,
            true
        );
    }

    public void SetResult(ItemData itemData, ItemOptionData? changeOptionData) =>
        Show(
            T_POPUP_TITLE_RANDOM_OPTION_CHANGE_02,
            T_POPUP_DESC_RANDOM_OPTION_CHANGE_02,
            changeOptionData is null ? itemData.itemOptionDataList : [changeOptionData],
            changeOptionData is not null,
            false
        );

    public override void OnTouchEscapeKey() { }

    protected override void OnCreate()
    {
        base.OnCreate();
        _buttonOK.OnTap(Close).AnswerTo(Key.Enter);
        _buttonPreviewCancel.OnTap(Close);
        _buttonPreviewOK.OnTap(() => _send?.Invoke());
    }

    protected override void OnClosed() => _objBackFX.Hide();

    private void Show(
        _ID_TextTable title,
        _ID_TextTable text,
        List<ItemOptionData> options,
        bool isSelect,
        bool isPreview
    )
    {
        (_lblTitle.Text, _text.Text) = (title.Text(), text.Text());
        _buttonOK.ShowInsteadOf(_buttonPreviewOK, !isPreview);
        _buttonPreviewCancel.SetActive(isPreview);
        var lines = options.SelectMany(
            option => ItemHelper.GetRandomStatInfoList([option]),
            (option, stat) => (option.ZParamID, Stat: stat)
        );
        _grid.Fill(
            _statInfoPrefab,
            lines,
            (row, line) =>
            {
                row.ItemOptionDataID = line.ZParamID;
                if (isSelect)
                    row.SetSelectChangeInfo(line.Stat._type, line.Stat._value, isPreview);
                else
                    row.SetAllChangeInfo(line.Stat._type, line.Stat._value, isPreview);
                if (isSelect && isPreview)
                    row.SceneObject.OnTap(() => Choose(row), offset: false);
            }
        );
    }

    private void Choose(OptionChangeStatInfo picked)
    {
        foreach (var row in _grid.SceneObject.GetComponentsInChildren<OptionChangeStatInfo>())
            row.SetStatSelected(row == picked);
        _currSelectedItemOptionDataID = picked.ItemOptionDataID;
        _buttonPreviewOK.SetUsable(true, ButtonFace.Accent);
    }
}
