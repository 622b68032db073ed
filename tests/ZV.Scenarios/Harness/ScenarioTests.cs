/*
 * Splits the scenarios over six nested test classes, so that the runner can treat them as separate
 * classes with a GameCopy of their own. Each nested class asks Lane for its share of the names,
 * and xUnit calls Plays once for each name, which hands it to the game copy.
 */
namespace ZV.Scenarios;

/// <summary>Plays every scenario. They are dealt out to six lanes, which run side by side.</summary>
public abstract class ScenarioTests(GameCopy game) : IClassFixture<GameCopy>
{
    private const int Lanes = 6;

    /// <summary>
    /// Relies on Scenario.All coming in a fixed order, by name. Lane 1 takes places 1, 7, 13 and so
    /// on. The numbers 0 to 5 must each be used by one class below, or a scenario is left out or
    /// played twice.
    /// </summary>
    public static TheoryData<string> Lane(int lane) =>
        [.. Scenario.All.Where((_, place) => place % Lanes == lane).Select(scenario => scenario.Name)];

    private void Play(string name) => game.Play(name);

    public sealed class First(GameCopy game) : ScenarioTests(game)
    {
        [Theory, MemberData(nameof(Lane), 0)]
        public void Plays(string name) => Play(name);
    }

    public sealed class Second(GameCopy game) : ScenarioTests(game)
    {
        [Theory, MemberData(nameof(Lane), 1)]
        public void Plays(string name) => Play(name);
    }

    public sealed class Third(GameCopy game) : ScenarioTests(game)
    {
        [Theory, MemberData(nameof(Lane), 2)]
        public void Plays(string name) => Play(name);
    }

    public sealed class Fourth(GameCopy game) : ScenarioTests(game)
    {
        [Theory, MemberData(nameof(Lane), 3)]
        public void Plays(string name) => Play(name);
    }

    public sealed class Fifth(GameCopy game) : ScenarioTests(game)
    {
        [Theory, MemberData(nameof(Lane), 4)]
        public void Plays(string name) => Play(name);
    }

    public sealed class Sixth(GameCopy game) : ScenarioTests(game)
    {
        [Theory, MemberData(nameof(Lane), 5)]
        public void Plays(string name) => Play(name);
    }
}
