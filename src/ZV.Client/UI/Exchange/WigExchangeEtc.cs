/*
 * Leads the player through a piece trade, first the target and then the material, and opens
 * WigExchaneModeUI for the pair. SetActive lists the targets of the tab, InitHaveItemArea lists
 * the owned pieces that can pay for the chosen one, and Choose keeps the material and moves the
 * guides on. The choice lives in static fields that outlast the widget's own state, so it has to
 * be reset on purpose. WinExchange clears the target when the player changes tab, and reads it
 * again for the result.
 */
namespace ZV.UI;

/// <summary>The exchange of pieces: the player chooses the piece to get, then an owned one to give.</summary>
public sealed class WigExchangeEtc : Widget
{
    /// <summary>The piece to get; 0 for none.</summary>
    public static int TargetZParam;
    /// <summary>
    /// The owned piece to give, or null for none. InitHaveItemArea clears it when it rebuilds the
    /// list, and Choose sets it.
    /// </summary>
    public static Item? MaterialItem;

    private const float ArrowSwell = 1.5f;
    private const float ArrowSeconds = 0.1f;

    private WigHaveItemArea_ExchangeEtc _haveItemArea = null!;
    private WigExchaneModeUI _wigExchaneModeUI = null!;
    private UIReuseGrid _TargetGrid = null!;
    private SceneObject _ObjSelectTarget = null!;
    private SceneObject _ObjSelectMaterial = null!;
    private SceneObject _ObjGuildArrow = null!;
    private SceneObject _ObjSelectItem = null!;
    private SceneObject _ObjHaveNoItem = null!;
    private SceneObject _BtnBeginExchange = null!;
    private ItemSubCategory _tab_item_sub_category;

    /// <summary>
    /// Evaluated at each enumeration, so it follows the current tab and hero. A costume piece
    /// passes if its EquipHero is 0 or the current hero; other kinds are not tested for the hero.
    /// </summary>
    private IEnumerable<Data_ItemExchangeInfo> Pieces =>
        Design
            .GetAllData_ItemExchangeInfo()
            .Values.Where(row =>
                Design.GetData_Item(row.ItemID) is { } item
                && item.Sub == _tab_item_sub_category
                && (item.Sub != IC_Sub_CostumePiece || item.EquipHero == 0 || item.EquipHero == (int)Me.CurrentHeroID)
            );

    public void SetActive(bool active, ItemSubCategory item_sub_category)
    {
        this.SetShown(active);
        if (!active)
            return;

        _tab_item_sub_category = item_sub_category;
        // Rows with isHideReward set are left out as targets only. InitHaveItemArea reads Pieces
        // without this filter, so they can still be given as materials.
        List<ExchangeTargetCellData> targets =
        [
            .. Pieces.Where(row => row.isHideReward == 0).Select(row => new ExchangeTargetCellData(row)),
        ];
        _TargetGrid.SetItems(targets);
        _TargetGrid.m_ScrollView?.ResetPosition();
        if (targets.FindIndex(target => target.zparamData.ItemID == TargetZParam) is >= 0 and int chosen)
            FocusNewSlot(chosen);
        InitHaveItemArea(TargetZParam != 0);
    }

    public void OnTabChanged() => ShowGuides();

