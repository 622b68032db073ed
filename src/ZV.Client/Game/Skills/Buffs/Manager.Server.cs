/*
 * Keeps a unit's buffs in step with the server and handles the one buff that the client creates
 * itself. AddBuff turns server data into a Property and passes it to the owner's activate, while
 * UpdateBuff adjusts a buff that is already running. ReconnectionBuffSync splits a full server
 * list between those two and ends what the list lacks.
 */
namespace ZV.Buff;

// Buffs that come from outside a cast: the server's, and the one that the client makes up.
public sealed partial class Manager
{
    public static void AddBuff(UnitRef owner, Shared.BuffData shared_buff_data)
    {
        var data = shared_buff_data;
        if (
            owner.InWorld() is not { } unit
            || Design.GetData_Buff(data.BuffZParamID) is not { } row
            || Skill.Property.convertEffectData(data.SkillEffectZParamID) is not { } effect
        )
            return;

        var property = new Property(
            Skill.Object.EffectProcessType.Server,
            row,
            (_ID_Skill)data.SkillZParamID,
            effect,
            data.Level,
            data.StackCount,
            Utility.Seconds(data.LeftTime),
            0,
            0,
            0,
            Vector3.Zero,
            Vector3.Zero
        );
        var caster = UnitManager.Instance.getUnit(data.CasterObjIdx);
        // If the same buff already runs, activate treats this as a repeat, so it gains a stack or,
        // for a toggle, goes off.
        unit.getBuffManager().activate(caster, property);
        Skill.Object.hitFXProc(caster, owner, effect, useMagicStone: false, isCritical: false);

        if (ModeType == GameMode.Type.MultiRaid && unit.getHandle() == Me.CurrentUnitIdx)
            Logic.MultiRaid.ExcuteMultiRaidMsg(data.SkillZParamID, data.CasterObjIdx);
        Here?.getGameMode()?.Buff_Activated(owner, property.ID);
    }

    public static void AddSelfBuff(UnitRef owner, SelfProcessBuffType type)
    {
        if (IsMyHero(owner))
            owner.get().getBuffManager().activate(UnitRef.Null, new Property(type));
    }

    public static void RemoveSelfBuff(UnitRef owner, SelfProcessBuffType type)
    {
        if (!IsMyHero(owner) || type != SelfProcessBuffType.Awaken)
            return;

        var buffs = owner.get().getBuffManager();
        // The table may still hold the buff after it has ended; deactivate then only tells the
        // game mode.
        if (buffs._buff_table.ContainsKey(_ID_Buff.BUFF_Awaken_Bonus))
            buffs.deactivate(_ID_Buff.BUFF_Awaken_Bonus);
    }

    public void UpdateBuff(Shared.BuffData buff_data)
    {
        if (getBuff((_ID_Buff)buff_data.BuffZParamID) is not { } buff)
            return;

        buff.setRemainderTime(Utility.Seconds(buff_data.LeftTime));
        buff.changeStack(buff_data.StackCount);
        // Lets a buff type read more from the data, as BUFF_Taunt does for a new taunter.
        buff.UpdateFromServer(buff_data);
        _buffUICallback?.Invoke();
    }

    /// <summary>Brings the player's hero in line with the server's complete list.</summary>
    public void ReconnectionBuffSync(List<Shared.BuffData> buff_list_from_server)
    {
        // ToLookup runs HasBuff at once, before anything changes, so each entry is either updated
        // or added, not both. With A and B running and B and C listed, A ends, B is updated and C
        // is added.
        var running = buff_list_from_server.ToLookup(data => HasBuff((_ID_Buff)data.BuffZParamID));
        foreach (var stale in getAllBuffID().Except(buff_list_from_server.Select(data => (_ID_Buff)data.BuffZParamID)))
            deactivate(stale);
        foreach (var data in running[true])
            UpdateBuff(data);
        foreach (var data in running[false])
            AddBuff(MyHeroRef, data);
    }
}
