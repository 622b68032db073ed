/*
 * Stores the health and deaths that the server reports and shows them where they are visible. The
 * damage messages all meet in Send_Unit_DamagedData_Full, which joins the shared IDs to each hit
 * and passes the batch to _Send_Unit_DamagedData. That method handles plain hits first, then buff
 * hits, then life steal. Plain hits take a rendered or an unrendered path, but both store the
 * health through SetHealth before showing anything. The health shown for the party is updated
 * after each handled hit.
 */
using Shared;
using ZV.UI;

namespace ZV.Network;

// The server decides every hit and death; these handlers store the outcome and show what can be seen of it.
public sealed partial class GameReceiver
{
    public void Send_CurHP_Sync_ToArea(int unitIdx, long health)
    {
        var unit = UnitAt(unitIdx);
        // An unknown unit ends the sync here, before any display is touched.
        if (!SetHealth(unit, health))
            return;

        if (IsMyHero(unit))
            Logic.RefreshUI.mainHeroHP();
        else
            Logic.Party.UpdatePartyMemberHpData(unitIdx, health);
    }

    public void Send_Unit_DamagedData_Base(int attackerIdx, List<UnitDamagedDataBase> hits) =>
        Send_Unit_DamagedData_Full(attackerIdx, 0, 0, hits);

    public void Send_Unit_DamagedData_AttackID(int attackerIdx, int attackID, List<UnitDamagedDataBase> hits) =>
        Send_Unit_DamagedData_Full(attackerIdx, attackID, 0, hits);

    public void Send_Unit_DamagedData_Buff(int attackerIdx, int buffID, List<UnitDamagedDataBase> hits) =>
        Send_Unit_DamagedData_Full(attackerIdx, 0, buffID, hits);

    /// <summary>
    /// The shorter messages come here with 0 for the IDs they lack. A buffID of 0 later sorts the
    /// hits as not caused by a buff, so the zeros matter.
    /// </summary>
    public void Send_Unit_DamagedData_Full(int attackerIdx, int attackID, int buffID, List<UnitDamagedDataBase> hits) =>
        _Send_Unit_DamagedData(hits.ConvertAll(hit => _Set_DamagedData_Base(attackerIdx, attackID, buffID, hit)));

    public void Send_Unit_Dead_Server(
        int killerIdx,
        int deadIdx,
        Vector3 position,
        int normalRevival,
        int revivalCost,
        int autoRevivalTime,
        int skillEffectID,
        int protectCount,
        DecreasedBeyondExpType expLoss,
        int lostWarPoints
    )
    {
        var (dead, isMyKill) = (UnitAt(deadIdx), IsMyHero(UnitAt(killerIdx)));
        // The cast gives null for a monster or a unit not in the world, so FinishRevival has to
        // accept null.
        Logic.Heroes.FinishRevival(dead.InWorld() as Hero);
        // Whoever falls during a load is seen to once it is over.
        if (Here is not null && deadIdx == Me.CurrentUnitIdx)
            MyHeroData.HP = 0;

        // A null or a unit of another type matches no case and is passed over.
        switch (dead.Living())
        {
            case Hero hero:
                // Filled in before receiveHeroDead, so the revival terms are already there when
                // the death is handled. Other heroes get none.
                if (IsMyHero(dead))
                    hero.questionInfo_Revive = new()
                    {
                        NormalReviveType = normalRevival,
                        ReviveCost = revivalCost,
                        ReviveAutoTime = autoRevivalTime,
                        BeyondExpProtectCount = protectCount,
                        DecreasedBeyondExpType = expLoss,
                        LossWarPoint = lostWarPoints,
                    };
                Logic.Heroes.receiveHeroDead(dead, position);
                if (isMyKill)
                    BalanceManager.Instance?.AddHeroDeadCount();
                break;
            case Monster monster:
                monster.makeCorpse();
                MonsterManager.Instance.corpseProcessAndReserveDisappear(
                    dead.asMonster(),
                    killerIdx,
                    (_ID_SkillEffect)skillEffectID
                );
                // Counted only for a kill by the player's own hero, and only when the dead monster
                // was found.
                if (isMyKill)
                    BalanceManager.Instance?.AddMonsterDeadCount();
                break;
        }
    }

