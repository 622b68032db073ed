/*
 * Fills a popup with the gold, experience and items passed to SetData. The totals go straight into
 * labels, the items become grid rows, and the popup closes by its button or the Enter key.
 * GetDisplayInfo gives the back shield this panel's own depth.
 */
namespace ZV.UI;

/// <summary>What the hero gained while the screen was dark.</summary>
public sealed class PowerSaveAcquiredResult : OneTimePopup, IBackShieldHelper
{
    private Label _labelGoldAmount = null!;
    private Label _labelExpValue = null!;
    private Label _labelBeyondExpValue = null!;
    private SceneObject _beyondExpLine = null!;
    private Grid _grid = null!;
    private SceneObject _prefab = null!;
    private SceneObject _noItems = null!;
    private SceneObject _btnOk = null!;

    public void SetData(List<Shared.ItemData> gainItems, int gainGold, int gainExp, long gainBeyondExp)
    {
        _labelGoldAmount.Text = Formats.Grouped(gainGold);
        _labelExpValue.Text = Formats.Grouped(gainExp);
        _labelBeyondExpValue.Text = Formats.Grouped(gainBeyondExp);
        // The extra experience line is hidden at zero or below, although its label has been
        // written.
        _beyondExpLine.SetActive(gainBeyondExp >= 1);
        _noItems.SetActive(gainItems.Count == 0);
        // The filter drops items without design data, and the row code relies on that when it
        // looks the design up again and uses it unchecked.
        _grid.Fill(
            _prefab,
            gainItems.Where(item => Design.GetData_Item(item.ZParamID) is not null),
            (row, item) =>
            {
                var design = Design.GetData_Item(item.ZParamID)!;
                row.Part<Picture>("Icon").ShowIcon(design.IconName);
                row.Part<Label>(Constants.LABEL_NAME).ShowName(design);
                row.Part<Label>("LabelAmount").Text = $"X {Formats.Grouped(item.ItemStack)}";
            }
        );
    }

    public UIBackShield.DisplayInfo GetDisplayInfo() => new() { Depth = this.PanelDepth };

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnOk.OnTap(Close).AnswerTo(Key.Enter);
    }
}
