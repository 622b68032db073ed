/*
 * Finds the places on a unit where effects, name tags and props belong, by asking the
 * DummyBoneCollection that CollectBones takes from the model. InitModel fills it before the
 * animation starts. Without a collection, object look-ups give the root, and position look-ups
 * give a point a little above the unit's position.
 */
namespace ZV;

// Bone and dummy look-ups. A model without a bone collection answers with the root.
public partial class Unit
{
    /// <summary>
    /// A unit at height 2 without bones answers position look-ups with height 2.5.
    /// </summary>
    private const float FallbackDummyHeight = 0.5f;

    protected DummyBoneCollection? _bone_collection;
    protected UnitBoneEffector? _bone_effector;

    private DummyBoneCollection? Bones => _bone_collection.OrNull();
    private Vector3 FallbackPosition => getPosition() + Vector3.Up * FallbackDummyHeight;

    public SceneObject? getDummy(DummyBone.DummyBoneType type) => Bones is { } bones ? bones.getDummy(type) : _root;

    public Vector3 getDummyPosition(DummyBone.DummyBoneType type) => Bones?.getDummyPosition(type) ?? FallbackPosition;

    public Transform? getNameTagTrans() => getDummy(DummyBone.DummyBoneType.NameTag)?.Transform;

    /// <summary>
    /// A collection without a Center dummy falls back too, as the null passes down the chain.
    /// </summary>
    public Vector3 getCenter() =>
        Bones?.getDummy(DummyBone.DummyBoneType.Center)?.Transform.Position ?? FallbackPosition;

    public SceneObject? getBone(string bone_name) => Bones is { } bones ? bones.getBone(bone_name) : _root;

    /// <param name="bone_name">The hash of the name.</param>
    public SceneObject? getBone(int bone_name) => Bones is { } bones ? bones.getBone(bone_name) : _root;

    /// <summary>The bone that an effect event names.</summary>
    public SceneObject? getBone(EffectEvent evt) =>
        evt.Hash_BoneName != 0 ? getBone(evt.Hash_BoneName) : getBone(evt.BoneName);

    public SceneObject? getCachedBone(string bone_name) => Bones is { } bones ? bones.getCachedBone(bone_name) : _root;

    public Vector3 getBonePosition(string bone_name) => Bones?.getBonePosition(bone_name) ?? FallbackPosition;

    public Vector3 getCachedBonePosition(string bone_name) =>
        Bones?.getCachedBonePosition(bone_name) ?? FallbackPosition;

    /// <summary>
    /// Without a collection the names are dropped, not kept for a model that loads later.
    /// </summary>
    public void cachingBone(string[] bone_names) => Bones?.cachingBone(bone_names);

    public UnitBoneEffector? getBoneEffector() => _bone_effector;

    /// <summary>
    /// Replaces an earlier effector. One attached before the model is there is reset by InitModel,
    /// after the bones are collected.
    /// </summary>
    public UnitBoneEffector attachBoneEffector()
    {
        _bone_effector = new UnitBoneEffector();
        if (isLoadCompleted())
            _bone_effector.reset(new UnitRef(this));
        return _bone_effector;
    }

    private void CollectBones(SceneObject model)
    {
        _bone_collection = model.GetComponent<DummyBoneCollection>();
        _bone_collection?.ParentUnitName = _description.ModelFileName;
        _bone_collection?.collect(model);
    }
}
