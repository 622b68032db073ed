/*
 * Lends out pooled FXHelper objects, each loaded with a fresh copy of a named effect. OnCreate
 * indexes the template paths by file name and size, and OnStart fills the idle queue. The getFX
 * methods find a copy, put it on an idle or new helper and list that as in use. A helper comes
 * back through retriveHelper, whether the container or the helper itself ends the effect.
 * OnLateUpdate shrinks an overgrown queue.
 */
using ZV.UI;

namespace ZV;

/// <summary>Knows every effect by name, and lends out the helpers that play them.</summary>
public sealed class FXContainer : HideSingletonMB<FXContainer>
{
    public const string Folder = "FX/Prefabs";
    public const string PrototypePackageName = "FXPrototypePackage";

    /// <summary>Ends the name of an effect's cheaper twin.</summary>
    public const string LowDetailSuffix = "@";

    private const string ScaleMark = "_x";
    private const int FullScale = 100;

    public static bool Loaded;

    /// <summary>Below the folder. Of two with the same name the first counts.</summary>
    public List<string> templatePaths = [];

    private readonly Dictionary<string, string> _path_dic = [];
    /// <summary>
    /// Sizes in percent under the name without its mark; an unmarked effect counts as 100.
    /// </summary>
    private readonly Dictionary<string, List<int>> _fx_scales_by_name = [];
    private readonly Dictionary<string, SceneObject> _protoptypes = [];
    private readonly Queue<FXHelper> _preloaded_helper = [];
    private readonly List<FXHelper> _using_helpers = [];
    private Ticker _helper_count_check_timer;

    internal int IdleCount => _preloaded_helper.Count;

    private static bool IsSuppressed => !Stage.IsWatched || InCutscene;

    public FXHelper? getFX(string name, eFxLodLevel lodLevel, bool force) => getFX_New(name, lodLevel, force);

    /// <summary>
    /// Starts an effect at the origin. Null for an unknown name, and unless forced while effects are not shown.
    /// </summary>
    public FXHelper? getFX_New(string name, eFxLodLevel lodLevel, bool force)
    {
        if (!force && (lodLevel == eFxLodLevel.None || IsSuppressed))
            return null;

        // A missing cheaper twin falls back to the full effect, so the low level alone doesn't
        // make a known name return null.
        var asset = (lodLevel == eFxLodLevel.Low ? Copy(name + LowDetailSuffix) : null) ?? Copy(name);
        return asset is null ? null : Lend(asset);
    }

    /// <summary>Starts the variant whose size is nearest. For an unknown name the helper is empty.</summary>
    public FXHelper? getFX_Old(string name, float scale, bool force)
    {
        if (!force && IsSuppressed)
            return null;

        // Rounds to the nearest ten percent, halves upwards: scale 0.75 gives 75, then 7.5 + 0.5 =
        // 8, so 80.
        var wanted = Maths.FloorToInt((int)(scale * FullScale) / 10f + 0.5f) * 10;
        // With sizes 50 and 100, a wanted 70 is nearer to 50 and the name gets "_x50". When 100 is
        // nearest, the unmarked name is used.
        if (
            wanted != FullScale
            && _fx_scales_by_name.TryGetValue(name, out var sizes)
            && sizes.MinBy(size => Math.Abs(size - wanted)) is not (0 or FullScale) and var nearest
        )
            name = $"{name}{ScaleMark}{nearest}";
        return Lend(Copy(name));
    }

    /// <summary>Ends a helper's effect and takes it back. One that is back already stays as it is.</summary>
    public void retriveHelper(FXHelper? helper)
    {
        if (helper == null)
        {
            Logger.error("FXHelper 가 이미 null 인데, retrive 시도함");
            return;
        }
        // Removal has to come before destroy, because destroy leads back here through the helper's
        // ReturnToPool. The nested call then finds the helper gone and returns; otherwise it would
        // be queued twice and could be lent to two users at once.
        if (!_using_helpers.Remove(helper))
            return;

        helper.destroy(immediately: false);
        _preloaded_helper.Enqueue(helper);
    }

    public void retriveAllHelper()
    {
        // Works on a snapshot, since each return removes an entry from the list. Helpers that were
        // destroyed meanwhile are skipped, and the final Clear drops them.
        foreach (var helper in _using_helpers.AsEnumerable().Reverse().Where(helper => helper != null).ToArray())
            retriveHelper(helper);
        _using_helpers.Clear();
    }

