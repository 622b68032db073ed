/*
 * Sets colours and vectors by property name and exposes a skinned renderer that may be null.
 */
namespace ZV;

public class MeshData
{
    public void ChangeColor(string property, Color color) => NotBuilt.Call();

    public void SetVector(string name, Vector4 vector) => NotBuilt.Call();

    public SkinnedMeshRenderer? GetSkinnedMeshRenderer() => NotBuilt.Value<SkinnedMeshRenderer?>();
}
