/*
 * Offers a camera button while the hero flies. Show starts the flight in the locked state, Switch
 * changes the camera through the flight logic, and Hide ends it.
 */
namespace ZV.UI;

/// <summary>During a flight, switches between the camera that follows and the free one.</summary>
public sealed class WigFixedCam : Widget
{
    private const float TakeOffSeconds = 4;

    private SceneObject _btnFixedCam = null!;
    private Picture _icon = null!;
    private bool _bCamLock;
    private bool _isFlying;

    public void Show()
    {
        _isFlying = true;
        SetLock(true);
        // The flag is read after the delay, so a flight that ends within four seconds does not
        // bring the button back.
        CallLater(TakeOffSeconds, () => _btnFixedCam.SetActive(_isFlying));
    }

    public void Hide()
    {
        _isFlying = false;
        _btnFixedCam.SetActive(false);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnFixedCam.OnTap(Switch);
        Hide();
    }

    /// <summary>
    /// Changes only the flag and the icon; the camera itself is changed in Switch.
    /// </summary>
    private void SetLock(bool locked)
    {
        _bCamLock = locked;
        _icon.ShowIcon(locked ? "ETC/ETC_Camera02" : "ETC/ETC_Camera01");
    }

    private void Switch()
    {
        SetLock(!_bCamLock);
        if (_bCamLock)
            Logic.CityFlight.ChangeFlyingFollowCamera();
        else
            Logic.CityFlight.ChangeFreeCamera();
    }
}
