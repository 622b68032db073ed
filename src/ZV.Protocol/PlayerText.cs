namespace Shared;

/// <summary>What other players typed, as it may stand in a label.</summary>
public static class PlayerText
{
    /// <summary>On one line, and with a word joiner behind each bracket, so that none opens a code.</summary>
    public static string Literal(string text) => text.ReplaceLineEndings(" ").Replace("[", "[\u2060");
}
