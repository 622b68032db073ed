/*
 * Keeps one target and the marks that belong to it. SetTargetUnit informs the HUD, removes the old
 * marks through TurnOff, then has IndicatorOf choose colour and radius for PlaceRing and SetTopFx.
 * update must run regularly: it drops the marks of a corpse, keeps the arrow at the height of the
 * unit tag and hides both marks during a talk. Rings are made once per colour and reused, while
 * the arrow is taken anew for each target and destroyed with it.
 */
using ZV.UI;
using static ZParam3.ZParamData_Ziv;

namespace ZV;

/// <summary>Marks the hero's target with a ring on the ground and an arrow overhead, and tells the HUD of it.</summary>
public sealed class TargetUnitManager
{
    /// <summary>
    /// A unit of radius 2 gets a ring of size 2.5.
    /// </summary>
    private const float RingSizePerRadius = 1.25f;
    private const float Forever = -1;

    private static readonly Dictionary<IndicatorColor, string> _ringNames = new()
    {
        [IndicatorColor.Blue] = Constants.FX_TARGET_FRIENDLY,
        [IndicatorColor.Red] = Constants.FX_TARGET_ENEMY,
        [IndicatorColor.White] = Constants.FX_TARGET_WHITE,
        [IndicatorColor.Yellow] = Constants.FX_TARGET_YELLOW,
    };

    private readonly Dictionary<IndicatorColor, Decal?> _rings = [];
    private UnitRef _target_unit = UnitRef.Null;
    private Decal? _current_targetBottomFx;
    private HeldFX _targetTopFx;

    /// <summary>The target's unit tag was made only to place the arrow.</summary>
    private bool _deleteTag;
    private bool _isHiddenInTalk;

    /// <summary>
    /// The member names are part of the arrow effects' names, which SetTopFx builds as
    /// FX_CM_Indicator_Red and so on, so renaming one changes which effect is asked for.
    /// </summary>
    public enum IndicatorColor
    {
        Blue,
        Red,
        White,
        Yellow,
    }

    /// <summary>
    /// May be called again at any time: colours that have a ring are skipped, and one whose
    /// creation failed is tried anew. New rings stay hidden until PlaceRing shows them.
    /// </summary>
    public void Init()
    {
        foreach (var (color, name) in _ringNames)
        {
            if (_rings.GetValueOrDefault(color) != null || DecalManager.Instance.Create(name) is not { } ring)
                continue;

            ring.SetSize(1);
            ring.SetLifeTime(Forever);
            ring.SetLocalPosition(Vector3.Zero);
            ring.SetShown(false);
            _rings[color] = ring;
        }
    }

    public void Clear()
    {
        foreach (var ring in _rings.Values.Where(ring => ring != null))
            DecalManager.Instance.Remove(ring!);
        _rings.Clear();
        _current_targetBottomFx = null;
        _targetTopFx.Destroy();
    }

    public void Destroy() => Clear();

    public UnitRef GetTarget() => _target_unit;

    public void SetTargetUnit(UnitRef? target)
    {
        var hero = MyHeroRef;
        var panel = WorldScreen.Widget<WigTargetInfo>();
        // The HUD is told before the check for an unchanged target, so it hears of every call,
        // also one with the same unit or null.
        if (hero is not null)
        {
            WorldScreen.SkillButtons?.SetTargetLock(hero, target);
            panel?.SetTarget(hero, target);
        }

        // Meant: while there is no hero, a target is marked only where no panel is there to show it.
        var unit = hero is not null || panel is null ? target.Living() : null;
        // The same unit again keeps its marks, which would otherwise be taken down and rebuilt.
        if (unit is not null && unit == _target_unit.InWorld())
            return;

        TurnOff();
        if (unit is null)
            return;

        // Must be set before SetTopFx, which adds the unit tag for _target_unit.
        _target_unit = new UnitRef(unit);
        var (color, radius) = IndicatorOf(unit);
        PlaceRing(unit, color, radius);
        // Normal and elite monsters get the ring only; everything else also gets the arrow.
        if (
            unit is not Monster monster
            || monster.Kind is not (MonsterType.MONSTER_NORMAL or MonsterType.MONSTER_ELITE)
        )
            SetTopFx(unit, color);
    }

    /// <summary>
    /// Has to be called while the unit is still in the world: once it is gone its index reads as
    /// null, matches nothing, and the target stays.
    /// </summary>
    public void CheckDisappearUnit(UnitRef unit)
    {
        if (_target_unit.InWorld() is { } target && target.UnitIdx == unit.InWorld()?.UnitIdx)
            SetTargetUnit(null);
    }

    public void update()
    {
        if (_target_unit.InWorld() is not { } target)
            return;

        if (target.isCorpse())
            TurnOff();
        RaiseTopFx(target);
        HideInTalk();
    }

