/*
 * Turns patched content into a running game in two stages. _InitFirstResource loads the bundle
 * manifest and the design data, then the language settings that depend on them, and records
 * success in _hasFirstResources. _AssetBundleDownloadComplete runs once all content is in place;
 * it builds the resident singletons, installs the word filters and reserves the title state. If
 * the first stage failed, the second does nothing, because a box that quits the game is already
 * showing.
 */
using ZV.UI;
using Place = ZV.AssetBundleOperation.PathLocation;

namespace ZV;

public sealed partial class GameState_Prepare
{
    /// <summary>
    /// Whether the manifest and the design data are read. If not, preparing ends with a box that quits the game.
    /// </summary>
    private bool _hasFirstResources;

    private static void _InitAnotherLanguage()
    {
        var language = (LanguageType)Config.LanguageType;
        Options.SetLocalFont();
        MovieManager.Instance?.GetMoviePlayer()?.InitFont();
        // Korean loads no extra text table. For another language a missing file is tolerated: the
        // table is left as it was and the sound code is still set.
        if (
            language != LanguageType.LT_Korean
            && ResourceManager.Instance.Load<TextAsset>(
                "gamedata/languagedata/" + StringTable.GetAnotherLanguageDataFileName(language)
            )
                is { } texts
        )
            StringTable.InitAnotherLanguageText(texts.Bytes);
        Options.SetLanguageSoundCode(language);
    }

    /// <summary>
    /// Passes three lists to the installer: Korean, English and the current language. The third is
    /// null when the current language is one of the first two, so no list is loaded twice. A
    /// language without a data row also yields null, so the installer must accept nulls. The caller
    /// picks the file column, which lets one method serve both chat words and names.
    /// </summary>
    private static void LoadWordLists(
        Func<Data_SupportLanguage, string> fileOf,
        Action<TextAsset?, TextAsset?, TextAsset?> install
    )
    {
        var language = (LanguageType)Config.LanguageType;
        install(
            Load(LanguageType.LT_Korean),
            Load(LanguageType.LT_English),
            language is LanguageType.LT_Korean or LanguageType.LT_English ? null : Load(language)
        );

        TextAsset? Load(LanguageType type) =>
            ZParam.getLanguageData(type) is { } row
                ? ResourceManager.Instance.Load<TextAsset>("gamedata/badworddata/" + fileOf(row))
                : null;
    }

    /// <summary>
    /// Each singleton is created before its Instance is used, so keep every create call ahead of
    /// the matching initialisation when adding or moving one.
    /// </summary>
    private static void CreateResidents()
    {
        ShaderContainer._createSingleton("Shader/Prefabs", nameof(ShaderContainer));
        ShaderContainer.Instance.init();
        Config.load();
        Background.Run(
            () => Resources.Load($"{Manager.UIPrefabPath}/UIPrefab_TitleUI"),
            () => Resources.Load($"{AudioSourceContainer.Folder}/{Config.TitleBGM}")
        );
        CurveDataContainer._createSingleton(CurveDataContainer.Folder, nameof(CurveDataContainer));
        FXContainer._createSingleton(FXContainer.Folder, nameof(FXContainer));
        ProjectileContainer._createSingleton("Projectile/Prefabs", nameof(ProjectileContainer));
        FaceMaterialContainer._createSingleton("GameData/CustomizingPreset", nameof(FaceMaterialContainer));
        FaceMaterialContainer.Instance.Init();
        TimeScaleManager._createSingleton();
        TimeScaleManager.Instance.ResetTimeScale();
        TimeScaleDataContainer._createSingleton(TimeScaleDataContainer.Folder, nameof(TimeScaleDataContainer));
        LightEffectDataContainer._createSingleton(LightEffectDataContainer.Folder, nameof(LightEffectDataContainer));
        UIPrefabContainer._createSingleton(Manager.UIPrefabPath, nameof(UIPrefabContainer));

        Loading._createSingleton();
        Loading.Instance.Init();
        Manager._createSingleton();
        Manager.Instance.Init();
        Manager.Instance.InitTouchEvent();
        SoundManager._createSingleton();
        SoundManager.Instance.initialize();
        ChatManager._createSingleton();
        ChatLogMonitoringManager._createSingleton();
        ContentsHideInfo._createSingleton();
        ContentsHideInfo.Instance.SetDicContentHideInfo();
    }

