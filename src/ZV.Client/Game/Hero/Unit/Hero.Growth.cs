namespace ZV;

// Experience and battle power.
public sealed partial class Hero
{
    private int _exp;
    private long _beyond_exp;
    private short _originalLevel;

    /// <summary>How many levels the hero stands above the last ordinary one.</summary>
    private int BeyondLevel => getLevel() - Logic.Heroes.TopOrdinaryLevel;

    public int getExp() => _exp;

    public void setExp(int exp) => _exp = exp;

    public long getBeyondExp() => _beyond_exp;

    public void setBeyondExp(long exp) => _beyond_exp = exp;

    /// <summary>The level outside a mode that caps it.</summary>
    public short GetOriginalLevel() => _originalLevel;

    public void SetOriginalLevel(short level) => _originalLevel = level;

    public int getStartExp() => Logic.Heroes.GetHeroExp(getLevel() - 1);

    public int getEndExp() => Logic.Heroes.GetHeroExp(getLevel());

    public long getStartBeyondExp() => BeyondLevel < 1 ? 0 : BeyondExpAfter(BeyondLevel - 1);

    public long getEndBeyondExp() => BeyondExpAfter(BeyondLevel);

    /// <param name="initStat">The stat kept over a reconnection, if any.</param>
    public void InitBattlePowerStat(UnitStat? initStat = null) =>
        _StatForBattlePower ??= initStat ?? CreateBattlePowerStat();

    public UnitStat? GetStatForBattlePower() => _StatForBattlePower;

    public long GetPrvBattlePower() => _StatForBattlePower?.GetPrvBattlePower() ?? 0;

    public long GetBattlePower() => _StatForBattlePower?.getStat(STAT_BattlePower) ?? 0;

    /// <summary>
    /// The battle power that the server last sent; offline, where none is sent, the client's own figure.
    /// </summary>
    public long GetBattlePowerSync() =>
        Main.PlayWithoutServer && _StatForBattlePower is not null ? GetBattlePower() : _stat.getStat(STAT_BattlePower);

    private static long BeyondExpAfter(int beyondLevel) =>
        Logic.Heroes.GetHeroBeyondExp(beyondLevel) is > 0 and var total ? total : Logic.Heroes.NoExp;

    private UnitStat CreateBattlePowerStat()
    {
        var stat = new UnitStat();
        stat.setup(getLevel(), (_ID_BaseStat)(Design.GetData_Hero(ZParamID)?.BaseStatID ?? 0), with_calc: false);
        stat.setBattlePowerCallback(() =>
        {
            BattlePower.CalculateBattlePower(stat, MySkills, MyHeroData.EquippedItemList);
            Logic.RefreshUI.MainHeroBattlePower();
        });
        return stat;
    }
}
