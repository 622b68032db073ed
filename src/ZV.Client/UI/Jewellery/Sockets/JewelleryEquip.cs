/*
 * Holds the chosen item and shows its sockets, numbered from 1, two to a face. Setup reads the
 * item from the bag and resets every socket; clicks then change the selection, and OfferAction
 * picks the one panel that suits it. Requests go to Logic.Jewellery, and the two effect methods
 * redraw the editor through SetupAgain. The bag list asks this class what is set and what fits, so
 * a change of selection also refreshes the host. While _uiLock is set or no item is chosen, the
 * taps wrapped by IfUnlocked do nothing.
 */
namespace ZV.UI;

/// <summary>
/// The socket editor: opens an item's sockets, and fits and extracts jewels. It has two faces of two sockets.
/// </summary>
public sealed partial class JewelleryEquip : Behaviour
{
    private const int SocketsPerFace = 2;
    private const int MinGradeWithBack = 7;

    private readonly InterfaceEffect _enrollFX = new("FX_UI_Jewellery_Equip_Socket");
    private ItemSlot _itemSlot = null!;
    private Label _itemName = null!;
    private SceneObject _desc = null!;
    private Label _desc_2 = null!;
    private SceneObject _switchButton = null!;
    private List<SceneObject> _faces = [];
    private List<JewelSocket> _sockets = [];
    private SceneObject _unlock = null!;
    private SceneObject _unlockButton = null!;
    private SceneObject _equipButtons = null!;
    private SceneObject _equipButton = null!;
    private SceneObject _equipCancelButton = null!;
    private SceneObject _extractionButton = null!;
    private Item? _selectedItem;
    private EscapeListenerInfo? _escapeInfo;
    private bool _uiLock;
    private bool _isFront = true;

    private WinJewellery? Host => GetComponentInParent<WinJewellery>();
    private List<JewelSocket> Face => _sockets.GetRange(_isFront ? 0 : SocketsPerFace, SocketsPerFace);
    private List<JewelSocket> Selected => Face.FindAll(socket => socket.IsSelected);
    private JewelSocket? SelectedOpen => Selected.Find(socket => socket.Link is not null);

    public void Clear()
    {
        _isFront = true;
        _selectedItem = null;
        SetBase();
    }

    /// <summary>
    /// Shows the item as the server knows it, which drops the selection and any jewel not yet fitted.
    /// </summary>
    public void Setup(long itemIdx, bool isEnroll)
    {
        _selectedItem = Holdings.Bag.GetItemByIdx(itemIdx) is { IsEquipment: true } held ? held : null;
        var hasBack = _selectedItem?.Data.Grade >= MinGradeWithBack;
        // This can only turn the editor to the front, so a plain refresh keeps the back in view.
        // It must come before SetBase, which shows the face.
        _isFront |= isEnroll || !hasBack;
        SetBase();
        _switchButton.SetActive(hasBack);
        // Cleared after SetBase, which reads it to spare effects that are still playing.
        _uiLock = false;
        if (_selectedItem is not { } item)
            return;

        _itemSlot.ShowOwned(item);
        _itemName.ShowName(item.Data);
        if (isEnroll)
            _enrollFX.Restart(_itemSlot.GetFrameSprite());
    }

    /// <summary>Places a jewel in the selected socket; the invalid index puts the fitted one back.</summary>
    public void InsertJewel(long itemIdx)
    {
        if (SelectedOpen is { } socket)
        {
            // A locked jewel can't be replaced, so nothing is placed and the notice ends the call.
            if (socket.Fitted is { IsLock: true })
            {
                Prompts.Notice(T_JEWELLERY_FIT_TITLE, T_JEWELLERY_FITTED_IS_LOCKED);
                return;
            }
            socket.Show(Holdings.Bag.GetItemByIdx(itemIdx) ?? socket.Fitted);
        }
        OfferAction();
    }

    /// <summary>
    /// The test against IC_Sub_None is needed because a socket of another type also yields that
    /// value, and the two would match. Pentagon and octagon jewels skip the shape test.
    /// </summary>
    public bool IsCanInsert(ItemSubCategory jewelType) =>
        SelectedOpen is not null
        && (JewelLook.FitsAnySocket(jewelType) || (jewelType != IC_Sub_None && jewelType == GetEquipUISoketType()));

