namespace ZV.Desktop;

/// <summary>The game cannot start, for a reason that the player can be told in a sentence.</summary>
public sealed class StartupException(string message) : Exception(message);
