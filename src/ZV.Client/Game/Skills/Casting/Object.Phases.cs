/*
 * Drives a skill through its start, loop and end phases. StartFirstPhase picks the opening by
 * skill type, and UpdatePhase then passes the elapsed time to the matching update method, which
 * moves _state on when an animation or a time limit runs out. Most changes of phase go through
 * Enter, which sets the state and lets TryPlay start the phase's animation and note its name in
 * _cur_ani_name. isMotionFinished reads that state and name to tell whether the caster's body is
 * free.
 */
using static ZParam3.ZParamData_Ziv;

namespace ZV.Skill;

// The start, loop and end phases of each skill type, and their animations.
public partial class Object
{
    protected const int StartAni = 0;
    protected const int LoopAni = 1;
    protected const int EndAni = 2;

    /// <summary>The gaps within which a normal attack does not step forward.</summary>
    private const float HeroReach = 0.6f;
    private const float MonsterReach = 1.1f;

    protected State _state;
    /// <summary>
    /// The last animation started. A phase without one leaves the name unchanged, so IsAniFinished
    /// goes on asking about the earlier animation.
    /// </summary>
    protected string _cur_ani_name = "";
    /// <summary>
    /// One clock for casting, charging and channelling. It runs from the start phase on, so the
    /// start animation counts towards the time.
    /// </summary>
    protected float _casting_time;
    /// <summary>
    /// Time saved up towards the next channel tick.
    /// </summary>
    protected float _channeling_interval;
    protected bool _max_charged;

    public enum State
    {
        None,
        Instant_Start,
        Instant_Loop,
        Instant_End,
        Casting_Start,
        Casting_Loop,
        Casting_End,
        Charge_Start,
        Charge_Loop,
        Charge_End,
        Channeling_Start,
        Channeling_Loop,
        Channeling_End,
    }

    /// <summary>
    /// False without a caster, so a phase that waits for its animation does not move on then.
    /// </summary>
    protected bool IsAniFinished => Caster?.isAnimationFinished(_cur_ani_name) == true;
    protected float AttackSpeed => Caster?.getAttackSpeed() ?? 1;

    /// <summary>
    /// _max_charged stays set after the release, so the state test is what turns this off once
    /// Charge_End is entered.
    /// </summary>
    public bool IsFullyCharged => _state != State.Charge_End && _max_charged;

    public State getState() => _state;

    /// <summary>The time spent so far; of a channel, the time left.</summary>
    public float getCastingTime() =>
        Property.getSkillType() == SkillType.ST_Channeling ? Property.ChannelingTime - _casting_time : _casting_time;

    public bool isFinishedCasting() => _state is State.Casting_End or State.Charge_End or State.Channeling_End;

    public virtual void startInstant()
    {
        if (_state == State.Instant_Start)
            return;

        _state = State.Instant_Start;
        if (TryPlay(StartAni, speed: AttackSpeed))
            return;

        // With no start animation to wait for, effect 0 starts straight from here.
        startEffect(0);

        // Without an animation, it leaves the caster's body to the current skill.
        _is_motion_finished = true;
    }

    public virtual void finishInstant() => Enter(State.Instant_End, LoopAni);

    public virtual void startCasting() => Enter(State.Casting_Start, StartAni);

    public virtual void loopCasting() => Enter(State.Casting_Loop, LoopAni, loop: true);

    public virtual void finishCasting() => Enter(State.Casting_End, EndAni);

    public virtual void startCharge() => Enter(State.Charge_Start, StartAni);

    public virtual void loopCharge() => Enter(State.Charge_Loop, LoopAni, loop: true);

    /// <summary>A charge never ends by itself: this is the player letting go.</summary>
    public virtual void finishCharge() => Enter(State.Charge_End, EndAni);

    public virtual void maxCharged() => _max_charged = true;

    public virtual void startChanneling() => Enter(State.Channeling_Start, StartAni);

    public virtual void loopChanneling() => Enter(State.Channeling_Loop, LoopAni, loop: true);

    public virtual void finishChanneling() => Enter(State.Channeling_End, EndAni);

