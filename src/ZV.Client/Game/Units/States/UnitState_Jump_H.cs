/*
 * Picks a jump's start and loop animations by the state before it: standing, running, or none if
 * the hero is already in the air. It keeps the stance of the take-off and hands it to the next
 * state, where UnitState_Idle_H compares it with the present one to choose the landing.
 */
using static ZV.Constants;

namespace ZV;

/// <summary>A hero is in the air. It hands on the stance it jumped in.</summary>
public sealed class UnitState_Jump_H(UnitRef owner) : HeroState(owner, Type.Jump)
{
    private BattleStance _last_stance;

    /// <summary>
    /// Null for the player's own hero, so a run jump is marked and looked up only on other heroes.
    /// </summary>
    private MoveAgent? RemoteAgent => Here is not null && !IsMyHero(Owner) ? Owner.getMoveAgent() : null;

    public override void enter(Type prev_state_type, UnitStateData? state_data, object[]? prev_state_data)
    {
        if (prev_state_type is Type.Idle or Type.Research or Type.Emotion)
        {
            JumpFromStand();
            _last_stance = Owner.getBattleStance();
        }
        else if (prev_state_data is [BattleStance ranIn, bool stillInAir])
        {
            // When still in the air, only the stance is taken over and no new animation starts.
            _last_stance = ranIn;
            if (!stillInAir)
                JumpFromRun();
        }
    }

    public override object[] getExtraData() => [_last_stance];

    private void JumpFromStand()
    {
        if (RemoteAgent?.isRemoteRunJumping() == true)
            PlayRunningJump(noBlend: true);
        else
            Play(
                AnimationFor(HERO_JUMP_START_ANI_NAME, HERO_BATTLE_JUMP_START_ANI_NAME),
                AnimationFor(HERO_JUMP_LOOP_ANI_NAME, HERO_BATTLE_JUMP_LOOP_ANI_NAME),
                noBlend: true
            );
    }

    private void JumpFromRun()
    {
        // On foot the battle names play; the first of each pair serves only a rider, in its
        // mount's form.
        if (_last_stance == BattleStance.Battle)
        {
            Play(
                AnimationFor(HERO_JUMP_START_ANI_NAME, HERO_BATTLE_RUN_JUMP_START_ANI_NAME, _last_stance),
                AnimationFor(HERO_JUMP_LOOP_ANI_NAME, HERO_BATTLE_RUN_JUMP_LOOP_ANI_NAME, _last_stance),
                noBlend: false
            );
            return;
        }

        PlayRunningJump(noBlend: false);
        RemoteAgent?.StartRemoteRunJumping();
    }

    /// <summary>
    /// Both names are the same, so stance makes no difference, but a rider still gets the mount's
    /// form.
    /// </summary>
    private void PlayRunningJump(bool noBlend) =>
        Play(
            AnimationFor(HERO_RUN_JUMP_START_ANI_NAME, HERO_RUN_JUMP_START_ANI_NAME),
            AnimationFor(HERO_RUN_JUMP_LOOP_ANI_NAME, HERO_RUN_JUMP_LOOP_ANI_NAME),
            noBlend
        );

    private void Play(string start, string loop, bool noBlend)
    {
        Owner.playAni(start, no_blend: noBlend);
        Owner.nextAni(loop, loop: true, no_blend: noBlend);
    }
}
