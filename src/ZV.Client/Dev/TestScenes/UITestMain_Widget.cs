/*
 * Registers the collection window and its detail window, and hides and initialises the windows it
 * holds. With _is_wiget_simulate set, OnStart runs a routine that shows the target UI, gives its
 * exchange widget an offer from the design data, and opens the main window. Without that flag
 * nothing is opened here.
 */
using System.Collections;

namespace ZV.UI;

/// <summary>Opens the collection window, and perhaps a widget under test over it.</summary>
public sealed class UITestMain_Widget : TestSceneDriver
{
    private const int MaxExchanges = 4;

    private WindowManager? _window_manager = null;
    private bool _is_wiget_simulate = false;
    private SceneObject? _target_ui = null;
    /// <summary>
    /// The key of the exchange offer to look up in the design data.
    /// </summary>
    private int _int_param_1 = 1;
    private WindowBase? _window = null;
    private WindowBase? _next_open_window = null;

    public static UITestMain_Widget? Instance { get; private set; }

    /// <summary>Stands in for the main UI's windows, of which this scene has one.</summary>
    public WindowBase? GetNextOpenWindow(WinID winId) => _next_open_window;

    protected override void OnCreate()
    {
        Instance = this;
        base.OnCreate();
        StartServices();
        // Without a manager nothing is registered or initialised, though OnStart may still run the
        // simulation.
        if (_window_manager == null)
            return;

        (_window as WinCollection)?.Callback_UI_Test = () => _window?.SceneObject.SetActive(false);
        _window_manager.RegisterWindowPrefab(WinID.Collection, "UIPrefab_WinCollection");
        _window_manager.RegisterWindowPrefab(WinID.Collection_Detail, "UIPrefab_WinCollection_Detail");
        // Either window may be null and is then passed over.
        foreach (var window in (WindowBase?[])[_window, _next_open_window])
        {
            window?.SceneObject.SetActive(false);
            window?.Init(_window_manager);
        }
    }

    protected override void OnStart()
    {
        if (_is_wiget_simulate)
            StartRoutine(Simulate());
    }

    private IEnumerator Simulate()
    {
        // The rest waits for the end of the frame, when OnStart has long returned.
        yield return Wait.EndOfFrame;
        _target_ui?.SetActive(true);
        // A target without this widget is merely shown.
        if (_target_ui?.GetComponent<WigExchangeModeUIMaterial>() is { } widget)
            TryExchange(widget);
        _window?.Open();
    }

    private void TryExchange(WigExchangeModeUIMaterial widget)
    {
        // The offer, its material and its product must all be found, or the widget gets no data.
        if (
            Design?.GetData_ItemExchangeETCInfo(_int_param_1) is not { } offer
            || Design.GetData_Item(offer.PriceParam) is not { } material
            || Design.GetData_Item(offer.ItemID) is not { } product
        )
            return;

        var most = Rng.Range(1, MaxExchanges + 1);
        var price = MaterialExchange.PriceOf(offer);
        // The widget's request is answered on the spot with success, so no server is asked and no
        // goods change hands here.
        widget.Input_Data(
            new(material, price.Materials[0].Count, product, 1, offer.CostType, offer.CostSubType, price.Money, most),
            _ => widget.Input_Result(Shared.Error_Exchange.SUCCESS, null)
        );
    }
}
