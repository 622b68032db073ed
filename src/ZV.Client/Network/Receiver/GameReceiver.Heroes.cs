/*
 * Applies the server's news about heroes by handing it to the logic classes. Answers to a request
 * first end the wait for it, then deliver their result; pushed news goes straight through.
 * Experience news does more: for the player's own hero the stats above the level cap are rebuilt
 * before the power saving and hero logic hear of it.
 */
using GameS2C;
using Shared;
using ZV.UI;

namespace ZV.Network;

// Heroes as a whole: their levels, options and revivals, and what is asked about those of others.
public sealed partial class GameReceiver
{
    public void Send_SyncGameOption(byte option, int unitIdx, bool isOn)
    {
        // An option without a case here is ignored silently.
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

    public void ResRemoteHeroInfo(Error_Remote error, RemoteData data)
    {
        ResponseLock.Unlock(Common.Res_RemoteHeroInfo);
        Logic.Heroes.ReceiveRemoteHeroInfo(error, data);
    }

    public void Send_ResOtherCharacterLocationInfo(Error_Remote result, int zoneID, Vector3 position)
    {
        // The callback runs before the flag is lowered, so it still sees the menu as waiting.
        Answered(Common.Send_ResOtherCharacterLocationInfo, ref ResOtherCharacterLocationInfoCallback)(
            result,
            zoneID,
            position
        );
        OtherHeroMenu.WaitingForOtherHeroLocation = false;
    }

    public void Send_UpdateExpAndLevel(ExpLevelData data)
    {
        // The rebase reads the old level out of the hero's stats, so it has to run while they
        // still hold it.
        if (data.ObjectIdx == Me.CurrentUnitIdx && MyHero is { } hero)
            RebaseBeyondBonus(hero, data);
        Logic.PowerSaveMode.UpdateExpAndLevel(data);
        Logic.Heroes.ReceiveExpAndLevel(data, true);
    }

    public void ResRevivalHero(Error_Revival result, Vector3 position, byte direction, int health)
    {
        ResponseLock.Unlock(Common.Res_RevivalHero);
        Logic.Heroes.ReceiveHeroRevival(result, position, Utility.ConvertDir_ByteToVector(direction), health);
    }

    public void Sync_RevivalHero(int unitIdx, Vector3 position, byte angle, int health) =>
        Logic.Heroes.ReceiveOtherHeroRevival(unitIdx, position, Utility.ConvertDir_ByteToVector(angle), health);

    /// <summary>Beyond the level cap each level has its own bonus, and levels can also be lost.</summary>
    private static void RebaseBeyondBonus(Hero hero, ExpLevelData data)
    {
        var stats = hero.getStat();
        var cap = Logic.Heroes.TopOrdinaryLevel;
        // The level stat counts ordinary and beyond levels together, so the news is summed the
        // same way: 100 and 3 give 103.
        var (before, after) = ((int)stats.getStat(STAT_Level), data.HeroLevel + data.BeyondLevel);
        if (data.HeroLevel < cap || before < cap || before == after)
            return;

        if (after < before)
        {
            stats.setStat(STAT_Level, after);
            hero.SetOriginalLevel((short)after);
        }

        // This has to be a clone: were both tables one object, the loop below would apply each
        // bonus twice.
        hero.InitBattlePowerStat(stats.clone());
        var baseStats = (_ID_BaseStat)Design.GetData_Hero(Me.CurrentHeroID)!.BaseStatID;
        foreach (var table in (UnitStat[])[stats, hero.GetStatForBattlePower()!])
        {
            // The whole old bonus comes off before the whole new one goes on. With a cap of 100,
            // rising from 102 to 105 takes off the bonus for 2 and adds the one for 5; rising from
            // 100 to 101 only adds.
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
