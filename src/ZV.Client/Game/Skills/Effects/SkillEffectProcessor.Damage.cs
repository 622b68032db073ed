/*
 * Applies a damage result to a living target and runs its consequences in a fixed order: HP, the
 * number on screen, procs and the fairy, and finally death. `ApplyDamage` is the entry, called
 * from `apply`. Deaths dealt by the player's side go through `Kill`, while hits on the player's
 * side go through `AfterPlayerSideHit`. Playing without a server adds local steps, such as
 * adjusted damage, experience and drops.
 */
using ZV.UI;
using static ZParam3.ZParamData_Ziv;

namespace ZV;

// Damage, and what follows it: procs, the fairy and death.
public static partial class SkillEffectProcessor
{
    /// <summary>
    /// `SkillUseRate` is measured against this, so a rate of 250,000 is about one chance in four.
    /// </summary>
    private const int FairyOdds = 1_000_000;
    private const int LocalReviveWaitMs = 60_000;

    private static void ApplyDamage(Unit attacker, Unit target, _ID_Skill skill, SkillEffectResult result)
    {
        // Ends everything, not just the HP loss: no number, proc or death check follows. For a
        // target that is no hero the area test compares null and is false.
        if (target.getBuffManager().HasDamageImmune() || (target as Hero)?.GetStandingAreaType() == AreaType.Safety)
            return;

        // Replaces the value before it is used, so the HP loss and the number shown agree.
        if (Main.PlayWithoutServer)
            result.EffectValue = Network.OfflineLevels.DamageFelt(result.EffectValue, attacker, target);
        // An evaded hit costs no HP but still goes on to `ShowDamage`, which reports it as evaded.
        if (!result.IsEvade)
            target.decreaseHP(result.EffectValue);
        ShowDamage(attacker, skill, result);

        // Limited to the first effect, so that a skill with several effects does not set off procs
        // for each of them.
        if (result is { IsEvade: false, IsFirstEffect: true })
        {
            TriggerProcs(attacker, target, skill);
            if (IsMyHero(attacker) && !target.isCorpse())
                LetFairyJoin(attacker, target, skill);
        }

        // Checked after the procs, which may have changed the target in the meantime; `IsFelled`
        // passes over one that is already a corpse.
        if (IsPlayerSide(attacker) && IsFelled(target))
            Kill(target);
        if (target is Hero hero && IsPlayerSide(hero))
            AfterPlayerSideHit(hero, attacker);
        if (Main.PlayWithoutServer && ModeType == GameMode.Type.MultiRaid && IsMyHero(target))
            Logic.MultiRaid.ExcuteMultiRaidMsg((int)skill, attacker.UnitIdx);
    }

    private static bool IsPlayerSide(Unit unit) => unit is Hero { SubHero: true } || IsMyHero(unit);

    /// <summary>
    /// The corpse test keeps further hits on a dead unit from running its death again.
    /// </summary>
    private static bool IsFelled(Unit unit) => unit.getHP() < 1 && !unit.isCorpse();

    private static void ShowDamage(Unit attacker, _ID_Skill skill, SkillEffectResult result)
    {
        // A rule registered for this attack sends the hit to be split and shown over time;
        // otherwise it is shown at once as one number.
        var attackId = MultipleDamageDisplay.CurrentAttackID;
        if (MultipleDamageDisplay.check(attacker.UnitIdx, attackId))
            MultipleDamageDisplay.addData(
                attackId,
                skill,
                MultipleDamageDisplay.CurrentEffectID,
                new UnitRef(attacker),
                result.TargetUnit,
                result.EffectValue,
                result.ElementalType,
                result.IsCritical,
                result.IsEvade,
                SkillWorld.UsesMagicStone
            );
        else
            Logic.Combat.occurDamage(
                new UnitRef(attacker),
                result.TargetUnit,
                new(result.EffectValue, Logic.Combat.GetBoneEffectStrength(skill))
                {
                    Element = result.ElementalType,
                    IsCritical = result.IsCritical,
                    IsEvaded = result.IsEvade,
                    ByBuff = result.IsBuffEffect,
                }
            );
    }

    private static void TriggerProcs(Unit attacker, Unit target, _ID_Skill skill)
    {
        // A hit sets off one side's procs, not both: the target hero's turn comes only if the
        // attacker is no hero, the skill is not found or it is itself stochastic. That last
        // exclusion keeps a proc's own hit from setting off the attacker's procs again.
        if (
            attacker is Hero hero
            && Here?.getSkillPropertyContainer(hero.HeroID)?.getProperty(skill) is { IsStochasticSkill: false } property
        )
        {
            // A skill fires two triggers, use and then hit, while a normal attack fires only the
            // hit.
            if (!property.IsNormalAttack)
                Trigger(StochasticTriggerType.STT_UseSkill, hero, target);
            Trigger(StochasticTriggerType.STT_OnHit, hero, target);
        }
        else if (target is Hero victim && !victim.isCorpse())
        {
            Trigger(StochasticTriggerType.STT_Damaged, victim, attacker);
        }

        static void Trigger(StochasticTriggerType trigger, Hero owner, Unit against) =>
            Logic.Combat.DoStochasticSkill_Local(trigger, new HeroRef(owner), new UnitRef(against));
    }

