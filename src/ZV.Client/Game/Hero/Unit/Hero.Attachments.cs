/*
 * Equips, attaches and removes what a hero wears or rides besides its body. The Equip methods
 * clear away the old object and store the new one, which starts loading at once if the hero's
 * model is there and otherwise waits for StartLoadingAttachments. Mounts turn the hierarchy round:
 * SitOn puts the mount under _root and the hero's model on its seat, so the model must return to
 * _root before the mount is destroyed. The ordinary ride and the flying transport have separate
 * fields but share these steps.
 */
namespace ZV;

// Wing, mounts and fairy. Each loads its own model once the hero has one, and then asks to be attached.
public sealed partial class Hero
{
    private const string FairyLeavingFX = "FX_Event_Guardian_Fairy_Appear";

    private WingObject? _wingObj;
    private bool _isWingView = true;
    private int _dispalyWingID;
    private RideObject? _objRide;
    private Data_RideInfo? _equippedRideInfo;
    private Data_RideInfo? _displayRideInfo;
    private UnitState.RideMode _rideMode = UnitState.RideMode.Off;
    private FairyObject? _objFairy;
    private RideObject? _dragon_ride_object;
    /// <summary>
    /// Null when no flight is reserved. Kept in a field so that a flight ordered before the hero's
    /// model is loaded can still be called afterwards.
    /// </summary>
    private RideObject.CityFlightInfo? _cityFlightInfo;

    public ReserveAttachRideInfo? reserveAttachRideInfo { get; set; }

    public WingObject? GetWingObject() => _wingObj;

    public void EquipWing(WingObject? equipWingObj)
    {
        DetachWing();
        _wingObj = equipWingObj;
        if (isLoadCompleted())
            _wingObj?.StartModelLoading();
    }

    public void AttachWing(WingObject? v_wingObj)
    {
        if (v_wingObj is null)
        {
            Logger.error("{0} was given no wing to attach.", Name);
            return;
        }

        // The wing handed in wins: the equipped one is destroyed and replaced, so that the field
        // and the visible wing agree.
        if (v_wingObj != _wingObj)
        {
            Logger.error("{0} was given a wing other than the equipped one.", Name);
            DetachWing();
            _wingObj = v_wingObj;
        }

        // Without bones there is no dummy to hang the wing on, so it keeps its present parent.
        if (_bone_collection != null)
            v_wingObj.SetParent(getDummy(DummyBone.DummyBoneType.WingObject));
        // Brings the wing up to the animation already playing; _changeExtendMeshAni passes on just
        // the changes that come later.
        v_wingObj.ChangeCharAni(getCurrentAniName());
        if (!Logic.Wing.IsWingViewing(UnitIdx))
            ActiveWing(false);
    }

    public void DetachWing()
    {
        _wingObj?.Destroy(false);
        _wingObj = null;
    }

    public void ActiveWing(bool isShow) => _wingObj?.ActiveWing(isShow);

    public bool IsWingView() => _isWingView;

    public void SetWingViewOption(bool view) => _isWingView = view;

    public int GetDisplayWingID() => _dispalyWingID;

    public void SetDisplayWingID(int wingID) => _dispalyWingID = wingID;

    public RideObject? GetRideObject() => _objRide;

    public void EquipRide(RideObject? obj)
    {
        Dismiss(ref _objRide);
        _objRide = obj;
        if (isLoadCompleted())
            _objRide?.StartModelLoading();
    }

    /// <summary>
    /// The hero is seated first and the mode set next, so the state that gets the Ride message
    /// finds both in place.
    /// </summary>
    public void AttachRide2(RideObject rideObj)
    {
        _objRide = rideObj;
        SitOn(rideObj);
        SetRideMode(UnitState.RideMode.On);
        getCurrentState().message(UnitState.Message.Ride);
    }

    public void DettachRide()
    {
        // Takes the model off the saddle before the mount goes.
        SeatModelOn(_root);
        Dismiss(ref _objRide);
        SetRideMode(UnitState.RideMode.Off);
        getCurrentState().message(UnitState.Message.RideOff);
    }

    public UnitState.RideMode GetRideMode() => _rideMode;

    public void SetRideMode(UnitState.RideMode rideMode)
    {
        // Setting the same mode again does not reach _customizing.
        if (rideMode == _rideMode)
            return;

        _rideMode = rideMode;
        _customizing?.SetRideMode(rideMode);
    }

    public Data_RideInfo? GetEquippedRideInfo() => _equippedRideInfo;

