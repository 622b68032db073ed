using Shared;

namespace ZV.UI;

/// <summary>A panel that collects talismans from the grid for one action on them all.</summary>
public abstract class TalismanSelectionPanel(
    _ID_TextTable limitText,
    _ID_TextTable gradeGuide,
    _ID_TextTable gradeWarning
) : Widget
{
    private SceneObject _button_Grade = null!;
    private SceneObject _button_Run = null!;
    private SceneObject _button_close = null!;
    private SceneObject _button_selectCancel = null!;
    private WigScrollView _wigSelectedTalismanArea = null!;
    private SceneObject _guide = null!;
    private Label _subGuideLabel = null!;
    private Label _labelSlotCount = null!;
    private Action? _closeCallback;
    private Action? _refreshHaveItemAreaCallback;

    protected static List<TalismanData> Chosen => TalismanViews.Owned.GetSelectTalisman();

    protected static bool AnyPrecious => Chosen.Exists(talisman => talisman.IsPrecious);

    private static int Limit => SharedConstants.TALISMAN_BAG_DECOMPOSE_SELL_SELECT_MAX;

    public void Open(Action? closeCallback)
    {
        SceneObject.SetActive(true);
        _closeCallback = closeCallback;
        Refresh();
    }

    public void Close()
    {
        SceneObject.SetActive(false);
        TalismanViews.Owned.ClearSelectTalisman();
        OneShot.Run(ref _closeCallback);
    }

    public void SetRefreshHaveItemAreaCallback(Action? callback) => _refreshHaveItemAreaCallback = callback;

    public void RefreshWithHaveItemArea()
    {
        Refresh();
        _refreshHaveItemAreaCallback?.Invoke();
    }

    public void Toggle(TalismanData talisman)
    {
        if (talisman.IsOnBoard)
            Prompts.Tell(T_SYSTEM_MESSAGE_EQUIP_TALISMAN_SELECT_IMPOSSIBLE);
        else if (talisman.IsLock)
            Prompts.Tell(T_SYSTEM_MESSAGE_LOCK_TALISMAN_SELECT_IMPOSSIBLE);
        else if (Chosen.Find(other => other.ItemIdx == talisman.ItemIdx) is { } chosen)
            TalismanViews.Owned.RemoveSelectTalisman(chosen);
        else if (Chosen.Count >= Limit)
            Prompts.Tell(T_SYSTEM_MESSAGE_DONT_SELECT_MORE, Limit);
        else
            TalismanViews.Owned.AddSelectTalisman(talisman);
        RefreshWithHaveItemArea();
    }

    public virtual void Refresh()
    {
        var any = Chosen.Count > 0;
        _button_Run.SetUsable(any, why: T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED.Text());
        _wigSelectedTalismanArea.SceneObject.SetActive(any);
        _button_selectCancel.SetActive(any);
        _guide.SetActive(!any);
        _button_close.SetActive(!any);
        _labelSlotCount.Text =
            Chosen.Count < Limit ? $"{Chosen.Count} / {Limit}" : $"[FF0000FF]{Chosen.Count}[-] / {Limit}";
        if (!any)
            return;
        _wigSelectedTalismanArea.SetScrollviewSlotCallback(
            TakeOut,
            (cell, data) => ((ItemSlot)cell).ShowTalisman((data as ItemTalismanHaveCellData)?.TalismanData)
        );
        _wigSelectedTalismanArea.BuildHaveItemGrid(ItemTalismanHaveCellData.For(Chosen));
        _wigSelectedTalismanArea.UpdateAllCellData();
    }

    protected abstract void Run();

    protected override void OnCreate()
    {
        base.OnCreate();
        _button_Grade.OnTap(SelectByGrade);
        _button_Run.OnTap(Run);
        _button_close.OnTap(Close);
        _button_selectCancel.OnTap(() =>
        {
            TalismanViews.Owned.ClearSelectTalisman();
            RefreshWithHaveItemArea();
        });
        _subGuideLabel.Text = limitText.Text(Limit);
    }

    private void TakeOut(UIReuseScrollViewCell cell, IReuseCellData? data)
    {
        if (data is not ItemTalismanHaveCellData { TalismanData: { } talisman })
            return;
        TalismanViews.Owned.RemoveSelectTalisman(talisman);
        RefreshWithHaveItemArea();
    }

    private void SelectByGrade()
    {
        if (WorldScreen.Window<WinItemGradeSelector>(WinID.ItemGradeSelector) is not { } selector)
            return;
        selector.Init(onlyEquipment: true, WinBag.eTabCategory.Weapon, Limit - Chosen.Count, isTalismanData: true);
        selector.SetLabel(T_WINDOW_TITLE_TALISMAN_SELECT_GRADE.Text(), gradeGuide.Text(), gradeWarning.Text());
        selector.SetCloseCallback(RefreshWithHaveItemArea);
        selector.Open();
    }
}
