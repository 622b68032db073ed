/*
 * Applies buff messages to units and shows the damage, healing and shoves that buffs cause.
 * Handlers ending in _ToME act on MyHeroRef; those ending in _ToAREA find their unit through
 * Nearby, which gives none until the player's hero exists. Added, updated and removed buffs go to
 * the unit's Buff.Manager, while Send_Unit_Buff_Start and Send_Unit_Abnormal_State_Server go
 * through SkillEffectProcessor. Damage and healing store the new health first and show the result
 * only on a visible unit. Messages for units that can't be found are dropped.
 */
using Shared;
using ZV.UI;
using static ZParam3.ZParamData_Ziv;

namespace ZV.Network;

// The buffs that the server gives and takes, and what they do to health and position.
public sealed partial class GameReceiver
{
    /// <summary>
    /// Handed to an abnormal state as Custom_2, independent of the buff's own duration.
    /// </summary>
    private const float ShoveSeconds = 0.3f;
    /// <summary>
    /// Measured from the player's hero along the ground; it limits the text for other units, not
    /// the effect.
    /// </summary>
    private const float ResistTextRange = 20;
    private const string ResistEffect = "FX_Buff_Immune";

    public void Send_BuffList_ToME(BuffList buffs) => buffs.m_BuffList.ForEach(Send_AddBuff_ToME);

    public void Send_BuffList_ToAREA(int unitIdx, BuffList buffs) =>
        buffs.m_BuffList.ForEach(buff => Send_AddBuff_ToAREA(unitIdx, buff));

    public void Send_AddBuff_ToME(Shared.BuffData buff)
    {
        // The hot time state is refreshed only if the hero was there to receive the buff.
        if (_addBuff(MyHeroRef, buff))
            Logic.GameModeCommon.UpdateHotTimeState((_ID_Buff)buff.BuffZParamID);
    }

    public void Send_AddBuff_ToAREA(int unitIdx, Shared.BuffData buff) => _addBuff(Nearby(unitIdx), buff);

    public void Send_RemoveBuff_ToME(Shared.BuffData buff) =>
        BuffsOf(MyHeroRef)?.deactivate((_ID_Buff)buff.BuffZParamID);

    public void Send_RemoveBuff_ToAREA(int unitIdx, Shared.BuffData buff) =>
        BuffsOf(Nearby(unitIdx))?.deactivate((_ID_Buff)buff.BuffZParamID);

    public void Send_UpdateBuff_ToME(Shared.BuffData buff) => BuffsOf(MyHeroRef)?.UpdateBuff(buff);

    public void Send_UpdateBuff_ToAREA(int unitIdx, Shared.BuffData buff) => BuffsOf(Nearby(unitIdx))?.UpdateBuff(buff);

    /// <summary>
    /// The message names no caster, so the unit counts as both caster and target.
    /// </summary>
    public void Send_Unit_Buff_Start(int unitIdx, int buffID) =>
        ActivateBuff(UnitAt(unitIdx), UnitAt(unitIdx), new() { BuffID = (_ID_Buff)buffID, Level = 1 });

    public void Send_Unit_Buff_End(int unitIdx, int buffID)
    {
        // ActivateBuff ignores an ID without a design row, so the end of such a buff is ignored
        // too.
        if (Design.GetData_Buff(buffID) is not null)
            BuffsOf(UnitAt(unitIdx))?.deactivate((_ID_Buff)buffID);
    }

    public void Send_Unit_Abnormal_State_Server(
        int attackerIdx,
        int targetIdx,
        int buffID,
        int durationMs,
        UnitMoveSyncData move
    )
    {
        // The shove runs from Position to LastPosition. From (0, 0, 0) to (3, 0, 4), the distance
        // is 5 and the direction (0.6, 0, 0.8). With no distance the direction is set to zero,
        // because dividing by it would give no usable vector.
        var way = move.LastPosition - move.Position;
        var distance = way.Length();
        ActivateBuff(
            UnitAt(attackerIdx),
            UnitAt(targetIdx),
            new()
            {
                BuffID = (_ID_Buff)buffID,
                Duration = Utility.Seconds(durationMs),
                Level = 1,
                Custom_1 = distance,
                Custom_2 = ShoveSeconds,
                CustomPosition = move.LastPosition,
                CustomDirection = distance > 0 ? way / distance : Vector3.Zero,
            }
        );
    }

