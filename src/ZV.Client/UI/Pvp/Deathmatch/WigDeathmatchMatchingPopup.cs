namespace ZV.UI;

/// <summary>Explains how opponents are found.</summary>
public sealed class WigDeathmatchMatchingPopup : InfoPopup
{
    private SceneObject _hideBtn = null!;

    public void ShowPopup() => Open();

    protected override void OnCreate()
    {
        base.OnCreate();
        _hideBtn.OnTap(HidePopup, offset: false);
    }
}