    public virtual void startCustom() { }

    public virtual bool isMotionFinished()
    {
        if (Caster is null || _is_finished || _is_motion_finished)
            return true;

        var type = Property.getSkillType();
        // Losing the caster's body is remembered: the answer stays true even if this becomes the
        // current skill again.
        if (!IsCurrentSkill || type == SkillType.ST_Item)
        {
            _is_motion_finished = true;
            return true;
        }

        // Types without an arm, such as ST_Custom, count as being in their last phase, so only the
        // animation holds them back.
        var isLastPhase = type switch
        {
            SkillType.ST_Instant => _state == State.Instant_End,
            SkillType.ST_Charge => _state == State.Charge_End,
            SkillType.ST_Channeling => _state == State.Channeling_End,
            SkillType.ST_Casting or SkillType.ST_CastingItem => _state == State.Casting_End,
            _ => true,
        };
        // An empty name means that no animation has been played, so there is nothing to wait for.
        _is_motion_finished = isLastPhase && (_cur_ani_name.Length == 0 || IsAniFinished);
        return _is_motion_finished;
    }

    /// <summary>
    /// The loop animation is played once here, not repeated, so its end leads on to Instant_End. A
    /// skill without one goes there straight from the start phase.
    /// </summary>
    protected virtual void _updateInstant(float elapsed_time)
    {
        if (_state is not (State.Instant_Start or State.Instant_Loop) || !IsAniFinished)
            return;

        // Another skill has the body now; this one only waits for its chained effects.
        if (_is_motion_finished)
            _state = State.Instant_End;
        else if (_state == State.Instant_Start && TryPlay(LoopAni))
            _state = State.Instant_Loop;
        else
            Enter(State.Instant_End, EndAni);
    }

    protected virtual void _updateCasting(float elapsed_time)
    {
        if (Caster is null)
            return;
        if (_state == State.Casting_Start && IsAniFinished)
            loopCasting();
        if (_state == State.Casting_End)
            return;

        // A CastingTime of 0 ends the cast on the first update, whether or not the start animation
        // is over.
        _casting_time += elapsed_time;
        if (_casting_time >= Property.CastingTime)
            finishCasting();
    }

    protected virtual void _updateCharge(float elapsed_time)
    {
        if (Caster is null)
            return;
        if (_state == State.Charge_Start && IsAniFinished)
            loopCharge();
        if (_state == State.Charge_End)
            return;

        _casting_time += elapsed_time;
        if (_casting_time <= Property.MaxChargeTime)
            return;

        // The clock is held at the limit: with a maximum of 2, 1.9 plus 0.2 gives 2.1 and goes
        // back to 2. The next update passes the limit again, so only _max_charged keeps maxCharged
        // from being called anew, and an override has to set it.
        _casting_time = Property.MaxChargeTime;
        if (!_max_charged)
            maxCharged();
    }

    protected virtual void _updateChanneling(float elapsed_time)
    {
        if (Caster is null)
            return;
        if (_state == State.Channeling_Start && IsAniFinished)
            loopChanneling();
        if (_state == State.Channeling_End)
            return;

        // The update that ends the channel still goes on to the ticks below, so one due at the
        // very end is not lost. With short updates, a channel of 2 with an interval of 0.5 ticks
        // five times: at the start, then at 0.5, 1, 1.5 and 2.
        _casting_time += elapsed_time;
        if (_casting_time >= Property.ChannelingTime)
            finishChanneling();

        var interval = Property.ChannelingInterval;
        // An interval of 0 would never use up the saved time and the loop below would not end, so
        // such a channel has no ticks.
        if (interval <= 0)
            return;

        _channeling_interval += elapsed_time;
        // A long update pays all the ticks it owes: 1.2 saved with an interval of 0.5 gives two
        // and leaves 0.2.
        while (_channeling_interval >= interval)
        {
            _channeling_interval -= interval;
            _channelingInterval();
        }
    }

    protected virtual void _updateCustom(float elapsed_time) { }

    protected virtual void _channelingInterval() => startEffect(0);

    protected virtual string _getAniName() => Property.getRandomAniData()?.AniName ?? "";

