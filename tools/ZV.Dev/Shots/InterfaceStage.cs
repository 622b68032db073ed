/*
 * Sets up what the world screen needs and then keeps it running. Open goes from the services and
 * texts to the account and hero, then to the prefab container and the manager, and installs the
 * screen last. The behaviour it adds passes each engine frame on to Updater.
 */
using ZV.Engine;
using ZV.Toolkit;
using ZV.UI;
using static ZV.InPlay;

namespace ZV.Dev;

/// <summary>
/// Runs the interface without the game's states: a world screen over an empty view, for a hero who owns nothing.
/// </summary>
internal sealed class InterfaceStage : Behaviour
{
    private const int HeroLevel = 30;

    public static WorldMainUI Open()
    {
        Studio.AddCamera(default, System.Numerics.Vector3.UnitZ).Background = Theme.Current.GetColor("steel-35");
        Config.LanguageType = (int)LanguageType.LT_English;
        Config.SetResolution(Config.BASE_SCREEN_HEIGHT);
        Updater._createSingleton();
        CoroutineDelegate._createSingleton();
        ResourceManager._createSingleton();
        MessageCenter._createSingleton();
        Layouts.LoadTexts();
        SharedConstants.init();
        Config.load();
        // Stands in for the game's loop: its two overrides are what drives Updater here.
        new SceneObject(nameof(InterfaceStage)).AddComponent<InterfaceStage>();

        Account._createSingleton();
        ContentsVersionController._createSingleton();
        ContentsHideInfo._createSingleton();
        // The hero's ID is set one statement before the hero's data, which reads it back. Both
        // precede prepareContainers.
        var me = Me;
        (me.CurrentAlliance, me.CurrentHeroID) = (AllianceType.Verere, ZParam3.ZParamData_Ziv._ID_Hero.H_Warrior);
        (me.CurrentHeroData, me.CurrentHeroList) = (new() { ZParamID = (int)me.CurrentHeroID, Level = HeroLevel }, []);
        me.prepareContainers(reconnectionProcess: false);

        UIPrefabContainer._createSingleton(Manager.UIPrefabPath, nameof(UIPrefabContainer));
        Manager._createSingleton();
        Manager.Instance.Init();
        return Manager.Instance.InstallScreen(new SceneObject("Screen").AddComponent<WorldMainUI>());
    }

    /// <summary>
    /// Unscaled time keeps the interface moving when play is slowed or paused.
    /// </summary>
    protected override void OnUpdate() => Updater.Instance.update(Time.UnscaledDelta);

    protected override void OnLateUpdate() => Updater.Instance.lateUpdate(Time.UnscaledDelta);
}
