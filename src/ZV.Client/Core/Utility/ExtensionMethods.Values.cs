using System.Text;

namespace ZV;

/// <summary>Extension methods on values, collections and scene objects.</summary>
public static partial class ExtensionMethods
{
    private const string EscapedInPatterns = "~!@#$%^&()=+|/:;?<>'\"";
    private const float NearlyEqual = 1e-6f;

    /// <summary>Turns a forbidden word with asterisks into a regular expression.</summary>
    public static string GetRegexPatternIncludeNotWord(this string word)
    {
        if (word.Contains("**"))
            return word.Replace('*', '.');

        var pattern = new StringBuilder();
        for (var i = 0; i < word.Length; i++)
        {
            if (EscapedInPatterns.Contains(word[i]))
                pattern.Append('\\');
            else if (word[i] == '*' && (i == 0 || i == word.Length - 1))
                pattern.Append(@"\D");
            pattern.Append(word[i]);
        }
        return pattern.ToString();
    }

    /// <summary>Maps a value from one range to another, unclamped. An empty range gives 0.</summary>
    public static float ValueReMapping(this float src_val, float min_1, float max_1, float min_2, float max_2)
    {
        if (max_1 == min_1 || max_2 == min_2)
            return 0;
        if (IsNearly(src_val, min_1))
            return min_2;
        if (IsNearly(src_val, max_1))
            return max_2;

        return (src_val - min_1) / (max_1 - min_1) * (max_2 - min_2) + min_2;
    }

    private static bool IsNearly(float a, float b) =>
        Math.Abs(a - b) < NearlyEqual * Math.Max(Math.Abs(a), Math.Abs(b));
}