    /// <summary>
    /// The folder that holds a bundle or a directory of them; null, with the complaint logged, when none does.
    /// </summary>
    private static string? FolderOf(Place place, string complaint)
    {
        // Only the streaming folder and the download cache map to a path. Any other location is
        // logged and gives null, which callers treat as not found.
        if (place is Place.Stream or Place.DownCache)
            return place == Place.Stream
                ? AssetBundleDownloader.BundleStreamingFolder
                : AssetBundleDownloader.BundleDataPath;

        Logger.error(complaint);
        return null;
    }

    private void _InitFirstResource()
    {
        // Without bundles the resource manager is initialised before the design data is read. With
        // bundles its Init waits for _AssetBundleDownloadComplete, and LoadManifest does the
        // preparation needed here.
        if (!Config.USE_ASSET_BUNDLE)
            ResourceManager.Instance.Init();
        // The short circuit keeps the order: with bundles, the manifest must load before the
        // design data. If it fails, _InitZParam is not tried, so the player sees one error box and
        // not two.
        _hasFirstResources = (!Config.USE_ASSET_BUNDLE || LoadManifest()) && _InitZParam();
        if (!_hasFirstResources)
            return;

        _InitAnotherLanguage();
        SupportLanguageRangeChecker.InitSupportLanguageRange();
        ThaiLanguageCompletionChecker.InitThaiCharacterRange();
        Options.InitLanguageFilter();
        Options.setupGraphicOptionData();
        Version.init();
        _ui_prepare?.refreshVersion();
    }

    private bool LoadManifest()
    {
        var name = Config.RuntimePlatformName();
        // The manifest is held in a static member, so one loaded earlier is reused and the lookup
        // is skipped.
        if (
            ResourceManager.downloadedBundleManifest is null
            && FolderOf(
                AssetBundleOperation.WhereBundleLocation(true, name, ""),
                "찾고자 하는 Manifest 어디에도 없다!!!"
            )
                is { } folder
        )
            ResourceManager.downloadedBundleManifest = Bundle
                .Open($"{folder}/{name}")
                ?.Load<BundleManifest>(BundleManifest.AssetName);

        // Still null when no folder was found, the bundle did not open or it lacks the manifest
        // asset; all three end in the same box.
        if (ResourceManager.downloadedBundleManifest is null)
        {
            ShowBox("Error", "Fail Manifest Load!!", Application.Quit);
            return false;
        }

        // Runs for a reused manifest too, so the dependency table is rebuilt from whichever
        // manifest is held.
        ResourceManager.Instance.InitDependancyDictionary();
        return true;
    }

    private bool _InitZParam()
    {
        // No answer comes when the file is missing.
        (bool Loaded, string Message) result = (false, "no design data");
        // The result is read right after this call, so the code counts on the callback running
        // before Init returns. If it does not run, the preset failure stands.
        ZParam.Init((success, message) => result = (success, message));
        if (result.Loaded)
        {
            // Runs only after the design data has loaded, and before the caller goes on to the
            // language setup.
            SharedConstants.init();
            return true;
        }

        Logger.error("ZParam 초기화 실패, {0}", result.Message);
        Logger.error("번들이 제대로 복사가 되었는지 확인해보세요!");
        ShowBox("Exception", "ZParam Data Error", Application.Quit, takesBackKey: true);
        return false;
    }

    private void _AssetBundleDownloadComplete()
    {
        // The failed step has already shown its box; stopping here keeps the game from moving on
        // to the title without data.
        if (!_hasFirstResources)
            return;

        ResourceManager.Instance.Init();
        CreateResidents();
        LoadWordLists(row => row.BadWordDataFileName, BadWord.InitBadWordText);
        LoadWordLists(row => row.BadWordNameDataFileName, BadWord.InitNameBadWordText);
        Reserve(Type.Title);
        // Lifts the 15 frames per second cap that enter set for the preparing screen.
        Options.restoreLimitFPS();
        // The movie path is set only if a downloader was created, that is when bundles are in use.
        // If no folder is found, the complaint is logged and the path is left alone.
        if (
            _downLoader != null
            && FolderOf(
                AssetBundleOperation.WhereBundleLocation(false, "", MovieManager.Folder),
                "찾고자 하는 무비 PATH 어디에도 없다!!!"
            )
                is { } folder
        )
            MovieManager.Instance.SetBundleDataPath(folder);
    }
}
