/*
 * Fetches a material by name; callers must be ready for null.
 */
namespace ZV;

public class FaceMaterialContainer : SingletonMB<FaceMaterialContainer>
{
    public Material? GetMaterial(string name) => NotBuilt.Value<Material?>();
}
