/*
 * Checks names and other typed text against rules that the caller selects as flags. CheckString
 * walks _checkOrder, runs Fails for each selected flag and returns the first that fails, so
 * callers learn of one problem at a time. The character rules rest on the two patterns, on Unicode
 * ranges and on the syllable list decoded once at start. Null text is checked as an empty string.
 */
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using static ZV.CheckValidString;

namespace ZV;

public static partial class Utility
{
    /// <summary>
    /// Compared with the raw char count, in which combining marks count too.
    /// </summary>
    private const int MinNameLength = 2;
    private const int KoreanCodePage = 949;

    /// <summary>The 2,350 syllables of KS X 1001, which are those allowed in names.</summary>
    public static readonly string COMPLETE_KOREAN_LIST = DecodeCommonSyllables();

    /// <summary>
    /// The order decides which failure is reported: with CHECK_EMPTY and
    /// CHECK_GUILDNAME_MINIMUM_LENGTH both selected, an empty text reports CHECK_EMPTY. A flag
    /// missing from this list is not tested even when selected, so a new check needs a place here
    /// and an arm in Fails.
    /// </summary>
    private static readonly CheckValidString[] _checkOrder =
    [
        CHECK_BAD_WORD,
        CHECK_EMPTY,
        CHECK_MAXIMUM_GUILDNAME_LENGTH,
        CHECK_MAXIMUM_NICKNAME_LENGTH,
        CHECK_GUILDNAME_MINIMUM_LENGTH,
        CHECK_NAME_BAD_WORD,
        CHECK_NUMBER_ON_FIRST,
        CHECK_VALID_LANGUAGE,
        CHECK_COMPLETION_TYPE,
        CHECK_SPACE,
        CHECK_EM_SIZE_CHARACTER,
        CHECK_SPECIAL_CHARACTER,
        CHECK_HAS_WHITE_SPACE_CHARACTER,
        CHECK_VALID_RANGE,
    ];

    /// <summary>
    /// Non-spacing marks pass because Thai writes vowels and tones with them. A space does not
    /// pass.
    /// </summary>
    [GeneratedRegex(@"[^\p{L}\p{Mn}\p{Nd}]")]
    private static partial Regex SpecialInName { get; }

    [GeneratedRegex(@"[^\p{L}\p{Nd}\s]")]
    private static partial Regex SpecialInSentence { get; }

    /// <param name="is_special_character_exception">
    /// Lets blanks pass the special-character check, and no combining marks.
    /// </param>
    /// <returns>The first check that fails, or <see cref="CLEAR"/>.</returns>
    public static CheckValidString CheckString(
        string? inputStr,
        CheckValidString checkMode,
        bool is_special_character_exception = false
    ) =>
        _checkOrder.FirstOrDefault(
            check => checkMode.HasFlag(check) && Fails(check, inputStr ?? "", is_special_character_exception),
            CLEAR
        );

    /// <summary>Checks a text by all rules of a table, which says what to do about each.</summary>
    public static CheckValidString CheckString<T>(string text, Dictionary<CheckValidString, T> rules) =>
        CheckString(text, rules.Keys.Aggregate((all, rule) => all | rule));

    public static bool HasSpecialCharacter(string text) =>
        CheckString(text, CHECK_SPECIAL_CHARACTER) == CHECK_SPECIAL_CHARACTER;

    /// <summary>The visible length: marks above and below a letter do not count.</summary>
    public static int GetStringCount(string inputStr) =>
        inputStr.Count(c => char.GetUnicodeCategory(c) != UnicodeCategory.NonSpacingMark);

    /// <summary>
    /// Stricter than the name pattern, as it drops combining marks along with blanks and symbols.
    /// </summary>
    public static string RemoveSpecialCharacter(string inputStr) => string.Concat(inputStr.Where(char.IsLetterOrDigit));

