/*
 * Carries out what combat events bring about, on the units and on the screen. The handlers for
 * damage, heals, stuns and faction changes first resolve their target and stop if it has left the
 * world. Damage takes the longest path: the victim flinches and may be thrown off its mount, the
 * numbers depend on whether the player's hero was struck or did the striking, and the hit then
 * goes on to the AI, the damage meter and the game mode. Health is already reduced by then, so the
 * earlier value is found by adding the damage back.
 */
using ZV.UI;
using BoneEffectStrength = ZParam3.ZParamData_Ziv.BoneEffectStrength;

namespace ZV.Logic;

/// <summary>What follows from a hit, a heal or a stun, whether the client or the server worked it out.</summary>
public static partial class Combat
{
    private const float DismountShare = 0.2f;
    private const float LowHealth = 0.3f;
    private const float PartyHealRange = 30;
    private const float NearHealRange = 10;

    /// <summary>Who dealt the player's hero its last blow; empty when nobody else did.</summary>
    public static string WhoKilledMe { get; set; } = "";
    public static bool ChangingSkillQuickSlot { get; set; }

    /// <summary>
    /// Null while the stage is not watched, so the calls made through it fall away without a check
    /// of their own.
    /// </summary>
    private static DamageFlotter? DamageNumbers => Stage.IsWatched ? Ui?.DamageFlotter : null;

    /// <summary>The damage has already been taken off the defender's health.</summary>
    public static void occurDamage(UnitRef attacker, UnitRef defender, Hit hit)
    {
        if (defender.InWorld() is not { } victim)
            return;

        var (damage, critical) = (hit.Damage, hit.IsCritical);
        var source = attacker.InWorld();
        var (isMine, byMe) = (IsMyHero(victim), IsMyHero(source));
        // An evaded hit ends here: it provokes nobody, adds nothing to the combo and reaches no
        // damage meter.
        if (hit.IsEvaded)
        {
            if (isMine)
                DamageNumbers?.evade(defender);
            else if (byMe)
                DamageNumbers?.miss(defender);
            return;
        }

        // Damage from buffs causes no flinch. A hit without damage passes no source, which leaves
        // the reaction but drops the push on the bones.
        if (Stage.IsWatched && !hit.ByBuff)
            Flinch(victim, damage > 0 ? source : null, critical, hit.Strength);
        // Measured against the health left after the hit: with 500 left, 120 damage dismounts and
        // 90 does not.
        if (victim.getHP() * DismountShare <= damage)
        {
            if (isMine && MyHero?.GetRideMode() == UnitState.RideMode.On)
                Logger.debug("HP({0}), damage({1})", victim.getHP(), damage);
            Ride.Dismount(victim);
        }

        // Tested before byMe, so damage the player's hero does to itself counts as received and
        // raises no combo.
        if (isMine)
        {
            TakeHit(attacker, victim, damage, critical);
        }
        else if (byMe)
        {
            DamageNumbers?.Damaged(defender, damage, critical, hit.ByFairy, hit.ByChance, hit.Element);
            if (Stage.IsWatched)
                Ui?.SimpleTargetManager?.SetSimpleTarget(defender, damage);
            if (!hit.ByBuff)
                Combo.increase(hit.HitID);
        }

        // Comes before the check on damage, so that even a hit for zero makes a monster or an idle
        // hero respond.
        Provoke(victim, attacker, damage);
        if (damage < 1)
            return;

        DamageMeterInfo.Instance?.AddDamage(defender, attacker, damage);
        if (isMine)
            ShowLoss(victim, damage);
        Here?.getGameMode()?.ChangeHp(defender);
    }

