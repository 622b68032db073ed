namespace ZV;

/// <summary>Marks the object that a cheat console would live on.</summary>
public sealed class CheatConsole : Component;
