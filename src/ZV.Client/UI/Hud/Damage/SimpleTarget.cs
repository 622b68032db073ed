/*
 * Ties a health gauge to a unit's tag and lets it follow that tag. SimpleTargetManager calls Init
 * for a new unit, UpdateTarget for a hit and lateUpdate while the gauge is taken. Follow guards
 * the last two and frees the gauge when it cannot be shown. Clear returns it to the free state,
 * with UnitIdx 0 and hidden.
 */
namespace ZV.UI;

/// <summary>The small health gauge over a unit that the hero has hit.</summary>
public sealed class SimpleTarget : Behaviour
{
    private const float DrainedFill = 0.01f;

    private readonly SpriteHPAnimation _hpAnimation = new();
    private Sprite _hpBar = null!;
    private Sprite _hpBar_Ani = null!;
    private UnitRef? _targetUnit;
    private UnitTag? _tagBase;
    /// <summary>
    /// True when the unit had no tag before Init, so that Clear deletes a tag added for this gauge
    /// and leaves one that was there already.
    /// </summary>
    private bool _deleteTag;
    private bool _hide;

    /// <summary>0 while the gauge is free.</summary>
    public int UnitIdx { get; private set; }

    /// <summary>The seconds since the last hit.</summary>
    public float Time { get; private set; }

    /// <summary>
    /// Sets the flag without hiding anything itself; the next Follow acts on it.
    /// </summary>
    public void Active(bool hide) => _hide = hide;

    public void ResetTime() => Time = 0;

    public void Init(UnitRef unitRef)
    {
        if (unitRef.InWorld() is not { } unit)
            return;

        // Must come before the new values are set, while the fields still name the former unit's
        // tag to be deleted.
        Clear();
        (_targetUnit, UnitIdx) = (unitRef, unit.UnitIdx);
        // Has to be asked before AddUnitTag, after which the unit would have a tag in either case.
        _deleteTag = UnitTagManager.Instance.GetUnitTagBase(unit.UnitTagIdx) is null;
        _tagBase = UnitTagManager.Instance.AddUnitTag(unitRef);
        _hpAnimation.Reset();
    }

    public void UpdateTarget(int unitIdx, long currentHp, long maxHp, int damage)
    {
        if (unitIdx != UnitIdx || !Follow())
            return;

        ResetTime();
        this.SetShown(true);
        // Starts from the health before the hit: 700 left after 300 damage starts at 1000, and
        // UpdateHP then works with the current health.
        _hpAnimation.InitHP(_hpBar, _hpBar_Ani, currentHp + damage, maxHp);
    }

    public void lateUpdate(float elapsed_time)
    {
        if (!Follow() || _targetUnit.InWorld() is not { } unit)
            return;
        // A corpse keeps its gauge until the animated bar has drained to 1 percent, so the last
        // hit can be seen running out.
        if (unit.isCorpse() && _hpBar_Ani.FillAmount <= DrainedFill)
        {
            Clear();
            unit.ClearHpAnimation();
            return;
        }
        Time += elapsed_time;
        _hpAnimation.UpdateHP(unit.getHP(), unit.getMaxHP());
    }

    public void Clear()
    {
        if (_deleteTag && _tagBase is not null)
            UnitTagManager.Instance?.DeleteUnitTag(_tagBase.TagIdx);
        (_deleteTag, _tagBase, _targetUnit, UnitIdx, Time) = (false, null, null, 0, 0);
        this.SetShown(false);
    }

    // A gauge that cannot be shown frees itself.
    private bool Follow()
    {
        if (_hide || !Ref.check(_targetUnit) || _tagBase is not { IsVisible: true })
        {
            Clear();
            return false;
        }
        Transform.Position = _tagBase.TagUIPos;
        Transform.LocalPosition += Vector3.UnitY * Config.SimpleTargetBarOffset;
        return true;
    }
}
