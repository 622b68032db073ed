/*
 * Checks that agents' remaining time runs down frame by frame after the server's answer, and where
 * the limit for the completion check lies.
 */
using Shared;

namespace ZV.Tests;

public sealed class AgentsTests : ControllerTest
{
    [Fact]
    public void AgentsCountDownToZeroOnlyWhileOut()
    {
        Logic.Agent.ReqAgentDatas(null);
        Answer(
            "ReqAgentDatas",
            ListOf<AgentData>(
                new()
                {
                    Type = 1,
                    Level = 1,
                    IsDone = true,
                    RemainTime = 100,
                },
                new() { Type = 2, RemainTime = 100 },
                new()
                {
                    Type = 3,
                    IsDone = true,
                    RemainTime = 1,
                }
            )
        );
        // Update has to be hooked to the frame before the host runs, or no time would pass for the
        // agents.
        EachFrame(Logic.Agent.Update);
        Host.Run(3.5f);
        // Only entries with IsDone set count down: 100 reads 97 after 3.5 seconds, the second
        // stays at 100, and the third stops at 0.
        Assert.Equal(
            [97, 100, 0],
            Enumerable.Range(1, 3).Select(type => Logic.Agent.GetAgentRemainTime((ZParamData_Ziv.AgentType)type))
        );
        // The limit is inclusive: 10800 seconds, three hours, passes and one second more fails.
        Assert.True(
            Logic.Agent._checkCompleteTime(
                new()
                {
                    Type = 1,
                    Level = 1,
                    RemainTime = 10800,
                }
            )
        );
        Assert.False(
            Logic.Agent._checkCompleteTime(
                new()
                {
                    Type = 1,
                    Level = 1,
                    RemainTime = 10801,
                }
            )
        );
    }
}
