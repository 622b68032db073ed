namespace ZV.UI;

/// <summary>A flight's two ends and its fare.</summary>
public sealed class CityFlightSlot : UIReuseScrollViewCell
{
    private Label _lblSrcName = null!;
    private Label _lblDestName = null!;
    private Label _lblCost = null!;
    private SceneObject _gobjPathSelector = null!;
    private WinCityFlight.CityFlightSlotInfo? info;

    public override int Index => info?.Index ?? -1;

    public override void UpdateData(IReuseCellData cellData)
    {
        info = (WinCityFlight.CityFlightSlotInfo)cellData;
        (_lblSrcName.Text, _lblDestName.Text, _lblCost.Text) = (info.startPointName, info.destPointName, info.Fare);
        _gobjPathSelector.SetActive(info.Selected);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SceneObject.OnTap(() => info?.slotSelectCallback(Index), offset: false);
    }
}
