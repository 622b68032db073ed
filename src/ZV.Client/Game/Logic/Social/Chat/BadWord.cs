/*
 * Masks forbidden words in a text, using separate lists for Korean, English and other scripts. The
 * `Init` methods load the lists, `ExtractTargetText` parts a text by script, the two `BadWordWith`
 * methods mask one part against one list, and `MergeText` puts the words back in order. The places
 * of the words live in a static field, so a merge must follow the extraction of the same text with
 * no other extraction between. Masking must keep the number of blanks, or words would land in the
 * wrong places.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace ZV;

/// <summary>
/// Masks forbidden words. An entry with a blank is a phrase, one with a star a pattern, any other a word.
/// </summary>
public static class BadWord
{
    /// <summary>
    /// The three indexes are also positions in the arrays built by the `Init` methods and in the
    /// queues of `MergeText`, so their order must agree everywhere.
    /// </summary>
    public const int KOREAN_INDEX = 0;
    public const int ENGLISH_INDEX = 1;
    public const int TARGET_INDEX = 2;

    private const char SPACE_DELIMETER = ' ';
    private const char BADWORD_COVER_ELEMENT = '*';
    private const RegexOptions AnyCase = RegexOptions.IgnoreCase | RegexOptions.CultureInvariant;

    // The group of each word of the text that was split last.
    private static int[] _wordGroups = [];
    private static List<string>[] _badword_data_array = [];
    private static List<string>[] _name_badword_data_array = [];

    public static void InitBadWordText(TextAsset? ko_ta, TextAsset? en_ta, TextAsset? target_ta) =>
        _badword_data_array = [Read(ko_ta), Read(en_ta), Read(target_ta)];

    public static void InitNameBadWordText(TextAsset? ko_ta, TextAsset? en_ta, TextAsset? target_ta) =>
        _name_badword_data_array = [Read(ko_ta), Read(en_ta), Read(target_ta)];

    /// <summary>Sorts the words by script, and remembers their places for <see cref="MergeText"/>.</summary>
    public static void ExtractTargetText(
        string original_text,
        out string korean_text,
        out string english_text,
        out string other_text
    )
    {
        // Empty entries are kept, so repeated blanks survive the round trip: "a  b" splits into
        // three words, the middle one empty.
        var words = original_text.Split(SPACE_DELIMETER);
        _wordGroups = Array.ConvertAll(words, GroupOf);
        (korean_text, english_text, other_text) = (Group(KOREAN_INDEX), Group(ENGLISH_INDEX), Group(TARGET_INDEX));

        string Group(int group) => string.Join(SPACE_DELIMETER, words.Where((_, i) => _wordGroups[i] == group));
    }

    public static string MergeText(string korean_text, string english_text, string other_text)
    {
        Queue<string>[] groups = [Words(korean_text), Words(english_text), Words(other_text)];
        return string.Join(
            SPACE_DELIMETER,
            _wordGroups.Select(group => groups[group].TryDequeue(out var word) ? word : "")
        );

        static Queue<string> Words(string text) => new(text.Split(SPACE_DELIMETER));
    }

    /// <summary>Matches whole words.</summary>
    public static bool BadWordWithMatch(bool is_name_badword, string contents, int index, out string result)
    {
        result = "";
        if (contents.Length == 0)
            return false;

        var found = false;
        var words = contents.Split(SPACE_DELIMETER);
        // Lowering the case keeps the word positions, so `lower` and `words` share an index. It is
        // not updated after a mask, so later entries are still compared with the unmasked words.
        var lower = contents.ToLowerInvariant().Split(SPACE_DELIMETER);
        foreach (var entry in ListOf(is_name_badword, index))
        {
            var phrase = entry.Split(SPACE_DELIMETER);
            var isPattern = phrase.Length == 1 && entry.Contains(BADWORD_COVER_ELEMENT);
            // The bound leaves room for the whole phrase: two words against a text of three are
            // tried at 0 and 1, and a phrase longer than the text is not tried.
            for (var i = 0; i + phrase.Length <= words.Length; i++)
            {
                if (isPattern && TryMask(ref words[i], entry.GetRegexPatternIncludeNotWord(), Mask(words[i])))
                {
                    found = true;
                }
                else if (lower.AsSpan(i, phrase.Length).SequenceEqual(phrase))
                {
                    phrase.Select(Mask).ToArray().CopyTo(words, i);
                    found = true;
                }
            }
        }
        result = string.Join(SPACE_DELIMETER, words);
        return found;
    }

    /// <summary>Matches inside words too.</summary>
    public static bool BadWordWithLike(bool is_name_badword, string contents, int index, out string result)
    {
        result = contents;
        var found = false;
        var lower = result.ToLowerInvariant();
        foreach (var entry in ListOf(is_name_badword, index).Where(lower.Contains))
        {
            // Blanks stay, or the words would no longer fit their remembered places.
            var mask = string.Join(SPACE_DELIMETER, entry.Split(SPACE_DELIMETER).Select(Mask));
            result = result.Replace(entry, mask, StringComparison.OrdinalIgnoreCase);
            found = true;
        }
        return found;
    }

    /// <summary>
    /// A missing file or a JSON null gives an empty list. Blank entries must go, since
    /// `BadWordWithLike` would find an empty one in any text and `Replace` throws on it. Lower case
    /// is what both searches compare with.
    /// </summary>
    private static List<string> Read(TextAsset? file) =>
        file is null
            ? []
            :
            [
                .. (Json.Deserialize<List<string>>(file.Text) ?? [])
                    .Where(entry => !string.IsNullOrWhiteSpace(entry))
                    .Select(entry => entry.ToLowerInvariant()),
            ];

    /// <summary>
    /// Before loading, or with an index out of range, the list is empty and nothing is masked.
    /// </summary>
    private static List<string> ListOf(bool forNames, int index) =>
        (forNames ? _name_badword_data_array : _badword_data_array).ElementAtOrDefault(index) ?? [];

    /// <summary>
    /// The order of the tests matters, because Hangul syllables are `OtherLetter` too. "가나" is
    /// Korean, "가a" falls to the other scripts, and "abc1" is English. An empty word counts as
    /// Korean, since `All` holds for no letters.
    /// </summary>
    private static int GroupOf(string word) =>
        word.All(letter => letter is >= '\uAC00' and <= '\uD7AF') ? KOREAN_INDEX
        : word.Any(letter => char.GetUnicodeCategory(letter) == UnicodeCategory.OtherLetter) ? TARGET_INDEX
        : ENGLISH_INDEX;

    private static string Mask(string word) => new(BADWORD_COVER_ELEMENT, word.Length);

    /// <summary>
    /// An entry that does not form a valid regular expression counts as no match, so one bad entry
    /// does not stop the rest of the list.
    /// </summary>
    private static bool TryMask(ref string word, string pattern, string mask)
    {
        try
        {
            if (!Regex.IsMatch(word, pattern, AnyCase))
                return false;

            word = Regex.Replace(word, pattern, mask, AnyCase);
            return true;
        }
        catch (RegexParseException)
        {
            return false;
        }
    }
}
