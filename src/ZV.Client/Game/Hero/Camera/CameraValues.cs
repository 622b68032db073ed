namespace ZV;

/// <summary>The rig's cameras, each known by the tag of the same name.</summary>
public enum CameraType
{
    MainCamera,
    NpcCamera,
}

/// <summary>How walls push the camera in.</summary>
public enum CameraCollisionMode
{
    None,
    Sphere,
    OneLine,
}

/// <summary>The tuning of one camera mode for one hero class, and its live zoom and pitch.</summary>
public sealed class CameraValues
{
    public CameraType CameraType { get; set; }

    /// <summary>Zoom curves: the first of each pair gives the height, the second the distance.</summary>
    public string[] CurveDataName { get; set; } = [];
    public int CurveDataIndex { get; set; }

    /// <summary>The height of the followed point above the target's feet.</summary>
    public float OffsetY { get; set; }
    public float TargetToDist { get; set; }
    public float InitTargetToDist { get; set; }
    public float MinZoomDist { get; set; }

    /// <summary>The place on the zoom curve, from 0 to 1.</summary>
    public float CurveRatio { get; set; }

    /// <summary>0 follows rigidly.</summary>
    public float FollowSpeed { get; set; }
    public float AngleFromHorizon { get; set; }
    public float InitAngle { get; set; }
    public float MaxAngle { get; set; }
    public float MinAngle { get; set; }
    public float Fov { get; set; }
    public float RotateSpeedX { get; set; }
    public float RotateSpeedY { get; set; }
    public bool EnableZoom { get; set; }
    public bool EnableReturn { get; set; }
    public bool UseCustomOffset { get; set; }
    public CameraCollisionMode CollisionMode { get; set; }

    public void ZoomTo(CurveData curve, float ratio)
    {
        CurveRatio = ratio;
        OffsetY = curve.evaluate_1(ratio);
        TargetToDist = curve.evaluate_2(ratio);
    }
}
