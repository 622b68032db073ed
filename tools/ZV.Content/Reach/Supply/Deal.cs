namespace ZV.Content.Reach;

/// <summary>One way to get things: whoever has all that a row takes gets all that it gives.</summary>
/// <remarks>
/// Things go by the names of their rows and currencies; shelves and reward groups count as things too.
/// </remarks>
internal sealed record Deal(SourceLine Place, IReadOnlyList<string> Takes, IReadOnlyList<string> Gives)
{
    public static string Shelf(string tab) => $"shelf {tab}";

    public static string RewardGroup(string number) => $"reward group {number}";
}
