/*
 * Draws a fairy's card from its cell data, with a missing record shown as grade 0 and without a
 * level. The same card serves the window's list, where a touch passes the fairy on to the window,
 * and single previews, which ShowPreview fills with isClickLock set.
 */
namespace ZV.UI;

/// <summary>A fairy's card.</summary>
public sealed class FairySlot : CompanionSlot<WinFairyUI.FairySlotCellData>
{
    private Label _levelLabel = null!;
    private SceneObject _levelMax = null!;
    private Grid _skilGrid = null!;
    private List<Picture> _skillIcons = [];
    private SceneObject _energyObject = null!;

    public void ShowPreview(FairyInfo fairy) =>
        UpdateData(new WinFairyUI.FairySlotCellData(fairy) { isClickLock = true });

    protected override void Draw(WinFairyUI.FairySlotCellData cell)
    {
        var fairy = cell.fairyInfo;
        var record = fairy.DBData;
        DrawCard(cell, !cell.isClickLock, fairy.IconName, record?.grade ?? 0, record is { IsEquipped: true });
        DrawPieces(fairy.NeedFairyPartID, fairy.IsObtained ? null : fairy.NeedFairyPartCnt);
        _levelLabel.Show(record is null ? null : T_LOBBY_LEVEL.Text(record.EnchantLevel));
        _levelMax.SetActive(fairy.IsMaxLevel);
        _badgeSlot.SetBadge(cell.isUpdateBadge && fairy.IsNewBadge, cell.isUpdateBadge && fairy.IsActiveBadge);
        _energyObject.SetActive(record is { energy: > 0 });
        // Zip stops at the shorter side, so at most two icons are drawn, the first for
        // SkillInfo_00.
        foreach (var (icon, skill) in _skillIcons.Zip([fairy.SkillInfo_00, fairy.SkillInfo_01]))
        {
            icon.SetShown(FairySkillChanges.Knows(fairy, skill));
            icon.ShowIcon(Design.GetData_Skill(skill.SkillID)?.Icon);
        }
        _skilGrid.Reposition();
    }

    protected override void _OnTouch()
    {
        // A selected card ignores the touch, and a card outside the fairy window finds no parent
        // to tell.
        if (_currentCellData is { Selected: false } cell)
            GetComponentInParent<WinFairyUI>()?.SelectedFairySlot(cell.fairyInfo);
    }
}
