/*
 * Positions, parents and sizes a decal and sets its lifetime; the signature allows a null parent.
 */
namespace ZV;

public class Decal : Component
{
    public void SetLocalPosition(Vector3 pos) => NotBuilt.Call();

    public void SetParent(Transform? parent) => NotBuilt.Call();

    public void SetSize(float size) => NotBuilt.Call();

    public void SetLifeTime(float lifeTime) => NotBuilt.Call();
}
