/*
 * Shared base of the bulk decompose and sell panels: it keeps the chosen talismans, enforces the
 * limit and draws them in their own scroll area. The selection itself is held by
 * Me.TalismanContainer, so the panels and the owned grid work on the same list. Each change,
 * whether from Toggle or from touching a chosen cell, goes to the container first and then redraws
 * the panel together with the grid.
 */
using Shared;

namespace ZV.UI;

/// <summary>Collects talismans from the grid.</summary>
public abstract class TalismanSelectionPanel(
    _ID_TextTable limitText,
    _ID_TextTable gradeGuide,
    _ID_TextTable gradeWarning
) : SelectionPanel(limitText)
{
    private WigScrollView _wigSelectedTalismanArea = null!;
    private Label _labelSlotCount = null!;

    protected static List<TalismanData> Chosen => Me.TalismanContainer.GetSelectTalisman();

    protected static bool AnyPrecious => Chosen.Exists(talisman => talisman.IsPrecious);

    protected sealed override int Limit => SharedConstants.TALISMAN_BAG_DECOMPOSE_SELL_SELECT_MAX;
    protected sealed override int ChosenCount => Chosen.Count;

    public sealed override void Close()
    {
        // Emptied before the base closes, so whatever that sets off already finds no selection.
        ClearChosen();
        base.Close();
    }

    /// <summary>
    /// The order of the checks matters. Talismans on the board or locked are refused first, and one
    /// already chosen is removed before the limit is tested, so a full selection can still be
    /// reduced.
    /// </summary>
    public void Toggle(TalismanData talisman)
    {
        if (talisman.IsOnBoard)
            Prompts.Tell(T_SYSTEM_MESSAGE_EQUIP_TALISMAN_SELECT_IMPOSSIBLE);
        else if (talisman.IsLock)
            Prompts.Tell(T_SYSTEM_MESSAGE_LOCK_TALISMAN_SELECT_IMPOSSIBLE);
        else if (Chosen.Find(other => other.ItemIdx == talisman.ItemIdx) is { } chosen)
            Me.TalismanContainer.RemoveSelectTalisman(chosen);
        else if (Chosen.Count >= Limit)
            Prompts.Tell(T_SYSTEM_MESSAGE_DONT_SELECT_MORE, Limit);
        else
            Me.TalismanContainer.AddSelectTalisman(talisman);
        RefreshWithHaveItemArea();
    }

    protected sealed override void ShowChosen(bool any)
    {
        _wigSelectedTalismanArea.SetShown(any);
        // Written before the early return, so an emptied selection still shows its zero count.
        _labelSlotCount.Text = Formats.Filled(Chosen.Count, Limit);
        if (!any)
            return;

        _wigSelectedTalismanArea.Fill(
            ItemTalismanHaveCellData.For(Chosen),
            (cell, data) => ((ItemSlot)cell).ShowTalisman((data as ItemTalismanHaveCellData)?.TalismanData),
            TakeOut
        );
    }

    protected sealed override void ClearChosen() => Me.TalismanContainer.ClearSelectTalisman();

    protected sealed override void SetUp(WinItemGradeSelector selector)
    {
        // The selector may add only what still fits: with 3 already chosen it is given Limit minus
        // 3.
        selector.Init(onlyEquipment: true, BagTab.Weapon, Limit - Chosen.Count, isTalismanData: true);
        selector.SetLabel(T_WINDOW_TITLE_TALISMAN_SELECT_GRADE.Text(), gradeGuide.Text(), gradeWarning.Text());
    }

    private void TakeOut(UIReuseScrollViewCell cell, IReuseCellData? data)
    {
        // Cells without a talisman are ignored when touched.
        if (data is not ItemTalismanHaveCellData { TalismanData: { } talisman })
            return;

        Me.TalismanContainer.RemoveSelectTalisman(talisman);
        RefreshWithHaveItemArea();
    }
}
