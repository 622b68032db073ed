namespace ZV.UI;

/// <summary>Stands in for the entry object in a scene that tries one piece of the interface alone.</summary>
public abstract class TestSceneDriver : Behaviour
{
    /// <summary>What a window needs in order to open without the start-up sequence.</summary>
    protected static void StartServices()
    {
        Main.PlayWithoutServer = Main.EnableLog = Main.EnableDeviceLog = Main.EnableSound = true;
        CoroutineDelegate._createSingleton();
        MessageCenter._createSingleton();
        LoadGameData();
        SoundManager._createSingleton();
        SoundManager.Instance.initialize();
        Config.load();

        Account._createSingleton();
        ContentsVersionController._createSingleton();
        ContentsHideInfo._createSingleton();
        (Me.CurrentHeroID, Me.CurrentHeroList) = (_ID_Hero.H_Warrior, []);
        Me.CurrentHeroData = new() { ZParamID = (int)Me.CurrentHeroID, Level = 1 };
        Me.prepareInitialServerDataFlags();
        Me.prepareResettableServerDataFlags();
        Me.prepareContainers(false);
        World._createSingleton();
        Network.Interface.setup();

        UIPrefabContainer._createSingleton(Manager.UIPrefabPath, nameof(UIPrefabContainer));
        Manager._createSingleton();
        Manager.Instance.Init();
    }

    /// <summary>The design data and its texts, without which a layout has no captions.</summary>
    protected static void LoadGameData()
    {
        ResourceManager._createSingleton();
        ResourceManager.Instance.Init();
        LayoutCaptions.Install();
        if (ZParam.IsLoaded)
            return;

        ZParam.InitByBytes(Resources.Load<TextAsset>("gamedata/ziv")!.Bytes);
        StringTable.InitAnotherLanguageText(Resources.Load<TextAsset>("gamedata/languagedata/EN")!.Bytes);
        SharedConstants.init();
    }

    protected override void OnCreate()
    {
        UiToolkitUpdater._createSingleton();
        Updater._createSingleton();
    }

    protected override void OnUpdate()
    {
        UiToolkitUpdater.Instance.update(Time.SmoothDelta);
        Updater.Instance.update(Time.UnscaledDelta);
    }

    protected override void OnLateUpdate()
    {
        UiToolkitUpdater.Instance.lateUpdate(Time.SmoothDelta);
        Updater.Instance.lateUpdate(Time.UnscaledDelta);
    }
}
