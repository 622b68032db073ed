/*
 * Checks text against character ranges loaded from JSON; until InitSupportLanguageRange succeeds,
 * the list is empty and CheckRange refuses every text.
 */
namespace ZV;

/// <summary>Tells whether a text keeps to the characters that the game supports.</summary>
public static class SupportLanguageRangeChecker
{
    public const string FILE_NAME = "SupportLanguageRangeData";

    private static List<SupportLanguageRangeNode> _support_language_range_list = [];

    public static void InitSupportLanguageRange()
    {
        if (SupportLanguageRangeNode.Load(FILE_NAME) is { } nodes)
            _support_language_range_list = nodes;
        else
            Logger.error("Support Language Range 데이터 읽어오기 실패!!");
    }

    /// <summary>
    /// Empty text needs its own test, since All accepts it. A surrogate pair counts as two units,
    /// and both must be listed.
    /// </summary>
    public static bool CheckRange(string? target_text) =>
        !string.IsNullOrEmpty(target_text)
        && target_text.All(c => _support_language_range_list.Exists(node => node.Contains(c)));
}