    public void SetEquippedRideInfo(int zparamID) => _equippedRideInfo = Design.GetData_RideInfo(zparamID);

    public Data_RideInfo? GetDisplayRideInfo() => _displayRideInfo;

    public void SetDisplayRideInfo(int zparamID) => _displayRideInfo = Design.GetData_RideInfo(zparamID);

    public RideObject? GetTransportObject() => _dragon_ride_object;

    /// <summary>
    /// Before the hero's model is loaded this just stores the flight, and StartLoadingAttachments
    /// calls the mount later.
    /// </summary>
    public void ReserveCapitalFlight(int flightRoute, int _unitIdx)
    {
        _cityFlightInfo = new(flightRoute, _unitIdx);
        if (isLoadCompleted())
            CallFlyingMount();
    }

    public void AttachFlying(RideObject rideobj)
    {
        _dragon_ride_object = rideobj;
        SitOn(rideobj);
        // The state must change before the message is sent, since getCurrentState has to return
        // the flying state that is to receive it.
        setState(UnitState.Type.Flying, force: true);
        getCurrentState().message(UnitState.Message.Flying);
    }

    public void DettachFlying()
    {
        SeatModelOn(_root);
        Dismiss(ref _dragon_ride_object);
        setState(UnitState.Type.Idle, force: true);
    }

    public void EquipFairy(FairyObject? v_objFairy)
    {
        // A fairy that is replaced goes without the leaving effect.
        UnEquipFairy(isPlayFx: false);
        _objFairy = v_objFairy;
        if (isLoadCompleted())
            _objFairy?.StartModelLoading();
    }

    public void UnEquipFairy(bool isPlayFx)
    {
        // Has to come before Destroy, because the effect takes its position from the fairy's
        // model. With no model loaded there is no effect.
        if (isPlayFx && _objFairy?.GetModel().OrNull() is { } fairy)
            FXHelper.startFX(FairyLeavingFX, fairy.Transform.Position, new UnitRef(this), false);
        _objFairy?.Destroy();
        _objFairy = null;
    }

    /// <summary>The fairy acts out the skill.</summary>
    public void StartSkill(Data_Skill skillData) => _objFairy?.StartSkill(skillData);

    protected override void _changeExtendMeshAni(string name, bool isLoop)
    {
        _wingObj?.ChangeCharAni(name);
        _objRide?.SetAnimation(name, isLoop);
    }

    private static void _SetRideTransform(SceneObject? child, SceneObject? parent)
    {
        if (child == null || parent == null)
            return;

        child.Transform.SetParent(parent.Transform);
        // Copies the parent's world pose after parenting, so the child sits exactly on it with no
        // offset left from its old place.
        child.Transform.SetPose(parent.Transform.Position, parent.Transform.Rotation);
    }

    private void StartLoadingAttachments()
    {
        _wingObj?.StartModelLoading();
        _objFairy?.StartModelLoading();
        _objRide?.StartModelLoading();
        CallFlyingMount();
    }

    private void CallFlyingMount()
    {
        if (_cityFlightInfo is not { } flight)
            return;

        // A second reservation replaces the transport of the first, whether or not it has finished
        // loading.
        Dismiss(ref _dragon_ride_object);
        _dragon_ride_object = new RideObject(new UnitRef(this), Constants.TRANSPORT_OBJECT, flight);
        _dragon_ride_object.StartModelLoading();
    }

    private void SitOn(RideObject mount)
    {
        _SetRideTransform(mount.GetRideGameObject(), _root);
        SeatModelOn(mount.GetVehicleRideBone());
    }

    private void SeatModelOn(SceneObject? seat)
    {
        _SetRideTransform(_model, seat);
        // The lift has to follow the seating, which would overwrite it with the seat's own pose.
        if (_andromeda_flag)
            _model.OrNull()?.Transform.LocalPosition = Vector3.Up * ParkingHeight;
    }

    /// <summary>A rider gets off first, or the body would be destroyed with the saddle.</summary>
    private void Dismiss(ref RideObject? mount)
    {
        // Moves the model just when it sits on this very mount. If the hero is on the flying
        // transport while _objRide is exchanged, the model is no child of the old ride and stays
        // in its seat.
        if (
            _model != null
            && mount?.GetRideGameObject().OrNull() is { } body
            && _model.Transform.IsChildOf(body.Transform)
        )
            SeatModelOn(_root);
        mount?.Destroy();
        // Passed by ref, so the caller's field is emptied along with the mount and cannot point to
        // a destroyed one.
        mount = null;
    }
}
