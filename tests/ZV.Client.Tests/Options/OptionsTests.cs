using System.Globalization;
using static ZParam3.ZParamData_Ziv.GameOptionType;
using static ZParam3.ZParamData_Ziv.LanguageType;
using static ZV.Options.OptionQuality;

namespace ZV.Tests;

public sealed class OptionsTests : ClientTest
{
    [Fact]
    public void AStoredValueWinsOverTheDesignsDefaultAndThatOverTheBuiltInOne()
    {
        TestDesign.UseOnly("Options: [{ OptionType: Option_Sound_BGM, Default: 70 }]");
        Assert.Equal(
            [70, 100, 2, 1, 0],
            new[]
            {
                Option_Sound_BGM,
                Option_Sound_Effect,
                Option_Graphic_GameFrame,
                Option_Game_WingView,
                Option_Graphic_ItemDropEffect,
            }.Select(Options.GetOptionValue)
        );

        Options.SetOptionValue(Option_Sound_BGM, 55);
        Assert.Equal(0.55f, Options.GetSoundVolume(Option_Sound_BGM), 4);
    }

    [Theory]
    [InlineData("ko-KR", "[]", LT_Korean)]
    [InlineData("zh-CN", "[]", LT_SimpleChinese)]
    [InlineData("zh-TW", "[]", LT_TraditionalChinese)]
    [InlineData("es-ES", "[]", LT_English)]
    [InlineData("ko-KR", """["LT_Korean"]""", LT_SimpleChinese)]
    [InlineData("de-DE", null, LT_English)]
    public void TheFirstLanguageIsTheDevicesUnlessBlocked(string device, string? blocked, LanguageType shown)
    {
        Device.Language = CultureInfo.GetCultureInfo(device);
        Routine.Start(ContentsFilter.Download());
        if (blocked is not null)
            ContentsFilter.Parsing(
                Json.ParseObject($$"""{ "Contents_Filter_9": { "Language_Bock": {{blocked}} } }""")!
            );

        Options.InitLanguageType();
        Device.Language = CultureInfo.GetCultureInfo("th-TH");
        Options.InitLanguageType();

        Assert.Equal(shown, Options.GetLanguageType());
    }

    [Theory]
    [InlineData(8, 0b1000_0001_0010)]
    [InlineData(1, 0b11)]
    public void TheChatFilterIsStoredOrDerivedAndHoldsTheOwnLanguage(int stored, int filter)
    {
        TestDesign.UseOnly("LanguageSetup: [{ SetType: LT_English, Japanese: 1, Thai: 1, Portuguese: 1 }]");
        Options.SetLanguageFilter(stored);
        Options.InitLanguageFilter();

        Assert.Equal(filter, Options.GetLanguageFilter());
    }

    [Fact]
    public void AFreshInstallPlaysAtFullSpeedWithShadowsMusicAndAFont()
    {
        Options.setupGraphicOptionData();
        Options.initForStartup();
        Options.initForPlaying();
        Options.SetLocalFont();

        Assert.Equal((1, true, false), (Quality.VSyncCount, Quality.Shadows, Application.FullScreen));
        Assert.True(Options.GetSoundVolume(Option_Sound_BGM) > 0 && Options.GetHeroRenderingCount() > 0);
        Assert.Equal((1080, 1), (Quality.RenderHeight, Config.ScreenRatio));
        Assert.NotNull(Toolkit.Font.Shared);
    }

    [Fact]
    public void TheStartLeavesTheResolutionToTheDesignUntilThePlayerChooses()
    {
        TestDesign.UseOnly("Options: []");
        Options.initForStartup();
        TestDesign.UseOnly("Options: [{ OptionType: Option_Graphic_Resolution, Default: 4 }]");
        Options.initForStartup();
        Assert.Equal(1080, Quality.RenderHeight);

        Options.applyResolution(Mid);
        Options.initForStartup();
        Assert.Equal(540, Quality.RenderHeight);
    }

    [Theory]
    [InlineData("Weak", Mid, 2)]
    [InlineData("Unlisted", High, 0)]
    public void TheChipCapsTheFrameRate(string chip, Options.OptionQuality stored, int refreshes)
    {
        (Device.GraphicsVendor, Device.GraphicsName) = ("Maker", chip);
        ReadPresets("""["Other", 0, 0, 0, 0, 0, 0], ["Weak", 0, 0, 0, 0, 1, 1]""");

        Options.applyMaxFPS(High);
        Options.applyResolution(Low);

        Assert.Equal(
            ((int)stored, refreshes, 540),
            (Options.GetOptionValue(Option_Graphic_GameFrame), Quality.VSyncCount, Quality.RenderHeight)
        );
    }

    [Fact]
    public void AWindowThatGrowsOffersFinerPictures()
    {
        Options.setupGraphicOptionData();
        Screen.Resize(1280, 720);
        Assert.False(Options.isSupportedResolution(Ultra));
        Options.applyResolution(Ultra);
        Assert.Equal(High, Options.ShownResolution);

        Screen.Resize(1920, 1080);
        Assert.Equal(Ultra, Options.ShownResolution);
    }

    [Fact]
    public void AShortChipEntryRejectsThePresetsButTheGameStillRuns()
    {
        ReadPresets("""["Weak", 0, 0, 0, 0, 1]""");
        TakeError("Maker");

        Options.initForStartup();
        Options.applyQualityShadow(Ultra);

        Assert.Equal((1, (int)Ultra), (Quality.VSyncCount, Options.GetOptionValue(Option_Graphic_Shadow)));
    }

    [Theory]
    [InlineData(LT_Korean, "intro_ko.srt")]
    [InlineData(LT_Thai, "Intro.srt")]
    public void SubtitlesFollowTheLanguageWhereItHasAFile(LanguageType language, string file)
    {
        LocalFiles.Write("intro_ko.srt", "");
        Options.SetLanguageType(language);

        Assert.Equal(file, MovieManager.LocalSubtitles(Host.DataFolder, "Intro.srt"));
    }

    private static void ReadPresets(string chips) =>
        Options.ReadPresets(
            Json.ParseObject(
                $$"""
                { "AutoDetectData": { "GPUList": { "REM": "", "Maker": [{{chips}}], "Default": [["Default", 2, 2, 2, 2, 4, 4]] } },
                  "OptionValues": { "MaxFrame": [["Mid", 2], ["High", 0]], "Resolution": [["Low", 7500]] } }
                """
            )!
        );
}
