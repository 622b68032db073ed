namespace ZV.UI;

/// <summary>A title, with the button to wear it, to take it off, or to learn how it is earned.</summary>
public sealed class TitleSlot : UIReuseScrollViewCell
{
    private Label TitleLabel = null!;
    private SceneObject ApplyButton = null!;
    private SceneObject CancelButton = null!;
    private SceneObject AcquireButton = null!;
    private TitleCellData? _TitleCellData;

    private static TitleContainer Titles => Me.TitleContainer;

    public override void UpdateData(IReuseCellData cellData)
    {
        if (cellData is not TitleCellData cell || Titles.GetTitleByID(cell.ZParamId) is not { } title)
            return;

        _TitleCellData = cell;
        TitleLabel.Text = $"[{(title.IsAcquired ? "FFFFFF" : "787878")}]{title.Name}";
        ApplyButton.SetActive(title is { Select: false, IsAcquired: true });
        AcquireButton.SetActive(title is { Select: false, IsAcquired: false });
        CancelButton.SetActive(title.Select);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        ApplyButton.OnTap(() => Wear(true));
        CancelButton.OnTap(() => Wear(false));
        AcquireButton.OnTap(() => _TitleCellData?.InfoCallback(_TitleCellData.ZParamId));
    }

    private void Wear(bool worn)
    {
        if (_TitleCellData is not { ZParamId: var id })
            return;

        Titles.GetTitleByID(Titles.TempTitleZParamID)?.Select = false;
        Titles.GetTitleByID(id)?.Select = worn;
        (Titles.TempTitleZParamID, Titles.SelectedTitle) = (id, worn);
        GetComponentInParent<WigTitleList>()?.RefreshSlotButton();
        Logic.Title.RefreshState();
    }
}
