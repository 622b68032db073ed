/*
 * Begin reuses the spring already on the panel, so a new target replaces the one under way, and
 * OnUpdate then covers a share of the remaining way each frame.
 */
namespace ZV.Toolkit;

/// <summary>Scrolls a panel smoothly to a position, and disables itself on arrival.</summary>
public sealed class PanelSpring : Behaviour
{
    private const float ArrivalDistance = 0.1f;

    public Vector3 Target { get; set; }
    public float Strength { get; set; } = 10;
    public Action? Finished { get; set; }

    public static PanelSpring Begin(SceneObject panel, Vector3 target, float strength)
    {
        // Drops the callback of a run that is cut short, so callers set theirs on the returned
        // spring.
        var spring = panel.GetOrAddComponent<PanelSpring>();
        (spring.Target, spring.Strength, spring.Finished, spring.Enabled) = (target, strength, null, true);
        return spring;
    }

    protected override void OnUpdate()
    {
        var way = Target - Transform.LocalPosition;
        var arrives = way.Length() < ArrivalDistance;
        GetComponent<Panel>()?.ScrollBy(arrives ? way : way * Spring.Share(Strength, Time.UnscaledDelta));
        GetComponent<ScrollView>()?.UpdateScrollbars(false);
        if (!arrives)
            return;

        // Comes before the callback, which may call Begin again and must leave the spring enabled.
        Enabled = false;
        Finished?.Invoke();
    }

    protected override void OnCopied(Component original, CopyMap map) => Enabled = false;
}
