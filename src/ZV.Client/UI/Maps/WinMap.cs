namespace ZV.UI;

/// <summary>The map window: the area the hero is in, its realm, the whole world, and travel by scroll.</summary>
public sealed class WinMap() : WindowBase(ID), IWindow
{
    private List<SceneObject> _tabs = [];

    public static WinID ID => WinID.Map;

    public enum MapTabType
    {
        Area,
        Alliance,
        TotalMap,
        DevChangeMap,
    }

    [Authored]
    public WigAreaMap WigAreaMap { get; private set; } = null!;

    [Authored]
    public WigAlliance WigAlliance { get; private set; } = null!;

    [Authored]
    public WigTotalMap WigTotalMap { get; private set; } = null!;

    [Authored]
    public Dev_WigChangeMap WigChangeMap { get; private set; } = null!;
    public MapTabType CurrentTab { get; private set; }

    private Widget[] Pages => [WigAreaMap, WigAlliance, WigTotalMap, WigChangeMap];

    public override void InitGotoWidow(params object[]? parms)
    {
        if (parms is [MapTabType tab, ..])
            CurrentTab = tab;
    }

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        var mayTeleport = ModeType != GameMode.Type.OutLawField;
        var tab = mayTeleport && CurrentTab == MapTabType.DevChangeMap ? CurrentTab : MapTabType.Area;
        _tabs[(int)MapTabType.DevChangeMap].SetActive(mayTeleport);
        Logic.Map.ChangeMapAreaInfo((_ID_Map)CurrentMapID);
        SelectTab(tab);
    }

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        if (Main.s_unloadIngamePopupWindow)
            m_wndManager.DestroyWindowObj(WinID.Map);
    }

    public void SelectTab(MapTabType type)
    {
        CurrentTab = type;
        _tabs.TurnOn((int)type);
        Pages.ShowOnly((int)type);

        WigAreaMap.ClearAllNavList();
        var realm = Me.CurrentAlliance;
        switch (type)
        {
            case MapTabType.Area:
                WigAreaMap.Init();
                break;
            case MapTabType.Alliance:
                WigAlliance.SelectAlliance(realm);
                WigAlliance.SetCurrentMap((_ID_Map)CurrentMapID);
                break;
            case MapTabType.DevChangeMap:
                WigChangeMap.SelectAlliance(realm);
                WigChangeMap.SetCurrentMap((_ID_Map)CurrentMapID);
                break;
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (i, tab) in _tabs.Index())
            tab.HookTab(() => SelectTab((MapTabType)i));
    }
}
