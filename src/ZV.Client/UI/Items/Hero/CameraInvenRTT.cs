namespace ZV.UI;

/// <summary>
/// A camera that faces a hero from the front. It takes one picture at its start, then rests until it is woken.
/// </summary>
public sealed class CameraInvenRTT : Behaviour
{
    private static readonly Vector3 _place = new(0, 1, 1.5f);
    private static readonly Vector3 _facing = new(0, 180, 0);

    private Camera rttCam = null!;

    [Runtime]
    private SceneObject? targetObj;

    public void Active() => rttCam.Enabled = Enabled = true;

    public void Inactive() => rttCam.Enabled = Enabled = false;

    public void SetTarget(UnitRef invenHero)
    {
        if (targetObj != null || invenHero.InWorld() is not { } hero)
            return;

        targetObj = hero.getRootObject();
        rttCam.Transform.SetParent(targetObj.Transform);
        (rttCam.Transform.LocalPosition, rttCam.Transform.LocalRotation) = (_place, Quaternion.Euler(_facing));
    }

    protected override void OnStart()
    {
        rttCam.Render();
        Inactive();
    }
}