    public static void occurHeal(
        UnitRef attacker,
        UnitRef defender,
        int heal,
        bool critical,
        bool isDrain,
        bool isHpRecovery
    )
    {
        if (defender.InWorld() is not { } healed)
            return;

        var isMine = IsMyHero(healed);
        if (isMine)
            RefreshUI.mainHeroHP();

        // Stays null for the player's own hero and for anyone outside the party. A comparison with
        // null is false, so strangers' heals show no number. A member 20 away is shown as far, one
        // 8 away as near.
        float? partyDistance =
            !isMine
            && healed is Hero member
            && MyHero is { } mine
            && Me.PartyDataContainer.IsPartyMember(member.HeroIdx)
                ? Vector3.Distance(mine.getPosition2D(), member.getPosition2D())
                : null;
        // Plain recovery shows no number, and drained health does so only with the option on. The
        // health bar and the game mode are updated regardless.
        var isWanted = !isHpRecovery && (!isDrain || Options.IsOn(GameOptionType.Option_Game_DisplayDrain));
        if (isWanted && (isMine || partyDistance <= PartyHealRange))
            DamageNumbers?.heal(defender, heal, isMine, partyDistance <= NearHealRange, isDrain);
        Here?.getGameMode()?.ChangeHp(defender);
    }

    public static void startedMez(UnitRef target)
    {
        if (target.InWorld() is not { } unit)
            return;

        Ride.Dismount(unit);
        if (IsMyHero(unit))
            Control?.disable();
        unit.getMoveAgent()?.stop();
        // A dodge under way would carry the unit on, so it is stopped too; only the player's own
        // is reported to the server.
        if (unit.getMoveAgent()?.getSpecialMove() is { } dodge && dodge.isStarted())
        {
            dodge.stop();
            if (IsMyHero(unit))
                WorldSync.sendSpecialMoveStop();
        }
        unit.finishSkill();
        unit.setState(UnitState.Type.Abnormal, force: true);
    }

    public static void finishedMez(UnitRef target)
    {
        if (target.InWorld() is not { } unit)
            return;

        if (IsMyHero(unit))
            Control?.enable(true);
        // Stuns can overlap, so the unit goes idle only when no such buff is left. A unit that has
        // moved on to another state keeps it.
        if (unit.getStateType() == UnitState.Type.Abnormal && !unit.getBuffManager().HasMezBuff())
            unit.setState(UnitState.Type.Idle);
    }

    public static void factionChanged(UnitRef target, FactionGroupType faction)
    {
        if (target.InWorld() is not { } unit)
            return;

        unit.setFaction(faction);
        Ui?.UnitLabelManager?.UpdateLabelColor(unit.UnitTagIdx, (unit as Hero)?.GuildIDX ?? 0);
    }

    public static BoneEffectStrength GetBoneEffectStrength(_ID_Skill skill_id) =>
        (BoneEffectStrength)(Design.GetData_Skill(skill_id)?.BoneEffectStrength ?? 0);

    public static float GetComboCriticalBonus()
    {
        var bonus = 0;
        // Relies on the rows coming in ascending ComboCount. With 5 at 10 hits and 8 at 20, a
        // count of 15 takes 5 and stops at the second row; a count below 10 leaves 0. A row marked
        // LastCombo ends the search.
        foreach (var row in Design.GetAllData_ComboEffect().Values)
        {
            if (row.ComboCount > Combo.Count)
                break;

            bonus = row.CriticalAddValue;
            if (row.LastCombo == 1)
                break;
        }
        return bonus * Constants.DIVIDE_VALUE;
    }

    public static void changedComboCount(int count)
    {
        // Matches the exact count, so the effect shows on reaching a milestone and not on the hits
        // after it.
        if (Design.GetAllData_ComboEffect().Values.FirstOrDefault(row => row.ComboCount == count) is { } milestone)
            WorldScreen.Widget<WigCombo>()?.criticalEffect(TextInfo.ComboEffect.Text.Of(milestone.Index));
    }

    public static bool GetSecondSkillDelay() => WorldScreen.SkillButtons?.RunSecondSkillDelay == true;

