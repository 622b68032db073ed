namespace ZV;

public sealed class AreaManager : Singleton<AreaManager>
{
    public List<T> getAreas<T>() => NotBuilt.Value<List<T>>();
}
