/*
 * Turns a tap on the screen into a new target, a cleared target or another hero's menu. TouchUnit
 * casts a ray into the world; a unit hit goes through Touch to SetTouchTarget, and a tap on bare
 * ground goes to SetTouchTarget_Null. These and SetMenualTarget end in Choose, which offers the
 * choice to auto-play before setting it on the unit itself. Update must run regularly, as it
 * counts down the two timers that hold back repeated ground taps and auto-play's next pick. The
 * two touch options are cached by prepare and kept current by SetOption_Game_TouchTarget.
 */
using ZV.UI;

namespace ZV.Logic;

/// <summary>Choosing the hero's target by tapping the world, and losing it again.</summary>
public static class Targeting
{
    private const float HeroRadiusScale = 2.75f;
    private const float HeroHeightScale = 2;
    private const float ClearDelay = 0.3f;

    /// <summary>The share of the screen, from below, in which a tap is more likely a slip off the controls.</summary>
    private const float ControlsBand = 0.25f;

    private static float _targetNullDelay_timer;
    private static float _groundTouchReuse_timer;

    /// <summary>Set only while a target is offered to auto-play, which calls it if it takes the target.</summary>
    public static Action? TargetedCallback { get; set; }
    public static bool UseTouchPin { get; private set; } = true;
    public static bool UseTouchClear { get; private set; } = true;

    /// <summary>The target has just been cleared, and auto-play must not pick another yet.</summary>
    public static bool IsTargetNullDelay() => _targetNullDelay_timer > 0;

    public static void prepare()
    {
        UseTouchPin = Options.IsOn(GameOptionType.Option_Game_PinnedTargetByTouch);
        UseTouchClear = Options.IsOn(GameOptionType.Option_Game_ClearTargetByScreen);
    }

    public static void Update(float elapsed_time)
    {
        _targetNullDelay_timer = Math.Max(_targetNullDelay_timer - elapsed_time, 0);
        _groundTouchReuse_timer = Math.Max(_groundTouchReuse_timer - elapsed_time, 0);
    }

    public static void TouchUnit(Vector3 screenPosition)
    {
        var isOnScreen =
            screenPosition is { X: >= 0, Y: >= 0 }
            && screenPosition.X < Screen.Width
            && screenPosition.Y < Screen.Height;
        if (
            !isOnScreen
            || AutoPlay is null
            || MyHero is not { } hero
            || Rig?.CurrentCamera is not { } camera
            || hero.HasBuff(_ID_Buff.BUFF_Taunt)
        )
            return;

        var hits = _GetHits(camera.ScreenPointToRay(new Vector2(screenPosition.X, screenPosition.Y)));
        // The first collider with an owner decides, in the order the cast returned them. If Touch
        // then refuses that unit, the tap ends there and does not count as a tap on the ground, so
        // the present target stays.
        if (
            hits.Select(hit => hit.Collider.GetComponent<UnitColliderData>()).FirstOrDefault(owner => owner != null) is
            { } touched
        )
        {
            Touch(hero, touched.OwnerUnit);
        }
        else if (_groundTouchReuse_timer <= 0)
        {
            // The wait starts again even if the tap lies in the controls band and clears nothing.
            // On a screen 1000 high, taps at a height of 250 or less leave the target alone.
            _groundTouchReuse_timer = Config.GroundTouchReuseDelayTime;
            if (screenPosition.Y > ControlsBand * Screen.Height)
                SetTouchTarget_Null(MyHeroRef, false, ClearDelay);
        }
    }

    public static void SetTouchTarget(HeroRef? mainHero, UnitRef target)
    {
        if (mainHero.InWorld() is not { } hero)
            return;

        // With pinning switched off, a tap on the unit that is already pinned still keeps its pin;
        // a tap on another unit releases it.
        var pins = UseTouchPin || (hero.GetPinnedTarget().InWorld() is { } pinned && pinned == target.InWorld());
        if (!pins)
            hero.ClearPinnedTarget();
        Choose(hero, new() { Target = target, ForceTarget = pins });
    }

    /// <summary>
    /// Force overrides the player's option against clearing by touch. The delay starts after the
    /// choice has been passed on, and it starts even if the hero is not in the world.
    /// </summary>
    public static void SetTouchTarget_Null(HeroRef? mainHero, bool force, float delay)
    {
        if (!force && !UseTouchClear)
            return;

        Choose(mainHero.InWorld(), new() { Target = null });
        _targetNullDelay_timer = delay;
    }

    public static void SetMenualTarget(UnitRef unit, UnitRef? target) =>
        Choose(unit.InWorld(), new() { Target = target, Menual = true });

