namespace ZV;

/// <summary>The few texts of the preparation screen, which shows before any design data is there.</summary>
public static class FirstText
{
    public const string FIRST_TEXT_SUFFIX = "_firsttext.bytes";

    private static Dictionary<FirstTextIdentifier, string> m_first_text = [];

    /// <param name="target_ta">A JSON object whose keys are the identifiers' names or numbers.</param>
    public static void InitFirstText(TextAsset? target_ta) =>
        m_first_text = Json.Deserialize<Dictionary<FirstTextIdentifier, string>>(target_ta?.Text ?? "{}") ?? [];

    public static string GetFirstText(FirstTextIdentifier key) =>
        m_first_text.GetValueOrDefault(key) switch
        {
            null => "ID 확인 및 데이터 갱신 필요",
            "" => "번역 필요",
            var text => text.Replace("\\n", "\n"),
        };
}