    /// <summary>
    /// Empty when the skill has no animation at that index, which TryPlay takes as nothing to play.
    /// </summary>
    protected virtual string _getAniName(int index) => Property.getAniData(index)?.AniName ?? "";

    /// <summary>
    /// TryPlay stores the returned name for IsAniFinished, so an override that plays another
    /// animation must return that one's name.
    /// </summary>
    protected virtual string _playAni(int index, string ani_name, bool loop, float speed)
    {
        if (Caster is not { } unit)
            return "";

        var ani = Property.getAniData(index);
        unit.playAni(ani_name, loop, speed, force: true, no_blend: ani?.NoBlend == true);
        // The animation is already playing at this point; these tests only leave out the movement
        // of the body that goes with it.
        if (ani is not { AniMoveFileName.Length: > 0 } || _disabled_ani_move || IsAttackingInReach(unit))
            return ani_name;

        if (AniMoveDataHolder.Exists && AniMoveDataHolder.Instance.get(ani.AniMoveFileName) is { } move)
            unit.aniMove(move, speed, with_collision: !ani.NoAniMoveCollision);
        return ani_name;
    }

    /// <summary>Plays the skill's animation of that index, if it has one.</summary>
    protected bool TryPlay(int index, bool loop = false, float speed = 1)
    {
        var name = _getAniName(index);
        if (name.Length == 0)
            return false;

        _cur_ani_name = _playAni(index, name, loop, speed);
        return true;
    }

    /// <summary>
    /// Entering the current state again does nothing, so a repeated call does not restart the
    /// animation.
    /// </summary>
    protected void Enter(State state, int ani, bool loop = false, float speed = 1)
    {
        if (_state == state)
            return;

        _state = state;
        // The state has changed even if there is nothing to play. An instant skill without an end
        // animation keeps the name of the one that just finished, so its motion can count as
        // finished at once.
        TryPlay(ani, loop, speed);
    }

    private bool IsAttackingInReach(Unit unit)
    {
        if (!isNormalAttackSkill() || unit.getMainTargetUnit().InWorld() is not { } target)
            return false;

        // Radii of 0.5 and 0.4 against a monster give 0.5 + 0.4 + 1.1 = 2, which is compared as 4
        // with the squared distance to avoid a square root.
        var reach = unit.getRadius() + target.getRadius() + (target is Hero ? HeroReach : MonsterReach);
        return Vector3.DistanceSquared(unit.getPosition2D(), target.getPosition2D()) <= reach * reach;
    }

    private void StartFirstPhase()
    {
        switch (Property.getSkillType())
        {
            case SkillType.ST_Instant:
                startInstant();
                break;
            case SkillType.ST_Charge:
                startCharge();
                break;
            case SkillType.ST_Channeling:
                // The first tick comes at once.
                _channeling_interval = Property.ChannelingInterval;
                startChanneling();
                break;
            case SkillType.ST_Casting or SkillType.ST_CastingItem:
                startCasting();
                break;
            // These types have no later phase: the effect starts and forceFinish follows in the
            // same call.
            case SkillType.ST_Passive or SkillType.ST_EventBuff:
                startPassiveEffect();
                forceFinish();
                break;
            case SkillType.ST_Item:
                startEffect(0);
                forceFinish();
                break;
            case SkillType.ST_Custom:
                startCustom();
                break;
        }
    }

    /// <summary>
    /// Types that finish within StartFirstPhase have no case here, as nothing is left to update.
    /// </summary>
    private void UpdatePhase(float elapsed)
    {
        switch (Property.getSkillType())
        {
            case SkillType.ST_Instant:
                _updateInstant(elapsed);
                break;
            case SkillType.ST_Charge:
                _updateCharge(elapsed);
                break;
            case SkillType.ST_Channeling:
                _updateChanneling(elapsed);
                break;
            case SkillType.ST_Casting or SkillType.ST_CastingItem:
                _updateCasting(elapsed);
                break;
            case SkillType.ST_Custom:
                _updateCustom(elapsed);
                break;
        }
    }
}
