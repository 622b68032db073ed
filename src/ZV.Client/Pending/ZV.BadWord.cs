namespace ZV;

public static class BadWord
{
    public static void ExtractTargetText(
        string original_text,
        out string korean_text,
        out string english_text,
        out string other_text
    ) => (korean_text, english_text, other_text) = NotBuilt.Value<(string, string, string)>();

    public static string MergeText(string korean_text, string english_text, string other_text) =>
        NotBuilt.Value<string>();

    public static bool BadWordWithMatch(bool is_name_badword, string contents, int index, out string result) =>
        (result = NotBuilt.Value<string>()) is not null;

    public static bool BadWordWithLike(bool is_name_badword, string contents, int index, out string result) =>
        (result = NotBuilt.Value<string>()) is not null;

    public static void InitBadWordText(TextAsset? ko_ta, TextAsset? en_ta, TextAsset? target_ta) => NotBuilt.Call();

    public static void InitNameBadWordText(TextAsset? ko_ta, TextAsset? en_ta, TextAsset? target_ta) => NotBuilt.Call();
}
