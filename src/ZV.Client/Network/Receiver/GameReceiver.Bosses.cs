/*
 * Relays field and raid boss messages, mostly to Logic.FieldBoss and Logic.FieldRaid. The player's
 * own raid damage is the one answer to a request here, so it alone releases a lock and takes a
 * callback. Phase changes and howling damage concern a unit in the world and go to Logic.WorldSync
 * and to the unit's running skill.
 */
using GameS2C;
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void ResRaidBossMyHeroDamage(int bossEventID, int bossID, int round, long damage)
    {
        var done = AnsweredIfAsked(Common.Res_RaidBossMyHeroDamage, ref ResRaidBossMyHeroDamageCallback);
        // The damage is stored before the callback runs, so the callback can already read it. It
        // is stored even when no callback was waiting.
        Logic.FieldRaid.Received_RaidBossMyHeroDamage(bossID, round, damage);
        done?.Invoke();
    }

    public void SendBossEvent(BossEventData data)
    {
        Logic.FieldBoss.Received_BossEvent(data);
        Logic.FieldRaid.Received_BossEvent(data);
    }

    public void SendBossEventMsgNotify(int BossEventID, int RemainTimeSEC)
    {
        Logic.FieldBoss.Received_BossEventMsgNotify(BossEventID, RemainTimeSEC);
        Logic.FieldRaid.Received_BossEventMsgNotify(BossEventID, RemainTimeSEC);
    }

    public void SendRaidBossInfo(int monsterZParamID, long curHP, long maxHP, long verereDamage, long zivaradiDamage) =>
        Logic.FieldRaid.Received_RaidBossInfo(monsterZParamID, curHP, maxHP, verereDamage, zivaradiDamage);

    public void SendRaidBossClearInfo(RaidBossResult info) => Logic.FieldRaid.Received_RaidBossClearInfo(info);

    public void SendBossEventEndMsg(int BossEventID, bool isKilled) =>
        Logic.FieldBoss.Received_BossEventEndMsg(BossEventID, isKilled);

    /// <summary>
    /// Shares one controller method with SendUnionRaidBossClearInfo; each passes its own result
    /// type and null for the other, so exactly one argument is meant to be set.
    /// </summary>
    public void Send_RaidBossClearInfo_UnionRaidType(RaidBossResult_UnionRaidType info) =>
        Logic.FieldRaid.Received_UnionRaidBossClearInfo(null, info);

    public void SendUnionRaidBossClearInfo(UnionRaidBossResult info) =>
        Logic.FieldRaid.Received_UnionRaidBossClearInfo(info, null);

    public void Send_RaidBoss_ChangePhase(int unitIdx, byte phase) =>
        Logic.WorldSync.receivedMonsterPhaseChanged(unitIdx, phase);

    /// <summary>
    /// The number is dropped if the unit is not living or has no current skill, since it matters
    /// only to a skill in progress.
    /// </summary>
    public void Send_RaidBoss_Dragon_Howling(int unitIdx, int remainDamage) =>
        UnitAt(unitIdx)
            .Living()
            ?.getCurrentSkill()
            ?.receivedSyncData(Skill.SyncDataType.Dragon_HowlingDamageData, remainDamage);
}
