/*
 * Finds gimmicks by zparam id or by type.
 */
namespace ZV;

public sealed class GimmickManager : Singleton<GimmickManager>
{
    public List<Gimmick> FindGimmickListAll(int gimmickZParamId) => NotBuilt.Value<List<Gimmick>>();

    /// <summary>
    /// T has no constraint, so the compiler also accepts types that are not gimmicks.
    /// </summary>
    public List<T> GetGimmickList<T>() => NotBuilt.Value<List<T>>();
}
