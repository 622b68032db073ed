using System.Reflection;
using System.Runtime.Loader;

namespace ZV.Scenarios;

/// <summary>
/// The game's assemblies, loaded once more: a copy has statics of its own, so several can play at once.
/// </summary>
public sealed class GameCopy : AssemblyLoadContext
{
    public void Play(string scenario) =>
        LoadFromAssemblyName(typeof(GameCopy).Assembly.GetName())
            .GetType(typeof(GameCopy).FullName!)!
            .GetMethod(nameof(PlayHere), BindingFlags.NonPublic | BindingFlags.Static)!
            .CreateDelegate<Action<string>>()(scenario);

    protected override Assembly? Load(AssemblyName assembly) =>
        assembly.Name?.StartsWith("ZV.", StringComparison.Ordinal) == true
            ? LoadFromAssemblyPath(Path.Combine(AppContext.BaseDirectory, assembly.Name + ".dll"))
            : null;

    private static void PlayHere(string name)
    {
        using var player = new Player(new HostOptions { SharesProcess = true });
        Scenario.All.Single(scenario => scenario.Name == name).Run(player);
    }
}
