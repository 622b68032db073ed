[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace ZV.Scenarios;

public sealed class ScenarioTests
{
    public static TheoryData<string> Names => [.. Scenario.All.Select(scenario => scenario.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void Plays(string name)
    {
        using var player = new Player();
        Scenario.All.Single(scenario => scenario.Name == name).Run(player);
    }
}
