/*
 * Lets the player choose and board a flight from the focused flight master. OnOpenWindow finds the
 * master, looks for a story flight that applies, collects the routes and then fills the list and
 * the chart. A tap on either ends in _OnSelectFlightPoint, which stores the choice and sets the
 * confirm button. Confirm asks the player, Board sends the request, and its callback hides the
 * interface and closes the window.
 */
using static ZParam3.ZParamData_Ziv._ID_QuestMain_Verere;
using static ZParam3.ZParamData_Ziv._ID_QuestMain_Zedezure;

namespace ZV.UI;

/// <summary>The routes that a flight master offers, listed and drawn on the map.</summary>
public sealed partial class WinCityFlight() : WindowBase(ID), IWindow
{
    private const int VerereNear = (int)_ID_Npc.N_WM_Castle_01_Ark_Dragonfootman;
    private const int VerereFar = (int)_ID_Npc.N_WM_Castle_01_Ark_Dragonfootman_3;
    private const int ZivaradiNear = (int)_ID_Npc.N_WM_Castle_01_Bel_Dragonfootman;
    private const int ZivaradiFar = (int)_ID_Npc.N_WM_Castle_01_Bel_Dragonfootman_3;

    // The story's flights are free, and lead to one master only. Point is where the marker blinks.
    private static readonly QuestFlight[] _questFlights =
    [
        new(AllianceType.Verere, Quest: (int)QM_A_0208002, From: VerereNear, To: VerereFar, Point: 1),
        new(AllianceType.Verere, Quest: (int)QM_A_0208004, From: VerereFar, To: VerereNear, Point: 1),
        new(AllianceType.Zivaradi, Quest: (int)QM_B_0208002, From: ZivaradiNear, To: ZivaradiFar, Point: 2),
        new(AllianceType.Zivaradi, Quest: (int)QM_B_0208004, From: ZivaradiFar, To: ZivaradiNear, Point: 1),
    ];

    private UIReuseGrid _grid = null!;
    private Label _lblCurrPoint = null!;
    private SceneObject _closeButton = null!;
    private SceneObject _confirmButton = null!;
    /// <summary>
    /// The list rows, the chart's lines and _selctIndex all use positions in this list, so its
    /// order must not change while the window shows it.
    /// </summary>
    private List<Data_CityFlightPathInfo> _listCurrNpcPathData = [];
    private QuestFlight? _questFlight;
    /// <summary>
    /// It is -1 while no route is chosen.
    /// </summary>
    private int _selctIndex = -1;

    public static WinID ID => WinID.CityFlight;

    protected override bool DimsScreen => true;

    /// <summary>
    /// The camera button is turned on, and then all but it and the camera control area is hidden.
    /// </summary>
    public static void HideUIandCamFixed()
    {
        SetLockIcon(true);
        WorldScreen.Main?.HideGameObj_ExceptObjs(CameraControlArea.PrefabName, "UIPrefab_WigFixedCam");
    }

    /// <summary>
    /// Undoes HideUIandCamFixed: the camera button goes and the rest of the interface returns.
    /// </summary>
    public static void ShowUIandCamFixed()
    {
        SetLockIcon(false);
        WorldScreen.Main?.ShowGameObjAll();
    }

    public static void SetLockIcon(bool show)
    {
        if (show)
            WorldScreen.Widget<WigFixedCam>()?.Show();
        else
            WorldScreen.Widget<WigFixedCam>()?.Hide();
    }

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        Manager.Instance.CloseViewMode();
        // With no focused NPC the master is 0.
        var master = (int?)NpcManager.Instance.FocusedNpc.Target?.ZParamID ?? 0;
        // A story flight applies only when the alliance, the master and a main quest in progress
        // all match; otherwise this is null and the usual fares hold. It must be set before the
        // list and chart are built, since both read it.
        _questFlight = Array.Find(
            _questFlights,
            flight =>
                flight.Realm == Me.CurrentAlliance
                && flight.From == master
                && Logic.Quest.IsProgressMainQuest(flight.Quest, true)
        );
        _listCurrNpcPathData = [.. Design.GetAllData_CityFlightPathInfo().Values.Where(route => route.NpcID == master)];
        // Drops the choice of the last opening, whose index may belong to another master's routes.
        _selctIndex = -1;
        _confirmButton.SetUsable(false, why: T_FLIGHT_CHOOSE_ROUTE);