    public void Show() => SetVisible(true);

    public void Hide() => SetVisible(false);

    /// <summary>
    /// The order of the Hero cases matters: hostility is tested first, so an enemy is red even if a
    /// party member. A monster's radius is multiplied by its scale, so 2 and 1.5 give 3 and a ring
    /// of size 3.75. An unknown kind of unit gets radius 0, hence a ring of size 0.
    /// </summary>
    private static (IndicatorColor Color, float Radius) IndicatorOf(Unit unit)
    {
        switch (unit)
        {
            case Monster monster:
                var row = monster.getMonsterData();
                var ours = row.IsNpc == 1 && Monster.IsOurNPC(new UnitRef(unit));
                return (
                    ours ? IndicatorColor.Yellow : IndicatorColor.Red,
                    row.Radius.Unscaled() * row.Scale.Unscaled()
                );
            case Npc npc:
                var friendly = npc.IsInteractionNpc() && npc.GetNpcData().Relation != (int)RelationType.Enemy;
                return (friendly ? IndicatorColor.Yellow : IndicatorColor.Red, npc.GetNpcData().Radius.Unscaled());
            case Hero when IsEnemy(unit):
                return (IndicatorColor.Red, Config.HeroRadius);
            case Hero hero:
                return (
                    Me.PartyDataContainer.IsPartyMember(hero.HeroIdx) ? IndicatorColor.Blue : IndicatorColor.White,
                    Config.HeroRadius
                );
            default:
                return (IndicatorColor.Blue, 0);
        }
    }

    private void PlaceRing(Unit target, IndicatorColor color, float radius)
    {
        // A second chance for a ring that is missing. If it still can't be made, the error is
        // logged and SetTargetUnit goes on to the arrow.
        if (_rings.GetValueOrDefault(color) == null)
            Init();
        _current_targetBottomFx = _rings.GetValueOrDefault(color).OrNull();
        if (_current_targetBottomFx is not { } ring)
        {
            Logger.error("타겟FX를 찾을 수 없음 - _SetTargetBottomFX");
            return;
        }

        // The parent comes first, since the local position of zero is meant relative to the
        // target's root.
        ring.SetParent(target.getRootTransform());
        ring.SetSize(radius * RingSizePerRadius);
        ring.SetLocalPosition(Vector3.Zero);
        ring.SetShown(true);
    }

    private void SetTopFx(Unit target, IndicatorColor color)
    {
        _targetTopFx = new(FXHelper.Take($"FX_CM_Indicator_{color}", eFxLodLevel.High, force: true));
        if (_targetTopFx.Playing is not { } arrow)
            return;

        arrow.setParent(target.getRootObject());
        // The arrow's height comes from the unit tag, so a target without one is given one.
        // _deleteTag remembers this for TurnOff, so that a tag which was there before is left
        // alone.
        _deleteTag = UnitWorld.Tags is { } tags && tags.GetUnitTagBase(target.UnitTagIdx) is null;
        if (_deleteTag)
            UnitWorld.Tags?.AddUnitTag(_target_unit);
        RaiseTopFx(target);
    }

    private void RaiseTopFx(Unit target)
    {
        if (UnitWorld.Tags?.GetUnitTagBase(target.UnitTagIdx) is { } tag)
            _targetTopFx.Playing?.setOffset(Vector3.Up * tag.OffsetY);
    }

    // During a talk the camera is so near that only a piece of the arrow would show, at the picture's edge.
    private void HideInTalk()
    {
        var isTalking = Hud.IsTalking;
        // Hides the marks in each update of a talk, which also covers a target chosen during it,
        // and shows them once when it ends. Outside talks nothing is touched, so a call to Hide
        // keeps its effect.
        if (isTalking || _isHiddenInTalk)
            SetVisible(!isTalking);
        _isHiddenInTalk = isTalking;
    }

    private void SetVisible(bool visible)
    {
        _current_targetBottomFx.OrNull()?.SetShown(visible);
        _targetTopFx.Playing?.SetShown(visible);
    }

    private void TurnOff()
    {
        Hide();
        _current_targetBottomFx.OrNull()?.SetParent(null);
        _current_targetBottomFx = null;
        // Needs both _deleteTag and _target_unit, so it must run before they are reset. The tag
        // stays if SimpleTargetManager has the same unit as a target; with no UI at all the
        // comparison with true fails and the tag is deleted.
        if (_deleteTag && _target_unit.InWorld() is { } old && Ui?.SimpleTargetManager?.HasTarget(old.UnitIdx) != true)
            UnitWorld.Tags?.DeleteUnitTag(old.UnitTagIdx);
        _deleteTag = false;
        _targetTopFx.Destroy();
        _target_unit = UnitRef.Null;
    }
}
