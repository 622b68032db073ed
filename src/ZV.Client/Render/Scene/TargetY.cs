namespace ZV;

/// <summary>Overrides the camera's tuning for as long as it runs.</summary>
public sealed class TargetY : Behaviour
{
    public float Y = 1.2f;
    public float LookUpDist = Config.CameraLookupDist;
    public float LookUpSpeed = Config.CameraLookupSpeed;

    protected override void OnUpdate()
    {
        Rig?.movieCamoffsetY = Y;
        (Config.CameraLookupDist, Config.CameraLookupSpeed) = (LookUpDist, LookUpSpeed);
    }
}
