/*
 * Chooses the culture for showing numbers and maps device language codes to translation codes.
 * GetCultureInfo builds its culture from the design row of the configured language and keeps it
 * until ClearCultureInfo. CheckLanguageCode stands apart from that cache and consults the device's
 * culture only to tell the two Chinese scripts apart.
 */
using System.Globalization;

namespace ZV;

public static partial class Utility
{
    public const string SIMPLE_CHINESE_TRANSLATION_CODE = "zh-CN";
    public const string TRADITIONAL_CHINESE_TRANSLATION_CODE = "zh-TW";
    public const string HEBREW_TRANSLATION_CODE = "iw";
    public const string JAVANESE_TRANSLATION_CODE = "jw";
    public const string CHINESE_LANGUAGE_CODE = "zh";
    public const string HEBREW_LANGUAGE_CODE = "he";
    public const string JAVANESE_LANGUAGE_CODE = "jv";
    public const string PORTUGUESE_LANGUAGE_CODE = "pt";
    public const string DEFAULT_LANGUAGE_CODE = "en";

    private const string DefaultCultureCode = "en-US";

    /// <summary>
    /// Each piece but the last needs its trailing space, or two codes would fuse at the join.
    /// </summary>
    private static readonly string[] translation_language_code_list = (
        "af sq am ar hy az eu be bn bs bg ca zh co hr cs da nl en eo et fi fr fy gl ka de el gu ht ha iw hi hu "
        + "is ig id ga it ja jw kn kk km ko ku ky lo la lv lt lb mk mg ms ml mt mi mr mn my ne no ny ps fa pl "
        + "pt pa ro ru sm gd sr st sn sd si sk sl so es su sw sv tl tg ta te th tr uk ur uz vi cy xh yi yo zu"
    ).Split(' ');

    private static CultureInfo? _cultureInfo;

    /// <summary>
    /// The culture in which numbers are shown. A change of language takes effect at the next restart.
    /// </summary>
    public static CultureInfo GetCultureInfo() =>
        _cultureInfo ??= CultureInfo.CreateSpecificCulture(GetCultureInfoCode());

    /// <summary>
    /// Falls back to en-US while Design is null, and GetCultureInfo would then cache that, so load
    /// the design data first.
    /// </summary>
    public static string GetCultureInfoCode() =>
        Design
            ?.GetAllData_SupportLanguage()
            .Values.FirstOrDefault(row => (int)row.Type == Config.LanguageType)
            ?.CultureInfoCode
        ?? DefaultCultureCode;

    public static void ClearCultureInfo() => _cultureInfo = null;

    /// <summary>Turns the device's language code into the one that translation and the options use.</summary>
    public static string CheckLanguageCode(string? language_code) =>
        language_code switch
        {
            CHINESE_LANGUAGE_CODE when IsSimplifiedChinese(Device.Language) => SIMPLE_CHINESE_TRANSLATION_CODE,
            CHINESE_LANGUAGE_CODE => TRADITIONAL_CHINESE_TRANSLATION_CODE,
            HEBREW_LANGUAGE_CODE => HEBREW_TRANSLATION_CODE,
            JAVANESE_LANGUAGE_CODE => JAVANESE_TRANSLATION_CODE,
            not (null or PORTUGUESE_LANGUAGE_CODE) when translation_language_code_list.Contains(language_code) =>
                language_code,
            _ => DEFAULT_LANGUAGE_CODE,
        };

    /// <summary>
    /// Climbs the parent cultures: zh-CN reaches zh-Hans and is simplified. It has to stop at
    /// zh-Hant, whose parent is plain zh and would match, and at the invariant culture, which is
    /// its own parent and would recurse forever.
    /// </summary>
    private static bool IsSimplifiedChinese(CultureInfo culture) =>
        culture.Name is "zh-Hans" or CHINESE_LANGUAGE_CODE
        || (culture.Name is not ("zh-Hant" or "") && IsSimplifiedChinese(culture.Parent));
}