        _InitScrollView();
        _InitMinimap();
        m_wndManager.CloseWindowAll(WinID.CityFlight);
        AutoPlay?.StopAll(true);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _closeButton.OnTap(() => Close());
        _confirmButton.OnTap(Confirm);
    }

    private void _InitScrollView()
    {
        // All the routes leave from the same master, so the first one names the departure point.
        // With no routes the label is left unchanged.
        if (_listCurrNpcPathData is [var first, ..])
            _lblCurrPoint.Text = T_FLIGHT_CURRENT_POINT.Text(TextInfo.CityFlightPathInfo.StartPosName.Of(first.ID));
        _grid.SetItems(
            _listCurrNpcPathData.Select(route => new CityFlightSlotInfo(
                TextInfo.CityFlightPathInfo.StartPosName.Of(route.ID),
                TextInfo.CityFlightPathInfo.DestPosName.Of(route.ID),
                Fare(route),
                _OnSelectFlightPoint
            ))
        );
    }

    /// <summary>
    /// The first test always succeeds and only names the price. A route is shown as free when a
    /// story flight applies and either of its quest columns holds that quest; otherwise the price
    /// is shown, formatted by whether it is affordable.
    /// </summary>
    private string Fare(Data_CityFlightPathInfo route) =>
        ServicePrices.ForFlight(route) is var price
        && _questFlight is { Quest: var quest }
        && (route.CheckQuestID_Verere == quest || route.CheckQuestID_Zedezure == quest)
            ? T_WINDOW_CITY_FLIGHT_MAINQUEST_FREE.Text()
            : Formats.Price(price.Money, price.IsAffordable);

    private void _OnSelectFlightPoint(int index)
    {
        var route = _listCurrNpcPathData[index];
        // During a story flight, a route to another master is ignored before anything changes, so
        // an earlier choice stands.
        if (_questFlight is not null && route.TargetNpcID != _questFlight.To)
            return;

        _selctIndex = index;
        _grid.Select(_grid.GetCellData(index));
        foreach (var (i, line) in _listPathLine.Index())
            line.SpriteName = i == index ? "icon_flow_2" : "icon_flow_1";
        // A story flight can be confirmed whatever the player's money.
        _confirmButton.SetUsable(
            _questFlight is not null || ServicePrices.ForFlight(route).IsAffordable,
            why: T_MESSAGE_BOX_NOT_ENOUGH_MONEY
        );
    }

    private void Confirm()
    {
        // An index of -1 gives null here, which leads to the notice instead of a question.
        if (_listCurrNpcPathData.ElementAtOrDefault(_selctIndex) is not { } route)
        {
            Prompts.Notice(T_FLIGHT_TITLE, T_FLIGHT_CHOOSE_ROUTE);
            return;
        }

        Prompts.Ask(
            T_FLIGHT_TITLE,
            T_FLIGHT_QUESTION.Text(TextInfo.CityFlightPathInfo.DestPosName.Of(route.ID)),
            () => Board(route)
        );
    }

    private void Board(Data_CityFlightPathInfo route)
    {
        // Checked after the player has answered, because the hero may have begun to fight or died
        // while the question was open.
        if (MyHero is not { } hero || hero.IsFighting || hero.getHP() <= 0)
            return;

        Logic.CityFlight.ReqGetOnPublicTransportation(
            route.ID,
            _questFlight is not null,
            () =>
            {
                // Runs only when the request calls back; until then the window stays open and the
                // interface visible.
                HideUIandCamFixed();
                Close();
            }
        );
    }

    /// <summary>A route in the list.</summary>
    public sealed class CityFlightSlotInfo(string start, string destination, string fare, Action<int> selected)
        : IReuseCellData
    {
        public string startPointName => start;
        public string destPointName => destination;
        public string Fare => fare;
        public Action<int> slotSelectCallback => selected;
    }

    /// <summary>
    /// From is the master who offers the flight and To the one it must reach. Point indexes the
    /// chart's points, where 0 is the departure, so 2 means the end of the second route.
    /// </summary>
    private sealed record QuestFlight(AllianceType Realm, int Quest, int From, int To, int Point);
}
