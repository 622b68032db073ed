namespace ZV.UI;

/// <summary>The point on the screen above a unit's head, which all its overlays follow.</summary>
public sealed class UnitTag(int tagIdx, Transform followTransform, float offsetY)
{
    private readonly Camera? _MainCam = Hud.WorldCamera;
    private readonly Camera? _UICam = Hud.UICamera;

    public int TagIdx => tagIdx;

    public float OffsetY { get; private set; } = offsetY;

    public Vector3 WorldPos { get; private set; }

    public Vector3 TagUIPos { get; private set; }

    /// <summary>How many metres the point is before the camera.</summary>
    public float Depth { get; private set; }

    /// <summary>1 near the camera, and 0 from where overlays are no longer drawn.</summary>
    public float DistRatio { get; private set; }

    /// <summary>The point is in view, or nearly so.</summary>
    public bool CameraEnable { get; private set; } = true;

    public bool IsEnabled { get; private set; } = true;

    public bool IsVisible => IsEnabled && CameraEnable && DistRatio > 0;

    public void SetUnitTagEnable(bool enable) => IsEnabled = enable;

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
        TagUIPos = _UICam.ScreenToWorldPoint(onScreen) with { Z = 0 };
        CameraEnable = onScreen.Z >= 0 && IsWithin(onScreen.X, Screen.Width) && IsWithin(onScreen.Y, Screen.Height);
    }

    private static bool IsWithin(float pixel, int size) =>
        Math.Abs(pixel / size - 0.5f) <= 0.5f + Config.UnitTagScreenOffsetRatio;
}
