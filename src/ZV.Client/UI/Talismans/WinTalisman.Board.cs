using Shared;

namespace ZV.UI;

// The pages of the board, the moves that drags ask for, and the summed stats.
public sealed partial class WinTalisman
{
    private const string DRAG_BLOCK_PATH = $"{Manager.UIPrefabPath}/DragBlock/";
    private const int TALISMAN_CELL_SIZE = 80;
    private const int INIT_CURRENT_PAGE = 1;
    private const int ShortStatList = 10;
    private const int PaddedStatList = 13;

    private List<SceneObject> _page_btn_list = [];
    private SceneObject _board_slotCnt_charge_btn = null!;
    private SceneObject _inven_slotCnt_charge_btn = null!;
    private SceneObject _windowBackdrop = null!;
    private Label _board_label_slotCnt = null!;
    private Label _inven_label_slotCnt = null!;
    private int _currentPage = INIT_CURRENT_PAGE;

    private static int EQUIP_WIDTH_SIZE =>
        Logic.Talisman.UITest ? 5 : Constant(_ID_ShareConstant.TALISMAN_EQUIP_INVENTORY_WIDTH_SIZE_PER_PAGE);

    private static int EQUIP_HEIGHT_SIZE =>
        Logic.Talisman.UITest ? 5 : Constant(_ID_ShareConstant.TALISMAN_EQUIP_INVENTORY_HEIGHT_SIZE_PER_PAGE);

    private static int PageCells => EQUIP_WIDTH_SIZE * EQUIP_HEIGHT_SIZE;

    public void ChangeData(TalismanData talismanData) => _equip_board_area.ChangeData(talismanData);

    public void SetEquipBoard(int page)
    {
        _equip_board_area.RemoveAllBlockSlot();
        var blocks = Me
            .TalismanContainer.GetEquipList()
            .Where(talisman => talisman.InvenPage + 1 == page)
            .Select(BlockOf)
            .OfType<DragUITalismanInfo>()
            .ToList();
        _equip_board_area.SetBoard(
            [.. blocks],
            blocks.ConvertAll(block => new BoardCoordinate(block.TalismanData.PosX, block.TalismanData.PosY))
        );
        _SetGradeFrame();
    }

    /// <summary>
    /// How many cells have been bought from the start of a page on; negative while an earlier page is unfinished.
    /// </summary>
    private static int CellsFrom(int page) => Me.TalismanContainer.EquipSize - PageCells * (page - 1);

    private static DragUITalismanInfo? BlockOf(TalismanData talisman) =>
        Logic.Talisman.BaseOf(talisman.ZParamID) is { } shape
            ? new()
            {
                ID = talisman.ZParamID,
                Idx = talisman.ItemIdx,
                Width = shape.TalismanWidth,
                Height = shape.TalismanHeight,
                PrefabPath = DRAG_BLOCK_PATH + shape.TalismanPrefeb,
                TalismanData = talisman,
            }
            : null;

    private static void PutIconAway()
    {
        DragUIObject.Inst?.SetVisible(false);
        DragUIObject.Inst?.DeleteCover();
        DragUIObject.Inst?.SetDropPossible(false);
    }

    private void HookBoard()
    {
        foreach (var (i, button) in _page_btn_list.Index())
            button.HookTab(() => _SetPage(i + 1, i + 1 != _currentPage));
        _board_slotCnt_charge_btn.OnTap(() => _OnTouch_Charge_BoardSlot(_currentPage));
        _inven_slotCnt_charge_btn.OnTap(_OnTouch_Charge_InvenSlot);
        // Only buttons report a drop, and a block may be let go anywhere off the board.
        _windowBackdrop.OnTap(null, offset: false, sound: false);
        _equip_board_area.SetDesc(T_COMMON_TALISMAN_EQUIP_GUIDE.Text());
        _equip_board_area.Build_statInfo_grid_callback = BuildStatInfoGrid;
    }

    private void StartDragging()
    {
        PutIconAway();
        DragUIObject.Inst?.SetCellSize(TALISMAN_CELL_SIZE);
        DragUIObject.Inst?.Hidden += ResumeScrolling;
        _equip_board_area.RegisterBoardCallback(_OnBoardSlotClick, _OnBoardSlotLongPress, _OnBloardBlockRemove);
        _equip_board_area.RegisterDragDropCallback(_OnDrag, _OnDrop);
        ResumeScrolling();
    }

    private void StopDragging()
    {
        PutIconAway();
        DragUIObject.Inst?.Hidden -= ResumeScrolling;
        _equip_board_area.UnRegisterBoardCallback(_OnBoardSlotClick, _OnBoardSlotLongPress, _OnBloardBlockRemove);
        _equip_board_area.UnRegisterDragDropCallback(_OnDrag, _OnDrop);
    }

    private void ResumeScrolling() => _item_area.SetScrollEnable(true);

