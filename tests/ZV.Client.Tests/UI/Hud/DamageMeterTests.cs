/*
 * Checks the damage rate: 300 damage over 2 seconds gives 150, and a span of zero seconds gives 0
 * instead of a division by zero.
 */
using ZV.UI;

namespace ZV.Tests;

public sealed class DamageMeterTests : ClientTest
{
    [Theory]
    [InlineData(2, 150)]
    [InlineData(0, 0)]
    public void DamagePerSecondNeedsSomeSeconds(int seconds, float rate) =>
        Assert.Equal(
            rate,
            WinDamageMeter.RateOf(
                new()
                {
                    totalDamageDPS = 300,
                    startTime = Time.UtcNow,
                    endTime = Time.UtcNow.AddSeconds(seconds),
                }
            )
        );
}