    /// <summary>
    /// Drops the target directly, without asking auto-play. Touch applies the same distance limit,
    /// so a tap cannot select a unit that this check would drop at once. The bearer of the arena
    /// crown is exempt and stays targeted at any range.
    /// </summary>
    public static void CheckTargetNullByDistance(Unit owner, UnitRef? target)
    {
        if (target.InWorld() is { } unit && IsOutOfReach(owner, unit) && !unit.HasBuff(_ID_Buff.BUFF_Arena_Crown))
            owner.setMainTargetUnit(null);
    }

    public static void SetOption_Game_TouchTarget(GameOptionType type, int value)
    {
        // The value is stored before the type is looked at, so an unknown option is saved as well
        // as logged.
        Options.SetOptionValue(type, value);
        if (type == GameOptionType.Option_Game_PinnedTargetByTouch)
            UseTouchPin = value != 0;
        else if (type == GameOptionType.Option_Game_ClearTargetByScreen)
            UseTouchClear = value != 0;
        else
            Logger.error("알수없는 터치옵션, {0}", type);
    }

    private static bool IsOutOfReach(Unit owner, Unit target) =>
        Vector3.Distance(owner.getPosition(), target.getPosition()) > Config.TargetKeepDist;

    /// <summary>Other heroes are slim and quick, so they are made easier to hit for the one cast.</summary>
    private static CastHit[] _GetHits(Ray ray)
    {
        // The list is filled before the sizes change, so it holds the true radius and height to
        // put back afterwards. A radius of 0.4 and a height of 1.8 become 1.1 and 3.6 during the
        // cast. Heroes whose collider is not a capsule keep their size.
        var bodies = UnitManager
            .Instance.Heroes.Where(hero => !IsMyHero(hero))
            .Select(hero => hero.getCollider())
            .OfType<CapsuleCollider>()
            .Select(body => (body, body.Radius, body.Height))
            .ToList();
        foreach (var (body, radius, height) in bodies)
            (body.Radius, body.Height) = (radius * HeroRadiusScale, height * HeroHeightScale);
        var hits = Collisions.RaycastAll(ray);
        foreach (var (body, radius, height) in bodies)
            (body.Radius, body.Height) = (radius, height);
        return hits;
    }

    private static void Touch(Hero hero, UnitRef touched)
    {
        if (
            touched.InWorld() is not ((Hero or Monster or Npc) and { } unit)
            || unit == hero
            || unit.IsForceHidden()
            || unit.isExcludedSearching()
            || IsOutOfReach(hero, unit)
        )
            return;

        if (unit is Hero other)
        {
            if (InInfinityTower)
                return;
            // The first tap targets the hero, and a second tap on the same one opens the menu. The
            // code then goes on to set the target again, so the menu does not replace the choice.
            if (hero.getMainTargetUnit().InWorld() == other && IsApproachable(hero, other))
                RefreshUI.OtherHeroMenu(
                    other.HeroIdx,
                    other.Name,
                    Vector3.Zero,
                    OtherHeroMenu.Pivot.Center,
                    !RealmsAreOpposed() || AreKin(hero, other)
                );
        }
        SetTouchTarget(MyHeroRef, touched);
    }

    private static bool AreKin(Hero hero, Hero other) => hero.GetAllianceType() == other.GetAllianceType();

    /// <summary>
    /// Heroes of different alliances pass only if neither is at peace; the relation and the
    /// distance must fit in either case.
    /// </summary>
    private static bool IsApproachable(Hero hero, Hero other) =>
        (AreKin(hero, other) || !(hero.IsAtPeace || other.IsAtPeace))
        && Target.checkRelation(new UnitRef(other), MyHeroRef)
            is FactionRelationType.FRT_Same
                or FactionRelationType.FRT_Friendly
        && Vector3.Distance(hero.getCenter(), other.getCenter()) <= Config.TargetHeroTouchDist;

    /// <summary>
    /// Without a map row the answer is no, so the last argument of the hero menu is then true for
    /// everyone.
    /// </summary>
    private static bool RealmsAreOpposed() =>
        MapRow is { } map
        && (
            map.DesignatedFaction == (int)FactionGroupType.FGT_PC_3
            || (DesignMapType)map.Type
                is DesignMapType.MT_DeathMatch
                    or DesignMapType.MT_Occupy
                    or DesignMapType.MT_Arena
                    or DesignMapType.MT_GreatBattle
                    or DesignMapType.MT_GuildOccupy
        );

    /// <summary>Auto-play has the first say.</summary>
    private static void Choose(Unit? chooser, Auto.Message_TouchTarget choice)
    {
        // Auto-play has to invoke the callback while message is still running, since the callback
        // is removed right after. If it does, the target is not set here a second time; if there
        // is no auto-play, or it stays silent, the chooser gets the target directly.
        var isTaken = false;
        TargetedCallback = () => isTaken = true;
        AutoPlay?.GetAutoPlay()?.message(choice);
        TargetedCallback = null;
        if (!isTaken)
            chooser?.setMainTargetUnit(choice.Target, choice.ForceTarget, show_log: true);
    }
}
