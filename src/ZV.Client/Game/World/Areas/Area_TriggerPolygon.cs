/*
 * Compares hero positions with the outline instead of relying on a collider. About every 0.2
 * seconds of unscaled time OnUpdate passes the player's hero, or all heroes, to Check, which posts
 * a message only when a hero's side of the outline has changed. The corners are copied at
 * registration, so moving them later has no effect.
 */
namespace ZV;

/// <summary>An outline, its children the corners, that reports the heroes entering and leaving it.</summary>
public class Area_TriggerPolygon : Area
{
    private const float RepeatTime = 0.2f;

    /// <summary>Fires even while the map is loading.</summary>
    public bool triggerImmediately;

    private readonly List<Vector3> _pointList = [];
    /// <summary>
    /// Handles of the heroes whose entry was noted. Add and Remove tell whether the set changed,
    /// which keeps a crossing from being reported twice.
    /// </summary>
    private readonly HashSet<int> _triggerList = [];
    private Ticker _checkTimer = Ticker.Due;

    /// <summary>Watches every hero instead of the player's alone.</summary>
    [Authored]
    public bool CheckAllHero { get; set; }

    public override void Register()
    {
        base.Register();
        _pointList.AddRange(Transform.Children.Select(corner => corner.Position));
    }

    public override void activate() => Switch(true);

    public override void deactivate() => Switch(false);

    protected override void OnUpdate()
    {
        if (!World.Exists || !_checkTimer.Ticks(Time.UnscaledDelta, RepeatTime))
            return;

        if (CheckAllHero)
            UnitManager.Instance.getAllHeroes().ForEach(Check);
        else if (MyHeroRef is { } hero)
            Check(hero);
    }

    private void Switch(bool on)
    {
        if (IsDestroyed)
            return;

        SetActivated(on);
        SceneObject.SetActive(on);
    }

    private void Check(HeroRef reference)
    {
        if (reference.InWorld() is not { } hero)
            return;

        // Leaving is reported even while triggers are off. A hero who walks in during that time is
        // not noted, so the first check after they are enabled reports him if he is still inside.
        if (!Utility.PointInPolygon(_pointList, hero.getPosition()))
        {
            if (_triggerList.Remove(hero.getHandle()))
                Report<Message_ExitArea>(reference);
        }
        else if ((triggerImmediately || AreaManager.IsTriggerEnabled) && _triggerList.Add(hero.getHandle()))
        {
            ReportEntry(reference);
        }
    }

    private void ReportEntry(HeroRef hero) =>
        CoroutineDelegate.Instance.LateUpdateCallback(() => Report<Message_EnterArea>(hero));

    private void Report<T>(HeroRef hero)
        where T : Message_TriggerArea, new() =>
        MessageCenter.Instance?.Post(SceneObject, new T { AreaObjName = GetAreaName(), TriggerUnit = hero });
}
