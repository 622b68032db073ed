/*
 * Shows one region's name and turns its ping into signal bars. Draw paints the row from the cell,
 * and update then watches the cell's PingState: on Received it repaints the bars and sets the
 * state back to None, so an answer is drawn once. A tap hands the region's ID to the list.
 */
namespace ZV.UI;

/// <summary>A row of the region list.</summary>
public sealed class ServiceAreaItemInfo() : RecordCell<WigServiceAreaList.AreaInfoCellData>(UpdateType.Update)
{
    private const string UnlitBar = "icon_wifi_2";

    private Label _regionName = null!;
    private SceneObject _selected = null!;
    private SceneObject _disconnected = null!;
    private List<Sprite> _bars = [];

    public override void update(float elapsed_time)
    {
        if (_currentCellData is not { PingState: PingCondition.Received })
            return;

        _SetNetworkStrength(_currentCellData.PING);
        _currentCellData.PingState = PingCondition.None;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SceneObject.OnTap(() => _currentCellData?.parent.SelectedArea(_currentCellData.Region.ID), offset: false);
    }

    protected override void Draw(WigServiceAreaList.AreaInfoCellData cell)
    {
        _selected.SetActive(cell.Selected);
        _regionName.Text = cell.AreaName;
        _SetNetworkStrength(cell.PING);
    }

    private void _SetNetworkStrength(int ping)
    {
        var rates = Config.GamePing_Rates;
        // Each entry must hold exactly two values. A missing key gives null, which fails the
        // pattern too, and the bars then stay as they were.
        if (
            rates.GetValueOrDefault("Great") is not [_, var great]
            || rates.GetValueOrDefault("Good") is not [var goodFrom, var goodTo]
            || rates.GetValueOrDefault("Normal") is not [var normalFrom, var normalTo]
        )
        {
            Logger.error(
                "_SetNetworkStrength 에서 GamePing_Rates 항목 중 없는 항목이 있어 리턴,Config 파일 확인 필요."
            );
            return;
        }

        // Tested from best to worst. With Great up to 50, Good 51 to 100, Normal 101 to 200 and
        // four bars, a ping of 80 lights three, 150 lights two and 300 lights one. A ping that
        // falls in a gap between the ranges also lights one.
        var (lit, sprite) =
            ping < 1 ? (0, UnlitBar)
            : ping <= great ? (_bars.Count, "icon_wifi_5")
            : ping >= goodFrom && ping <= goodTo ? (_bars.Count - 1, "icon_wifi_5")
            : ping >= normalFrom && ping <= normalTo ? (_bars.Count - 2, "icon_wifi_4")
            : (1, "icon_wifi_3");
        // Below 0 the disconnected mark replaces the bars; at 0 the bars stay, all unlit.
        _disconnected.SetActive(ping < 0);
        foreach (var (index, bar) in _bars.Index())
        {
            bar.SetShown(ping >= 0);
            bar.SpriteName = index < lit ? sprite : UnlitBar;
        }
    }
}
