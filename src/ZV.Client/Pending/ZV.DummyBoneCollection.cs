/*
 * Finds a model's bones by name, hash or dummy type and returns either the object or its position.
 * The object lookups are nullable, but the position lookups return a plain Vector3, so a position
 * alone cannot tell the caller that a bone was missing.
 */
namespace ZV;

public class DummyBoneCollection : Component
{
    public string ParentUnitName { get; set; } = "";

    public void collect(SceneObject model_go) => NotBuilt.Call();

    public void cachingBone(string[] bone_names) => NotBuilt.Call();

    public SceneObject? getBone(string bone_name) => NotBuilt.Value<SceneObject?>();

    public SceneObject? getBone(int bone_name_hash) => NotBuilt.Value<SceneObject?>();

    public SceneObject? getCachedBone(string bone_name) => NotBuilt.Value<SceneObject?>();

    public Vector3 getBonePosition(string bone_name) => NotBuilt.Value<Vector3>();

    public Vector3 getCachedBonePosition(string bone_name) => NotBuilt.Value<Vector3>();

    public SceneObject? getDummy(DummyBone.DummyBoneType bone_type) => NotBuilt.Value<SceneObject?>();

    public Vector3 getDummyPosition(DummyBone.DummyBoneType bone_type) => NotBuilt.Value<Vector3>();
}
