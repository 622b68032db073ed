/*
 * Holds the map's gimmicks by name, in the order in which they registered. Once Init has given the
 * hero, update ticks them all and, at an interval, passes the result of FindClosestGimmick to the
 * listeners. ClearAll empties the table and drops the listeners for the next map, but keeps the
 * hero.
 */
namespace ZV;

/// <summary>
/// The gimmicks of the loaded map. It ticks them, and tells its listeners which one the hero can use.
/// </summary>
public sealed class GimmickManager : Singleton<GimmickManager>
{
    private readonly OrderedDictionary<string, Gimmick> _gimmickTable = [];
    private HeroRef _mainHero = HeroRef.Null;
    private Ticker _check_timer;
    private Action<Gimmick?>? _gimmickChangedCallback;

    public void Init(HeroRef mainHero) => _mainHero = mainHero;

    /// <summary>
    /// The name is the key: a second gimmick with the same name is left out without an error, and
    /// so isn't ticked or found.
    /// </summary>
    public void AddGimmick(Gimmick gimmick) => _gimmickTable.TryAdd(gimmick.GetGimmickName(), gimmick);

    /// <summary>
    /// Removed before it is added, so a listener that registers twice is called once.
    /// </summary>
    public void AddClosestGimmickCallback(Action<Gimmick?> callback) =>
        _gimmickChangedCallback = _gimmickChangedCallback - callback + callback;

    public void update(float elapsed_time)
    {
        if (!Ref.check(_mainHero))
            return;

        foreach (var gimmick in _gimmickTable.Values)
            gimmick.update(elapsed_time);

        // The listeners are called at each interval, even if the gimmick is the same as before,
        // and get null when none is in reach.
        if (_check_timer.Ticks(elapsed_time, Config.GimmickSearchRepeatTime))
            _gimmickChangedCallback?.Invoke(FindClosestGimmick());
    }

    /// <summary>The nearest active gimmick that has the hero within its radius; of equals, the later.</summary>
    public Gimmick? FindClosestGimmick()
    {
        if (_mainHero.InWorld() is not { } hero)
            return null;

        (Gimmick? Gimmick, float Distance) best = (null, float.MaxValue);
        foreach (var gimmick in _gimmickTable.Values)
        {
            var distance = Vector3.Distance(gimmick.getPosition2D(), hero.getPosition2D());
            // The limit is the smaller of the gimmick's radius and the best distance so far: with
            // radius 3 and a best of 2, one at 2 replaces it and one at 2.5 doesn't.
            if (
                gimmick.GetState() == Gimmick.State.Active
                && distance <= Math.Min(gimmick.GetInteractionRadius(), best.Distance)
            )
                best = (gimmick, distance);
        }
        return best.Gimmick;
    }

    public T? GetGimmick<T>(string? gimmickName)
        where T : Gimmick => _gimmickTable.GetValueOrDefault(gimmickName ?? "") as T;

    /// <summary>
    /// The gimmicks of a kind or family; for <see cref="Gimmick"/> itself, those that belong to no family.
    /// </summary>
    public List<T> GetGimmickList<T>()
        where T : Gimmick =>
        [
            .. _gimmickTable
                .Values.OfType<T>()
                .Where(gimmick => typeof(T) != typeof(Gimmick) || gimmick is not Gimmick_Contested),
        ];

    /// <summary>
    /// Takes the first match of any kind and only then casts it, so the result is null if that one
    /// isn't a T.
    /// </summary>
    public T? FindGimmick<T>(int gimmickIdx, int gimmickZParamId)
        where T : Gimmick =>
        _gimmickTable.Values.FirstOrDefault(gimmick => gimmick.IsSameGimmick(gimmickIdx, gimmickZParamId)) as T;

    public T? FindGimmick<T>(int gimmickIdx, byte gimmickType)
        where T : Gimmick =>
        _gimmickTable.Values.FirstOrDefault(gimmick => gimmick.IsSameGimmick(gimmickIdx, gimmickType)) as T;

    public T? FindGimmick<T>(Gimmick? gimmick)
        where T : Gimmick =>
        gimmick is null ? null : FindGimmick<T>(gimmick.GetGimmickIdx(), gimmick.GetGimmickZParamID());

    public List<Gimmick> FindGimmickListAll(int gimmickZParamId) =>
        [.. _gimmickTable.Values.Where(gimmick => gimmick.GetGimmickZParamID() == gimmickZParamId)];

    public void ClearAll()
    {
        // Deactivated before the table lets go of them, since nothing here could reach them to
        // hide their effects afterwards.
        foreach (var gimmick in _gimmickTable.Values)
            gimmick.OrNull()?.deactivate();
        _gimmickTable.Clear();
        (_check_timer, _gimmickChangedCallback) = (default, null);
    }
}