    public void Send_Damage_ToME(int damage, int health, int casterIdx, BuffIDSet source) =>
        _damagedByBuff(
            Nearby(casterIdx),
            MyHeroRef,
            damage,
            0,
            health,
            source.SkillEffectZParamID,
            isFairyAttack: false,
            byStochasticSkill: false
        );

    public void Send_Damage_ToAREA(int unitIdx, int damage, int health, int casterIdx, BuffIDSet source)
    {
        var target = Nearby(unitIdx);
        // Without a target the party's health display is left alone as well.
        if (!Ref.check(target))
            return;

        _damagedByBuff(
            Nearby(casterIdx),
            target,
            damage,
            0,
            health,
            source.SkillEffectZParamID,
            isFairyAttack: false,
            byStochasticSkill: false
        );
        // Reached even if the target is hidden and _damagedByBuff showed nothing, so the party
        // display still follows the health.
        Logic.Party.UpdatePartyMemberHpData(unitIdx, health);
    }

    public void Send_Heal_ToME(int heal, int health, int casterIdx, byte objectType, int objectIdx, BuffIDSet source) =>
        _healedByBuff(Nearby(casterIdx), MyHeroRef, heal, health, source.SkillEffectZParamID);

    public void Send_Heal_ToAREA(
        int unitIdx,
        int heal,
        int health,
        int casterIdx,
        byte objectType,
        int objectIdx,
        BuffIDSet source
    )
    {
        var target = Nearby(unitIdx);
        if (!Ref.check(target))
            return;

        _healedByBuff(Nearby(casterIdx), target, heal, health, source.SkillEffectZParamID);
        Logic.Party.UpdatePartyMemberHpData(unitIdx, health);
    }

    public void Send_Unit_Knockback(int unitIdx, Vector3 position, int timeMs, BuffIDSet source) =>
        _setFeatureData(unitIdx, source.BuffZParamID, BuffFeature.BF_Knockback, position, Utility.Seconds(timeMs));

    public void Send_Unit_KnockbackDown(int unitIdx, Vector3 position, int timeMs, BuffIDSet source) =>
        _setFeatureData(unitIdx, source.BuffZParamID, BuffFeature.BF_KnockbackDown, position, Utility.Seconds(timeMs));

    public void Send_Unit_Pull(int unitIdx, Vector3 position, int timeMs, BuffIDSet source) =>
        _setFeatureData(unitIdx, source.BuffZParamID, BuffFeature.BF_Pull, position, Utility.Seconds(timeMs));

    public void Send_ResistBuff_ToCaster(int unitIdx, BuffIDSet source)
    {
        var resister = Nearby(unitIdx);
        if (resister.InWorld() is not { } unit || MyHero is not { } me)
            return;

        // Height is left out, so a unit far above still counts as near. An offset of (12, 9, 16)
        // becomes (12, 0, 16), whose squared length of 400 is just within range.
        var offset = (unit.getPosition() - me.getPosition()) with { Y = 0 };
        // The hero's own resist has a separate text and skips the range test.
        if (IsMyHero(resister))
            Manager.Instance.DamageFlotter?.allianceResist(resister);
        else if (offset.LengthSquared() <= ResistTextRange * ResistTextRange)
            Manager.Instance.DamageFlotter?.enemyResist(resister);

        // Attached at any distance, even when the text above was left out.
        UnitEffects.Take(ResistEffect, resister)?.setParent(unit.getDummy(DummyBone.DummyBoneType.Damage));
    }

    /// <summary>Until the player's own hero is in the world, buff and stat notices name nobody.</summary>
    private static UnitRef Nearby(int unitIdx) => Ref.check(MyHeroRef) ? UnitAt(unitIdx) : UnitRef.Null;

