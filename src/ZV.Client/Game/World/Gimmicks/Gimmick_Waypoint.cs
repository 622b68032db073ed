namespace ZV;

/// <summary>A place that a quest sends the hero to; it reports the arrival.</summary>
public sealed class Gimmick_Waypoint : Gimmick
{
    private const float ColliderResetSeconds = 0.5f;

    /// <summary>Taken off the squared radius: a radius below 0.71 is never reached.</summary>
    private const float SquaredMargin = 0.5f;

    public float radius = 0.5f;

    private Collider? _collider;
    private Ticker _check_reset_timer;
    private bool _waitingResponsePacket;

    public float GetRadius() => radius;

    public void SetRadius(float radius) => this.radius = radius;

    public void SetColliderRadius(float radius) => GetComponent<CapsuleCollider>()?.Radius = radius;

    public override void activate()
    {
        base.activate();
        SceneObject.SetActive(true);
    }

    public override void deactivate()
    {
        base.deactivate();
        SceneObject.SetActive(false);
    }

    protected override void OnRegister()
    {
        _collider = GetComponent<Collider>();
        BuildForQuest(modelShown: true);
    }

    protected override void OnUpdate()
    {
        if (!_check_reset_timer.Ticks(Time.UnscaledDelta, ColliderResetSeconds))
            return;

        // Makes the engine report again a hero who is already standing inside.
        _collider?.Enabled = false;
        _collider?.Enabled = true;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        var unit = other.GetComponent<UnitColliderData>()?.OwnerUnit;
        if (_waitingResponsePacket || !AreaManager.IsTriggerEnabled || GetGimmickZParamID() == 0 || !IsMyHero(unit))
            return;

        if (Vector3.DistanceSquared(getPosition2D(), unit!.get().getPosition2D()) + SquaredMargin >= radius * radius)
            return;

        _waitingResponsePacket = true;
        Logic.Quest.Req_Gimmick(QuestTargetType.MoveToGimmick, this, _ => _waitingResponsePacket = false);
    }
}
