namespace ZV.Toolkit;

/// <summary>Where layouts get the texts that they name by id.</summary>
public static class Captions
{
    /// <summary>Set by the game: the text for an id such as "T_COMMON_OK", or null for an unknown one.</summary>
    public static Func<string, string?>? Source { get; set; }

    public static bool IsId(string text) => text.StartsWith("T_", StringComparison.Ordinal) && !text.Contains(' ');

    /// <summary>The text that an id stands for; anything else as it is.</summary>
    public static string Resolve(string text) => IsId(text) ? Source?.Invoke(text) ?? text : text;
}