    /// <summary>0 for both sockets of the face, -1 for none.</summary>
    public int GetSelectedSocketNumber() =>
        Selected.Count(socket => socket.Link is not null) == SocketsPerFace ? 0 : SelectedOpen?.Number ?? -1;

    public ItemSubCategory GetEquipUISoketType() =>
        (SocketType?)SelectedOpen?.Link?.SocketType switch
        {
            SocketType.Quadrangle => IC_Sub_jewellery_Quardrangle,
            SocketType.Triangle => IC_Sub_jewellery_Triangle,
            SocketType.Circle => IC_Sub_jewellery_Circle,
            _ => IC_Sub_None,
        };

    /// <summary>
    /// While jewel B is placed over fitted jewel A, both count as set, on either face. The invalid
    /// index is shut out first, since a link without a jewel holds it.
    /// </summary>
    public bool CheckIsSet(long itemIdx) =>
        itemIdx != Constants.INVALID_ITEM_IDX
        && (
            itemIdx == _selectedItem?.Idx
            || _sockets.Exists(socket => socket.Jewel?.Idx == itemIdx || socket.Link?.ItemIdx == itemIdx)
        );

    public bool IsTargetItemSet() => _selectedItem is not null;

    public void SocketsRefresh() => _sockets.ForEach(socket => socket.Show(socket.Jewel));

    public void StartJewelInsertFX()
    {
        // Taken before SetupAgain, which clears the selection, while the effect starts after it,
        // as SetBase would stop it.
        var socket = Selected.FirstOrDefault();
        SetupAgain();
        socket?.PlayFitting();
        Host?.RefreshInvenInfos();
    }

    protected override void OnCreate()
    {
        foreach (var (i, socket) in _sockets.Index())
            socket.Init(i + 1, IfUnlocked(() => OnClickSocket(socket)));
        var unregister = IfUnlocked(_onClickTargetItem);
        _itemSlot.SetCallbackWhenTouch(_ => unregister());
        _switchButton.OnTap(_onClickSwitchButton);
        _unlockButton.OnTap(IfUnlocked(_onClickUnlockButton));
        _equipButton.OnTap(IfUnlocked(_onClickEquipButton));
        _equipCancelButton.OnTap(IfUnlocked(_onClickEquipCancelButton));
        _extractionButton.OnTap(IfUnlocked(_onClickExtractionButton));
        Clear();
    }

    protected override void OnDisable()
    {
        // The item is dropped when the panel is disabled, except in power saving, where it is
        // kept.
        if (!Logic.PowerSaveMode.isOnPowerSave)
            _selectedItem = null;
        BackKey.Release(ref _escapeInfo);
    }

    /// <summary>
    /// The test runs at each tap and not at wiring, so the wrapped handlers can rely on a chosen
    /// item.
    /// </summary>
    private Action IfUnlocked(Action action) =>
        () =>
        {
            if (!_uiLock && _selectedItem is not null)
                action();
        };

    private void SetBase()
    {
        _itemSlot.EmptySlot();
        (_itemName.Text, _itemName.Color) = (T_JEWELLERY_CHOOSE_EQUIPMENT.Text(), Color.White);
        _desc.SetActive(_selectedItem is null);
        _desc_2.Text = T_JEWELLERY_CHOOSE_SOCKET.Text();
        _faces.ShowOnly(_selectedItem is null ? null : (_isFront ? 0 : 1));
        _sockets.ForEach(socket => socket.Reset(_selectedItem));
        ShowAction(_selectedItem is null ? null : _desc_2.SceneObject);
        if (!_uiLock)
            _sockets.ForEach(socket => socket.StopEffects());
    }

    private void SetupAgain() => Setup(_selectedItem?.Idx ?? Constants.INVALID_ITEM_IDX, false);