    public void clear()
    {
        // Lent helpers must join the idle queue first, or the trim would miss them.
        retriveAllHelper();
        TrimTo(0);
    }

    /// <summary>
    /// Only drops the entry and doesn't queue the helper, because a helper calls this while it is
    /// being destroyed.
    /// </summary>
    public void RemoveUsingHelper(FXHelper helper) => _using_helpers.Remove(helper);

    public void retriveFXAsset(SceneObject? asset) => asset.Destroy();

    public IReadOnlyList<FXHelper> getFXUsingHelpers() => _using_helpers;

    /// <summary>
    /// Loads the optional package whose children are copied in place of the templates of their names.
    /// </summary>
    public void preparePrototypes(bool useLoading)
    {
        // The old entries must go first, as TryAdd would otherwise keep them over those of the new
        // package.
        cleanupPrototype();
        if (useLoading)
            Loading.Instance.ResourceLoad(Folder, PrototypePackageName, Adopt);
        else
            ResourceManager.Instance.LoadAsync(Folder, PrototypePackageName, Adopt);

        void Adopt(EngineObject? loaded)
        {
            if (loaded is SceneObject package)
            {
                package.SetActive(false);
                package.Transform.SetParent(Transform);
                // The inactive package stays under this object as the source of later copies. Of
                // children with the same name the first counts.
                foreach (var child in package.Transform.Children)
                    _protoptypes.TryAdd(child.Name, child.SceneObject);
            }
            else if (useLoading)
            {
                Logger.error("FX프로토 타입 프리펩 로드실패 prefabName : {0}", PrototypePackageName);
            }
        }
    }

    public void cleanupPrototype()
    {
        // The dictionary points at children of this package, so both are dropped together.
        Transform.FindInTree(PrototypePackageName)?.SceneObject.Destroy();
        _protoptypes.Clear();
    }

    protected override void OnCreate()
    {
        foreach (var path in templatePaths)
        {
            var name = Path.GetFileName(path);
            if (_path_dic.TryAdd(name, path))
                IndexScale(name);
        }
        // Paths added after this point are not indexed.
        templatePaths.Clear();
    }

    protected override void OnStart()
    {
        for (var i = 0; i < Config.FxHelperPreloadCount; i++)
            _preloaded_helper.Enqueue(CreateHelper());
    }

    protected override void OnLateUpdate()
    {
        // Nothing is trimmed until the idle count reaches the maximum at a check; then it drops to
        // the preload count, not merely below the maximum.
        if (
            _helper_count_check_timer.Ticks(Time.UnscaledDelta, Config.FxHelperCountCheckTime)
            && IdleCount >= Config.FxHelperMaxPreloadCount
        )
            TrimTo(Config.FxHelperPreloadCount);
    }

    private static FXHelper CreateHelper() =>
        new SceneObject(nameof(FXHelper)) { SurvivesSceneChange = true }.AddComponent<FXHelper>();

    private void IndexScale(string name)
    {
        // "hit_x50" is filed under "hit" as 50 and "hit" as 100. "hit_xray" has no number after
        // the mark, so it gets no size but can still be started by its full name.
        var (mark, size) = (name.LastIndexOf(ScaleMark, StringComparison.Ordinal), FullScale);
        if (mark >= 0 && !int.TryParse(name.AsSpan(mark + ScaleMark.Length), out size))
            return;

        var plain = mark < 0 ? name : name[..mark];
        _fx_scales_by_name.TryAdd(plain, []);
        _fx_scales_by_name[plain].Add(size);
    }

    /// <summary>
    /// A prototype takes precedence over a template path of the same name.
    /// </summary>
    private SceneObject? Copy(string name) =>
        _protoptypes.TryGetValue(name, out var prototype) ? prototype.Instantiate()
        : _path_dic.TryGetValue(name, out var path) ? ResourceManager.Instance.Load<SceneObject>(Folder, path)
        : null;

    private FXHelper Lend(SceneObject? asset)
    {
        // An idle helper may have been destroyed while it waited; a new one then takes its place.
        var helper = (_preloaded_helper.TryDequeue(out var idle) ? idle.OrNull() : null) ?? CreateHelper();
        helper._setFX(asset);
        _using_helpers.Add(helper);
        return helper;
    }

    private void TrimTo(int count)
    {
        while (IdleCount > count)
            _preloaded_helper.Dequeue().SceneObject.Destroy();
    }
}
