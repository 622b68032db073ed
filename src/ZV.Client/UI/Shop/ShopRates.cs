namespace ZV.UI;

/// <summary>Lies over the main shop while the page of drop rates is open, and closes it.</summary>
public sealed class ShopRates : Popup
{
    private SceneObject _randomRateInfoConfirmButtonObject = null!;

    // Also before the page has loaded: one that never does must not trap the player.
    public override void Close()
    {
        base.Close();
        ZaltPromotion.LoadedRandomInfo = false;
        WebviewManager.CloseWebView();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _randomRateInfoConfirmButtonObject.OnTap(Close);
    }
}
