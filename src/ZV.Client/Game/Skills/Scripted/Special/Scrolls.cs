namespace ZV.Skill;

/// <summary>The reading of a scroll from the bag.</summary>
public abstract class ScrollCast(UnitRef caster, CastingInfo casting_info, Property property)
    : TravelCast(caster, casting_info, property)
{
    private bool _isCompleCasting;

    protected static ItemContainer Bag => Holdings.Bag;

    public override void cast()
    {
        base.cast();
        if (IsMyHero(_caster))
            AutoPlay?.StopAll(false);
    }

    public override void startCasting()
    {
        base.startCasting();
        CancelOnNextSkill();
        if (Caster is not Hero hero || !IsMyHero(_caster))
            return;

        IsPlayers = true;
        Control?.stop();
        hero.setState(UnitState.Type.Skill);
        ShowBar(T_CASTING_READING);
        HeroController.CloseBag();
    }

    public override void finishCasting()
    {
        base.finishCasting();
        if (!IsPlayers || _isCompleCasting)
            return;

        _isCompleCasting = true;
        Completed();
    }

    protected override void _updateCasting(float elapsed_time)
    {
        base._updateCasting(elapsed_time);
        if (IsPlayers && !_is_finished && Caster?.getCurrentSkill()?.isNormalAttackSkill() == true)
            forceFinish();
    }

    protected virtual void Completed() { }

    protected override void Ended()
    {
        if (!_isCompleCasting)
            Bag.ResetUseItemResultCallback();
    }
}

/// <summary>Takes the hero to the reserved map once the server has accepted the scroll. Moving cancels it.</summary>
public sealed class SKILL_Scroll_Return : ScrollCast
{
    public SKILL_Scroll_Return(UnitRef caster, CastingInfo casting_info, Property property)
        : base(caster, casting_info, property) => AllowMovingOn();

    protected override void Completed()
    {
        var destination = (_ID_Map)Me.ReserveMoveMapID;

        // First, because offline the answer comes before the request returns.
        Bag.AddUseItemResultCallback(() =>
        {
            Me.ReserveMoveMapID = 0;
            Logic.Map.prepareChangeTeleport(destination);
        });
        Bag.ExecuteUseItemCallback();
    }
}

/// <summary>Has the server move a stuck hero to safety.</summary>
public sealed class SKILL_Scroll_SafeReturn(UnitRef caster, CastingInfo casting_info, Property property)
    : ScrollCast(caster, casting_info, property)
{
    // The escape has no answer, and an item whose use stays open would hold up all others.
    protected override void Completed() => Bag.ExecuteUseItemResultCallback(use_success: true);

    protected override void Ended()
    {
        base.Ended();
        Logic.Items.Req_SafeEscapeHero();
    }
}
