/*
 * Keeps three tables for a model: marked points by type, bones by the hash of their name, and a
 * cache of bones by name. collect fills the first two, collectWeapon adds a weapon's bones, and
 * cachingBone copies chosen bones into the cache, so it finds only what was collected before. In
 * each table the first entry for a key wins, and a later one is ignored until the first is
 * removed. Lookups give null for an unknown key.
 */
using static ZV.DummyBone;

namespace ZV;

/// <summary>
/// Finds the marked points and the named bones of a unit's model. A model that lists none offers all it has.
/// </summary>
public sealed class DummyBoneCollection : Component
{
    public List<SceneObject?> _boneList = [];
    public List<DummyBone?> _dummyBoneList = [];

    private readonly Dictionary<DummyBoneType, SceneObject> _dummy_bones = [];
    private readonly Dictionary<int, SceneObject> _bonesHash = [];
    private readonly Dictionary<string, SceneObject> _cached_bones = [];

    public string ParentUnitName { get; set; } = "";

    /// <summary>The hash under which timeline events name a bone.</summary>
    public static int HashOf(string bone_name) => Animator.StringToHash(bone_name);

    /// <summary>
    /// The search starts at this component's own object; model_go serves only to name the model in
    /// the log. Lists that already have entries are used as they are, and a null entry is logged
    /// and skipped while the rest are still added.
    /// </summary>
    public void collect(SceneObject model_go)
    {
        if (_boneList.Count == 0)
            _boneList.AddRange(BonesIn(SceneObject, includeInactive: true));
        if (_dummyBoneList.Count == 0)
            _dummyBoneList.AddRange(SceneObject.GetComponentsInChildren<DummyBone>(includeInactive: true));

        foreach (var marker in _dummyBoneList)
        {
            if (marker == null)
                Logger.error(
                    "DummyBoneCollection dummyBoneList null인 더미본이 있다. Bone Collect 버튼을 다시 눌러야함!! {0}",
                    model_go.Name
                );
            else
                _dummy_bones.TryAdd(marker.Type, marker.SceneObject);
        }

        foreach (var bone in _boneList)
        {
            if (bone == null)
                Logger.error(
                    "DummyBoneCollection boneList가 null 이다. Bone Collect 버튼을 안 누른것 같다!! {0}",
                    model_go.Name
                );
            else
                Add(bone);
        }
    }

    /// <summary>
    /// Takes only nodes whose DummyWeaponBone has the given hand type; nodes without that component
    /// are passed over.
    /// </summary>
    public void collectWeapon(SceneObject model_go, Hero.WeaponHandType hand_type)
    {
        foreach (
            var bone in BonesIn(model_go).Where(bone => bone.GetComponent<DummyWeaponBone>()?.weaponType == hand_type)
        )
            Add(bone);
    }

    /// <summary>Forgets the points and bones that lie in the object; a namesake elsewhere in the model stays.</summary>
    public void removeBone(SceneObject boneObj)
    {
        foreach (var marker in boneObj.GetComponentsInChildren<DummyBone>())
            _dummy_bones.Remove(marker.Type);

        // A name alone is not enough: the entry goes only if it points to this very bone. If two
        // bones share a name and the table holds the one outside boneObj, it stays.
        foreach (var bone in BonesIn(boneObj).Where(bone => getBone(bone.Name) == bone))
            _bonesHash.Remove(HashOf(bone.Name));
    }

    public void changeBoneObj(SceneObject? oldBoneObj, SceneObject? newBoneObj)
    {
        if (oldBoneObj != null)
            removeBone(oldBoneObj);
        if (newBoneObj != null)
            collect(newBoneObj);
    }

    /// <summary>
    /// Names without a bone are skipped. removeBone leaves these entries alone, and a second call
    /// does not replace them, so a name keeps the bone it was first cached with.
    /// </summary>
    public void cachingBone(string[] bone_names)
    {
        foreach (var name in bone_names)
        {
            if (getBone(name) is { } bone)
                _cached_bones.TryAdd(name, bone);
        }
    }

    public SceneObject? getBone(string bone_name) => getBone(HashOf(bone_name));

    public SceneObject? getBone(int bone_name_hash) => _bonesHash.GetValueOrDefault(bone_name_hash).OrNull();

    public SceneObject? getCachedBone(string bone_name) => _cached_bones.GetValueOrDefault(bone_name).OrNull();

    public SceneObject? getDummy(DummyBoneType bone_type) => _dummy_bones.GetValueOrDefault(bone_type).OrNull();

    public Vector3 getBonePosition(string bone_name) => PositionOf(getBone(bone_name));

    public Vector3 getCachedBonePosition(string bone_name) => PositionOf(getCachedBone(bone_name));

    public Vector3 getDummyPosition(DummyBoneType bone_type) => PositionOf(getDummy(bone_type));

    /// <summary>
    /// A missing bone gives the world origin, which a caller cannot tell from a bone that lies
    /// there; ask for the object itself where that matters.
    /// </summary>
    private static Vector3 PositionOf(SceneObject? bone) => bone?.Transform.Position ?? Vector3.Zero;

    /// <summary>
    /// Counts each node without a Renderer as a bone, the top one included, which keeps meshes out
    /// of the name table.
    /// </summary>
    private static IEnumerable<SceneObject> BonesIn(SceneObject top, bool includeInactive = false) =>
        top.GetComponentsInChildren<Transform>(includeInactive)
            .Select(node => node.SceneObject)
            .Where(node => node.GetComponent<Renderer>() is null);

    private void Add(SceneObject bone) => _bonesHash.TryAdd(HashOf(bone.Name), bone);
}
