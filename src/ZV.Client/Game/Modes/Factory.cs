namespace ZV.GameMode;

/// <summary>Makes the game mode of a map.</summary>
public static class Factory
{
    /// <summary>Null when no class bears the type's name.</summary>
    public static Base? create(Type type) => NamedClasses<Base>.Create("ZV.GameMode.", type);
}
