using ZV.Network;
using ZV.Sdk;

namespace ZV.Tests;

public sealed class WebviewTests : ClientTest
{
    [Fact]
    public void PagesOpenInTheBrowserAndOneUnderTheGamesButtonsStaysOpenUntilClosed()
    {
        List<string> events = [];
        ZaltPromotion.showNews(opened => events.Add($"{opened}"), () => events.Add("closed"));
        WebviewManager.ShowUrlFullScreen("file:///etc/passwd", "");
        Host.Step();
        Assert.Equal(["True", "closed", "False"], events);

        ZaltPromotion.showProbabilityPopup();
        Host.Step(5);
        Assert.True(ZaltPromotion.LoadedRandomInfo);
        WebviewManager.CloseWebView();
        Host.Step();
        Assert.False(ZaltPromotion.LoadedRandomInfo);
        Assert.Equal(["https", "https"], Host.OpenedUrls.Select(url => url.Scheme));
    }
}
