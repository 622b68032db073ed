namespace ZV;

/// <summary>A map's extent: a box whose position is the map's centre and whose scale is its size.</summary>
public sealed class MapCollider : Component
{
    [Authored]
    private BoxCollider? _mapSizeCollider = null;

    public static MapCollider? Create(string sceneFilename) =>
        ResourceManager.Instance.Load<MapCollider>("MiniMap/Colliders", $"{sceneFilename}_Collider");

    public Vector3 GetCenter() => _mapSizeCollider?.Transform.Position ?? Vector3.Zero;

    public Vector3 GetSize() => _mapSizeCollider?.Transform.LocalScale ?? Vector3.One;

    protected override void OnCreate()
    {
        if (_mapSizeCollider == null)
            Logger.error("맵 컬라이더의 맵사이즈 컬라이더가 Null이다.( GameObject : {0} )", Name);
    }
}
