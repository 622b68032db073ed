namespace ZV;

/// <summary>The entry point to the design data: loads and publishes the store and searches its tables.</summary>
public static partial class ZParam
{
    private const string DataPath = "gamedata/ziv";

    private static readonly Dictionary<int, int> _dungeonInfoIdToStoryDungeonListIdMap = [];
    private static Dictionary<string, int>? _zparamKeyTable;
    private static Lazy<ZParamData_Ziv?>? _ahead;

    /// <summary>
    /// The loaded store. Null before the first load, so code that can run that early tests <see cref="IsLoaded"/>.
    /// </summary>
    public static ZParamData_Ziv Instance { get; set; } = null!;

    public static bool IsLoaded => Instance is not null;

    /// <summary>The loaded data's version, "major.minor.patch".</summary>
    public static string Version => $"{Instance.major_version}.{Instance.minor_version}.{Instance.patch_version}";

    /// <summary>The game server's design-data version, "major.minor.patch"; empty until it has answered.</summary>
    public static string Version_Server { get; set; } = "";

    /// <summary>Reads the built-in data on another thread, for the next <see cref="Init"/>.</summary>
    public static void ReadAhead()
    {
        var store = _ahead = new(() => Resources.Load<TextAsset>(DataPath) is { } asset ? Read(asset.Bytes) : null);
        Background.Run(() => _ = store.Value);
    }

    /// <summary>Replaces the store with a fresh one. After a failure there is no store.</summary>
    public static void Init(Action<bool, string>? result_callback)
    {
        if (IsLoaded)
            Destroy();
        var failure = TryLoad();
        result_callback?.Invoke(failure is null, failure ?? "");
    }

    public static void InitByTextAsset(TextAsset ta) => Load(ta.Bytes, "ZParam.Init가 다시 콜되었다!");

    public static void InitByBytes(byte[] dataBytes) => Load(dataBytes, "ZParam.InitByBytes 가 다시 콜되었다!");

    public static void Destroy()
    {
        _dungeonInfoIdToStoryDungeonListIdMap.Clear();
        _zparamKeyTable = null;
        Instance = null!;
    }

    /// <summary>The id of every named row, including those that have no <c>_ID_</c> member.</summary>
    public static Dictionary<string, int>? GetZPararmKeyTable() =>
        _zparamKeyTable ??= ResourceManager.Instance.LoadJson<Dictionary<string, int>>("GameData", "ZParamKey");

    public static TValue? FindData<TKey, TValue>(Dictionary<TKey, TValue>? source, Predicate<TValue> predicate)
        where TKey : notnull => TryFind(source, predicate, out var value) ? value : default;

    public static bool ExistsData<TKey, TValue>(Dictionary<TKey, TValue>? source, Predicate<TValue> predicate)
        where TKey : notnull => TryFind(source, predicate, out _);

    public static List<TValue> FindDataList<TKey, TValue>(Dictionary<TKey, TValue>? source, Predicate<TValue> predicate)
        where TKey : notnull => source is null ? [] : [.. source.Values.Where(predicate.Invoke)];

    private static bool TryFind<TKey, TValue>(
        Dictionary<TKey, TValue>? source,
        Predicate<TValue> predicate,
        out TValue? match
    )
        where TKey : notnull
    {
        match = default;
        if (source is null)
            return false;

        foreach (var value in source.Values)
        {
            if (!predicate(value))
                continue;

            match = value;
            return true;
        }
        return false;
    }

    private static string? TryLoad()
    {
        try
        {
            if (Interlocked.Exchange(ref _ahead, null)?.Value is { } store)
            {
                Publish(store);
                return null;
            }
            if (ResourceManager.Instance.Load(DataPath, false) is not TextAsset asset)
                return $"The design data \"{DataPath}\" is missing.";

            InitByTextAsset(asset);
            return null;
        }
        catch (Exception error)
        {
            return error.Message;
        }
    }

    private static void Load(byte[] bytes, string alreadyLoadedMessage)
    {
        if (IsLoaded)
        {
            Log.Error(alreadyLoadedMessage);
            return;
        }
        Publish(Read(bytes));
    }

    private static ZParamData_Ziv Read(byte[] bytes)
    {
        var store = new ZParamData_Ziv();
        store.Init(new MemoryStream(bytes));
        return store;
    }

    private static void Publish(ZParamData_Ziv store)
    {
        Instance = store;
        foreach (var dungeon in Instance.data_DungeonInfo.Values)
        {
            if (dungeon.Type != (int)DungeonType.Story)
                continue;

            var id = dungeon.ID;
            var list = FindData(
                Instance.data_StoryDungeonList,
                row => row.Normal == id || row.Nightmare == id || row.Hell == id
            );
            if (list is not null)
                _dungeonInfoIdToStoryDungeonListIdMap[id] = list.Index;
        }
    }
}