    private void _SetPage(int page, bool isSetEquipBoard)
    {
        if (CellsFrom(page) < 0)
        {
            SlotPurchase.RefusePage();
            _page_btn_list.TurnOn(_currentPage - 1);
            return;
        }
        _currentPage = page;
        if (isSetEquipBoard)
            SetEquipBoard(page);
        var open = Math.Min(CellsFrom(page), PageCells);
        _equip_board_area.SetSlotLock(open);
        _SetStorageSize(TalismanStorageType.Equip, _equip_board_area.OnUsedBoardSlotCount(), open);
    }

    private void _SetGradeFrame()
    {
        if (IsDestroyed)
            return;

        foreach (var cell in _equip_board_area.GetFindDragBlockList())
        {
            if (cell.GetComponent<BoardSlot>()?.GetDragInfo() is DragUITalismanInfo info)
                cell.GetComponentInChildren<DragBlock>(includeInactive: true)
                    ?.SetDropSlotGrade(info.TalismanData.TalismanLvGroup);
        }
    }

    private void _SetStorageSize(TalismanStorageType storageType, int currentCount, int currentStorageMax)
    {
        var label = storageType == TalismanStorageType.Inven ? _inven_label_slotCnt : _board_label_slotCnt;
        label.ShowFilled(currentCount, currentStorageMax);
    }

    private void _OnBoardSlotClick(DragUIBaseInfo info)
    {
        if (Me.TalismanContainer.GetTalismanDataByIdx(info.Idx) is { } talisman)
            _Show_Item_DetailInfo(talisman);
    }

    private void _OnBoardSlotLongPress(DragUIBaseInfo info)
    {
        if (DragUIObject.Inst is not { } icon || icon.IsVisible())
            return;

        icon.SetVisible(true);
        icon.SetDropPossible(false);
        icon.CreateCover(info.PrefabPath);
        icon.SetInfo(info);
        _item_area.SetScrollEnable(false);
    }

    private void _OnDrag(int x, int y, bool is_drop_possible) => DragUIObject.Inst?.SetDropPossible(is_drop_possible);

    private void _OnDrop(int x, int y, DragUIBaseInfo info)
    {
        DragUIObject.Inst?.SetDropPossible(false);
        Move(((DragUITalismanInfo)info).TalismanData, TalismanStorageType.Equip, _currentPage - 1, x, y);
    }

    private void _OnBloardBlockRemove(DragUIBaseInfo info)
    {
        if (info is DragUITalismanInfo { TalismanData: { IsOnBoard: true } talisman })
            Move(talisman, TalismanStorageType.Inven, 0, 0, 0);
        else
            Logger.error("기존에 있던 위치가 Equip이 아니다!");
    }

    private void Move(TalismanData talisman, TalismanStorageType to, int page, int x, int y)
    {
        var from = talisman.IsOnBoard ? TalismanStorageType.Equip : TalismanStorageType.Inven;
        Logic.Talisman.Req_TalismanMoveItem(
            to,
            from,
            talisman.TalismanIndex,
            (byte)page,
            (byte)x,
            (byte)y,
            talisman.ItemIdx,
            Prompts.Awaiting<TalismanMessage, List<TalismanData>>(
                (message, moved) =>
                {
                    if (message != TalismanMessage.TALISMAN_SUCCESS)
                        return;

                    var power = Logic.Talisman.GetPrevBattlePowerStat();
                    foreach (var record in moved)
                    {
                        Me.TalismanContainer.RemoveData(from, record.ItemIdx);
                        Me.TalismanContainer.AddData(to, record);
                    }
                    Logic.Talisman.ShowBattlePowerStatFXByTalisman(power);
                    BuildHaveItemGrid();
                    CoroutineDelegate.Instance.LateUpdateCallback(_SetGradeFrame);
                }
            )
        );
        _SetPage(_currentPage, false);
    }

    private void BuildStatInfoGrid()
    {
        List<ItemCellData> lines =
        [
            .. from talisman in Me.TalismanContainer.GetEquipList()
            from option in talisman.TalismanOptionDataList
            group ItemHelper.GetTalismanStatValue(option.OptionIndex, talisman.EnchantLevel) by Design
                .GetData_TalismanStatBase(option.OptionIndex)
                ?.StatBase
                ?? 0 into stat
            select new ItemCellData { statInfo_ID = (_ID_StatInfo)stat.Key, stat_value = stat.Sum() },
        ];
        if (lines.Count <= ShortStatList)
            lines.AddRange(Enumerable.Range(0, PaddedStatList - lines.Count).Select(_ => new ItemCellData()));
        _statInfo_area.Fill(lines, _OnUpdate_StatInfo);
    }

    private void _OnUpdate_StatInfo(UIReuseScrollViewCell cell, IReuseCellData data)
    {
        if (data is ItemCellData { statInfo_ID: not 0 } line)
            ((StatInfoSlot)cell).SetInfo(line.statInfo_ID, line.stat_value);
        else
            ((StatInfoSlot)cell).EmptySlot();
    }
}
