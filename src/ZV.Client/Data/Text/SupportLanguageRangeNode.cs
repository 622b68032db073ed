namespace ZV;

/// <summary>A range or a list of UTF-16 code units.</summary>
public sealed class SupportLanguageRangeNode
{
    public bool IsRange { get; init; }

    /// <summary>The class of Thai characters that these belong to.</summary>
    public int Type { get; init; }
    public int StartRange { get; init; }
    public int EndRange { get; init; }
    public List<int>? Values { get; init; }
    public string Information { get; init; } = "";

    public bool Contains(char c) => IsRange ? StartRange <= c && c <= EndRange : Values?.Contains(c) == true;

    internal static List<SupportLanguageRangeNode>? Load(string fileName) =>
        ResourceManager.Instance.LoadJson<List<SupportLanguageRangeNode>>(
            Constants.SUPPORT_LANGUAGE_RANGE_PATH,
            fileName
        );
}
