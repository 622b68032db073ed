namespace ZV.UI;

/// <summary>The point on the screen above a unit's head, which all its overlays follow.</summary>
public sealed class UnitTag(int tagIdx, Transform followTransform, float offsetY)
{
    private const float UnitHalfWidth = 0.3f;
    private const float ThinShare = 0.6f;

    // Down to the chest: whoever shows less above the lower edge is not seen.
    private const float LeastInView = 0.8f;

    private readonly Camera? _MainCam = Hud.WorldCamera;
    private readonly Camera? _UICam = Hud.UICamera;

    public int TagIdx => tagIdx;

    public float OffsetY { get; private set; } = offsetY;

    public Vector3 WorldPos { get; private set; }

    public Vector3 TagUIPos { get; private set; }

    /// <summary>How many metres the point is before the camera.</summary>
    public float Depth { get; private set; }

    /// <summary>How far its name and marks step up to make room for nearer ones, in the interface's world.</summary>
    public float Lift { get; set; }

    /// <summary>1 near the camera, and 0 from where overlays are no longer drawn.</summary>
    public float DistRatio { get; private set; }

    /// <summary>The point is in view, or nearly so.</summary>
    public bool CameraEnable { get; private set; } = true;

    public bool IsEnabled { get; private set; } = true;

    /// <summary>The unit stands between the camera and the hero, and is hardly drawn.</summary>
    public bool IsThinnedOut { get; private set; }

    public bool IsVisible => IsEnabled && CameraEnable && DistRatio > 0 && !IsThinnedOut;

    public void SetUnitTagEnable(bool enable) => IsEnabled = enable;

    /// <summary>How many metres above the unit look as high as that, which is in the interface's world.</summary>
    public float MetresOf(float height)
    {
        if (height == 0 || Depth <= 0 || _MainCam == null || _UICam == null)
            return 0;
        var metre = _UICam.ScreenToWorldPoint(_MainCam.WorldToScreenPoint(WorldPos + Vector3.UnitY)).Y - TagUIPos.Y;
        return metre > 0 ? height / metre : 0;
    }

    public void SetOffsetY(float offsetY) => OffsetY = offsetY;

    public void lateUpdate()
    {
        if (followTransform == null || _MainCam == null || _UICam == null)
            return;
        WorldPos = followTransform.Position + followTransform.Up * OffsetY;
        DistRatio = Utility.CalcDistanceRatio(
            _MainCam.Transform.Position,
            WorldPos,
            Config.UnitTagMaxDistance,
            Config.UnitTagThreshold
        );
        var onScreen = _MainCam.WorldToScreenPoint(WorldPos);
        Depth = onScreen.Z;
        IsThinnedOut =
            _MainCam.Sight is { } sight
            && sight.Owner != followTransform
            && sight.ShareLeft(_MainCam.Transform.Forward, followTransform.Position, UnitHalfWidth) < ThinShare;
        TagUIPos = _UICam.ScreenToWorldPoint(onScreen) with { Z = 0 };
        CameraEnable =
            onScreen.Z >= 0
            && IsWithin(onScreen.X, Screen.Width)
            && IsWithin(onScreen.Y, Screen.Height)
            && _MainCam.WorldToScreenPoint(WorldPos - followTransform.Up * LeastInView).Y >= 0;
    }

    private static bool IsWithin(float pixel, int size) =>
        Math.Abs(pixel / size - 0.5f) <= 0.5f + Config.UnitTagScreenOffsetRatio;
}
