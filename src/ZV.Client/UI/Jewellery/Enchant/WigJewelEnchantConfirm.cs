/*
 * Shows the planned attempts as two grids, materials and corrections, with the price and a
 * warning, and sends the request when the player begins. The caller gives the indexes first, then
 * SetData, then SetCostInfo, because the price depends on Attempts, which SetData settles.
 */
using Shared;

namespace ZV.UI;

/// <summary>Confirms an enchant by chance: each material over its correction, the price and the risk.</summary>
public sealed class WigJewelEnchantConfirm : Popup
{
    /// <summary>
    /// First is the material and Second its correction, 0 if it has none. Each pair is one attempt.
    /// </summary>
    private readonly List<LongPair> _pairList = [];
    private Grid _grid = null!;
    private Grid _Correction_Grid = null!;
    private ItemSlot _slotTemplate = null!;
    private Picture _costIcon = null!;
    private Label _costLabel = null!;
    private Table _table = null!;
    private SceneObject _warn_Desc = null!;
    private SceneObject _cancelButton = null!;
    private SceneObject _beginButton = null!;
    private long _targetIdx;
    private long _leftIdx;
    private long _rightIdx;
    private long _ownerIdx;
    /// <summary>
    /// Set from the request until Close, so that the escape key cannot dismiss the popup in
    /// between.
    /// </summary>
    private bool _isWaiting;

    public int Attempts => _pairList.Count;

    public void InitEnchantIndex(long target, long leftIdx, long rightIdx, long ownerIdx) =>
        (_targetIdx, _leftIdx, _rightIdx, _ownerIdx) = (target, leftIdx, rightIdx, ownerIdx);

    /// <summary>Once the first attempt is protected, the unprotected ones are not made.</summary>
    public void SetData(List<LongPair> pairList)
    {
        Open();
        _pairList.Clear();
        // If the first pair has no correction, the test holds for each pair and all stay.
        // Otherwise the list ends at the first pair without one: (5,8), (6,9), (7,0) becomes two
        // attempts. An empty list never reaches pairList[0].
        _pairList.AddRange(pairList.TakeWhile(pair => pair.Second != 0 || pairList[0].Second == 0));
        Fill(_grid, pair => pair.First);
        Fill(_Correction_Grid, pair => pair.Second);
    }

    public void SetCostInfo(CurrencyType cost_type, int cost_value, bool check_cost, bool isUnsafe)
    {
        _warn_Desc.SetActive(isUnsafe);
        _beginButton.SetUsable(
            _table.ShowPrice(_costIcon, _costLabel, cost_type, cost_value, check_cost),
            why: T_MESSAGE_BOX_NOT_ENOUGH_MONEY
        );
    }

    public override void Close()
    {
        base.Close();
        _isWaiting = false;
    }

    public override void OnTouchEscapeKey()
    {
        if (!_isWaiting)
            Close();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _cancelButton.OnTap(Close);
        _beginButton.OnTap(_BeginEnchant);
    }

    /// <summary>
    /// Draws the maximum number of cells whatever the number of attempts; those past the last pair
    /// get the invalid index.
    /// </summary>
    private void Fill(Grid grid, Func<LongPair, long> jewelOf) =>
        grid.Fill(
            _slotTemplate,
            Enumerable.Range(0, Logic.Jewellery.GetMaxEnchantMaterialCount()),
            (slot, i) =>
                JewelLook.ShowDescribed(slot, i < Attempts ? jewelOf(_pairList[i]) : Constants.INVALID_ITEM_IDX, this)
        );

    private void _BeginEnchant()
    {
        // A full jewel box stops the attempt before anything is sent, and dismissing the notice
        // closes this popup too.
        if (Holdings.IsJewelBoxFull)
        {
            Prompts
                .Notice(T_MB_MESSAGE_JEWELLERY_SHORTAGE_BAG_FULL_TITLE, T_MB_MESSAGE_JEWELLERY_FULLINVENTORY)
                ?.OnDismissed(Close);
            return;
        }
        // Set before the request, so that Close, which is passed along as the callback, has the
        // last word and resets it. The pairs go out as a copy, which a later SetData cannot
        // change.
        _isWaiting = true;
        Logic.Jewellery.ReqEnchantJewel(_targetIdx, _leftIdx, _rightIdx, _ownerIdx, [.. _pairList], Close);
    }
}
