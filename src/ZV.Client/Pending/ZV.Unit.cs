/*
 * Exposes a unit's name, load state, root object and description, each read through NotBuilt with
 * a non-null type.
 */
namespace ZV;

public class Unit
{
    public string Name => NotBuilt.Value<string>();

    public bool isLoadCompleted() => NotBuilt.Value<bool>();

    public SceneObject getRootObject() => NotBuilt.Value<SceneObject>();

    public void setBlobShadow(bool flag) => NotBuilt.Call();

    public UnitDescription getDescription() => NotBuilt.Value<UnitDescription>();
}
