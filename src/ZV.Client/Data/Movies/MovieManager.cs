using ZV.UI;
using static ZParam3.ZParamData_Ziv.GameOptionType;

namespace ZV;

/// <summary>
/// Plays movies through a <see cref="MoviePlayer"/>, with the language's subtitles and at the effect volume.
/// </summary>
public sealed class MovieManager : Singleton<MovieManager>
{
    public const string Folder = "Movies";

    private const string PlayerTemplate = "Movie/MoviePlayer";

    private MoviePlayer? _moviePlayer;
    private string _bundleDataPath = Application.PackageFolder;

    /// <summary>The folder that holds "Movies"; until set, the one that ships with the program.</summary>
    public void SetBundleDataPath(string bundleDataPath) => _bundleDataPath = bundleDataPath;

    public MoviePlayer? GetMoviePlayer() => _moviePlayer.OrNull();

    public bool VideoOpened() => GetMoviePlayer() is { VideoOpened: true };

    public int MoviePlayerDepth() => GetMoviePlayer()?.GetComponentInParent<Panel>()?.Depth ?? 0;

    public float GetDurationTimeMS() => GetMoviePlayer()?.GetDurationTimeMs() ?? 0;

    public void Stop() => GetMoviePlayer()?.Stop();

    /// <summary>Plays a file of the movie folder.</summary>
    /// <param name="moviePlayer">Without one, a player is made and placed at the layer and depth.</param>
    public bool Play(
        MoviePlayer? moviePlayer,
        string movieFilePath,
        string subTitleFilePath,
        Manager.Layer attachLayer,
        int depth,
        bool isLoop,
        bool isSkippable,
        float skipStartTime,
        bool isAutoPlay,
        bool isAutoDeactivete,
        Action? readyCallback = null,
        Action? playEndCallback = null,
        Action? loadFailCallback = null,
        Action? decodeFailCallback = null
    )
    {
        var folder = (Utility.FindFolder(_bundleDataPath, Folder) ?? Path.Join(_bundleDataPath, Folder)) + "/";
        var subtitles = string.IsNullOrEmpty(subTitleFilePath) ? "" : folder + LocalSubtitles(folder, subTitleFilePath);
        return StopUnless(
            Use(moviePlayer, attachLayer, depth)
                ?.Play(
                    VideoLocation.AbsolutePath,
                    folder + movieFilePath.ToLowerInvariant(),
                    subtitles,
                    isLoop,
                    isSkippable,
                    isAutoPlay,
                    isAutoDeactivete,
                    skipStartTime,
                    Options.GetSoundVolume(Option_Sound_Effect),
                    readyCallback,
                    playEndCallback,
                    loadFailCallback,
                    decodeFailCallback
                )
        );
    }

    /// <summary>Plays a file that ships with the program.</summary>
    public void PlayFromStreamingAssets(
        MoviePlayer? moviePlayer,
        string movieFilePath,
        string subTitleFilePath,
        Manager.Layer attachLayer,
        int depth,
        bool isLoop,
        bool isSkippable,
        float skipStartTime,
        bool isAutoPlay,
        bool isAutoDeactivete,
        Action? readyCallback = null,
        Action? playEndCallback = null,
        Action? loadFailCallback = null,
        Action? decodeFailCallback = null
    )
    {
        var subtitles = LocalSubtitles(Application.PackageFolder, subTitleFilePath);
        StopUnless(
            Use(moviePlayer, attachLayer, depth)
                ?.Play(
                    VideoLocation.RelativeToContent,
                    movieFilePath.ToLowerInvariant(),
                    subtitles,
                    isLoop,
                    isSkippable,
                    isAutoPlay,
                    isAutoDeactivete,
                    skipStartTime,
                    Options.GetSoundVolume(Option_Sound_Effect),
                    readyCallback,
                    playEndCallback,
                    loadFailCallback,
                    decodeFailCallback
                )
        );
    }

    /// <summary>
    /// The name of the current language's subtitle file if the folder has it, else the name as given.
    /// </summary>
    internal static string LocalSubtitles(string folder, string? fileName)
    {
        if (fileName?.Split('.') is not [var name, var extension, ..])
            return fileName ?? "";

        var index = Config.MovieSubTitleCountryType.IndexOf(Options.GetLanguageType());
        var postfix =
            Config.MovieSubTitleCountryPostfix.ElementAtOrDefault(index) ?? Config.MovieSubTitleDefaultPostfix;
        var local = $"{name}{postfix}.{extension}".ToLowerInvariant();
        return File.Exists(Path.Join(folder, local)) ? local : fileName;
    }

    private static MoviePlayer? CreatePlayer(Manager.Layer attachLayer, int depth)
    {
        Scenes.Find(nameof(MoviePlayer)).DestroyNow();
        var player = ResourceManager.Instance.Load<MoviePlayer>(PlayerTemplate);
        if (player is not null)
            Manager.Instance.AttachToChild(player.SceneObject, attachLayer, depth);
        return player;
    }

    private MoviePlayer? Use(MoviePlayer? given, Manager.Layer attachLayer, int depth) =>
        _moviePlayer = given.OrNull() ?? CreatePlayer(attachLayer, depth);

    private bool StopUnless(bool? started)
    {
        if (started != true)
            Stop();
        return started == true;
    }
}
