/*
 * Checks the guild dungeon's countdown messages and the delayed display of its result. Server
 * states are fed in through GuildDungeon, and the mode is moved on by hand with update.
 */
using Shared;
using ZV.Logic;

namespace ZV.Tests;

public sealed class GuildDungeonTests : SocialTest
{
    /// <summary>
    /// Of 600 seconds, a run joined at 0 announces 5 minutes and 1 minute left. Joined at 500 it
    /// has 100 seconds to go, so the 5-minute message is not made up for.
    /// </summary>
    [Theory]
    [InlineData(0, new[] { 5, 1 })]
    [InlineData(500, new[] { 1 })]
    public void TheDungeonAnnouncesTheTimeLeftAndThenItsResult(int elapsed, int[] minutes)
    {
        var run = new GameMode.Dungeon_Guild();
        World.Instance._gamemode = run;
        GuildDungeon.ReceivedModeCurrentState(0, 0, (byte)PartyRaid_ModeState.PartyRaid_Progress, 600, elapsed);
        for (var second = elapsed; second < 600; second++)
            run.update(1);
        Assert.Equal(minutes.Select(left => Text(T_MESSAGE_GREATBATTLE_TIMEREMAIN, left)), TakeFeed());

        var shown = 0;
        GuildDungeon.ReceivedModeCurrentState(0, 0, (byte)PartyRaid_ModeState.PartyRaid_End, 600, 600);
        GuildDungeon.ReceivedGuildDungeonResult(new());
        // The callback is set after the result has arrived and must still fire: not at 0.3
        // seconds, but by 0.6, and just once.
        run.SetGuildRaidDungeonResultCallback(() => shown++);
        run.update(0.3f);
        Assert.Equal(0, shown);
        run.update(0.3f);
        run.update(1);
        Assert.Equal((1, true), (shown, run.IsGameEnd()));
    }
}
