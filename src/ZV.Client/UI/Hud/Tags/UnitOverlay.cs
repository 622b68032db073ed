/*
 * Runs the update that a unit's overlays share: drop out if the tag or the subclass rules it out,
 * follow the tag's screen point, test for obstruction, then restyle if the distance has changed
 * noticeably. Subclasses set _baseData in their Init and supply IsWanted, _cameraCheck and
 * ShowDistance.
 */
namespace ZV.UI;

/// <summary>Something drawn at a unit's tag, which shrinks with distance and hides behind the scenery.</summary>
public abstract class UnitOverlay : Behaviour
{
    protected const float FADE_OUT_DIST_RATIO = 0.3f;

    protected UnitTag? _baseData;
    protected float _cameraCheckInterval;
    protected float _preDistRatio;

    private const float NoticeableChange = 0.01f;

    private float _cameraCheckTimer;
    private bool _camCollision;

    protected static int SceneryLayers => field != 0 ? field : field = Layers.Mask("Terrain", "Cam_Collider");

    protected abstract bool IsWanted { get; }

    public void lateUpdate(float elapsed_time)
    {
        if (_baseData is not { IsVisible: true } tag || !IsWanted)
        {
            this.SetShown(false);
            return;
        }

        if (Transform.Position != tag.TagUIPos)
            Transform.Position = tag.TagUIPos;
        _cameraCheckTimer -= elapsed_time;
        var appears = !this.IsShown();
        // Checks run at intervals, but an overlay coming back is checked at once, lest it flash up
        // behind a wall. One already found covered waits for its timer.
        if (_cameraCheckTimer <= 0 || appears && !_camCollision)
            (_cameraCheckTimer, _camCollision) = (_cameraCheckInterval, _cameraCheck());
        this.SetShown(!_camCollision);
        if (_camCollision)
            return;

        if (appears || Math.Abs(tag.DistRatio - _preDistRatio) > NoticeableChange)
        {
            _preDistRatio = tag.DistRatio;
            // At a ratio of 0.15 the alpha is 0.15 / 0.3 = 0.5, and from 0.3 up it is 1.
            ShowDistance(
                float.Lerp(Config.NameTagMinScale, 1, _preDistRatio),
                Maths.Clamp01(_preDistRatio / FADE_OUT_DIST_RATIO)
            );
        }
    }

    /// <summary>Says whether something hides the tag from the camera.</summary>
    protected abstract bool _cameraCheck();

    protected abstract void ShowDistance(float scale, float alpha);

    protected bool IsBehind(int layerMask)
    {
        if (_baseData is null || Hud.WorldCamera is not { } camera)
            return false;

        // The ray ends at the camera, so things behind the camera do not count.
        var way = camera.Transform.Position - _baseData.WorldPos;
        return Collisions.Raycast(_baseData.WorldPos, way.Normalized, out _, way.Length(), layerMask);
    }
}
