/*
 * Keeps the list of places in step with the markers on the map. Choosing a heading empties the
 * list, asks the map logic for the entries of that kind and then shows the markers of the same
 * kind. An entry and its marker share a handle, through which a tap on one also updates the other.
 * Whether either starts out selected depends on where the hero is walking at that moment.
 */
namespace ZV.UI;

// The list of places beside the map, to walk to.
public sealed partial class WigAreaMap
{
    /// <summary>
    /// Compared with a squared distance, so positions match when they are less than 0.00001 units
    /// apart.
    /// </summary>
    private const float SamePlace = 1e-10f;

    [Runtime]
    private readonly List<MapNavigator_Object> _navList = [];
    private List<MapNavigator_Filter> _menus = [];
    private Table _objectRoot = null!;
    private MapNavigator_Object _objectNavigator = null!;
    private SceneObject _nothingHere = null!;

    public void Init() => ClickMapMenuButton(eMapObjectType.Monster);

    public void ClickMapMenuButton(eMapObjectType menutype)
    {
        ClearAllNavList();
        _menus.ForEach(menu => menu.SetSelect(menu.Kind == menutype));
        if (menutype != eMapObjectType.None)
            Logic.Map.AddNevigatorList(menutype);
        // The count is read straight after the request, so the entries have to be added before
        // AddNevigatorList returns.
        _nothingHere.SetActive(_navList.Count == 0);
        ShowObjectByType(menutype);
        _objectRoot.Reposition();
        _objectRoot.GetComponentInParent<ScrollView>()?.ResetPosition();
    }

    public void AddNavigator(int handle, string info, Vector3 position, Action? buttonCallback)
    {
        var entry = _objectRoot.AddRow(_objectNavigator);
        entry.InitButton(handle, info, position, buttonCallback);
        entry.SetSelect(IsHeadingFor(position));
        entry.SceneObject.OnTap(
            () =>
            {
                // This must come before Click, which flips the state. Only a tap that cancels the
                // walk clears the marker here.
                if (entry.GetIsSelect)
                    GetMapObject(handle)?.SetSelect(false);
                entry.Click();
            },
            offset: false
        );
        _navList.Add(entry);
    }

    /// <summary>Returns the name of the entry, which is empty when none has that handle.</summary>
    public string SelectNavigator(int handle)
    {
        // Selects by comparison, so an unknown handle clears the selection of all entries and
        // markers.
        _navList.ForEach(entry => entry.SetSelect(entry.GetHandle == handle));
        _objectList.ForEach(marker => marker.SetSelect(marker.GetHandle == handle));
        return GetNavigator(handle)?.GetName ?? "";
    }

    public MapNavigator_Object? GetNavigator(int handle) => _navList.Find(entry => entry.GetHandle == handle);

    public void ClearAllNavList()
    {
        _objectRoot.RemoveRows();
        _navList.Clear();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var menu in _menus)
            menu.SceneObject.OnTap(() => ClickMapMenuButton(menu.Kind), offset: false);
    }

    /// <summary>
    /// The map is compared too, because equal coordinates on another map are a different place.
    /// OpenedMapID must therefore be set before entries and markers are added.
    /// </summary>
    private bool IsHeadingFor(Vector3 position) =>
        AutoPlay is { } auto
        && auto.IsEnabledNavMove()
        && auto.GetAutoPlay()?.GetDestNavPointInfo() is { } goal
        && goal.MapID == OpenedMapID
        && Vector3.DistanceSquared(goal.Position, position) < SamePlace;

    /// <summary>
    /// The first touch is passed to the marker's callback. Touching a selected marker stops the
    /// walk and clears its entry, if the list holds one.
    /// </summary>
    private void TouchMarker(MapObject marker)
    {
        if (!marker.GetSelect())
        {
            marker.Touch();
            return;
        }

        marker.SetSelect(false);
        AutoPlay?.DisableNavMove(false);
        GetNavigator(marker.GetHandle)?.SetSelect(false);
    }
}
