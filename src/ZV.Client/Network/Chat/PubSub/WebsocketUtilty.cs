namespace ZV;

/// <summary>Enumeration members as the chat service spells them.</summary>
public static class WebsocketUtilty
{
    public static string EnumToString(Enum type) => type.ToString();

    /// <summary>Throws for anything but the exact name of a member.</summary>
    public static T StringToEunm<T>(string? type)
        where T : struct, Enum =>
        Enum.GetNames<T>().Contains(type)
            ? Enum.Parse<T>(type!)
            : throw new ArgumentException($"No {typeof(T).Name} is called \"{type}\".");
}
