/*
 * Gives access to the unit's stat set, buff manager and battle stance. HP, speeds and level are
 * read from the stat set on each call, so nothing here needs refreshing when it changes. The
 * stance is changed through setBattleStance, which tells the current state, and fixedUpdate
 * advances its timer.
 */
namespace ZV;

// Stats, buffs and the battle stance.
public partial class Unit
{
    protected UnitStat _stat = new();
    public UnitStat? _StatForBattlePower;

    private Buff.Manager _buff_manager;
    private BattleStance _battle_stance;
    private float _battle_stance_timer;

    public bool IsFighting => _battle_stance == BattleStance.Battle;

    /// <summary>NPCs and traps keep one that was never set up, in which everything reads 0.</summary>
    public UnitStat getStat() => _stat;

    /// <summary>
    /// The object is kept, not copied, so a caller that holds on to it goes on changing this unit's
    /// stats.
    /// </summary>
    public void setStat(UnitStat stat) => _stat = stat;

    public virtual int getLevel() => (int)_stat.getStat(STAT_Level);

    public virtual void setLevel(int level, bool calc)
    {
        // Both sets receive the level, and a missing one is skipped. Without calc only the level
        // is written, and calculate is left to the caller.
        foreach (var stat in (ReadOnlySpan<UnitStat?>)[_stat, _StatForBattlePower])
        {
            stat?.setStat(STAT_Level, level);
            if (calc)
                stat?.calculate();
        }
    }

    public long getHP() => _stat.getStat(STAT_HP);

    /// <summary>
    /// Stores the value as given; the limits are kept by increaseHP and decreaseHP.
    /// </summary>
    public void setHP(long value) => _stat.setStat(STAT_HP, value);

    public long getMaxHP() => _stat.getStat(STAT_MaxHP);

    public void resetHP() => setHP(getMaxHP());

    /// <summary>
    /// Capped at the maximum: 950 of 1000 plus 100 gives 1000.
    /// </summary>
    public void increaseHP(long value) => setHP(Math.Min(getMaxHP(), getHP() + value));

    /// <summary>
    /// Stops at 0: 30 minus 50 gives 0.
    /// </summary>
    public void decreaseHP(long value) => setHP(Math.Max(0, getHP() - value));

    public float getMoveSpeed() => _stat.getStat(STAT_MoveSpeed) * Constants.DIVIDE_VALUE;

    public float getBaseMoveSpeed() => _stat.getStat(STAT_MoveSpeedBase) * Constants.DIVIDE_VALUE;

    /// <summary>
    /// A base speed of 0, as in a stat set that was never set up, gives 1 and avoids dividing by
    /// it. Speed 6 over base 4 gives 1.5.
    /// </summary>
    public float getMoveSpeedRatio() => getBaseMoveSpeed() is > 0 and var baseSpeed ? getMoveSpeed() / baseSpeed : 1;

    /// <summary>
    /// Without a set-up stat set the speed is 1, where the raw stat would read 0.
    /// </summary>
    public float getAttackSpeed() => _stat.IsSetup ? _stat.getStat(STAT_AttackSpeed) * Constants.DIVIDE_VALUE : 1;

    public long getDefence() => _stat.getStat(STAT_Defence);

    public Buff.Manager getBuffManager() => _buff_manager;

    public bool HasBuff(_ID_Buff buff) => _buff_manager.HasBuff(buff);

    public void finishAllBuff() => _buff_manager.deactivateAll();

    public void finishAllBuffBySituation(Buff.DeactivateStuation situation) =>
        _buff_manager.deactivateAllBySituation(situation);

    public BattleStance getBattleStance() => _battle_stance;

    /// <summary>Seconds since the battle stance was last asked for.</summary>
    public float getBattleStanceTimer() => _battle_stance_timer;

    /// <returns>Whether the current state was told of a change.</returns>
    public virtual bool setBattleStance(BattleStance stance, bool force = false)
    {
        var changes = force || stance != _battle_stance;
        if (changes)
        {
            _battle_stance = stance;
            // Sent after the field is set, so a state that asks for the stance sees the new one.
            getCurrentState().message(UnitState.Message.ChangedStance, stance);
        }
        // Restarts even when the stance was Battle already, so each further hit sets the count
        // back to 0.
        if (IsFighting)
            _battle_stance_timer = 0;
        return changes;
    }

    public void _updateBattleStanceTimer(float elapsed_time)
    {
        if (IsFighting)
            _battle_stance_timer += elapsed_time;
    }

    public virtual void beHit(bool critical)
    {
        // The stance comes first, so the state handles the hit as a unit in battle.
        setBattleStance(BattleStance.Battle);
        getCurrentState().message(UnitState.Message.Hit, critical);
        _meshRender.StartMaterialFx(eMaterialEffectType.Hit, 0, null);
    }
}
