namespace ZV;

/// <summary>Shakes the camera when the player's own hero does this.</summary>
public sealed class Shake : Timeline.Event
{
    public int Priority { get; set; }
    public Vector3 MinPower { get; set; }
    public Vector3 MaxPower { get; set; }
    public float Speed { get; set; }
    public Vector3 MinRotatePower { get; set; }
    public Vector3 MaxRotatePower { get; set; }
    public float RotateSpeed { get; set; }
    public float Time { get; set; }
    public float StopTime { get; set; }
    public float ApplyDist { get; set; }
}

/// <summary>Plays an authored shake.</summary>
public sealed class ShakeByPrefab : Timeline.Event
{
    public string PrefabName { get; set; } = "";

    /// <summary>How near the player's hero must be.</summary>
    public float ApplyDist { get; set; }

    /// <summary>Any unit shakes the camera, not only the player's hero.</summary>
    public bool Force { get; set; }
}

/// <summary>Plays an authored zoom for the player's own hero.</summary>
public sealed class FOVZoomByPrefab : Timeline.Event
{
    public string PrefabName { get; set; } = "";
}

/// <summary>Slows or hurries the game for the player's own hero.</summary>
public sealed class ChangeTimeScaleByPrefab : Timeline.Event
{
    public string PrefabName { get; set; } = "";
}
