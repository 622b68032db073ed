using GameS2C;
using Shared;

namespace ZV.Network;

// Flights, revivals, procs and the phases of raid bosses.
public sealed partial class GameReceiver
{
    public void Send_RaidBoss_ChangePhase(int unitIdx, byte phase) =>
        Logic.WorldSync.receivedMonsterPhaseChanged(unitIdx, phase);

    public void Send_RaidBoss_Dragon_Howling(int unitIdx, int remainDamage) =>
        UnitAt(unitIdx)
            .Living()
            ?.getCurrentSkill()
            ?.receivedSyncData(Skill.SyncDataType.Dragon_HowlingDamageData, remainDamage);

    public void Send_UseItem_MagicStone_ToAREA(int unitIdx, int stoneID) =>
        Logic.Items.Send_UseItem_MagicStone_ToAREA(unitIdx, stoneID);

    public void Sync_StochasticSkills(int targetIdx, List<StochasticSkill> procs) =>
        Logic.Combat.Sync_StochasticSkills(targetIdx, procs);

    public void Sync_UseSecondSkillGauge(float ratio, bool isReady, byte uses) =>
        Logic.Heroes.Receive_SecondSkillGaugeRatio(ratio, isReady, uses);

    public void Sync_RevivalHero(int unitIdx, Vector3 position, byte angle, int health) =>
        Logic.Heroes.ReceiveOtherHeroRevival(unitIdx, position, Utility.ConvertDir_ByteToVector(angle), health);

    public void Res_EscapeEmergency(Error_Revival result, Vector3 position, byte angle, int health)
    {
        ResponseLock.Unlock(Common.Res_EscapeEmergency);
        Logic.Map.CharacterEscape(position);
    }

    public void Send_CityFlightStart(int route, ZoneHeroData data)
    {
        if (Here?.LoadCompleted != true)
            return;

        var known = UnitAt(data.UnitIdx);
        var flier = Ref.check(known) ? known.asHero() : Logic.WorldSync.appearRemoteHero(data);
        if (flier.Living() is { } hero)
            hero.ReserveCapitalFlight(route, data.UnitIdx);
        else
            Logger.error("비행할 히어로 유닛 생성 실패, UnitIdx:{0}/{1}", data.UnitIdx, data.Name);
    }

    public void Send_CityFlightFinished(long heroIdx, int unitIdx, int route, byte leavesZone)
    {
        if (Here?.LoadCompleted != true || unitIdx == MyHero?.UnitIdx)
            return;

        Logic.WorldSync.disappearRemoteHero(unitIdx);
        Units.cleanupDisappeared();
    }
}
