namespace ZV.UI;

/// <summary>
/// The screen of the world: the parts of the heads-up display, the windows, and the popups that features put up.
/// </summary>
public sealed partial class WorldMainUI : Base
{
    private const string InputLockAreaName = "UIPrefab_InputLockArea";

    // The short names of the layouts that make up the display.
    private List<string> _childPrefabList = [];

    private readonly Dictionary<string, SceneObject> _loadedChildObjList = [];
    private readonly Shelf _hiddenObjList = new(keepsWorldPose: false);

    [Runtime]
    private SceneObject _hided_container = null!;

    [Runtime]
    private WindowManager _winManager = null!;

    [Runtime]
    private WigRideQuickButton? _rideQuickButton;

    [Runtime]
    public WigJoypad? WigJoypad { get; set; }

    [Runtime]
    public WigMainController? WigMainController { get; set; }

    [Runtime]
    public WigBattleController? WigBattleController { get; set; }

    [Runtime]
    public WigNpcJobController? WigNpcJobController { get; set; }

    [Runtime]
    public WigTownControlPad? WigTownControlPad { get; set; }

    [Runtime]
    public WigHeroPortrait? WigHeroPortrait { get; set; }

    [Runtime]
    public WigExpAndPhoneInfo? WigExpAndPhoneInfo { get; set; }

    [Runtime]
    public WigMainMenu? WigMainMenu { get; set; }

    /// <summary>The text tooltip that is open now.</summary>
    [Runtime]
    public InfoTooltip? Tooltip
    {
        get => field.OrNull();
        set;
    }

    public HelperCardManager? helperCardManager { get; private set; }

    public HelperCardManager? GetHelperCardManager() => helperCardManager;

    public WindowManager GetWindowManager() => _winManager;

    public WindowBase? GetWindow(WinID id) => GetWindow<WindowBase>(id);

    /// <summary>Loads the window on first use.</summary>
    public T? GetWindow<T>(WinID id)
        where T : class
    {
        if (_winManager != null)
            return _winManager.GetWindow(id) as T;

        Logger.error("_winManager 가 null");
        return null;
    }

    public bool IsActiveWindow(WinID id) => _winManager.IsActiveWindow(id);

    public override void Refresh() { }

    public override void Show()
    {
        base.Show();
        WigJoypad?.SetShown(true);
    }

    public override void Hide()
    {
        base.Hide();
        WigJoypad?.SetShown(false);
    }

    public override void Lock() => _loadedChildObjList.GetValueOrDefault(InputLockAreaName)?.SetActive(true);

    public override void Unlock() => _loadedChildObjList.GetValueOrDefault(InputLockAreaName)?.SetActive(false);

    public override void OnStateLeave()
    {
        DiscardWindows();
        helperCardManager?.Clear();
    }

    public void HideGameObj(params string[] hideList)
    {
        ShowGameObjAll();
        _hiddenObjList.Put(hideList.Select(name => _loadedChildObjList.GetValueOrDefault(name)), _hided_container);
    }

    public void HideGameObj_ExceptObjs(params string[] excludeHiddenList) =>
        HideGameObj([.. _loadedChildObjList.Keys.Except(excludeHiddenList)]);

    public void ShowGameObjAll() => _hiddenObjList.ReturnAll();

    public void HideUIWhenDungeonEnd()
    {
        MessageBoxManager.Instance?.Clear();
        _winManager.CloseWindowAll(WinID.PowerSave);
        Ui?.LevelUpEffect.OrNull()?.GetChangeStat()?.Hide();
        WigMainMenu?.CloseMainMenu();
        Logic.RefreshUI.CloseOtherHeroMenu();
        GetUI<HeroDieAndReviveUI>(Manager.Layer.MIDDLE)?.Hide();
        // The dead are locked out until they revive, but may read the result and leave.
        Unlock();
        Here?.GetGoodItemRecommander()?.Hide();
    }

    public void ShowOrHideRideQuickButton() =>
        _rideQuickButton?.SetShown(Me.RideContainer.EquippedRideData is not null);

    public void ChangeEnableRide() => _rideQuickButton?.ChangeEnableRide();

    internal void DiscardWindows()
    {
        _winManager.Clear();
        _winManager.SceneObject.Destroy();
    }

    protected override void OnCreate()
    {
        _SetupChildGameObj();

        _winManager = new SceneObject("WindowManager") { Layer = Canvas.Layer }.AddComponent<WindowManager>();
        Manager.Instance.AttachToChild(_winManager.SceneObject, Manager.Layer.MIDDLE, 0);
        foreach (var id in Enum.GetValues<WinID>())
        {
            if (WindowTemplates.NameOf(id) is { } template)
                _winManager.RegisterWindowPrefab(id, template);
        }
        _winManager.BuildAhead(WigMainMenu?.OpenWindows ?? []);

        Unlock();
        if (GetWidget<WigMainHelper>() is { } helper)
        {
            helperCardManager = new HelperCardManager();
            helperCardManager.Init(helper.HelperGrid);
        }

        _hided_container = new SceneObject("HideWidgets", Transform);
        _hided_container.SetActive(false);
    }

    private void _SetupChildGameObj()
    {
        foreach (var name in _childPrefabList.Where(name => name != ""))
            AddPart(name);
        _childPrefabList.Clear();

        WigJoypad = GetWidget<WigJoypad>();
        WigMainController = GetWidget<WigMainController>();
        WigBattleController = GetWidget<WigBattleController>();
        WigNpcJobController = GetWidget<WigNpcJobController>();
        WigTownControlPad = GetWidget<WigTownControlPad>();
        WigHeroPortrait = GetWidget<WigHeroPortrait>();
        WigExpAndPhoneInfo = GetWidget<WigExpAndPhoneInfo>();
        WigMainMenu = GetWidget<WigMainMenu>();
        _rideQuickButton = GetWidget<WigRideQuickButton>();

        if (GetWidget<WigSubHeroSkillQuickSlot>() is not { } subHeroSlots)
            return;

        var inTower = InInfinityTower;
        subHeroSlots.SetShown(inTower);
        if (inTower)
            WigBattleController?.InitForInfifnityTower(subHeroSlots.GetQuickSlotButtonList());
    }

    private void AddPart(string name)
    {
        if (UIPrefabContainer.Instance?.getPrefab(name) is not { } part)
        {
            Logger.error("Main UI,   프리팹을 불러올수 없다(UIPrefabContainer에 등록되있는지 확인하세요) - {0}", name);
            return;
        }

        part.Name = name;
        SceneObject.AddChild(part);
        foreach (var widget in part.GetComponentsInChildren<Widget>(includeInactive: true))
            widget.RegisterWidget();
        if (!_loadedChildObjList.TryAdd(name, part))
            Logger.error("Main UI, the part is used twice - {0}", name);
    }
}
