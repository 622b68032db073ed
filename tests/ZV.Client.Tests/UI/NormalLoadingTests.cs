/*
 * Checks that the loading screen picks its text by progress and shows no hint for a destination
 * that has none.
 */
using ZV.UI;

namespace ZV.Tests;

public sealed class NormalLoadingTests : UITest
{
    [Fact]
    public void LoadingTextsAppearAtTheirPercent()
    {
        var screen = ShowLayout<NormalLoading>("UIPrefab_NormalLoading");
        screen.Show(null);
        // Texts are added with whole percents but Progress takes a fraction: 0.29 stays below the
        // 30 of "second", and 0.35 has passed it.
        screen.AddProgressText(0, "first");
        screen.AddProgressText(30, "second");

        foreach (
            var (progress, text) in (ValueTuple<float, string>[])[(0.1f, "first"), (0.29f, "first"), (0.35f, "second")]
        )
        {
            screen.Progress(progress);
            Assert.Equal(text, screen.loadingProgressInfo.Text);
        }

        Assert.Equal("35%", screen.progressLabel.Text);
    }

    [Fact]
    public void ADestinationWithoutHintsShowsNone()
    {
        UseDesign("LoadingContentInfo: [{ MapID: 77, Group: 999 }]");
        var screen = ShowLayout<NormalLoading>("UIPrefab_NormalLoading");
        screen.Show(new NormalLoadingData { DestinationMapID = 77 });
        // The starting percent is the only text left on the screen.
        Assert.Equal(["1%"], Texts(screen));
    }
}