    /// <returns>Whether the unit exists.</returns>
    private static bool SetHealth(UnitRef target, long health)
    {
        if (target.InWorld() is not { } unit)
            return false;

        unit.setHP(health);
        // The player's health is kept twice, on the unit and in MyHeroData; writing one alone
        // would let them drift apart.
        if (IsMyHero(target))
            MyHeroData.HP = (int)health;
        return true;
    }

    /// <summary>
    /// Each flag is a bit of the byte, so a hit can carry several. Flags of 5 (binary 101) contain
    /// a flag of value 4 but not one of value 2.
    /// </summary>
    private static bool _convertDamageDataFlag(DamageDataFlag flag, byte flags) => (flags & (int)flag) != 0;

    private static UnitDamagedData _Set_DamagedData_Base(
        int attackerIdx,
        int attackID,
        int buffID,
        UnitDamagedDataBase hit
    ) =>
        new()
        {
            AttackUnitIdx = attackerIdx,
            AttackID = attackID,
            BuffZParamID = buffID,
            TargetUnitIdx = hit.TargetUnitIdx,
            CurrentHP = hit.CurrentHP,
            Damage = hit.Damage,
            SkillZParamID = hit.SkillZParamID,
            SkillEffectZParamID = hit.SkillEffectZParamID,
            ElementalType = hit.Elemental,
            IsCritical = _convertDamageDataFlag(DamageDataFlag.Critical, hit.Flags),
            IsEvade = _convertDamageDataFlag(DamageDataFlag.Evade, hit.Flags),
            IsLifeSteal = _convertDamageDataFlag(DamageDataFlag.LiftStal, hit.Flags),
            IsMagicStone = _convertDamageDataFlag(DamageDataFlag.MagicStone, hit.Flags),
            IsFairyAttack = _convertDamageDataFlag(DamageDataFlag.FairyAttack, hit.Flags),
            byStochasticSkill = _convertDamageDataFlag(DamageDataFlag.StochasticSkill, hit.Flags),
        };

    private static void _Send_Unit_DamagedData(List<UnitDamagedData> hits)
    {
        // Without a current place the whole batch is dropped, health included.
        if (Here is null)
            return;

        // Each pass walks the whole list for one kind, so plain hits come first wherever they
        // stand in the message.
        ApplyHits(hits, IsPlain, _Send_Unit_DamagedData_Damage);
        foreach (var hit in hits)
        {
            // Asked of the whole batch, so buff and life steal hits can show a skill name too.
            if (hit.byStochasticSkill)
                Logic.Combat.ShowStochasticSkillName(hit.AttackUnitIdx, (_ID_Skill)hit.SkillZParamID);
        }

        // Find stops at the first plain magic stone hit that landed, so a batch shows at most one
        // stone effect. Only the attacker's index is used a frame later, and ShowMagicStone looks
        // the unit up afresh.
        if (Stage.IsWatched && hits.Find(hit => IsPlain(hit) && hit.IsMagicStone && !hit.IsEvade) is { } stoneHit)
            CoroutineDelegate.Instance.nextFrame(() => ShowMagicStone(stoneHit.AttackUnitIdx));

        ApplyHits(hits, hit => !hit.IsLifeSteal && hit.BuffZParamID != 0, _Send_Unit_DamagedData_Buff);
        ApplyHits(hits, hit => hit.IsLifeSteal && hit.BuffZParamID == 0, _Send_Unit_DamagedData_DrainBoold);

        static bool IsPlain(UnitDamagedData hit) => !hit.IsLifeSteal && hit.BuffZParamID == 0;
    }

