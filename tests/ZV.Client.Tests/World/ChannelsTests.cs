/*
 * Checks which crowding state a hero count gives a channel, using a design with room for 200
 * heroes.
 */
using Shared;
using ZV.Logic;
using ZV.Network;
using ZV.UI;

namespace ZV.Tests;

public sealed class ChannelsTests : ModeTest
{
    /// <summary>
    /// 61 of 200 is 30.5 percent and still SMOOTH, 62 is 31 and NORMAL: the fraction is dropped
    /// before the threshold is passed.
    /// </summary>
    [Theory]
    [InlineData(61, ChannelState.SMOOTH)]
    [InlineData(62, ChannelState.NORMAL)]
    [InlineData(121, ChannelState.NORMAL)]
    [InlineData(122, ChannelState.CONGESTION)]
    [InlineData(182, ChannelState.SATURATION)]
    public void CrowdingCountsWholePercentages(int heroes, ChannelState state)
    {
        UseDesign(
            """
            MapChannel: [{ ID: Channel_Grass_01, MainMap: WM_Grass_01, VerereMaxHero: 200 }]
            ShareConstant: [{ ID: CHANNEL_STATE_SMOOTH, Value: 30 }, { ID: CHANNEL_STATE_NORMAL, Value: 60 }, { ID: CHANNEL_STATE_CONGESTION, Value: 90 }]
            """
        );
        Assert.Equal(state, Channel.GetChannelState(heroes));
    }
}
