/*
 * Checks that queued stat gains show one after another and then fade, by running the simulated
 * clock through the whole effect.
 */
using ZV.UI;

namespace ZV.Tests;

public sealed class ChangeStatTests : UITest
{
    [Fact]
    public void StatGainsAppearInTurnAndAgainAfterTheyHaveFaded()
    {
        var display = ShowLayout<WigChangeStatContainer>(WigChangeStatContainer.PrefabName);
        // The second round reuses the same display, so labels left over from the first would break
        // the exact text lists.
        for (var round = 0; round < 2; round++)
        {
            display.Init();
            display.AddChangedStat("Strength", 2);
            display.AddChangedStat("Vitality", 0);
            display.StartEffect();
            Host.Run(0.3f);
            Assert.Equal(["Strength +2"], Texts(display));
            Host.Run(2);
            Assert.Equal(["Strength +2", "Vitality +0"], Texts(display));
            Assert.Equal(1, display.statLabels[0].Alpha);
            Host.Run(1);
            Assert.False(display.IsShow());
        }
    }
}
