/*
 * Keeps up to three portrait slots in step with the enemy heroes around the player. Init creates
 * the slots, or none where the display is off, and must run before Update or OnTargetChanged can
 * do anything. Update refills the slots at intervals from the unit list, while OnTargetChanged
 * merely moves the target mark among the heroes already shown. Both then hand the slots to the
 * widget, and both rely on the stored unit index of the target, in which 0 stands for nobody.
 */
using ZV.UI;

namespace ZV.Logic;

/// <summary>
/// Chooses the portraits of the nearest enemy heroes; the player's target and an arena's crown holder are always among
/// them.
/// </summary>
public static class TargetAutoDisplay
{
    public const int MAX_ITEMS = 3;

    /// <summary>Null on a map where the display is off.</summary>
    private static DisaplayData[]? _dataList;
    private static int _targetUnitIdx;
    private static Ticker _checkTimer;

    public static int CrownUnitIdx { get; set; }

    internal static IReadOnlyList<DisaplayData> Slots => _dataList ?? [];

    private static WigTargetAutoDisplay? Widget => WorldScreen.Widget<WigTargetAutoDisplay>();

    public static void Init()
    {
        var isOff =
            Config.TargetAutoDisplayDisabledMode.Contains(ModeType)
            || Config.TargetAutoDisplayDisabledMap.Contains((_ID_Map)CurrentMapID);
        _dataList = isOff ? null : [.. Enumerable.Range(0, MAX_ITEMS).Select(_ => new DisaplayData())];
        (CrownUnitIdx, _targetUnitIdx, _checkTimer) = (0, 0, Ticker.Due);
        if (isOff)
            Widget?.SetShown(false);
    }

    /// <summary>
    /// Without slots, Update and OnTargetChanged return at once and Slots reads as empty, until
    /// Init runs again.
    /// </summary>
    public static void Clear() => _dataList = null;

    public static void Update(float elapsed_time)
    {
        if (_dataList is null || !_checkTimer.Ticks(elapsed_time, Config.TargetAutoDisplayTime))
            return;

        _SearchForEnemies(_dataList);
        _UpdateUI(_dataList, resetAll: true);
    }

    /// <summary>A target that is no enemy hero leaves the mark where it is.</summary>
    public static void OnTargetChanged(UnitRef? target)
    {
        if (_dataList is null)
            return;

        if (target.InWorld() is not { } unit)
            _targetUnitIdx = 0;
        else if (unit is Hero hero && IsFoe(hero))
            _targetUnitIdx = hero.UnitIdx;
        MarkTarget(_dataList);
        _UpdateUI(_dataList, resetAll: false);
    }

    /// <summary>
    /// Gives a UnitIdx, not a HeroIdx, or 0 if no slot is marked or the marked hero has left the
    /// world since.
    /// </summary>
    public static int GetTargetHeroIdx() => Slots.FirstOrDefault(slot => slot.IsTarget)?.Hero.InWorld()?.UnitIdx ?? 0;

    private static bool IsFoe(Hero hero) => !hero.IsRTTHero && IsEnemy(hero);

    private static void _SearchForEnemies(DisaplayData[] slots)
    {
        using var rented = Scratch<Hero>.Rent();
        var enemies = rented.Items;
        foreach (var unit in UnitManager.Instance.getAllUnits())
        {
            if (unit.Living() is Hero hero && IsFoe(hero))
                enemies.Add(hero);
        }
        if (enemies is [])
        {
            (CrownUnitIdx, _targetUnitIdx) = (0, 0);
            foreach (var slot in slots)
                (slot.Hero, slot.Distance, slot.IsTarget) = (HeroRef.Null, 0, false);
            return;
        }

        var crownHolder = Mode<GameMode.Arena>()?.CurrentCrownHeroIdx ?? 0;
        CrownUnitIdx = enemies.Find(hero => crownHolder != 0 && hero.HeroIdx == crownHolder)?.UnitIdx ?? 0;
        // A target that is no longer a living foe is missing from the list, so it falls back to 0
        // and loses its reserved place.
        _targetUnitIdx = enemies.Find(hero => hero.UnitIdx == _targetUnitIdx)?.UnitIdx ?? 0;

        var reach = Config.TargetAutoDisplayDistance * Config.TargetAutoDisplayDistance;
        // The sorts are stable, so once the kept heroes are moved to the front, the rest are still
        // nearest first and Take drops the farthest. With squared distances 4, 9 and 16 and a
        // crown holder at 400, the slots get 4, 9 and 400. The last sort puts kept heroes back in
        // order of distance.
        var shown = enemies
            .OrderBy(SquaredDistanceTo)
            .Where(hero => IsKept(hero) || SquaredDistanceTo(hero) <= reach)
            .OrderByDescending(IsKept)
            .Take(MAX_ITEMS)
            .OrderBy(SquaredDistanceTo)
            .ToList();
        foreach (var (index, slot) in slots.Index())
            (slot.Hero, slot.Distance) =
                index < shown.Count ? (new HeroRef(shown[index]), SquaredDistanceTo(shown[index])) : (HeroRef.Null, 0);
        MarkTarget(slots);

        static bool IsKept(Hero hero) => hero.UnitIdx == CrownUnitIdx || hero.UnitIdx == _targetUnitIdx;
    }

    private static float SquaredDistanceTo(Hero hero) =>
        Vector3.DistanceSquared(MyHero!.getPosition2D(), hero.getPosition2D());

    private static void MarkTarget(DisaplayData[] slots)
    {
        // An empty slot yields null here, which does not equal 0, so it stays unmarked even when
        // there is no target.
        foreach (var slot in slots)
            slot.IsTarget = slot.Hero.InWorld()?.UnitIdx == _targetUnitIdx;
    }

    private static void _UpdateUI(DisaplayData[] slots, bool resetAll)
    {
        if (Widget is { SceneObject.ActiveSelf: true } widget)
            widget.UpdateUI(slots, resetAll);
    }

    /// <summary>One portrait.</summary>
    public sealed class DisaplayData
    {
        public HeroRef Hero { get; set; } = HeroRef.Null;

        /// <summary>Squared, along the ground.</summary>
        public float Distance { get; set; }
        public bool IsTarget { get; set; }
    }
}
