/*
 * Turns a target's encircle formation into a place to stand, and passes casts and moves on to the
 * low states through data reserved in Property. The ticket and the formation that issued it are
 * kept as a pair: TakePlace replaces both, PlaceBy reads the position and FreePlace gives the
 * ticket back. A derived state asks _needNewTicketing, takes a place, then calls RefreshPlace
 * before MoveTo.
 */
namespace ZV.AI;

/// <summary>A fight in which the monster keeps a place around its target.</summary>
public abstract class EncirclingState() : HighState(Type.Engage)
{
    protected float _move_timer;
    protected float _attack_timer;

    private EncircleFormation.Ticket? _ticket;
    private EncircleFormation? _formation;

    protected bool IsFreeToMove => Step is LowState.Type.Idle or LowState.Type.Move;

    protected float RadiiWith(Unit target) => Owner.getRadius() + target.getRadius();

    protected void RestartAttackTimer() => _attack_timer = Property.Vary(Property.AttackDelay);

    protected void Cast(Property.SkillData? skill, bool force = false)
    {
        if (skill is null)
            return;

        // The skill is reserved before the change, because this change goes through the table's
        // Change and not its Reserve.
        Property.ReservedData_Skill = new(skill);
        changeStateImmediately(LowState.Type.Attack, force);
    }

    /// <param name="gap">The widest gap between the two units that still counts as being in place.</param>
    protected bool _needNewTicketing(Unit target, float gap)
    {
        // The gap runs from edge to edge, so a gap of 2 with radii 0.5 and 1 allows an offset of
        // 3.5.
        if (OffsetTo(target).Length() > gap + RadiiWith(target))
            return true;
        if (target.getEncircleFormation() is not { } formation)
            return false;

        // Being in reach is not enough: a yielded or second-layer ticket, another formation, or
        // standing more than its own radius off the place also calls for a new one.
        return _ticket is null
            || formation != _formation
            || _ticket.YieldFlag
            || _ticket.isLayer2()
            || Property.RefreshLocateFlag
            || Vector3.Distance(_ticket.Position, Owner.getPosition()) > Owner.getRadius();
    }

    /// <summary>Gives up the place held and takes the best there is now.</summary>
    protected void TakePlace(Unit target, float gap)
    {
        var relocating = Property.RefreshLocateFlag;
        // The handle has to be read before FreePlace clears the ticket.
        var except = relocating && _ticket is not null ? _ticket.Handle : EncircleFormation.Handle.None;
        var minNext = relocating ? Property.MinRelocatePoint : 0;
        FreePlace();

        _formation = target.getEncircleFormation();
        var (self, weight) = (Property.Owner, Property.Weight);
        // Melee tries the first layer, then stealing, then the second layer, each only when the
        // one before gave null.
        _ticket = Property.ThisEncircleType switch
        {
            Property.EncircleType.Range => _formation?.getTicket_R(self, weight, gap, except, minNext),
            Property.EncircleType.Melee => _formation?.getTicket_1(self, weight, gap, except, minNext)
                ?? _formation?.stealTicket(self, weight, Owner.getRadius())
                ?? _formation?.getTicket_2(self, weight, gap, except, minNext),
            _ => null,
        };
    }

    protected void FreePlace()
    {
        // A ticket that now names another owner is only forgotten, so that unit keeps the place.
        if (_ticket is not null && Property.Owner.Equals(_ticket.Owner))
            _ticket.free();
        _ticket = null;
    }

    /// <summary>
    /// Where the monster should stand. Only heroes have a formation; anything else it goes straight for.
    /// </summary>
    protected Vector3? PlaceBy(Unit target, float gap)
    {
        if (target.getEncircleFormation() is not null || Property.ThisEncircleType == Property.EncircleType.None)
            return _ticket?.Position;

        var offset = OffsetTo(target);
        var reach = gap + RadiiWith(target);
        // With a reach of 3 and a target 10 away, the point lies 7 ahead; within reach, null means
        // stay.
        return offset.Length() > reach ? target.getPosition() - offset.Normalized * reach : null;
    }

    protected void RefreshPlace()
    {
        _move_timer = Constants.AI_REFRESH_ENGAGE_POSITION_INTERVAL;
        Property.RefreshLocateFlag = false;
        if (_ticket is not null)
            _formation?.refreshTicket(_ticket, Property.Owner);
    }

    protected void MoveTo(Vector3 point)
    {
        Property.ReservedData_Move = new() { MovePoint = point, AlwaysRotateToTarget = true };
        changeState(LowState.Type.Move, force: true);
    }
}
