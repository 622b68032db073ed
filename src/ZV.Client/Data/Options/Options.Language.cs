/*
 * Keeps the player's game language and chat language filter, and turns a language into the codes,
 * voice suffix and font that go with it. InitLanguageType and InitLanguageFilter load both
 * settings from the preferences into Config, falling back on the device's language; the getters
 * read Config, while the setters write Config and the preferences together. The font and the
 * current-language codes follow Config.LanguageType, so InitLanguageType has to run before them.
 * The voice language is separate: SetLanguageSoundCode puts its row in _currentLanguageData, where
 * GetSoundCode reads it.
 */
using static ZParam3.ZParamData_Ziv.LanguageType;

namespace ZV;

public static partial class Options
{
    public const string KOREA_LANGUAGE_CODE = "ko";
    public const string ENGLISH_LANGUAGE_CODE = "en";
    public const string TRADITIONALCHINESE_LANGUAGE_CODE = "zh-TW";
    public const string SIMPLECHINESE_LANGUAGE_CODE = "zh-CN";
    public const string JAPANESE_LANGUAGE_CODE = "ja";
    public const string GERMAN_LANGUAGE_CODE = "de";
    public const string THAI_LANGUAGE_CODE = "th";
    public const string PORTUGUESE_LANGUAGE_CODE = "pt";
    public const string RUSSIAN_LANGUAGE_CODE = "ru";
    public const string FRENCH_LANGUAGE_CODE = "fr";
    public const string SPANISH_LANGUAGE_CODE = "es";
    public const string BAHASAINDONESIA_LANGUAGE_CODE = "id";
    public const string VIETNAMESE_LANGUAGE_CODE = "vi";
    public const string ITALIAN_LANGUAGE_CODE = "it";
    public const string TURKISH_LANGUAGE_CODE = "tr";
    public const string ARABIC_LANGUAGE_CODE = "ar";

    private const int NoLanguage = -1;
    /// <summary>
    /// Doubles as the mark for a filter that was never stored: a stored value with just the
    /// Simplified Chinese bit counts as unset and gives way to the default.
    /// </summary>
    private const int UnsetLanguageFilter = 1 << (int)LT_SimpleChinese;
    private const string FallbackFont = "LT_55874";

    /// <summary>
    /// Has to stay above the two tables below: static fields initialise in textual order, and both
    /// are built from this one. A device code that is missing here, such as "es", is not
    /// recognised.
    /// </summary>
    private static readonly Dictionary<LanguageType, string> _type_language_match = new()
    {
        [LT_Korean] = KOREA_LANGUAGE_CODE,
        [LT_English] = ENGLISH_LANGUAGE_CODE,
        [LT_TraditionalChinese] = TRADITIONALCHINESE_LANGUAGE_CODE,
        [LT_SimpleChinese] = SIMPLECHINESE_LANGUAGE_CODE,
        [LT_Japanese] = JAPANESE_LANGUAGE_CODE,
        [LT_German] = GERMAN_LANGUAGE_CODE,
        [LT_Thai] = THAI_LANGUAGE_CODE,
        [LT_Russian] = RUSSIAN_LANGUAGE_CODE,
        [LT_French] = FRENCH_LANGUAGE_CODE,
    };

    /// <summary>
    /// The table above inverted. ToDictionary throws on a duplicate key, so no two languages there
    /// may share a code. The lookup is case-sensitive: "zh-CN" is found, "zh-cn" is not.
    /// </summary>
    private static readonly Dictionary<string, LanguageType> _language_type_match = _type_language_match.ToDictionary(
        pair => pair.Value,
        pair => pair.Key
    );

    // The publisher knows more languages, and names the two Chinese ones by their script.
    private static readonly Dictionary<LanguageType, string> _language_code_match = new(_type_language_match)
    {
        [LT_TraditionalChinese] = "zh-hant",
        [LT_SimpleChinese] = "zh-hans",
        [LT_Spanish] = SPANISH_LANGUAGE_CODE,
        [LT_Portuguese] = PORTUGUESE_LANGUAGE_CODE,
        [LT_BahasaIndonesia] = BAHASAINDONESIA_LANGUAGE_CODE,
        [LT_Vietnamese] = VIETNAMESE_LANGUAGE_CODE,
        [LT_Italian] = ITALIAN_LANGUAGE_CODE,
        [LT_Turkish] = TURKISH_LANGUAGE_CODE,
        [LT_Arabic] = ARABIC_LANGUAGE_CODE,
    };

    private static Data_SupportLanguage? _currentLanguageData;

    /// <summary>Where a voice is played; each has its own suffix for each language.</summary>
    public enum SoundCodeType
    {
        Timeline,
        TalkBox,
        Cutscene,
    }

    private static string DeviceLanguageCode => Utility.CheckLanguageCode(VeskarUtilPlugin.GetLanguageCode());

    /// <summary>Takes the stored language; the first time, the device's.</summary>
    public static void InitLanguageType()
    {
        // SetLanguageType also stores what is chosen here, so after the first start a change of
        // the device's language no longer alters the game's.
        var stored = Preferences.GetInt(Constants.PLAYER_PREFS__LANGUAGE_TYPE, NoLanguage);
        SetLanguageType(stored == NoLanguage ? GetApplicationLanguageType() : (LanguageType)stored);
    }

    /// <summary>
    /// A device code without a match gives English at once. A matched but blocked language gives
    /// Simplified Chinese, or English if that is blocked too.
    /// </summary>
    public static LanguageType GetApplicationLanguageType()
    {
        if (!TranslateLanguageType(DeviceLanguageCode, out var language))
            return LT_English;
        if (!ContentsFilter.IsBlock_Language(language))
            return language;

        return ContentsFilter.IsBlock_Language(LT_SimpleChinese) ? LT_English : LT_SimpleChinese;
    }

