/*
 * Shows a look as text: Init makes a grid line for each entry of _rows and joins the values of
 * that page's controls with commas. OnCreate wires the buttons, which call the owner's callbacks,
 * open the social page or start the screenshot routine. The lines are a snapshot, so a changed
 * look needs another call to Init.
 */
using System.Collections;
using Page = ZParam3.ZParamData_Ziv._ID_CustomizingTabInfo;

namespace ZV.UI;

/// <summary>Lists a reserved look as numbers, a row for each page of the editor.</summary>
public sealed class WigCustomzingPreReserveDataView : Widget
{
    /// <summary>
    /// The order here is the order of the lines. The page id is also the key by which the controls
    /// are found, so a page without controls still gets its title, with nothing after it.
    /// </summary>
    private static readonly (Page Page, _ID_TextTable Title)[] _rows =
    [
        (Page.Tab_Face_Shape, T_LOBBY_CUSTOMIZING_OPTION_1),
        (Page.Tab_Face_Eyebrow, T_LOBBY_CUSTOMIZING_OPTION_2),
        (Page.Tab_Face_Eye, T_LOBBY_CUSTOMIZING_OPTION_3),
        (Page.Tab_Face_Nose, T_LOBBY_CUSTOMIZING_OPTION_4),
        (Page.Tab_Face_Lip, T_LOBBY_CUSTOMIZING_OPTION_5),
        (Page.Tab_Makeup_Cheek, T_LOBBY_CUSTOMIZING_OPTION_6),
        (Page.Tab_Makeup_Eyebrow, T_LOBBY_CUSTOMIZING_OPTION_7),
        (Page.Tab_Makeup_Eyelashes, T_LOBBY_CUSTOMIZING_OPTION_8),
        (Page.Tab_Makeup_Eyeline, T_LOBBY_CUSTOMIZING_OPTION_9),
        (Page.Tab_Makeup_Eyeshadow, T_LOBBY_CUSTOMIZING_OPTION_10),
        (Page.Tab_Makeup_Lip, T_LOBBY_CUSTOMIZING_OPTION_11),
        (Page.Tab_Body_Upper, T_LOBBY_CUSTOMIZING_OPTION_12),
        (Page.Tab_Body_Lower, T_LOBBY_CUSTOMIZING_OPTION_13),
    ];

    private SceneObject _btnCancel = null!;
    private SceneObject _btnSave = null!;
    private SceneObject _btnTwitter = null!;
    private SceneObject _btnFinish = null!;
    private Grid _grid = null!;
    private WigCustomzingPreReserveDataItem _preReserveDataItem = null!;

    public Action? OnCancelPreReserve { get; set; }
    public Action? OnCompletePreReserve { get; set; }

    public void Init(Customizing customizing)
    {
        this.SetShown(true);
        _grid.Fill(
            _preReserveDataItem,
            _rows,
            (line, row) =>
            {
                // The query is lazy and runs inside string.Join, while the line is being filled.
                var values = CustomizingControls
                    .On((int)row.Page)
                    .Select(id => ShownValue(id, customizing.GetDNADescription()));
                line.SetData(row.Title.Text(), string.Join(", ", values));
            }
        );
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // The callback is read at the tap and not here, so the owner may set it after the view was
        // created.
        _btnCancel.OnTap(() => OnCancelPreReserve?.Invoke());
        _btnFinish.OnTap(() => OnCompletePreReserve?.Invoke());
        _btnTwitter.OnTap(() => Sdk.BrowserWebView.TryOpen(ServiceAddresses.Current.SocialPage));
        _btnSave.OnTap(() => StartRoutine(TakeScreenshot()));
    }

    /// <summary>
    /// A control with a range is shown as its position in that range: a value halfway between Min
    /// and Max gives half of ShownScale. A control without one shows its value as it is. The cast
    /// drops the fraction, so 49.9 becomes 49.
    /// </summary>
    private static int ShownValue(int widgetID, DNADescription look)
    {
        var value = CustomizingControls.ValueOf(widgetID, look);
        return (int)(
            CustomizingControls.RangeOf(widgetID) is { } range
                ? value.ValueReMapping(range.Min, range.Max, 0, CustomizingControls.ShownScale)
                : value
        );
    }

    // The picture is taken, but has nowhere to go.
    private static IEnumerator TakeScreenshot()
    {
        // The screen holds the complete picture only once the frame has been drawn.
        yield return Wait.EndOfFrame;
        var picture = new PixelTexture(Screen.Width, Screen.Height);
        picture.ReadPixels(null);
        picture.Destroy();
    }
}
