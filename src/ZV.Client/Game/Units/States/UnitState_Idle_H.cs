/*
 * Plays a standing hero's animations, on foot or mounted. enter either starts the idle loop or,
 * given the stance in which a run or jump began, lets Settle play the landing and stance change
 * first. Messages interrupt the loop and may set _state, and update goes back to None when a
 * fidget, flinch or stance change is over. The look at the camera stops for fidgets, hits and the
 * battle stance, and on leaving.
 */
using static ZV.Constants;

namespace ZV;

/// <summary>A hero stands: it lands, changes stance, flinches, fidgets and looks at the camera.</summary>
public sealed class UnitState_Idle_H(UnitRef owner) : HeroState(owner, Type.Idle)
{
    private const string CostumePreviewAnimation = "DevCostumeSpacialAni";

    private Ticker _special_ani_timer;
    private float _changed_stance_timer;
    private State _state;

    private enum State
    {
        None,
        Special,
        Hit,
        ChangeStance,
        Grabbed,
    }

    private string IdleName => AnimationFor(UNIT_IDLE_ANI_NAME, UNIT_BATTLE_IDLE_ANI_NAME);

    public override void enter(Type prev_state_type, UnitStateData? state_data, object[]? prev_state_data)
    {
        TakeReservedMount();
        // Only a state that hands over a stance gets here, and then the caller's NoBlend has no
        // effect.
        if (prev_state_data is [BattleStance startedIn, ..])
        {
            Settle(startedIn, landing: prev_state_type == Type.Jump);
            return;
        }

        PlayIdle(noBlend: state_data is UnitStateData_Idle { NoBlend: true });
        if (!Owner.IsFighting)
            LookAround(true);
    }

    public override void update(float elapsed_time)
    {
        switch (_state)
        {
            // On foot TryFidget rolls a second time: at a SpecialIdlePercent of 50, a rider passes
            // about 50 times in 100 and a hero on foot 25.
            case State.None
                when !Owner.IsFighting && _special_ani_timer.Ticks(elapsed_time, Config.SpecialIdleCheckTime):
                if (RollSpecialIdle() && TryFidget())
                {
                    LookAround(false);
                    _state = State.Special;
                }
                break;
            case State.Special or State.Hit when Owner.isAnimationFinished():
                if (_state == State.Special)
                    LookAround(true);
                (_special_ani_timer, _state) = (default, State.None);
                PlayIdle();
                break;
            // A clip time of 0.8 in steps of 0.3 goes 0.5, 0.2, -0.1 and ends at the third update.
            // Until then hits are ignored, so they can't cut the change short.
            case State.ChangeStance when (_changed_stance_timer -= elapsed_time) <= 0:
                _state = State.None;
                break;
        }
    }

    public override void message(Message msg, params object?[]? args)
    {
        switch (msg)
        {
            case Message.Hit when _state != State.ChangeStance:
                Owner.playAni(IsRiding ? IdleName : HIT_ANI_NAME);
                if (!IsRiding)
                    _state = State.Hit;
                LookAround(false);
                break;
            case Message.ChangedStance when args is [BattleStance stance]:
                ChangeStance(stance);
                break;
            // No case in update ends this state; leave does, or a message that sets another.
            case Message.Grabbed:
                _state = State.Grabbed;
                Owner.playAni(HIT_ANI_NAME, force: true);
                break;
            case Message.Ride or Message.RideOff:
                PlayIdle(noBlend: true);
                break;
            case Message.Dev_CostumeAniPlay:
                Owner.playAni(CostumePreviewAnimation, no_blend: true);
                QueueIdle();
                break;
        }
    }

    public override void leave()
    {
        (_special_ani_timer, _state) = (default, State.None);
        LookAround(false);
    }

    /// <summary>
    /// Takes the stance being left, not the new one: Battle gives the change from battle to normal.
    /// </summary>
    private static string StanceChangeAnimation(BattleStance stance) =>
        stance == BattleStance.Battle ? HERO_BATTLE_TO_NORMAL_ANI_NAME : HERO_NORMAL_TO_BATTLE_ANI_NAME;

    /// <summary>Comes to rest after a run or jump, changing stance on the way if it began in the other.</summary>
    private void Settle(BattleStance startedIn, bool landing)
    {
        var changed = startedIn != Owner.getBattleStance();
        // A rider shows no stance change, and a hero that ran and kept its stance has none to
        // show, so both go straight to idle.
        if (changed ? IsRiding : !landing)
        {
            PlayIdle();
            if (!changed)
                LookAround(true);
            return;
        }

        if (landing)
        {
            // Landing uses the stance of the take-off. A jump begun in Normal that ends in Battle
            // plays the normal landing, the change to battle, then the queued idle.
            Owner.playAni(
                AnimationFor(HERO_JUMP_END_ANI_NAME, HERO_BATTLE_JUMP_END_ANI_NAME, startedIn),
                ani_finished_callback: changed ? null : LookAroundAtEase
            );
            if (changed)
                Owner.nextAni(StanceChangeAnimation(startedIn), callback: LookAroundAtEase);
        }
        else
        {
            Owner.playAni(StanceChangeAnimation(startedIn), ani_finished_callback: LookAroundAtEase);
        }
        QueueIdle();
    }

    private void ChangeStance(BattleStance stance)
    {
        var toBattle = stance == BattleStance.Battle;
        if (IsRiding)
        {
            PlayIdle();
        }
        else if (Hero.GetRideMode() == RideMode.Off)
        {
            var change = StanceChangeAnimation(toBattle ? BattleStance.Normal : BattleStance.Battle);
            Owner.playAni(change, ani_finished_callback: toBattle ? null : () => LookAround(true));
            QueueIdle();
            _changed_stance_timer = Owner.getAniTime(change);
        }
        if (toBattle)
            LookAround(false);
        _state = State.ChangeStance;
    }

    private bool TryFidget()
    {
        if (!IsRiding)
            return Hero.GetRideMode() == RideMode.Off
                && RollSpecialIdle()
                && TryPlay(Config.SpecialIdleAniNames.Random());
        if (Hero.GetRideObject() is not { } mount)
            return false;

        var name = mount.GetResourceName() + Config.SpecialRideIdleAniNames;
        if (!TryPlay(name))
            return false;

        // Hero and mount play the clip of the same name together; if the hero's model lacks it,
        // neither starts.
        mount.SetAnimation(name, false);
        return true;
    }

    private void PlayIdle(bool noBlend = false) => Owner.playAni(IdleName, loop: true, no_blend: noBlend);

    private void QueueIdle() => Owner.nextAni(IdleName, loop: true);

    /// <summary>
    /// Reads IsFighting when the animation ends, not when it was queued, so a fight begun meanwhile
    /// keeps the look off.
    /// </summary>
    private void LookAroundAtEase() => LookAround(!Owner.IsFighting);

    private void LookAround(bool on)
    {
        if (on)
            Owner.getBoneEffector()?.startCameraLookupFollow();
        else
            Owner.getBoneEffector()?.stopCameraLookupFollow();
    }
}
