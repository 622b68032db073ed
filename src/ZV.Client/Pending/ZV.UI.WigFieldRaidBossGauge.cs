/*
 * Health gauge for a boss. SetBossUnit assigns the unit and its kind, then damage and buffs arrive
 * through separate calls.
 */
namespace ZV.UI;

public class WigFieldRaidBossGauge : Behaviour
{
    public enum BossType
    {
        None,
        FieldRaid,
        Dungeon,
        FieldBoss,
        GuildRaid,
    }

    public void Show() => NotBuilt.Call();

    public void Hide() => NotBuilt.Call();

    public void SetBossUnit(UnitRef boss, BossType type) => NotBuilt.Call();

    public void SetHP() => NotBuilt.Call();

    public void HideHPAni() => NotBuilt.Call();

    /// <summary>
    /// Takes the current health from the caller, together with the event it belongs to.
    /// </summary>
    public void DamagedUpdate(BossEventInfo info, long currentHP) => NotBuilt.Call();

    public void RefreshBuff(List<Buff.Base> buffList) => NotBuilt.Call();

    public void SetDisplayRemainHPMessage(bool display) => NotBuilt.Call();
}