    private static void ApplyHits(
        List<UnitDamagedData> hits,
        Predicate<UnitDamagedData> isOfKind,
        Action<UnitDamagedData> apply
    )
    {
        foreach (var hit in hits)
        {
            if (!isOfKind(hit))
                continue;

            apply(hit);
            // Runs even if the target wasn't found in the world, so a party member elsewhere still
            // gets the new health.
            Logic.Party.UpdatePartyMemberHpData(hit.TargetUnitIdx, hit.CurrentHP);
        }
    }

    private static void _Send_Unit_DamagedData_Damage(UnitDamagedData hit)
    {
        var attacker = UnitAt(hit.AttackUnitIdx);
        var isMine = Ref.check(attacker) && hit.AttackUnitIdx == Me.CurrentUnitIdx;
        // A hit on oneself doesn't belong to a combo.
        var isCombo = isMine && hit.AttackUnitIdx != hit.TargetUnitIdx;
        if (isCombo)
            Combo.setAttackID(hit.AttackID);

        // The player's own hits are rendered without asking whether the hero is shown; other
        // attackers must be visible.
        if (Stage.IsWatched && (isMine || attacker.InWorld()?.IsShow() == true))
        {
            _Send_Unit_DamagedData_Damage_Render(attacker, hit);
            return;
        }

        // The rendered path has returned by now, so this counts only hits that aren't drawn. An
        // evaded hit sets the attack ID above but adds nothing.
        if (isCombo && !hit.IsEvade)
            Combo.increase(0);
        _Send_Unit_DamagedData_Damage_NoRender(attacker, hit);
    }

    private static void _Send_Unit_DamagedData_Damage_NoRender(UnitRef attacker, UnitDamagedData hit)
    {
        var target = UnitAt(hit.TargetUnitIdx);
        if (!SetHealth(target, hit.CurrentHP))
            return;

        // Blows against the player's hero are presented even on this path, though without the
        // magic stone variant. For other targets only the head battle's boss health is refreshed.
        if (IsMyHero(target))
            PresentHit(attacker, target, hit, withMagicStone: false);
        else
            Mode<GameMode.HeadBattle>()?.UpdateBossCurrentHP(hit.TargetUnitIdx, hit.CurrentHP);
    }

    private static void _Send_Unit_DamagedData_Damage_Render(UnitRef attacker, UnitDamagedData hit)
    {
        var target = UnitAt(hit.TargetUnitIdx);
        if (!SetHealth(target, hit.CurrentHP))
            return;

        if (!IsMyHero(target))
            Mode<GameMode.HeadBattle>()?.UpdateBossCurrentHP(hit.TargetUnitIdx, hit.CurrentHP);
        else if (ModeType == GameMode.Type.MultiRaid)
            Logic.MultiRaid.ExcuteMultiRaidMsg(hit.SkillZParamID, hit.AttackUnitIdx);

        // A hit accepted by ShowInParts is shown by MultipleDamageDisplay; presenting it here as
        // well would show it twice.
        if (!ShowInParts(attacker, target, hit))
        {
            PresentHit(attacker, target, hit, hit.IsMagicStone);
            // An evaded single blow ends here and doesn't refresh the raid boss info below.
            if (hit.IsEvade)
                return;
        }

        // Only heroes' hits on a raid boss in the field report its health to the raid logic.
        if (
            ModeType == GameMode.Type.Field
            && attacker.Is<Hero>()
            && target.InWorld() is Monster boss
            && boss.Kind == MonsterType.MONSTER_RAID_BOSS
        )
            Logic.FieldRaid.Received_RaidBossInfo(boss.ZParamID, hit.CurrentHP);
    }

