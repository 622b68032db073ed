namespace ZV.UI;

// What floats over the world's units: name tags, quest marks, damage figures.
public sealed partial class Manager
{
    public UnitLabelManager? UnitLabelManager
    {
        get => field.OrNull();
        private set;
    }
    public AlarmPopupManager? AlarmPopupManager
    {
        get => field.OrNull();
        private set;
    }
    public AlarmPopup_TimeCheckManager? AlaramPopupTimeCheckManager
    {
        get => field.OrNull();
        private set;
    }
    public QuestMarkManger? QuestMarkManager
    {
        get => field.OrNull();
        private set;
    }
    public DamageFlotter? DamageFlotter
    {
        get => field.OrNull();
        private set;
    }
    public SimpleTargetManager? SimpleTargetManager
    {
        get => field.OrNull();
        private set;
    }
    public LevelupEffect? LevelUpEffect
    {
        get => field.OrNull();
        private set;
    }
    public UnitNameTagIconManager? UnitNameTagIconManager
    {
        get => field.OrNull();
        private set;
    }

    private void _CreateWorldUIManagers()
    {
        UnitLabelManager ??= CreateOverlay<UnitLabelManager>(
            "UnitLabelManager",
            Layer.BOTTOM,
            Constants.DEPTH_UNIT_LABEL
        );
        AlarmPopupManager ??= CreateOverlay<AlarmPopupManager>(
            "AlarmPopupManager",
            Layer.TOP,
            Constants.DEPTH_ACQUIREALARMPOPUP
        );
        AlaramPopupTimeCheckManager ??= CreateOverlay<AlarmPopup_TimeCheckManager>(
            "AlarmPopupTimeCheckManage",
            Layer.TOP,
            Constants.DEPTH_ACQUIREALARMPOPUP
        );
        AlaramPopupTimeCheckManager.ListenToSchedule();
        QuestMarkManager ??= CreateOverlay<QuestMarkManger>(
            "QuestMarkManager",
            Layer.BOTTOM,
            Constants.DEPTH_QUEST_MARK
        );
        DamageFlotter ??= CreateOverlay<DamageFlotter>("DamageFloater", Layer.BOTTOM, Constants.DEPTH_DAMAGE_FLOATER);
        SimpleTargetManager ??= CreateOverlay<SimpleTargetManager>(
            "SimpleTargetManager",
            Layer.BOTTOM,
            Constants.DEPTH_SIMPLE_TARGET
        );
        LevelUpEffect ??= CreateOverlay<LevelupEffect>("LevelupEffect", Layer.TOP, Constants.DEPTH_LEVEL_UP_EFFECT);

        if (!TalkBoxManager.Exists)
        {
            TalkBoxManager._createSingleton();
            AttachToChild(TalkBoxManager.Instance.SceneObject, Layer.BOTTOM, 0);
        }

        if (!TutorialManager.Exists)
        {
            TutorialManager._createSingleton();
            var tutorial = TutorialManager.Instance.SceneObject;
            tutorial.GetOrAddComponent<Panel>();
            tutorial.Layer = Canvas.Layer;
            AttachToChild(tutorial, Layer.TOP, Constants.DEPTH_TUTORIAL);
            TutorialManager.Instance.Init();
        }

        UnitTagManager._createSingleton();
        if (!NewbieGuideManager.Exists)
        {
            NewbieGuideManager._createSingleton();
            NewbieGuideManager.Instance.Init();
        }
    }

    private void _CreateUnitNameTagIconManager() =>
        UnitNameTagIconManager ??= CreateOverlay<UnitNameTagIconManager>(
            "UnitNameTagIconManager",
            Layer.BOTTOM,
            Constants.DEPTH_UNIT_LABEL
        );

    private void ClearOverlays()
    {
        QuestMarkManager?.Clear();
        UnitLabelManager?.ClearAllLabel();
        AlarmPopupManager?.Clear();
        AlaramPopupTimeCheckManager?.Clear();
        UnitNameTagIconManager?.ClearAll();
        SimpleTargetManager?.Clear(false);
        DamageFlotter?.destroyAll();
    }

    // The timed alarms stay for the whole run.
    private void RemoveOverlays()
    {
        UnitLabelManager = Discard(UnitLabelManager);
        AlarmPopupManager = Discard(AlarmPopupManager);
        QuestMarkManager = Discard(QuestMarkManager);
        UnitNameTagIconManager = Discard(UnitNameTagIconManager);
        DamageFlotter = Discard(DamageFlotter);
        SimpleTargetManager = Discard(SimpleTargetManager);
        LevelUpEffect = Discard(LevelUpEffect);

        TalkBoxManager.Instance?.Transform.SetParent(null);
        TalkBoxManager._destroySingleton();
        UnitTagManager._destroySingleton();
        TutorialManager._destroySingleton();
        NewbieGuideManager._destroySingleton();

        static T? Discard<T>(T? overlay)
            where T : Component
        {
            overlay?.SceneObject.Destroy();
            return null;
        }
    }
}
