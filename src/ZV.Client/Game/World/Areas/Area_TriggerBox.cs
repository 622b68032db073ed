namespace ZV;

/// <summary>A trigger collider that reports the units entering and leaving it on the message bus.</summary>
public class Area_TriggerBox : Area
{
    /// <summary>Units with a collider no thicker than this take no part.</summary>
    private const float ThinRadius = 0.05f;

    /// <summary>Fires even while the map is loading.</summary>
    public bool triggerImmediately;

    protected Collider? _collider;

    public override void Register()
    {
        _collider = GetComponent<Collider>();
        base.Register();
    }

    public override void activate()
    {
        base.activate();
        _collider?.Enabled = true;
    }

    public override void deactivate()
    {
        base.deactivate();
        _collider?.Enabled = false;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (
            (triggerImmediately || AreaManager.IsTriggerEnabled)
            && other is not CapsuleCollider { Radius: <= ThinRadius }
        )
            Report<Message_EnterArea>(other);
    }

    protected override void OnTriggerExit(Collider other) => Report<Message_ExitArea>(other);

    private void Report<T>(Collider other)
        where T : Message_TriggerArea, new()
    {
        if (other.GetComponent<UnitColliderData>() is { } unit)
            MessageCenter.Instance?.Post(
                SceneObject,
                new T { AreaObjName = GetAreaName(), TriggerUnit = unit.OwnerUnit }
            );
    }
}
