using GameS2C;
using Shared;

namespace ZV.Network;

// What changes heroes as a whole: levels, options and looks.
public sealed partial class GameReceiver
{
    public void Send_SyncGameOption(byte option, int unitIdx, bool isOn)
    {
        switch ((OptionFlags)option)
        {
            case OptionFlags.OptionFlags_ShowHelmet:
                Logic.Items.Receive_Send_SyncGameOption_ShowHelmet(unitIdx, isOn);
                break;
            case OptionFlags.OptionFlags_ShowWing:
                Logic.Wing.Receive_Send_SyncGameOption_ShowWing(unitIdx, isOn);
                break;
            case OptionFlags.OptionFlags_ShowSecondClassDress:
                Logic.Costume.Receive_Send_SyncGameOption_ShowSecondClassDress(unitIdx, isOn);
                break;
        }
    }

    public void Send_SyncChangeDisplayItem(int unitIdx, ItemType type, IntShortPair look)
    {
        if (type == ItemType.Ride)
            Logic.Ride.Receive_SyncDisplayRideInfo(unitIdx, look.First);
        else if (type == ItemType.Wing)
            Logic.Wing.Receive_SyncDisplayWingInfo(unitIdx, look.First, look.Second);
        else
            Logger.error("외형설정 패킷이 왔는데 Wing,Ride 타입이 아닌 {0}타입이 왔다.", type);
    }

    public void ResRemoteHeroInfo(Error_Remote error, RemoteData data)
    {
        ResponseLock.Unlock(Common.Res_RemoteHeroInfo);
        Logic.Heroes.ReceiveRemoteHeroInfo(error, data);
    }

    public void Send_UpdateExpAndLevel(ExpLevelData data)
    {
        if (data.ObjectIdx == Me.CurrentUnitIdx && MyHero is { } hero)
            RebaseBeyondBonus(hero, data);
        Logic.PowerSaveMode.UpdateExpAndLevel(data);
        Logic.Heroes.ReceiveExpAndLevel(data, true);
    }

    /// <summary>Beyond the level cap each level has its own bonus, and levels can also be lost.</summary>
    private static void RebaseBeyondBonus(Hero hero, ExpLevelData data)
    {
        var stats = hero.getStat();
        var cap = Logic.Heroes.TopOrdinaryLevel;
        var (before, after) = ((int)stats.getStat(STAT_Level), data.HeroLevel + data.BeyondLevel);
        if (data.HeroLevel < cap || before < cap || before == after)
            return;

        if (after < before)
        {
            stats.setStat(STAT_Level, after);
            hero.SetOriginalLevel((short)after);
        }

        hero.InitBattlePowerStat(stats.clone());
        var baseStats = (_ID_BaseStat)Design.GetData_Hero(Me.CurrentHeroID)!.BaseStatID;
        foreach (var table in (UnitStat[])[stats, hero.GetStatForBattlePower()!])
        {
            if (before > cap)
                table.AddOrSubBeyondStat(baseStats, before - cap, false);
            if (after > cap)
                table.AddOrSubBeyondStat(baseStats, after - cap, true);
        }
        hero.setStat(stats.clone());
        var power = MainHero.Power;
        hero.setLevel(after, true);
        MainHero.ShowPowerRise(power);
    }
}
