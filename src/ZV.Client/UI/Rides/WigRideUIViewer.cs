/*
 * Supplies the base viewer with a mount's model. Show passes the name and camera settings to Init,
 * LoadModel creates the ride object and starts loading it, and OnLoaded places it and starts its
 * idle animation. The ride object is owned here and is null while no model exists, so its readers
 * have to allow for null.
 */
namespace ZV.UI;

/// <summary>A mount in 3D.</summary>
public sealed class WigRideUIViewer : CompanionViewer
{
    private const float ModelScale = 1.5f;

    private RideObject? _objPreviewRide;

    protected override SceneObject? Model => _objPreviewRide?.GetRideGameObject();
    protected override (string, float, float) View =>
        ("PreviewRide", Config.RideViewCameraFOV, Config.RideViewCameraFar);

    public void Show(string model) => Init(model, Config.RideViewCameraOffset, Config.RTTInitRotation, new(ModelScale));

    public void PlayEvolutionFront() =>
        FXHelper.startFX(
            "FX_UI_Conveyance_BG_Evolution_02",
            _rideRTTCamera?.SceneObject,
            new Vector3(0, 0, 2),
            eFxLodLevel.High,
            force: false
        );

    public override void update(float elapsed_time) => _objPreviewRide?.update(elapsed_time);

    protected override void LoadModel(string resourceName)
    {
        _objPreviewRide = new(null, resourceName, height: 0, apply_slope: false, OnLoaded);
        // Loading starts only once the field is set, because OnLoaded works on the field.
        _objPreviewRide.StartModelLoading();
    }

    protected override void DestroyModel()
    {
        // Cleared after being destroyed, so that Model and update no longer reach the dead object.
        _objPreviewRide?.Destroy();
        _objPreviewRide = null;
    }

    private void OnLoaded()
    {
        Place();
        // The clip is found by name, the resource name followed by the common idle suffix, so a
        // model needs a clip named that way.
        _objPreviewRide?.SetAnimation(_objPreviewRide.GetResourceName() + Constants.UNIT_IDLE_ANI_NAME, isLoop: true);
    }
}