    /// <summary>Turns the camera towards the target.</summary>
    public static void mySkillExecuted(Skill.Object skill)
    {
        if (MyHero is { } hero && hero.getMainTargetUnit().InWorld() is { } target)
            Rig?.setDirection(Heading(hero, target), Config.CameraCombatRotateSpeed, false, 0);
    }

    public static void resetAllSkillCooltime()
    {
        if (MySkills is not { } skills)
            return;

        // The container, the skill buttons and the dodge control each keep a cool-down of their
        // own, so all three are reset.
        skills.resetAllCooltime();
        WorldScreen.SkillButtons?.resetAllCooltimes();
        WorldScreen.Controls?.resetSpecialMoveCooltime();
    }

    private static Vector3 Heading(Unit from, Unit to) => (to.getPosition2D() - from.getPosition2D()).Normalized;

    private static void Flinch(Unit victim, Unit? source, bool critical, BoneEffectStrength strength)
    {
        victim.beHit(critical);
        (float Power, float Time)? wobble = strength switch
        {
            BoneEffectStrength.BES_VeryLow => (Config.BoneHitEffectPower_VeryLow, Config.BoneHitEffectTime_VeryLow),
            BoneEffectStrength.BES_Low => (Config.BoneHitEffectPower_Low, Config.BoneHitEffectTime_Low),
            BoneEffectStrength.BES_Middle => (Config.BoneHitEffectPower_Middle, Config.BoneHitEffectTime_Middle),
            BoneEffectStrength.BES_High => (Config.BoneHitEffectPower_High, Config.BoneHitEffectTime_High),
            _ => null,
        };
        // A strength without a case above gives null, which this pattern does not match. A unit
        // that hits itself is left out because there is no direction to push it in.
        if (wobble is var (power, time) && source is not null && source != victim)
            victim.getBoneEffector()?.beHit(Heading(source, victim), power, time);
    }

    private static void TakeHit(UnitRef attacker, Unit hero, int damage, bool critical)
    {
        // A hit breaks off only a revocable skill that is not a normal attack. The id is sent
        // before finishSkill ends the skill.
        if (hero.getCurrentSkill() is { } skill && !skill.isNormalAttackSkill() && skill.isRevocable())
        {
            WorldSync.sendHeroSkillFinish(skill.getID());
            hero.finishSkill();
        }
        AutoPlay?.EnableCounterAttack(MyHeroRef, attacker);
        DamageNumbers?.ReceivedDamage(MyHeroRef, damage, critical);
        // Set only by a fatal blow from another unit still in the world; otherwise the earlier
        // name stays.
        if (hero.getHP() < 1 && attacker.InWorld() is { } killer && killer != hero)
            WhoKilledMe = killer.Name;
    }

    private static void Provoke(Unit victim, UnitRef attacker, int damage)
    {
        // Monsters leave the response to their AI. A hero takes the attacker as its target only if
        // its present one fails the check, and not in a multi raid.
        if (victim is Monster monster)
            monster.getAI()?.message(new AI.Message_Hit { Attacker = attacker, Damage = damage });
        else if (victim is Hero && ModeType != GameMode.Type.MultiRaid && !Ref.check(victim.getMainTargetUnit()))
            victim.setMainTargetUnit(attacker, force: false, show_log: true);
    }

    private static void ShowLoss(Unit hero, int damage)
    {
        RefreshUI.mainHeroHP();
        var (left, full) = (hero.getHP(), (float)hero.getMaxHP());
        // Sounds only on the hit that crosses the line. Of 1000 health, 250 left after 100 damage
        // means a fall from 35 to 25 percent, so it plays; the next hit starts below 30 and stays
        // quiet.
        if (left / full < LowHealth && (left + damage) / full >= LowHealth && Loading.Instance?.NowLoading() != true)
            SoundHelper.startSound(Constants.HP_DECREASE_UNDER_30PERCENT);
        SoundHelper.startSound(Constants.DAMAGED_MY_HERO, hero.getPosition());
    }
}