    /// <summary>
    /// True means that the text breaks the rule. allowBlanks matters to CHECK_SPECIAL_CHARACTER
    /// alone; CHECK_SPACE and CHECK_HAS_WHITE_SPACE_CHARACTER still reject blanks when selected.
    /// </summary>
    private static bool Fails(CheckValidString check, string text, bool allowBlanks) =>
        check switch
        {
            CHECK_BAD_WORD => CheckBadWords(text, false, out _),
            CHECK_NAME_BAD_WORD => CheckBadWords(text, true, out _),
            CHECK_EMPTY => text.Length == 0,
            CHECK_MAXIMUM_GUILDNAME_LENGTH => IsTooLong(text, Config.DataBase_Limit_GuildName, Config.GuildNameLimit),
            CHECK_MAXIMUM_NICKNAME_LENGTH => IsTooLong(text, Config.DataBase_Limit_NickName, Config.NickNameLimit),
            CHECK_GUILDNAME_MINIMUM_LENGTH => text.Length < MinNameLength,
            CHECK_NUMBER_ON_FIRST => text is [>= '0' and <= '9', ..],
            CHECK_VALID_LANGUAGE => text.Any(IsLoneJamo),
            CHECK_COMPLETION_TYPE => text.Any(IsRareSyllable)
                || (text.Any(IsThai) && !ThaiLanguageCompletionChecker.CheckWeakCompletion(text)),
            CHECK_SPACE => text.Contains(' '),
            CHECK_EM_SIZE_CHARACTER => !IsInFormKC(text),
            CHECK_SPECIAL_CHARACTER => (allowBlanks ? SpecialInSentence : SpecialInName).IsMatch(text),
            CHECK_HAS_WHITE_SPACE_CHARACTER => text.Any(c =>
                char.IsWhiteSpace(c) || Config.Not_Support_White_Space_List.Contains(c)
            ),
            CHECK_VALID_RANGE => !SupportLanguageRangeChecker.CheckRange(text),
            _ => false,
        };

    /// <summary>
    /// Two limits apply because the counts differ: the Thai "ที่" is three chars for the stored
    /// limit but one for the visible limit.
    /// </summary>
    private static bool IsTooLong(string text, int storedLimit, int visibleLimit) =>
        text.Length > storedLimit || GetStringCount(text) > visibleLimit;

    /// <summary>
    /// Korean consonants and vowels standing alone, such as 'ㄱ' or 'ㅏ', which are not yet joined
    /// into a syllable.
    /// </summary>
    private static bool IsLoneJamo(char c) => c is >= '\u3131' and <= '\u3163';

    /// <summary>
    /// Looks only at the block of composed syllables, so other scripts pass. '가' is in the list;
    /// '똠' is not and counts as rare.
    /// </summary>
    private static bool IsRareSyllable(char c) => c is >= '\uAC00' and <= '\uD7AF' && !COMPLETE_KOREAN_LIST.Contains(c);

    private static bool IsThai(char c) => c is >= '\u0E00' and <= '\u0E7F';

    /// <summary>
    /// Full-width forms such as 'Ａ' change to 'A' under this normalization, so a text that holds
    /// one is not in the form and fails CHECK_EM_SIZE_CHARACTER.
    /// </summary>
    private static bool IsInFormKC(string text)
    {
        try
        {
            return text.IsNormalized(NormalizationForm.FormKC);
        }
        catch (ArgumentException)
        {
            // Half a surrogate pair, as an input field's length limit can leave.
            return false;
        }
    }

    private static string DecodeCommonSyllables()
    {
        // 25 lead bytes times 94 trail bytes make the 2,350 two-byte codes, starting with B0 A1,
        // which is '가'. Each lead must come directly before its trail, since the decoder reads the
        // flat array in pairs.
        var codes =
            from lead in Enumerable.Range(0xB0, 25)
            from trail in Enumerable.Range(0xA1, 94)
            from code in new[] { lead, trail }
            select (byte)code;
        // .NET does not offer this code page by default, so the provider is asked directly, which
        // needs no registration beforehand.
        return CodePagesEncodingProvider.Instance.GetEncoding(KoreanCodePage)!.GetString(codes.ToArray());
    }
}
