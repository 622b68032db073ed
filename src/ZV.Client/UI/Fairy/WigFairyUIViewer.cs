/*
 * Gives the companion viewer it extends a fairy's model, scale and camera settings, and passes
 * frame updates on to the fairy object while there is one.
 */
namespace ZV.UI;

/// <summary>A fairy in 3D.</summary>
public sealed class WigFairyUIViewer : CompanionViewer
{
    private const float ModelScale = 6;

    private FairyObject? _fairyObject;

    protected override SceneObject? Model => _fairyObject?.GetModel();
    protected override (string, float, float) View =>
        ("PreviewFairy", Config.FairyViewCameraFOV, Config.FairyViewCameraFar);

    public void Show(string model) =>
        Init(model, Config.FairyViewCameraOffset, Config.RTTInitRotation, new(ModelScale));

    public override void update(float elapsed_time) => _fairyObject?.update(elapsed_time);

    protected override void LoadModel(string resourceName)
    {
        _fairyObject = new(null, resourceName, Place);
        _fairyObject.StartModelLoading();
    }

    protected override void DestroyModel()
    {
        // The field is cleared too, so that Model and update meet null, not a destroyed object,
        // until the next load.
        _fairyObject?.Destroy();
        _fairyObject = null;
    }
}
