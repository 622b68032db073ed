namespace ZV;

public sealed class AreaManager : Singleton<AreaManager>
{
    public List<T> getAreas<T>() => NotBuilt.Value<List<T>>();

    public SceneObject? AIGimmicks => NotBuilt.Value<SceneObject?>();

    public Area? getArea(string name) => NotBuilt.Value<Area?>();
}
