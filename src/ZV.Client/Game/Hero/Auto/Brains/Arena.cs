/*
 * Fits the crown rule into BattleBrain's hooks: a crown holder rests unless taunted, and each
 * enable or accepted touch on an enemy makes the hero's position the new patrol centre.
 */
using ZV.UI;

namespace ZV.Auto;

/// <summary>Auto battle in the arena, where whoever holds the crown does not fight.</summary>
public sealed class Arena(Property property) : BattleBrain(property)
{
    protected override bool MayFight => IsEnabled() && (!HeroWorld.HoldsCrown || _isTaunted);

    protected override void OnEnabled() => CampHere();

    protected override void OnEnemyTouched() => CampHere();

    protected override void OnTaunted()
    {
        if (!HeroWorld.HoldsCrown)
            return;

        // _StartTaunt has just allowed SKILL_NORMAL; this overrides it, so a taunted crown holder
        // engages with no skill group allowed until _FinishTaunt restores ALL.
        _property.SkillType = Property.SkillTypeFlag.NONE;
        _property.Owner.InWorld()?.setBattleStance(BattleStance.Normal);
    }

    protected override void OnTauntOver()
    {
        changeState(HighState.Type.Nothing, force: true);
        Controller.ForceStop();
        if (!HeroWorld.HoldsCrown || WorldScreen.Controls is not { } controls)
            return;

        controls.SetEnableJumpButton(false);
        controls.SetEnableSpecialMoveButton(false);
        controls.SetEnableBattleController(false);
        controls.SetActiveAutoButton(false);
    }
}
