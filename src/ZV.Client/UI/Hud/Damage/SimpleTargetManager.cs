/*
 * Hands out gauges from a fixed set made in OnCreate. SetSimpleTarget reuses the gauge a unit
 * already has, or else takes a hidden or the stalest one and binds it with Init before
 * UpdateTarget. lateUpdate drives the taken gauges and frees those without a hit for VALIDITY_TIME
 * seconds.
 */
namespace ZV.UI;

/// <summary>Shares a fixed number of small gauges among the units that were hit last.</summary>
public sealed class SimpleTargetManager : Behaviour
{
    private const int SIMPLETARGET_MAX = 20;
    private const float VALIDITY_TIME = 3;

    [Runtime]
    private readonly List<SimpleTarget> _simpleTargetList = [];

    public void SetSimpleTarget(UnitRef? unit, int damage)
    {
        if (unit.InWorld() is not { } victim || !MayShow(victim))
            return;

        var gauge = Find(victim.UnitIdx);
        // A unit that can no longer be targeted loses its gauge and does not get a new one.
        if (victim.isRemovedTargeting())
        {
            gauge?.Clear();
            return;
        }
        if (gauge is null)
        {
            // A hidden gauge is preferred. If all 20 are shown and the longest wait since a hit is
            // 2.8 seconds, that one is taken from its unit. MaxBy finds one because OnCreate has
            // filled the list.
            gauge = _simpleTargetList.Find(each => !each.IsShown()) ?? _simpleTargetList.MaxBy(each => each.Time)!;
            gauge.Init(unit!);
        }
        gauge.UpdateTarget(victim.UnitIdx, victim.getHP(), victim.getMaxHP(), damage);
    }

    public bool HasTarget(int unitIdx) => Find(unitIdx) is not null;

    public void Delete(int unitIdx) => Find(unitIdx)?.Clear();

    /// <param name="hide">Keeps further gauges away until <see cref="Show"/>.</param>
    public void Clear(bool hide)
    {
        foreach (var gauge in _simpleTargetList)
        {
            gauge.Active(hide);
            gauge.Clear();
        }
    }

    /// <summary>
    /// Lifts the ban without bringing back cleared gauges; those return with the next hit.
    /// </summary>
    public void Show() => _simpleTargetList.ForEach(gauge => gauge.Active(false));

    public void lateUpdate(float elapsed_time)
    {
        foreach (var gauge in _simpleTargetList)
        {
            if (gauge.UnitIdx != 0)
                gauge.lateUpdate(elapsed_time);
            // Clear sets Time to 0, so a freed gauge does not come through here again.
            if (gauge.Time >= VALIDITY_TIME)
                gauge.Clear();
        }
    }

    protected override void OnCreate()
    {
        this.GetOrAddComponent<Panel>();
        var master = Hud.LoadMaster("UIPrefab_SimpleTarget", Transform);
        for (var i = 0; i < SIMPLETARGET_MAX; i++)
            _simpleTargetList.Add(master.CopyAs<SimpleTarget>(Transform));
        // Puts the new copies into the free and hidden state in which SetSimpleTarget looks for
        // them.
        Clear(false);
    }

    /// <summary>
    /// Leaves out the player's hero, the PvP modes, cutscenes, the boss of WigTargetInfo, raid
    /// bosses and units whose health animation has been cleared, which SimpleTarget does once a
    /// corpse has drained.
    /// </summary>
    private static bool MayShow(Unit unit) =>
        !IsMyHero(unit)
        && ModeType is not (GameMode.Type.PVP_Single or GameMode.Type.PVP_Multi)
        && !InCutscene
        && unit != WorldScreen.Widget<WigTargetInfo>()?.Boss.InWorld()
        && (unit as Monster)?.Kind != MonsterType.MONSTER_RAID_BOSS
        && !unit.IsHpAnimationCleared();

    /// <summary>
    /// Free gauges carry 0, so a search for a unit needs a number other than 0.
    /// </summary>
    private SimpleTarget? Find(int unitIdx) => _simpleTargetList.Find(gauge => gauge.UnitIdx == unitIdx);
}
