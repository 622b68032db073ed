using System.Text.Json;

namespace ZV.Scenarios;

/// <summary>
/// A stretch of the game, played as a player would. Every subclass is a test, and a name for <c>./dev play</c>.
/// </summary>
public abstract class Scenario
{
    public static IEnumerable<Scenario> All =>
        typeof(Scenario)
            .Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(Scenario)) && !type.IsAbstract)
            .Select(type => (Scenario)Activator.CreateInstance(type)!)
            .OrderBy(scenario => scenario.Name);

    /// <summary>The class's name, as in "new-hero".</summary>
    public string Name => JsonNamingPolicy.KebabCaseLower.ConvertName(GetType().Name);

    /// <summary>
    /// Plays it in a game that has not started yet. A missing asset fails it, as does an error that it does not take.
    /// </summary>
    public void Run(Player player)
    {
        try
        {
            Play(player);
        }
        catch (Exception failure)
        {
            player.Shot("failure");
            throw new InvalidOperationException(
                string.Join("\n\n", [failure.Message, .. player.TakeErrors()]),
                failure
            );
        }

        player.ThrowErrors();
        if (player.MissingAssets.Count > 0)
            throw new InvalidOperationException($"Assets are missing: {string.Join(", ", player.MissingAssets)}");
    }

    protected abstract void Play(Player player);
}
