/*
 * Creates decals by name, possibly returning null, and takes them back through Remove.
 */
namespace ZV;

public class DecalManager : Singleton<DecalManager>
{
    public Decal? Create(string decal_name) => NotBuilt.Value<Decal?>();

    public void Remove(Decal dc) => NotBuilt.Call();
}
