namespace ZV;

/// <summary>The visible mount: under a hero, carrying one on a city flight, or on show in the mount window.</summary>
public sealed class RideObject
{
    private const float SlopeProbeDistance = 0.2f;

    private readonly UnitRef _owner;
    private readonly AssetLoader _assetLoader;
    private readonly CompanionAnimation _animation;
    private readonly Action? _loadCompleteExternCallback;
    private readonly CityFlightInfo? _capitalFlightInfo;
    private readonly bool _apply_slope;
    private SceneObject? _rideObject;
    private SceneObject? _objVehicleRideBone;
    private Renderer[] _skins = [];
    private float _current_angle;

    public RideObject(UnitRef? owner, string resourceName, CityFlightInfo capitalFlightInfo)
        : this(owner, resourceName, height: 0, apply_slope: false, callback: null) =>
        _capitalFlightInfo = capitalFlightInfo;

    /// <param name="callback">
    /// Makes it a preview: called when the model has loaded, in place of seating the owner.
    /// </param>
    public RideObject(UnitRef? owner, string resourceName, float height, bool apply_slope, Action? callback)
    {
        Name = resourceName;
        RideHeight = height;
        _owner = owner ?? UnitRef.Null;
        _apply_slope = apply_slope;
        _loadCompleteExternCallback = callback;
        _animation = new(resourceName);
        _assetLoader = new("Ride/" + resourceName, "Items", async: true, _loadCompleteCallback);
    }

    public string Name { get; }

    /// <summary>How much higher the rider's name tag stands.</summary>
    public float RideHeight { get; }

    public SceneObject? GetRideGameObject() => _rideObject;

    public SceneObject? GetVehicleRideBone() => _objVehicleRideBone;

    public UnitRef GetOwner() => _owner;

    /// <summary>The prefix of the clips that mount and rider play together.</summary>
    public string GetResourceName() => _animation.Prefix;

    public void StartModelLoading() => _assetLoader.StartLoading();

    public void update(float elapsed_time)
    {
        if (_rideObject is null)
            return;

        _animation.Update(elapsed_time);
        FollowSlope(Math.Min(Config.RideSlopeSpeed * elapsed_time, 1));
    }

    public void Destroy()
    {
        _assetLoader.Destroy();
        _rideObject = _objVehicleRideBone = null;
        _owner.InWorld()?.GetManagedFXController()?.Clear();
    }

    public void SetEnableRenderer(bool bEnable) => Array.ForEach(_skins, skin => skin.OrNull()?.Enabled = bEnable);

    public void SetAnimation(string aniName, bool isLoop)
    {
        if (_rideObject is not null)
            _animation.Play(aniName, isLoop);
    }

    public void SetLocalRotation(Quaternion rotation) => _rideObject?.Transform.LocalRotation = rotation;

    /// <summary>The pitch in degrees over ground of these heights; negative lifts the front.</summary>
    internal static float PitchOver(float frontHeight, float backHeight) =>
        float.RadiansToDegrees(MathF.Atan2(backHeight - frontHeight, 2 * SlopeProbeDistance));

    private void _loadCompleteCallback()
    {
        if (_assetLoader.getAsset() is not { } model)
            return;

        _rideObject = model;
        if (_owner.InWorld() is { } owner)
            model.SetLayerOfTree(owner.getRootObject().Layer);
        // Found now, before the rider's meshes hang below the saddle too.
        _skins =
        [
            .. new Renderer?[]
            {
                _assetLoader.getSkinnedMeshRenderer(),
                _assetLoader.getMeshRenderer(),
            }.OfType<Renderer>(),
        ];
        _objVehicleRideBone = model.GetOrAddComponent<RideFindAttachBone>().GetRideBone();
        _animation.Start(model, new TimelineEventHandler_Ride(this));
        Attach(_owner.asHero());
        SetEnableRenderer(_owner.InWorld()?.IsShow() ?? true);
        FollowSlope(1);
    }

    private void Attach(HeroRef rider)
    {
        if (_loadCompleteExternCallback is not null)
        {
            _loadCompleteExternCallback();
        }
        else if (_capitalFlightInfo is null)
        {
            rider.InWorld()?.AttachRide2(this);
        }
        else if (rider.InWorld() is { } hero)
        {
            hero.AttachFlying(this);
            Logic.CityFlight.AttachFlyingComponent(
                rider,
                _capitalFlightInfo.FlightRoute,
                _capitalFlightInfo.RemoteUnitIdx
            );
        }
    }

    private void FollowSlope(float fraction)
    {
        if (!_apply_slope || _owner.InWorld() is not { } owner || owner.getMoveAgent()?.isNowJumping() != false)
            return;

        var front = owner.getPosition() + owner.getDirection() * SlopeProbeDistance;
        var back = owner.getPosition() - owner.getDirection() * SlopeProbeDistance;
        var target = PitchOver(Utility.getHeightOnNavi(front.X, front.Z), Utility.getHeightOnNavi(back.X, back.Z));
        _current_angle = float.Lerp(_current_angle, target, fraction);
        SetLocalRotation(Quaternion.AngleAxis(_current_angle, Vector3.Right));
    }

    /// <summary>The route that a flying transport takes, and the unit index of another player who rides it.</summary>
    public sealed record CityFlightInfo(int FlightRoute, int RemoteUnitIdx);
}
