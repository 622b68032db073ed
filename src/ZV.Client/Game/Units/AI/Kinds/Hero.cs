/*
 * Runs a hero, the player's own included, through search, battle and corpse states, which _setup
 * registers while the base constructor is still running. SetSkillPropertyContainer supplies the
 * skills; StartAI then reserves Search and sets Enable. Each update ticks Property, honours a
 * deferred stop and checks for death, and runs the state table only if the unit lives and Enable
 * is set.
 */
namespace ZV.AI;

/// <summary>The opponent of a single-player deathmatch: it fights with a hero's own skills.</summary>
public sealed class Hero(Property property) : Object(property, Property.ControlType.Self)
{
    /// <summary>
    /// Set by StopAI(false) and cleared in update once the unit is idle or moving, so that a skill
    /// in progress can end first.
    /// </summary>
    private bool _reserved_stpo_ai;

    public bool Enable { get; set; }

    public void SetSkillPropertyContainer(
        _ID_Hero heroID,
        List<Shared.SkillData> skillDataList,
        List<int> skillQuickSlotList
    )
    {
        var skills = Property.SkillPropertyContainer = Skill.PropertyContainer.Create(
            heroID,
            skillDataList,
            skillQuickSlotList
        );
        foreach (var skill in skills.getAllProperties())
            Property.AddHeroSkill(Property.SkillData.FromHeroSkill(skill));
        if (IsMyHero(Owner))
            return;

        // Only hits by this unit charge its skills: the filter compares the caster's index with
        // this one, and a caster that is no longer in the world matches nothing.
        var unitIdx = Owner.UnitIdx;
        MessageCenter.Instance.Add<Message_HeroSkill_Hit>(
            (_, hit) => skills.ChargeByHit(hit.SkillID),
            (_, hit) => hit.Caster.InWorld()?.UnitIdx == unitIdx
        );
    }

    public void StartAI()
    {
        changeState(HighState.Type.Search);
        Enable = true;
    }

    /// <param name="force">Freezes it at once, instead of letting it finish what it is doing.</param>
    public void StopAI(bool force)
    {
        if (force)
            Enable = false;
        else
            _reserved_stpo_ai = true;
    }

    public override void update(float elapsed_time)
    {
        if (!Ref.check(Property.Owner))
            return;

        // Runs even while the AI is disabled, unlike the state table below.
        Property.update(elapsed_time);
        if (_reserved_stpo_ai && Owner.getStateType() is UnitState.Type.Idle or UnitState.Type.Move)
        {
            _reserved_stpo_ai = Enable = false;
            Owner.setState(UnitState.Type.Idle);
            Owner.getMoveAgent()?.stop();
        }

        if (Owner.isCorpse())
        {
            DropTargetAndChangeTo(HighState.Type.Corpse);
        }
        else if (Enable)
        {
            base.update(elapsed_time);
            if (Property.TargetUnit.Living() is null)
                changeState(HighState.Type.Search);
        }
    }

    public override void message(Message msg_data)
    {
        if (msg_data is Message_Hit hit)
            AnnounceHit(hit);
    }

    protected override void _setup()
    {
        Add(new HighState_H_Search(), new LowState_Idle(), new LowState_Animation());
        Add(
            new HighState_Battle(),
            new LowState_Idle(),
            new LowState_H_Move(),
            new LowState_H_Dash(),
            new LowState_H_SpecialMove(),
            new LowState_H_Attack()
        );
        Add(new HighState_Corpse());
        changeState(HighState.Type.Search, force: true);
    }
}
