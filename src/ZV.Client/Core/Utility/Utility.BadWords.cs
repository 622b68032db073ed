namespace ZV;

public static partial class Utility
{
    // Keys of the SupportLanguage rows, and indices of the word lists.
    private const int Korean = 0;
    private const int English = 1;
    private const int OwnLanguageList = 2;

    // A language's CheckType.
    private const int WholeWords = 0;
    private const int Substrings = 1;

    /// <summary>Filters the Korean, English and other words of a text, each by the rules of their script.</summary>
    /// <param name="result">The text with the forbidden words covered.</param>
    public static bool CheckBadWords(string target_text, bool is_name_badword, out string result)
    {
        var found = false;
        var hasOwnList = Config.LanguageType >= OwnLanguageList;

        BadWord.ExtractTargetText(target_text, out var korean, out var english, out var other);
        Filter(ref korean, CheckTypeOf(Korean), Korean);
        Filter(ref english, CheckTypeOf(English), Korean);
        Filter(ref english, CheckTypeOf(English), English);
        if (hasOwnList)
        {
            Filter(ref english, CheckTypeOf(English), OwnLanguageList);
            Filter(ref other, CheckTypeOf(Config.LanguageType), OwnLanguageList);
        }
        Filter(ref other, Substrings, Korean);
        Filter(ref other, Substrings, English);

        result = BadWord.MergeText(korean, english, other);
        return found;

        void Filter(ref string words, int? checkType, int list)
        {
            if (checkType == WholeWords)
                found |= BadWord.BadWordWithMatch(is_name_badword, words, list, out words);
            else if (checkType == Substrings)
                found |= BadWord.BadWordWithLike(is_name_badword, words, list, out words);
        }
    }

    private static int? CheckTypeOf(int language) => Design?.GetData_SupportLanguage(language)?.CheckType;
}