    /// <summary>
    /// Null for a unit that isn't in the world, which turns the callers' removals and updates into
    /// no-ops.
    /// </summary>
    private static Buff.Manager? BuffsOf(UnitRef unit) => unit.InWorld()?.getBuffManager();

    /// <summary>
    /// The result tells whether the owner exists, not whether the manager accepted the buff.
    /// </summary>
    private static bool _addBuff(UnitRef owner, Shared.BuffData buff)
    {
        if (!Ref.check(owner))
            return false;

        Buff.Manager.AddBuff(owner, buff);
        return true;
    }

    /// <summary>
    /// Does nothing unless both units and the buff's design row exist. The buff is applied as a
    /// skill effect with a caster, unlike in _addBuff, which has only an owner.
    /// </summary>
    private static void ActivateBuff(UnitRef caster, UnitRef target, BuffData buff)
    {
        if (Ref.check(caster) && Ref.check(target) && Design.GetData_Buff((int)buff.BuffID) is not null)
            SkillEffectProcessor.apply(
                caster,
                0,
                new()
                {
                    TargetUnit = target,
                    EffectType = SkillEffectType.SET_ActivateBuff,
                    BuffData = buff,
                }
            );
    }

    /// <summary>
    /// Serves the buff damage messages and also the buff hits within a damage list. A hidden
    /// defender gets its new health but no damage display and no hit effect.
    /// </summary>
    private static void _damagedByBuff(
        UnitRef attacker,
        UnitRef defender,
        int damage,
        int element,
        long health,
        int effectID,
        bool isFairyAttack,
        bool byStochasticSkill
    )
    {
        if (!SetVisibleHealth(defender, health))
            return;

        Logic.Combat.occurDamage(
            attacker,
            defender,
            new(damage)
            {
                Element = element,
                ByBuff = true,
                ByFairy = isFairyAttack,
                ByChance = byStochasticSkill,
            }
        );
        PlayBuffHit(attacker, defender, effectID);
    }

    private static void _healedByBuff(UnitRef attacker, UnitRef defender, int heal, long health, int effectID)
    {
        if (!SetVisibleHealth(defender, health))
            return;

        // The sign of the effect ID picks the kind of heal: -1 counts as recovery and plays no hit
        // effect, while 0 or more is looked up as a skill effect.
        var isRecovery = effectID < 0;
        Logic.Combat.occurHeal(attacker, defender, heal, critical: false, isDrain: false, isRecovery);
        if (!isRecovery)
            PlayBuffHit(attacker, defender, effectID);
    }

    private static void PlayBuffHit(UnitRef attacker, UnitRef defender, int effectID)
    {
        // An ID without a design row plays nothing; the damage or heal has already been shown by
        // then.
        if (Design.GetData_SkillEffect(effectID) is { } row)
            Skill.Object.hitFXProc(
                attacker,
                defender,
                row.HitFX,
                (FXAttachType)row.HitFXHasParent,
                (FXPosType)row.HitFXPosType,
                row.HitFXRandomMinAngle,
                row.HitFXRandomMaxAngle,
                row.HitSFX_LeatherSkin,
                isMagicStoneFX: false
            );
    }

    /// <summary>
    /// Moves a unit through a buff it already has. If the hero, the unit, the buff or the wanted
    /// feature is missing, the message is dropped, so the buff must have been added before this
    /// arrives.
    /// </summary>
    private static void _setFeatureData(int unitIdx, int buffID, BuffFeature kind, Vector3 position, float time)
    {
        if (BuffsOf(Nearby(unitIdx))?.getBuff((_ID_Buff)buffID)?.getFeature(kind) is not { } feature)
            return;

        // The height sent is replaced by the navigation height at the same X and Z, which puts the
        // end point on the client's own ground.
        position.Y = Utility.getHeightOnNavi(position.X, position.Z);
        feature.enable(SkillWorld.OnGround(position), [0, time]);
    }
}
