namespace ZV.UI;

/// <summary>What the hero gained while the screen was dark.</summary>
public sealed class PowerSaveAcquiredResult : Popup, IBackShieldHelper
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
        _beyondExpLine.SetActive(gainBeyondExp >= 1);
        _noItems.SetActive(gainItems.Count == 0);
        foreach (var item in gainItems)
        {
            if (Design.GetData_Item(item.ZParamID) is not { } design)
                continue;

            var row = _prefab.CopyUnder(_grid.Transform);
            Utility.findChildComponent<Picture>(row, "Icon")?.Texture = ItemHelper.GetCurrencyOrItemIcon(design.ID);
            Utility.findChildComponent<Label>(row, Constants.LABEL_NAME)?.Color = Formats.GradeColor(design.Grade);
            Utility.SetLabelValue(row, Constants.LABEL_NAME, Names.Item(design.ID));
            Utility.SetLabelValue(row, "LabelAmount", $"X {Formats.Grouped(item.ItemStack)}");
        }
        _grid.Reposition();
    }

    public UIBackShield.DisplayInfo GetDisplayInfo() => new() { Depth = this.PanelDepth };

    public override void Close() => WorldScreen.Main?.DestroyUI<PowerSaveAcquiredResult>();

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnOk.OnTap(Close).AnswerTo(Key.Enter);
        Open();
    }
}
