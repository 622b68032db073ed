/*
 * Keeps a decal's age, lifetime and starting size, and passes looks and placing on to its
 * projector and transform. DecalManager drives it: each pass adds to the age through
 * UpdateElapsedTime, then asks GetLife and destroys the decals that have run out.
 */
namespace ZV;

/// <summary>A picture projected onto the ground for a time.</summary>
public sealed class Decal : Component
{
    public Projector _Projector = null!;

    /// <summary>Seconds; negative to stay until removed.</summary>
    public float _LifeTime;

    /// <summary>0 takes the projector's size.</summary>
    public float _startSize;

    private float _elapsedTime;

    public void SetPosition(Vector3 pos) => Transform.Position = pos;

    public void SetLocalPosition(Vector3 pos) => Transform.LocalPosition = pos;

    public void SetParent(Transform? parent) => Transform.SetParent(parent);

    public void SetSize(float size) => _Projector.OrthographicSize = _startSize = size;

    public float GetStartSize() => _startSize;

    public void SetLifeTime(float lifeTime) => _LifeTime = lifeTime;

    /// <summary>
    /// With a lifetime of 2, the decal ends once its age reaches 2, as 2 &gt; 2 is false; a
    /// lifetime of 0 ends at the first check.
    /// </summary>
    public bool GetLife() => _LifeTime < 0 || _LifeTime > _elapsedTime;

    /// <summary>A negative channel is left as it is.</summary>
    public void SetColor(float r, float g, float b, float a)
    {
        if (GetMaterial() is { Color: var old } material)
            material.Color = new(r < 0 ? old.R : r, g < 0 ? old.G : g, b < 0 ? old.B : b, a < 0 ? old.A : a);
    }

    public Material? GetMaterial() => _Projector.OrNull()?.Material;

    public void SetMaterial(Material? material) => _Projector.Material = material;

    public void UpdateElapsedTime(float time)
    {
        _elapsedTime += time;
        // Without a projector or material there is nothing to show. Remove only queues the decal,
        // so the manager's loop over its list stays valid.
        if (GetMaterial() == null)
            DecalManager.Instance.Remove(this);
    }

    public void DecalDestroy() => SceneObject.Destroy();

    protected override void OnCreate()
    {
        if (_startSize == 0)
            _startSize = _Projector.OrthographicSize;
    }
}