    private static void LetFairyJoin(Unit hero, Unit target, _ID_Skill skill)
    {
        var fairies = Account.Exists ? Me.FairyContainer : null;
        if (fairies?.EquippedFairyInfo is not { DBData: { } data, CurrentGradeInfo.ZParamData: { } grade } fairy)
            return;

        var (first, second) = (fairy.SkillInfo_00_ForLocal, fairy.SkillInfo_01_ForLocal);
        // A hit by one of the fairy's own two skills must not call the fairy again, or its casts
        // could feed each other.
        if ((int)skill == first.SkillID || (int)skill == second.SkillID)
            return;

        // Both skills are tested against one roll, and the second has priority. With rates of
        // 200,000 for the first and 100,000 for the second, a roll of 150,000 leaves only the
        // first, while 50,000 admits both and picks the second if it is off cooldown.
        var roll = Rng.Range(0, FairyOdds);
        var chosen =
            grade.SkillID_02 > 0 && IsDue(second) ? second
            : IsDue(first) ? first
            : null;
        // Energy is checked after the choice, so when the second skill is chosen but too dear, the
        // first is not tried instead.
        if (chosen is null || data.energy < chosen.UseEnergy)
            return;
        if (Design.GetData_Skill(chosen.SkillID) is not { } row)
            return;

        var attack = new Shared.FairyAttackData
        {
            HeroObjectIdx = hero.UnitIdx,
            SkillZParamID = chosen.SkillID,
            Energy = data.energy - chosen.UseEnergy,
            Position = hero.getPosition(),
            Direction = hero.getDirection(),
        };
        // The argument is evaluated first, so the cast has already begun when the cooldown is set
        // from the property it returns.
        fairies.SetSkillCooltime(chosen, CastAsFairy(hero, target, row, chosen.Level).Cooltime);
        Logic.Fairy.Send_Fairy_StartSkill(attack);
        Logic.Fairy.Request_Infinity_UseFairySkill(grade.Index, chosen.SkillID);

        bool IsDue(FairySkillInfo candidate) => roll < candidate.SkillUseRate && fairies.IsEnd_CoolTime(candidate);
    }

    /// <summary>
    /// Casts through a dummy unit made for the hero, with the target forced. The executor starts no
    /// cooldown, because the caller sets the fairy's own, and the first effect is started by hand.
    /// </summary>
    private static Skill.Property CastAsFairy(Unit hero, Unit target, Data_Skill row, int level)
    {
        var dummy = UnitCreator.createFairy_For_Dummy(new UnitRef(hero));
        var aim = CastingInfo.createForceTarget(dummy, new UnitRef(target));
        var property = new Skill.Property(row);
        property.setLevel(level);
        property.CalcTotalSkillAniLength(new UnitRef(hero));
        var cast = Skill.Executor.execute(
            dummy,
            aim,
            property,
            startCoolTime: false,
            stop_moving: false,
            Skill.Object.EffectProcessType.Self
        );
        cast.startEffect(0, cast.getCastingInfo(), []);

        // The dummy has no animation whose end would take the cast out of its hero's running skills.
        cast.forceFinishMotion();
        return property;
    }

    /// <summary>
    /// A hero's death is only reported, whereas a monster is made a corpse, rewarded when offline
    /// and reserved for removal.
    /// </summary>
    private static void Kill(Unit target)
    {
        if (target is Hero)
            ReportDeath(target);
        if (target is not Monster monster)
            return;

        monster.makeCorpse();
        if (Main.PlayWithoutServer)
            RewardOfflineKill(monster);
        MonsterManager.Instance.corpseProcessAndReserveDisappear(new MonsterRef(monster), 0, 0);
    }

    private static void ReportDeath(Unit hero) => Logic.Heroes.receiveHeroDead(new UnitRef(hero), hero.getPosition());

    private static void AfterPlayerSideHit(Hero hero, Unit attacker)
    {
        // Runs for each hit, lethal or not, to keep the member list's HP current.
        if (hero.SubHero)
            WorldScreen.MemberList?.RefreshPlayerState(hero.HeroIdx, hero.getHP(), hero.getMaxHP(), true);
        if (!IsFelled(hero))
            return;

        if (!hero.SubHero)
        {
            // Elsewhere the server announces the player's death, with its own terms of revival.
            if (!Main.PlayWithoutServer && ModeType != GameMode.Type.PVP_Single && !InInfinityTower)
                return;

            // Only the player's own hero gets a revival question, filled in before the death is
            // reported. A sub hero goes straight to the report.
            hero.questionInfo_Revive = new Hero.ReviveQuestionInfo
            {
                NormalReviveType = ReviveTypeOfMap(),
                ReviveCost = ServicePrices.Revival,
                ReviveAutoTime = LocalReviveWaitMs,
                DecreasedBeyondExpType = Main.PlayWithoutServer
                    ? Network.OfflineLevels.Fall(attacker)
                    : Shared.DecreasedBeyondExpType.None,
            };
        }
        ReportDeath(hero);
    }

    internal static int ReviveTypeOfMap()
    {
        var map = CurrentMapID;
        // A map without a row gives 0.
        return (InField ? Design.GetData_Map(map)?.ReviveNormal : Design.GetData_DungeonInfo(map)?.ReviveNormal) ?? 0;
    }

    private static void RewardOfflineKill(Monster monster)
    {
        // Worked out now from the monster, while the boost and the gain wait for the next frame.
        var exp = Network.OfflineLevels.ExpFromFoe(monster.getMonsterData().Exp, monster.getLevel());
        Network.FakeServer.Instance?.addedCorpse(new MonsterRef(monster));
        Network.HeroJournal.Current.Did(QuestTargetType.MonsterKill, monster.getMonsterData().ID);

        // The total is read only then, so that each kill of one frame adds to those before it.
        CoroutineDelegate.Instance.nextFrame(() =>
            Network.OfflineLevels.Gain(Network.OfflineLevels.Boosted(exp, _ID_StatInfo.STAT_ExpBoost))
        );
        Network.GameSender_Internal.GiveDrops(monster);
    }
}
