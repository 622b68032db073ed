/*
 * Loads props in the background, hangs them on bones and gives out ids by which they are shown,
 * hidden or removed. attachExtraObject only queues a loader; _checkAssetLoaders polls the queue,
 * and Attach files each finished prop under its id. Until then the id finds no prop, so showing or
 * detaching it does nothing.
 */
namespace ZV;

// Props that skills and buffs hang on the unit's bones.
public partial class Unit
{
    private const string ExtraObjectCategory = "Items";

    private readonly Dictionary<int, SceneObject> _attached_extra_objects = [];
    private readonly List<AssetLoaderInfo> _extra_object_asset_loaders = [];
    private int _attach_extra_object_index;

    /// <summary>Loads a prop in the background and hangs it on the first of the two bones that exists.</summary>
    /// <returns>The attachment's id; 0 for no asset.</returns>
    public int attachExtraObject(string? name, string bone, string bone2 = "")
    {
        if (string.IsNullOrEmpty(name))
            return 0;

        // Counting up before use makes the first id 1, which keeps 0 free for "nothing attached".
        var id = ++_attach_extra_object_index;
        _extra_object_asset_loaders.Add(
            new(id, new AssetLoader(name, ExtraObjectCategory, true, null, -1), bone, bone2)
        );
        return id;
    }

    public int attachExtraObject(
        string? name,
        DummyBone.DummyBoneType bone,
        DummyBone.DummyBoneType bone2 = DummyBone.DummyBoneType.None
    )
    {
        // The dummies are turned into object names now and looked up again by name once the prop
        // has loaded. A missing dummy becomes an empty name.
        return attachExtraObject(name, NameOf(bone), NameOf(bone2));

        string NameOf(DummyBone.DummyBoneType type) =>
            type == DummyBone.DummyBoneType.None ? "" : getDummy(type)?.Name ?? "";
    }

    public void detachExtraObject(int id)
    {
        if (_attached_extra_objects.Remove(id, out var prop))
            prop.Destroy();
    }

    public SceneObject? getAttachedExtraObject(int id) => _attached_extra_objects.GetValueOrDefault(id).OrNull();

    public void showAttachedExtraObject(int id, bool isShow) => getAttachedExtraObject(id)?.SetActive(isShow);

    /// <summary>
    /// If several props share the name, only the first one found changes.
    /// </summary>
    public void showAttachedExtraObject(string objName, bool isShow) =>
        _attached_extra_objects.Values.FirstOrDefault(prop => prop != null && prop.Name == objName)?.SetActive(isShow);

    protected virtual void _checkAssetLoaders()
    {
        // Runs backwards so that RemoveAt does not shift entries still to be visited.
        for (var i = _extra_object_asset_loaders.Count - 1; i >= 0; i--)
        {
            var pending = _extra_object_asset_loaders[i];
            if (!pending.loader.isLoadCompleted())
            {
                pending.loader.StartLoading();
                continue;
            }
            Attach(pending);
            _extra_object_asset_loaders.RemoveAt(i);
        }
    }

    private void Attach(AssetLoaderInfo loaded)
    {
        // A load that gave no asset ends here, and the caller drops its entry, so it is not tried
        // again.
        if (loaded.loader.getAsset().OrNull() is not { } prop)
            return;

        // Visibility is taken as it is now, since it may have changed while the prop was loading.
        if (IsShow())
            loaded.loader.Show();
        else
            loaded.loader.Hide();
        // The second bone is tried only if the first has a name and is not found. A prop without a
        // bone is still recorded below, so its id can detach it.
        if (loaded.bone != "" && (getBone(loaded.bone) ?? getBone(loaded.bone2)) is { } bone)
            PutUnder(bone.Transform, prop, Vector3.One);
        _attached_extra_objects[loaded.id] = prop;
    }

    /// <summary>
    /// Gives up unfinished loads only; props already attached stay.
    /// </summary>
    private void DropPendingExtraObjects()
    {
        _extra_object_asset_loaders.ForEach(pending => pending.loader.Destroy());
        _extra_object_asset_loaders.Clear();
    }

    private sealed record AssetLoaderInfo(int id, AssetLoader loader, string bone, string bone2);
}