    /// <returns>False for a hit that is one blow.</returns>
    private static bool ShowInParts(UnitRef attacker, UnitRef target, UnitDamagedData hit)
    {
        // Only the player's own direct attacks can be split. Fairy and chance hits stay single
        // blows even if their attack ID is registered for several parts.
        if (
            !IsMyHero(attacker)
            || hit.IsFairyAttack
            || hit.byStochasticSkill
            || !MultipleDamageDisplay.check(hit.AttackUnitIdx, hit.AttackID)
        )
            return false;

        MultipleDamageDisplay.addData(
            hit.AttackID,
            (_ID_Skill)hit.SkillZParamID,
            hit.SkillEffectZParamID,
            attacker,
            target,
            hit.Damage,
            hit.ElementalType,
            hit.IsCritical,
            hit.IsEvade,
            hit.IsMagicStone
        );
        return true;
    }

    private static void PresentHit(UnitRef attacker, UnitRef target, UnitDamagedData hit, bool withMagicStone)
    {
        Logic.Combat.occurDamage(
            attacker,
            target,
            new(hit.Damage, Logic.Combat.GetBoneEffectStrength((_ID_Skill)hit.SkillZParamID))
            {
                Element = hit.ElementalType,
                IsCritical = hit.IsCritical,
                IsEvaded = hit.IsEvade,
                ByFairy = hit.IsFairyAttack,
                ByChance = hit.byStochasticSkill,
            }
        );
        // An evaded hit has already reached occurDamage, marked as such, but gets no impact
        // effect. An effect ID that converts to no data is skipped as well.
        if (!hit.IsEvade && Skill.Property.convertEffectData(hit.SkillEffectZParamID) is { } effect)
            Skill.Object.hitFXProc(attacker, target, effect, withMagicStone, isCritical: false);
    }

    /// <summary>
    /// Shares the path of the buff damage messages, but passes on the element and flags that the
    /// hit carries.
    /// </summary>
    private static void _Send_Unit_DamagedData_Buff(UnitDamagedData hit) =>
        _damagedByBuff(
            UnitAt(hit.AttackUnitIdx),
            UnitAt(hit.TargetUnitIdx),
            hit.Damage,
            hit.ElementalType,
            hit.CurrentHP,
            hit.SkillEffectZParamID,
            hit.IsFairyAttack,
            hit.byStochasticSkill
        );

    /// <summary>Life steal: the hit's target is the unit that regains health.</summary>
    private static void _Send_Unit_DamagedData_DrainBoold(UnitDamagedData hit)
    {
        var healed = UnitAt(hit.TargetUnitIdx);
        // The health is set before the design row is checked, so it is stored even if the missing
        // row or a hidden unit prevents the heal display. Damage here holds the amount regained,
        // and no healer is named.
        if (SetVisibleHealth(healed, hit.CurrentHP) && Design.GetData_SkillEffect(hit.SkillEffectZParamID) is not null)
            Logic.Combat.occurHeal(
                UnitRef.Null,
                healed,
                hit.Damage,
                critical: false,
                isDrain: true,
                isHpRecovery: false
            );
    }

    /// <returns>Whether the unit is there to be seen.</returns>
    private static bool SetVisibleHealth(UnitRef unit, long health) =>
        SetHealth(unit, health) && unit.InWorld()?.IsShow() == true;

    private static void ShowMagicStone(int attackerIdx)
    {
        // The attacker may have left the world during the frame this call waited.
        if (UnitAt(attackerIdx).InWorld() is not { } attacker)
            return;

        // Stays 0 if no stone is recorded for the attacker, and a hero's AttachMagicStoneFX is
        // still called with it.
        var stoneID = 0;
        if (attackerIdx == Me.CurrentUnitIdx)
        {
            stoneID = Holdings.MagicStone;
        }
        else if (Holdings.Bag.ContainsUseMagicStoneUnit(attackerIdx))
        {
            // The ID must be read before the entry is removed. An entry serves one showing, so
            // another unit's next stone effect needs a new one.
            stoneID = Holdings.Bag.GetUseMagicStoneZParamID(attackerIdx);
            Holdings.Bag.RemoveUseMagicStoneUnit(attackerIdx);
        }

        (attacker as Hero)?.AttachMagicStoneFX(stoneID);
    }
}