    /// <summary>
    /// At most one of the four nodes stays on, and null turns them all off. The sockets' stats are
    /// hidden while the unlock panel shows.
    /// </summary>
    private void ShowAction(SceneObject? shown)
    {
        foreach (var node in new[] { _desc_2.SceneObject, _unlock, _equipButtons, _extractionButton })
            node.SetActive(node == shown);
        _sockets.ForEach(socket => socket.ShowOptions(shown != _unlock));
    }

    /// <summary>Offers what can be done with the selection, or the guide.</summary>
    private void OfferAction()
    {
        // The order matters: a placed jewel comes before a fitted one, as a socket being refilled
        // has both. An open but empty socket falls through to the guide.
        if (Selected.Exists(socket => socket.IsPending))
            ShowAction(_equipButtons);
        else if (SelectedOpen?.Fitted is not null)
            ShowAction(_extractionButton);
        else if (SelectedOpen is null && CanOpenSelected())
            OfferOpening();
        else if (_selectedItem is not null)
            ShowAction(_desc_2.SceneObject);
        Host?.RefreshInvenInfos();
    }

    private void _onClickTargetItem()
    {
        Setup(Constants.INVALID_ITEM_IDX, false);
        Host?.RefreshInvenInfos();
    }

    private void _onClickSwitchButton()
    {
        _isFront = !_isFront;
        _faces.ShowOnly(_isFront ? 0 : 1);
        // Both faces are cleared, as Selected reads only the face in view and a mark on the other
        // would return with it.
        _sockets.ForEach(socket => socket.IsSelected = false);
        _sockets.ForEach(socket => socket.StopEffects());
        _desc_2.Text = T_JEWELLERY_CHOOSE_SOCKET.Text();
        OfferAction();
    }

    private void OnClickSocket(JewelSocket socket)
    {
        // Read before SetupAgain, whose reset would make it true each time.
        var selected = !socket.IsSelected;
        // Only two closed sockets can be selected together.
        if (Face.Exists(each => each.Link is not null))
            SetupAgain();
        socket.IsSelected = selected;
        if (socket.Link is null && !_isFront)
            ExplainBackSockets(socket);
        else if (socket.Link is not null && selected)
            Host?.ShowBagTabCategory(WinJewellery.eTabCategory.Jewel);
        OfferAction();
    }

    private void _onClickEquipButton()
    {
        if (SelectedOpen is not { Jewel: { } jewel } socket)
            return;

        var itemIdx = _selectedItem!.Idx;
        void Fit() => Logic.Jewellery.ReqJewelInsertSocket(itemIdx, (byte)socket.Number, jewel.Idx, null);
        // An empty link is filled at once; a replacement is asked about first.
        if (socket.Link!.ItemIdx == Constants.INVALID_ITEM_IDX)
            Fit();
        else
            Prompts.Ask(T_JEWELLERY_FIT_TITLE, T_JEWELLERY_REPLACE_QUESTION, Fit);
    }

    private void _onClickEquipCancelButton()
    {
        // Puts back the fitted jewel, or empties the socket if there is none. The selection stays,
        // so OfferAction can go on to offer extraction.
        SelectedOpen?.Show(SelectedOpen.Fitted);
        OfferAction();
    }

    private void _onClickExtractionButton()
    {
        // The extracted jewel needs room, so a full jewel box ends the click before any price is
        // asked.
        if (Holdings.IsJewelBoxFull)
        {
            Prompts.Notice(T_MB_MESSAGE_JEWELLERY_SHORTAGE_BAG_FULL_TITLE, T_JEWELLERY_EXTRACT_NO_ROOM);
            return;
        }
        if (SelectedOpen?.Fitted is not { } jewel)
            return;

        var itemIdx = _selectedItem!.Idx;
        var price = JewelPrices.ForExtraction(jewel).Money;
        var question = T_JEWELLERY_EXTRACT_QUESTION.Text();
        var box = Prompts.Show<MessageBoxJewelleryExtract>(eMessageBox.JewelleryExtract, T_JEWELLERY_EXTRACT, question);
        box?.Init(CurrencyType.Gold, 0, price, question);
        box?.SetButtons(() => Logic.Jewellery.ReqJewelItemExtract(itemIdx, jewel.Idx, null));
    }
}
