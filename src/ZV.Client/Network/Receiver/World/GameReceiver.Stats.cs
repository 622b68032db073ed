/*
 * Writes the server's stat values into units and refreshes the screens that show them. Single buff
 * changes and whole lists meet in _overrideStat, which stores the value and then deals with its
 * effects on speed, battle power and interface. SyncStats adds two things for lists: it keeps the
 * maximum health of big-health monsters and tells the party.
 */
using Shared;

namespace ZV.Network;

// Stats as the server has worked them out. Each comes as its new value, never as a difference.
public sealed partial class GameReceiver
{
    public void Send_Buff_Stat_Inc_ToMe(Buff_StatData data) => _overrideStat(MyHeroRef, data.kStatInfo);

    public void Send_Buff_Stat_Dec_ToMe(Buff_StatData data) => _overrideStat(MyHeroRef, data.kStatInfo);

    // The values of other units come with Send_Stat_Sync_ToArea.
    public void Send_Buff_Stat_Inc_ToArea(int unitIdx, Buff_StatData data) { }

    public void Send_Buff_Stat_Dec_ToArea(int unitIdx, Buff_StatData data) { }

    public void Send_Stat_Sync_ToMe(List<StatBase> stats) => SyncStats(MyHeroRef, stats);

    public void Send_Stat_Sync_ToArea(int unitIdx, List<StatBase> stats) => SyncStats(Nearby(unitIdx), stats);

    private static void SyncStats(UnitRef target, List<StatBase> stats)
    {
        if (target.InWorld() is not { } unit)
            return;

        // Such a monster's maximum does not fit the message's 32 bits.
        var keepsMaxHealth = unit is Monster monster && monster.getMonsterData().UseBigSizeHP == 1;
        foreach (var stat in stats)
        {
            if (!keepsMaxHealth || (_ID_StatInfo)stat.StatType != STAT_MaxHP)
                _overrideStat(target, stat);
        }
        // The party gets the full list, including a maximum health skipped above.
        Logic.Party.Receive_Stat_Sync(target, stats);
    }

    private static void _overrideStat(UnitRef target, StatBase data)
    {
        if (target.InWorld() is not { } unit)
            return;

        var (stat, isMine) = ((_ID_StatInfo)data.StatType, IsMyHero(target));
        if (stat is STAT_MaxHP or STAT_MoveSpeed or STAT_BattlePower or STAT_AttackSpeed)
            unit.getStat().overriding(stat, data.Value);
        else
            unit.getStat().setStat(stat, data.Value);

        if (isMine)
            Logic.RefreshUI.mainHeroHP();

        if (stat == STAT_MoveSpeed)
        {
            // A TempSpeed of zero is left at zero; any other is replaced by the new value.
            if (unit.TempSpeed != 0)
                unit.TempSpeed = data.Value;
            // During a dash approach the new speed is stored but not handed to the move agent, so
            // the agent's current speed is left alone.
            if (isMine && Control?.IsDashApproach() == true)
                return;

            unit.getMoveAgent()?.setSpeed(unit.getMoveSpeed());
        }
        else if (stat == STAT_BattlePower && isMine)
        {
            MyHeroData.BattlePower = data.Value;
            Logic.RefreshUI.MainHeroBattlePower();
        }

        if (isMine)
            Logic.RefreshUI.RefreshInvenHeroBaseStat();
    }
}
