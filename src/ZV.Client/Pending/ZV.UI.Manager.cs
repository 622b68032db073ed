/*
 * Acts as the central access point for the UI, reached through the Singleton base. It exposes
 * sub-managers, attaches objects to layers, and controls the network wait display and fading
 * cover. The sub-manager properties are nullable, so callers must check them, whereas gameobject
 * is typed as non-null.
 */
namespace ZV.UI;

public class Manager : Singleton<Manager>
{
    /// <summary>
    /// TOP is 0 and so the default; the numbers rise towards BOTTOM.
    /// </summary>
    public enum Layer
    {
        TOP,
        MIDDLE,
        BOTTOM,
    }

    public SceneObject gameobject => NotBuilt.Value<SceneObject>();

    public void Reset() => NotBuilt.Call();

    public void AttachToChild(SceneObject destUIObj, Layer attachLayer, int depth) => NotBuilt.Call();

    public AlarmPopupManager? AlarmPopupManager => NotBuilt.Value<AlarmPopupManager?>();

    public void ShowNetworkResponse() => NotBuilt.Call();

    public void ShowNetworkResponse(bool check_timeout, bool showLoadingCircle) => NotBuilt.Call();

    public void HideNetworkResponse() => NotBuilt.Call();

    /// <summary>
    /// Starts false until a caller sets it.
    /// </summary>
    public bool IgnoreHideResponse { get; set; }

    public bool IsWaitingNetworkResponse() => NotBuilt.Value<bool>();

    public UnitLabelManager? UnitLabelManager => NotBuilt.Value<UnitLabelManager?>();
    public QuestMarkManger? QuestMarkManager => NotBuilt.Value<QuestMarkManger?>();
    public SimpleTargetManager? SimpleTargetManager => NotBuilt.Value<SimpleTargetManager?>();

    public Base? UIBase => NotBuilt.Value<Base?>();

    /// <summary>
    /// The type argument must derive from Behaviour, while UIBase is typed as Base.
    /// </summary>
    public T? GetUIBase<T>()
        where T : Behaviour => NotBuilt.Value<T?>();

    public static void RecalculatePanelDepth(SceneObject rootPanelObj) => NotBuilt.Call();

    public void ShowFadingCover(bool touchable, Color color, float fadeInTime, Action? finishedCallback) =>
        NotBuilt.Call();

    public AlarmPopup_TimeCheckManager? AlaramPopupTimeCheckManager => NotBuilt.Value<AlarmPopup_TimeCheckManager?>();

    public UnitNameTagIconManager? UnitNameTagIconManager => NotBuilt.Value<UnitNameTagIconManager?>();
}
