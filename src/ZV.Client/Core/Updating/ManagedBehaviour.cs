namespace ZV;

/// <summary>
/// A component that the <see cref="Updater"/> ticks while it is enabled. Overrides of the hooks call the base.
/// </summary>
public abstract class ManagedBehaviour(UpdateType updateType) : Behaviour, IUpdateListener
{
    public virtual UpdateType UpdateType { get; set; } = updateType;

    public virtual void update(float elapsed_time) => ReportUnexpectedTick();

    public virtual void lateUpdate(float elapsed_time) => ReportUnexpectedTick();

    public virtual void fixedUpdate(float elapsed_time) => ReportUnexpectedTick();

    protected override void OnEnable() => Updater.Instance?.Add(this);

    protected override void OnStart() => Updater.Instance?.Start(this);

    protected override void OnDisable() => Updater.Instance?.Stop(this);

    protected override void OnDestroy() => Updater.Instance?.Remove(this);

    private void ReportUnexpectedTick() =>
        Logger.error("설정한 UpdateType으로 호출되지 않어야 하는 Update 가 호출되었다, {0}", this);
}
