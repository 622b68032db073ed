namespace ZV.UI;

public sealed partial class Manager
{
    private const string WorldScreenPath = UIPrefabPath + "/WorldMain";

    private Action? _mainUILoadCompleteCallback;

    public enum UIType
    {
        Title,
        Character,
        Field,
        Dungeon,
        DeathMatch,
        RVROccupyTutorial,
        RVROccupy,
        Arena,
        GuildTerritory,
        HeadBattle,
        MultiRiad,
        GuildDungeon,
    }

    public Base? UIBase
    {
        get => field.OrNull();
        private set;
    }

    public T? GetUIBase<T>()
        where T : Base => UIBase as T;

    public bool IsReadyWorldUI() => UIBase is WorldMainUI;

    /// <summary>Replaces the screen.</summary>
    /// <param name="useLoadingInfo">Loads it as part of the loading screen's work, so that it arrives later.</param>
    public void Setup(UIType uiType, bool useLoadingInfo = false, Action? completeCallback = null)
    {
        if (!Enum.IsDefined(uiType))
        {
            Logger.error("MainUI생성 타입이 잘못됬다. - UIType : {0}", uiType);
            return;
        }

        _mainUILoadCompleteCallback = completeCallback;
        var (folder, template) = uiType switch
        {
            UIType.Title => (UIPrefabPath, "UIPrefab_TitleUI"),
            UIType.Character => (UIPrefabPath, "UIPrefab_CharacterSelectUI"),
            UIType.MultiRiad or UIType.GuildDungeon => (WorldScreenPath, "UIPrefab_MainUI_MultiRaid"),
            _ => (WorldScreenPath, $"UIPrefab_MainUI_{uiType}"),
        };
        if (folder == WorldScreenPath)
            _CreateWorldUIManagers();
        if (uiType is UIType.RVROccupy or UIType.RVROccupyTutorial)
            _CreateUnitNameTagIconManager();
        _CreateUIBase(folder, template, useLoadingInfo);
    }

    /// <summary>Makes a screen that exists already the current one.</summary>
    public T InstallScreen<T>(T screen)
        where T : Base
    {
        UIBase = screen;
        OneShot.Run(ref _mainUILoadCompleteCallback);
        AttachToChild(screen.SceneObject, Layer.MIDDLE, Constants.DEPTH_WORLD_MAIN);
        return screen;
    }

    public void OnStateLeave(GameState? leaveState = null) => UIBase?.OnStateLeave();

    /// <summary>Takes down the world's screen and everything over it. A title or character screen stays.</summary>
    public void Reset()
    {
        if (UIBase is WorldMainUI screen)
        {
            screen.DiscardWindows();
            screen.ClearAllNotWindowUIs();
            screen.RemoveWidgets();
            Logic.RefreshUI.CloseOtherHeroMenu();
            screen.SceneObject.Destroy();
            UIBase = null;
        }

        ClearOverlays();
        RemoveOverlays();
        DestroyHeroDieAndReviveUI();
        foreach (var popup in LayerBottom.OrNull()?.GetComponentsInChildren<AutoEquipValue>() ?? [])
            popup.SceneObject.Destroy();
        MessageBoxManager.Instance?.Clear();
        _shieldHelperList.Clear();
    }

    public void GoToWindow(WinID destWinID, WinID resturnWinID, params object[]? parms)
    {
        if (GetUIBase<WorldMainUI>()?.GetWindow(destWinID) is not { } window)
            return;

        window.InitGotoWidow(parms);
        window.Open(resturnWinID);
    }

    public HeroDieAndReviveUI? CreateHeroDieAndReviveUI()
    {
        var isRealmBattle = ModeType is GameMode.Type.RVROccupy or GameMode.Type.HeadBattle;
        var depth = isRealmBattle ? Constants.DEPTH_DIE_AND_REVIVE_RVR : Constants.DEPTH_DIE_AND_REVIVE;
        return WorldScreen.CreatePopup<HeroDieAndReviveUI>(depth);
    }

    public void DestroyHeroDieAndReviveUI()
    {
        if (WorldScreen.RevivalScreen is not { } revival)
            return;

        Updater.Instance?.Remove(revival);
        WorldScreen.DestroyPopup<HeroDieAndReviveUI>();
    }

    private void _CreateUIBase(string path, string baseUIName, bool useLoadingInfo)
    {
        UIBase?.SceneObject.DestroyNow();
        UIBase = null;
        if (useLoadingInfo)
            Loading.Instance.ResourceLoad(path, baseUIName, Install);
        else
            Install(ResourceManager.Instance.Load(path, baseUIName));

        void Install(EngineObject? loaded)
        {
            if ((loaded as SceneObject)?.GetComponent<Base>() is { } screen)
                InstallScreen(screen);
            else
                Logger.error("There is no screen in '{0}/{1}'.", path, baseUIName);
        }
    }
}
