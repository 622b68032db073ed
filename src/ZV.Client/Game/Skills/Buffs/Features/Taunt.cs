namespace ZV.Buff.Feature;

/// <summary>
/// The unit must attack the caster. The player's hero does so by auto play, with the controls taken away.
/// </summary>
public sealed class Taunt(Origin origin) : Base(origin)
{
    private bool _prevAutoBattle;
    private bool _isTaunted;

    /// <summary>Sets the player's auto play on the taunter.</summary>
    internal static void Provoke(UnitRef taunter) =>
        AutoPlay?.GetAutoPlay()?.message(new Auto.Message_StartTaunt { Target = taunter });

    public override void enable()
    {
        if (_caster.InWorld() is not { } taunter || Owner is not { } unit)
            return;

        if (IsMyHero(_owner))
            TakeOver(unit);
        else if (unit is Monster && IsLocal)
            Logic.WorldSync.receivedMonsterTargetChanged(unit.getHandle(), taunter.getHandle());
    }

    public override void enable(Vector3 position, List<float> values) => enable();

    public override void disable()
    {
        if (IsMyHero(_owner))
        {
            if (!_isTaunted)
                return;

            HandBack();
        }
        else if (Owner is Monster monster && IsLocal)
        {
            Logic.WorldSync.receivedMonsterStateChanged(monster.getHandle(), Shared.UnitAIState.Patrol);
        }
        Release();
    }

    private void TakeOver(Unit hero)
    {
        // A refresh finds auto battle on only because of the taunt itself.
        if (!_isTaunted)
            _prevAutoBattle = AutoPlay?.IsActiveBattleButton == true;
        _isTaunted = true;
        EnableControls(false, evasion: false);
        hero.setBattleStance(BattleStance.Battle);
        AutoPlay?.EnableBattle();
        Provoke(_caster);
    }

    private void HandBack()
    {
        _isTaunted = false;
        EnableControls(true, evasion: true);
        AutoPlay?.GetAutoPlay()?.message(new Auto.Message_FinishTaunt());
        if (!_prevAutoBattle)
            AutoPlay?.DisableBattle();
    }
}
