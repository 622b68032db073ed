/*
 * Draws one title and turns a tap on its buttons into a choice kept on the client. Draw shows
 * exactly one button: take off when worn, wear when owned, otherwise how to earn it. Wear marks
 * the title container and has the list redrawn; WinTitle compares that container on closing and
 * sends the choice.
 */
namespace ZV.UI;

/// <summary>A title, with the button to wear it, to take it off, or to learn how it is earned.</summary>
public sealed class TitleSlot : RecordCell<TitleCellData>
{
    private Label TitleLabel = null!;
    private SceneObject ApplyButton = null!;
    private SceneObject CancelButton = null!;
    private SceneObject AcquireButton = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        ApplyButton.OnTap(() => Wear(true));
        CancelButton.OnTap(() => Wear(false));
        AcquireButton.OnTap(() => _currentCellData?.InfoCallback(_currentCellData.ZParamId));
    }

    protected override void Draw(TitleCellData cell)
    {
        if (Me.TitleContainer.GetTitleByID(cell.ZParamId) is not { } title)
            return;

        TitleLabel.Text = title.Name.Tinted(title.IsAcquired ? Formats.White : Formats.Inactive);
        ApplyButton.SetActive(title is { Select: false, IsAcquired: true });
        AcquireButton.SetActive(title is { Select: false, IsAcquired: false });
        CancelButton.SetActive(title.Select);
    }

    private void Wear(bool worn)
    {
        if (_currentCellData is not { ZParamId: var id })
            return;

        // Cleared before the new mark is set, because both may be the same title: after taking off
        // 7 it is still the temporary one, and wearing it again would otherwise be undone.
        Me.TitleContainer.GetTitleByID(Me.TitleContainer.TempTitleZParamID)?.Select = false;
        Me.TitleContainer.GetTitleByID(id)?.Select = worn;
        (Me.TitleContainer.TempTitleZParamID, Me.TitleContainer.SelectedTitle) = (id, worn);
        GetComponentInParent<WigTitleList>()?.RefreshSlotButton();
        Logic.Title.RefreshState();
    }
}
