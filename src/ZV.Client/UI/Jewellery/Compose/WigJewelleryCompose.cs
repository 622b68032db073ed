/*
 * Keeps the jewels picked for composing in one flat list and draws it as consecutive groups of
 * JEWEL_COMPOSE_COUNT_PER_SLOT, one group to a grid cell. InputItemSocketItem and
 * TryPopLockedSocketItem change the list and redraw. The button hands the list to the popup, and
 * RunJewelCompose later receives the gained items. It plays the effects, waits for their length,
 * and lets ShowResult show the gain, empty the list and give back the shield and the back key.
 */
using Shared;

namespace ZV.UI;

/// <summary>Melts pairs of jewels into new ones.</summary>
public sealed class WigJewelleryCompose : Widget, IEscapeKeyListener, IConnectListner
{
    // One entry for each unit, in the order chosen.
    private readonly List<long> _ComposeMaterials = [];
    private readonly InterfaceEffect _fxExchangeRun = new(SocketComposeItem.Effect);
    private Element _fxTagetWidget = null!;
    private SceneObject _BtnBeginCompose = null!;
    private UIReuseGrid _gridCompose = null!;
    private SceneObject _rightFrameObj = null!;
    private WigJewelComposePopup _WigComposePopup = null!;
    private SceneObject _backShield = null!;
    private EscapeListenerInfo? _escapeInfo;

    public bool LockWidget { get; private set; }

    private WinJewellery? Host => GetComponentInParent<WinJewellery>();
    private IEnumerable<SocketComposeItem> Cells => _gridCompose.CellListData.OfType<SocketComposeItem>();

    public void InItComposeWidget()
    {
        Clear();
        Redraw();
        _gridCompose.m_ScrollView?.ResetPosition();
        _WigComposePopup.Close();
    }

    /// <summary>
    /// An addition goes to the end and ignores slotNumber. A removal needs the unit at slotNumber
    /// to be that very item, so an outdated slot does nothing. With [7, 7, 9], removing 7 at slot 1
    /// leaves [7, 9], and 9 moves into the freed place.
    /// </summary>
    public void InputItemSocketItem(long index, bool isDelete, int slotNumber)
    {
        if (!isDelete && !isFullReserved())
            _ComposeMaterials.Add(index);
        else if (isDelete && _ComposeMaterials.ElementAtOrDefault(slotNumber) == index)
            _ComposeMaterials.RemoveAt(slotNumber);
        Redraw();
    }

    public bool isFullReserved() =>
        _ComposeMaterials.Count >= Constants.JEWEL_COMPOSE_COUNT_PER_SLOT * SharedConstants.SOCKET_COMPOSE_MAX_COUNT;

    /// <summary>
    /// Hands out the live list, not a copy, so the caller sees later additions and the emptying by
    /// Clear.
    /// </summary>
    public List<long> GetComposeMaterialList() => _ComposeMaterials;

    public bool IsAlreadyAddedItem(long itemIdx) => _ComposeMaterials.Contains(itemIdx);

    public void TryPopLockedSocketItem(Item lockedItem)
    {
        // A stack can be in the list once for each unit, so all of them go. The units behind them
        // move up, which can change the pairs.
        _ComposeMaterials.RemoveAll(idx => idx == lockedItem.Idx);
        Redraw();
    }

    public void RunJewelCompose(List<ItemData> gainItem)
    {
        // Keeps a listener that is already registered instead of adding a second one.
        _escapeInfo ??= BackKey.Listen(this);
        foreach (var cell in Cells)
            cell.RunComposeFx(false);
        // Stays hidden: only its length counts.
        _fxExchangeRun.Show(_fxTagetWidget);
        _fxExchangeRun.Hide();
        CallLater(_fxExchangeRun.Duration, () => ShowResult(gainItem));
    }

    public void SetShield(bool enable)
    {
        // While this is set, OnTouchEscapeKey leaves the list alone. Unlock turns it off again.
        LockWidget = enable;
        _backShield.SetActive(enable);
    }

    public void SetRightFrameObj(bool enable) => _rightFrameObj.SetActive(enable);

    public void Clear() => _ComposeMaterials.Clear();

    public void OnTouchEscapeKey()
    {
        if (!LockWidget)
            Clear();
    }

    public void OnReconnectedGameServer() { }

    public void OnDisconnectedGameServer()
    {
        // Comes before the visibility test, so that a hidden panel also gives back the shield and
        // the back key.
        Unlock();
        if (SceneObject.ActiveInHierarchy)
            InItComposeWidget();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _BtnBeginCompose.OnTap(_OnTouchCompose);
    }

    private void Redraw()
    {
        foreach (var cell in Cells)
            cell.IsReward = false;
        // Cell c takes the places from c times the group size. With two jewels to a cell, cell 1
        // reads places 2 and 3; if three are chosen, place 3 is past the end and becomes 0, an
        // empty place.
        _gridCompose.SetItems(
            Enumerable
                .Range(0, SharedConstants.SOCKET_COMPOSE_MAX_COUNT)
                .Select(cell => new ComposeTargetCellData
                {
                    groupIndex = cell * Constants.JEWEL_COMPOSE_COUNT_PER_SLOT,
                    slot_index =
                    [
                        .. Enumerable
                            .Range(
                                cell * Constants.JEWEL_COMPOSE_COUNT_PER_SLOT,
                                Constants.JEWEL_COMPOSE_COUNT_PER_SLOT
                            )
                            .Select(i => _ComposeMaterials.ElementAtOrDefault(i)),
                    ],
                })
        );
        // One full group is enough. A leftover unit does not block the button, because the tap
        // deals with it.
        _BtnBeginCompose.SetUsable(
            _ComposeMaterials.Count >= Constants.JEWEL_COMPOSE_COUNT_PER_SLOT,
            why: T_REFUSED_MORE_JEWELS
        );
    }

    private void _OnTouchCompose()
    {
        // A leftover cannot fill a group, so the host gets the last unit with the same three
        // values that InputItemSocketItem takes for a removal. With five chosen in pairs, 5 % 2 is
        // 1 and place 4 is named.
        if (_ComposeMaterials.Count % Constants.JEWEL_COMPOSE_COUNT_PER_SLOT != 0)
            Host?.RefreshComposeUI(_ComposeMaterials[^1], true, _ComposeMaterials.Count - 1);
        _WigComposePopup.InitComposePopup(_ComposeMaterials);
    }

    private void ShowResult(List<ItemData> gainItem)
    {
        // Only the prompt depends on the window being active; the cleanup below runs either way.
        if (GetParentWindow()?.IsActive() == true)
            Prompts
                .ListItems(
                    T_MB_MESSAGE_JEWELLERY_COMPOSE_RESULT_TITLE,
                    T_WINDOW_RELIC_GET_ITEM,
                    Constants.FX_UI_Jewellery_Set_Compose_Result
                )
                ?.SetData(gainItem.FindAll(item => item.ItemStack > 0));
        // The list is emptied before the host refreshes, so the host no longer finds the spent
        // jewels in it.
        InItComposeWidget();
        Host?.RefreshInvenInfos();
        Unlock();
    }

    private void Unlock()
    {
        SetShield(false);
        BackKey.Release(ref _escapeInfo);
    }

    /// <summary>A pair of jewels; 0 is an empty place.</summary>
    public sealed class ComposeTargetCellData : IReuseCellData
    {
        public long[] slot_index = [];

        /// <summary>Where the pair starts in the list of materials.</summary>
        public int groupIndex;
    }
}