    public void InitHaveItemArea(bool isSelected)
    {
        var target = Design.GetData_ItemExchangeInfo(TargetZParam);
        // A missing row is an error only when a target is said to be chosen. The return comes
        // before anything is changed, so the earlier list and material stay.
        if (isSelected && target is null)
        {
            Logger.error(
                "(치트로 타 클래스 조각툴팁으로 연 경우면 무시할 것)우측 탭 만들려는데 대상 아이템 데이터가 null이라 리턴."
            );
            return;
        }
        // Materials share the target's exchange group and exclude the target itself. The
        // null-forgiving mark holds because isSelected is tested first, and a selected null target
        // has returned above.
        List<Item> materials =
        [
            .. Pieces
                .Where(row => isSelected && row != target && row.ExchangeGroup == target!.ExchangeGroup)
                .SelectMany(row => Holdings.Bag.GetAllItemByZParam(row.ItemID)),
        ];
        // Cleared before the grid is built, since DrawMaterial compares each item with it to mark
        // the selected one.
        MaterialItem = null;
        _haveItemArea.SetSlotCallback(OnTouchCallBack, DrawMaterial);
        _haveItemArea.BuildItemGrid(materials);
        _TargetGrid.Select<ExchangeTargetCellData>(piece => piece.zparamData == target);
        if (materials.Count > 0)
            ShowGuides(_ObjSelectMaterial);
        else
            ShowGuides(_ObjSelectTarget, isSelected ? _ObjHaveNoItem : _ObjSelectItem);
    }

    /// <summary>Lists what is held now, and leaves what is chosen.</summary>
    public void Redraw()
    {
        // Kept aside because the rebuild clears MaterialItem. It is chosen again only while its
        // data is valid, so a piece that was used up does not remain the material.
        var chosen = MaterialItem;
        InitHaveItemArea(TargetZParam != 0);
        if (chosen is { ValidDBData: true })
            Choose(chosen);
    }

    public void UnLockWidget()
    {
        GetComponentInParent<WinExchange>()?.SetShield(false);
        _wigExchaneModeUI.LockWidget = false;
    }

    public void FocusNewSlot(int slot_index) => _TargetGrid.SetPostion(slot_index);

    /// <summary>
    /// Uses the pair that the popup was given last; without one, SetInfos logs and returns.
    /// </summary>
    public void ForceOpenUI() => _wigExchaneModeUI.SetInfos();

    public override void OnCloseWindowDone()
    {
        TargetZParam = 0;
        OnTabChanged();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _BtnBeginExchange.OnTap(_InitExchangePopup);
    }

    private static void DrawMaterial(ItemSlot slot, Item item)
    {
        slot.ShowPlain(item);
        slot.SetSelected(item == MaterialItem);
        slot.SetBadge(BadgeState.Of(isNew: item.IsNewItem()));
        slot.SetDimmed(item.IsPeriod());
    }

    /// <summary>
    /// Shows just the guides passed in and hides the rest, or all of them when none is passed. The
    /// button follows the arrow, which only Choose shows, and only for a material.
    /// </summary>
    private void ShowGuides(params SceneObject[] shown)
    {
        foreach (
            var guide in new[] { _ObjSelectTarget, _ObjSelectMaterial, _ObjGuildArrow, _ObjSelectItem, _ObjHaveNoItem }
        )
            guide.SetActive(shown.Contains(guide));
        _BtnBeginExchange.SetUsable(_ObjGuildArrow.ActiveSelf, why: T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED);
    }

    private void OnTouchCallBack(ItemSlot slot, Item item)
    {
        // Touching the chosen piece again takes the choice back, and the arrow then has nothing to
        // animate.
        Choose(item == MaterialItem ? null : item);
        if (MaterialItem is null)
            return;

        _ObjGuildArrow.Transform.LocalScale = Vector3.One * ArrowSwell;
        ScaleTween.Begin(_ObjGuildArrow, ArrowSeconds, Vector3.One);
    }

    private void Choose(Item? material)
    {
        MaterialItem = material;
        _haveItemArea.UpdateAllCellData();
        ShowGuides(material is null ? _ObjSelectMaterial : _ObjGuildArrow);
    }

    private void _InitExchangePopup()
    {
        if (Design.GetData_Item(TargetZParam) is not { } target || MaterialItem is null)
            return;

        _wigExchaneModeUI.SetDestAndMaterialItems(target, MaterialItem);
        _wigExchaneModeUI.SetInfos();
    }

    /// <summary>A piece that can be got.</summary>
    public sealed class ExchangeTargetCellData(Data_ItemExchangeInfo row) : IReuseCellData
    {
        public Data_ItemExchangeInfo zparamData => row;
        public bool isSelected => Selected;
    }
}
