namespace ZV;

/// <summary>The client's tuning values, its screen and language settings, and what kind of build it is.</summary>
public static partial class Config
{
    public const int BASE_SCREEN_HEIGHT = 720;

    private const float BaseWidth = 1280;

    /// <summary>The window's height. Nothing is rendered finer than that.</summary>
    public static int ACTUAL_SCREEN_HEIGHT => Screen.Height;

    /// <summary>The 16:9 width that belongs to the render height.</summary>
    public static int BaseScreenWidth { get; private set; }

    public static int BaseScreenHeight { get; private set; }

    /// <summary>Screen pixels for each rendered one, of which there are never more.</summary>
    public static float ScreenRatio => BaseScreenHeight == 0 ? 0 : Math.Max((float)Screen.Height / BaseScreenHeight, 1);

    public static float ArtilleryCameraInitDist => 0;

    public static bool IsEmptySceneInsert { get; set; } = true;

    public static int LanguageType { get; set; } = (int)ZParamData_Ziv.LanguageType.LT_SimpleChinese;

    public static bool IsKorean => LanguageType == (int)ZParamData_Ziv.LanguageType.LT_Korean;

    public static bool IsJapanese => LanguageType == (int)ZParamData_Ziv.LanguageType.LT_Japanese;

    /// <summary>A bit for each language whose chat is shown.</summary>
    public static int LanguageFilter { get; set; } = 1;

    public static string MyLanguageCode { get; set; } = "";

    // Names are limited twice: in visible characters, and in the UTF-16 units that the database stores.
    public static int NickNameLimit => 12;
    public static int DataBase_Limit_NickName => 50;
    public static int GuildNameLimit => 12;
    public static int DataBase_Limit_GuildName => 45;

    /// <summary>Invisible characters that do not count as white space.</summary>
    public static char[] Not_Support_White_Space_List { get; } =
    [.. "\u200B\u200C\u200D\u200E\u200F\u202A\u202B\u202C\u202D\u202E\u3164\u180B\u180C\u180D\u180E"];

    public static bool IS_PC => !Application.IsMobile;

    public static bool IS_EDITOR => false;

    public static bool IS_DEVICE => true;

    public static bool IS_LOCAL_BUNDLE => false;

    /// <summary>Set at start-up, when there is a content server to patch from.</summary>
    public static bool USE_ASSET_BUNDLE { get; set; }

    public static string GetLocalBundlePrefsKey() =>
        $"LOCAL_BUNDLE_{new DirectoryInfo(Application.PackageFolder).Parent?.Name}";

    /// <summary>The content server's name for the set of bundles that this client uses.</summary>
    public static string RuntimePlatformName() => "Android";

    public static void SetResolution(int height)
    {
        if (IS_PC && Scenes.Find<PCSettings>() is { KeepsSettings: true } settings)
            _SetResolution(settings.ScreenHeight, settings.FullScreen);
        else
            _SetResolution(height, false);
    }

    /// <summary>Chooses the height at which the world is rendered. The window keeps its size.</summary>
    public static void _SetResolution(int height, bool full)
    {
        BaseScreenHeight = height;
        BaseScreenWidth = (int)(height * BaseWidth / BASE_SCREEN_HEIGHT);
        Quality.RenderHeight = height;
        if (full || !IS_PC)
            Application.FullScreen = true;
    }

    public static void SetResolutionFull()
    {
        Quality.RenderHeight = 0;
        Application.FullScreen = true;
    }
}