    public static LanguageType GetLanguageType() => (LanguageType)Config.LanguageType;

    public static void SetLanguageType(LanguageType language)
    {
        Config.LanguageType = (int)language;
        Preferences.SetInt(Constants.PLAYER_PREFS__LANGUAGE_TYPE, (int)language);
    }

    /// <summary>
    /// LT_Other is not in the table, so it can stand for "not found"; a false result comes with it
    /// in the out parameter.
    /// </summary>
    public static bool TranslateLanguageType(string code, out LanguageType language)
    {
        language = _language_type_match.GetValueOrDefault(code, LT_Other);
        return language != LT_Other;
    }

    public static LanguageType GetSystemLanguageToLanguageType(string code) =>
        _language_type_match.GetValueOrDefault(code, LT_English);

    /// <summary>
    /// Simplified Chinese gives "zh-hans" here but "zh-CN" from TransCurLanguageTypeToISO639Code;
    /// Spanish gives "es" here but "en" there, because that table lacks it.
    /// </summary>
    public static string TransLanguageTypeToZaltLanguageCode(LanguageType language) =>
        _language_code_match.GetValueOrDefault(language, ENGLISH_LANGUAGE_CODE);

    public static string TransCurLanguageTypeToZaltLanguageCode() =>
        TransLanguageTypeToZaltLanguageCode(GetLanguageType());

    public static string TransCurLanguageTypeToISO639Code() =>
        _type_language_match.GetValueOrDefault(GetLanguageType(), ENGLISH_LANGUAGE_CODE);

    /// <summary>Chooses the chat languages that the player reads; the device's own is always among them.</summary>
    public static void InitLanguageFilter()
    {
        var stored = Preferences.GetInt(Constants.PLAYER_PREFS__LANGUAGE_FILTER_TYPE, UnsetLanguageFilter);
        Config.LanguageFilter = stored == UnsetLanguageFilter ? DefaultLanguageFilter() : stored;
        Config.MyLanguageCode = DeviceLanguageCode;
        // The device's bit is added in Config alone and not stored. An unrecognised code adds no
        // bit, since LT_Other must not become one.
        if (TranslateLanguageType(Config.MyLanguageCode, out var language))
            Config.LanguageFilter |= 1 << (int)language;
    }

    public static int GetLanguageFilter() => Config.LanguageFilter;

    /// <summary>
    /// Replaces the whole mask, one bit per language at the position of its enum value. The
    /// device's bit is not added here, but again at the next InitLanguageFilter.
    /// </summary>
    public static void SetLanguageFilter(int filter)
    {
        Config.LanguageFilter = filter;
        Preferences.SetInt(Constants.PLAYER_PREFS__LANGUAGE_FILTER_TYPE, filter);
    }

    public static string GetMyLanguageCode() => Config.MyLanguageCode;

    public static void SetLanguageSoundCode(LanguageType language) =>
        _currentLanguageData = ZParam.getLanguageData(language);

    /// <summary>What is appended to a sound's name to get the voice of the language.</summary>
    public static string GetSoundCode(SoundCodeType type) =>
        type switch
        {
            SoundCodeType.Timeline => _currentLanguageData?.SoundCodeTimeline,
            SoundCodeType.TalkBox => _currentLanguageData?.SoundCodeTalkBox,
            SoundCodeType.Cutscene => _currentLanguageData?.SoundCodeCutscene,
            _ => null,
        } ?? "";

    /// <summary>Makes the language's font that of every label created from now on.</summary>
    public static void SetLocalFont()
    {
        // Falls back in two steps: the default language's row when this language has none, then
        // FallbackFont when there is no row or it names no font.
        var language = ZParam.getLanguageData(Config.LanguageType) ?? ZParam.getDefaultLanguageData();
        Font.Shared = LoadFont(language?.FontName ?? FallbackFont);
    }

    public static Font? LoadFont(string name) => ResourceManager.Instance.LoadFont($"UI/Font/{name}");

    /// <summary>
    /// Builds the mask from the design row of the device's language, not of the stored game
    /// language. Without the table it returns the unset mark; without a matching row it keeps what
    /// Config already holds.
    /// </summary>
    private static int DefaultLanguageFilter()
    {
        if (Design?.GetAllData_LanguageSetup() is not { } table)
        {
            Logger.error("LanguageSetup 데이터가 Null 입니다. 채팅 언어 필터 값을 Default로 설정합니다.");
            return UnsetLanguageFilter;
        }

        var own = (int)GetApplicationLanguageType();
        if (table.Values.FirstOrDefault(setup => setup.SetType == own) is not { } row)
            return Config.LanguageFilter;

        (int Read, LanguageType Language)[] columns =
        [
            (row.Korean, LT_Korean),
            (row.English, LT_English),
            (row.TraditionalChinese, LT_TraditionalChinese),
            (row.SimpleChinese, LT_SimpleChinese),
            (row.Japanese, LT_Japanese),
            (row.Russian, LT_Russian),
            (row.French, LT_French),
            (row.German, LT_German),
            (row.Thai, LT_Thai),
        ];
        // Adding equals combining bits only while each language stands once in the list; a
        // repeated one would carry into the next bit. Columns with 1 for Korean and English give
        // exactly those two bits.
        return columns.Where(column => column.Read == 1).Sum(column => 1 << (int)column.Language);
    }
}
