using System.Runtime.CompilerServices;

namespace ZV.Network;

/// <summary>
/// Takes parked callbacks out of their slots. A slot is emptied first, so the callback may fill it again.
/// </summary>
internal static class Slots
{
    public static T? TryTake<T>(ref T? slot)
        where T : Delegate => Interlocked.Exchange(ref slot, null);

    /// <exception cref="InvalidOperationException">The slot is empty.</exception>
    public static T Take<T>(ref T? slot, [CallerArgumentExpression(nameof(slot))] string name = "")
        where T : Delegate => Peek(TryTake(ref slot), name);

    /// <summary>For a callback that stays until the next request replaces it.</summary>
    /// <exception cref="InvalidOperationException">The slot is empty.</exception>
    public static T Peek<T>(T? slot, [CallerArgumentExpression(nameof(slot))] string name = "")
        where T : Delegate => slot ?? throw new InvalidOperationException($"An answer came, but {name} is empty.");
}
