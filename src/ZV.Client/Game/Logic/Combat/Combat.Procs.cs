/*
 * Fires the skills that equipment sets off by chance. They arrive by two routes: the server sends
 * a list, or the client rolls the equipment options itself. Both routes meet in
 * ExecuteStochasticSkill, which checks the tables, the caster and the target before Cast does the
 * work. Cast starts the cool-down, creates the skill object, reports it to the server unless the
 * fight is local, and sets it off.
 */
using Shared;
using ZV.UI;
using SkillEffectApplyScope = ZParam3.ZParamData_Ziv.SkillEffectApplyScope;
using SkillEffectApplyType = ZParam3.ZParamData_Ziv.SkillEffectApplyType;
using StochasticTriggerType = ZParam3.ZParamData_Ziv.StochasticTriggerType;

namespace ZV.Logic;

// Skills that a piece of equipment sets off by chance.
public static partial class Combat
{
    /// <summary>
    /// The message names only the target; the caster is the player's current unit.
    /// </summary>
    public static void Sync_StochasticSkills(int targetUnitIdx, List<StochasticSkill> skills)
    {
        if (Here is null)
            Logger.error("@발동스킬 - Sync_StochasticSkills 패킷을 받았는데 World.Instance = null이다.");
        else
            skills.ForEach(skill => ExecuteStochasticSkill(Me.CurrentUnitIdx, targetUnitIdx, skill));
    }

    /// <summary>Fires a skill that a piece of equipment has triggered.</summary>
    public static void ExecuteStochasticSkill(int casterUnitIdx, int targetUnitIdx, StochasticSkill proc)
    {
        // The player's own container is required even when a companion casts, because Cast falls
        // back on it. Missing table rows are logged, whereas a caster that is gone or a target no
        // longer living just ends the call. The last test drops a proc that would hit its own
        // caster although its first effect is meant for enemies.
        if (MySkills is not { } skills)
            Logger.error(
                "@발동스킬 - 발동스킬을 사용 하라고 왔는데 World.Instance.getSkillPropertyContainer() = null이다"
            );
        else if (Design.GetData_Skill(proc.ZParamID) is not { } row)
            Logger.error(
                "@발동스킬 - 발동스킬을 사용 하라고 왔는데 SkillID : {0}는 Skill테이블에 없는 값이다.",
                proc.ZParamID
            );
        else if (Design.GetData_StochasticSkill(proc.ZParamID) is null)
            Logger.error(
                "@발동스킬 - 발동스킬을 사용 하라고 왔는데 SkillID : {0} 는 StochasticSkill 테이블에 없는 스킬이다.",
                proc.ZParamID
            );
        else if (
            UnitWith(casterUnitIdx) is not { } caster
            || UnitManager.Instance.getUnit(targetUnitIdx).Living() is not { } target
        )
            return;
        else if (caster is not Hero hero)
            Logger.error(
                "@발동스킬 - 발동스킬을 사용 하라고 왔는데 CasterUnitIdx : {0} 는 히어로가 아니라 {1} 이다",
                casterUnitIdx,
                caster.getType()
            );
        else if (
            caster != target
            || Skill.Property.FirstEffectOf(row.ID)?.ApplyType != (int)SkillEffectApplyType.SEAT_Enemy
        )
            Cast(hero, target, row, proc, skills);
    }

    /// <summary>Rolls the caster's equipment options where no server does.</summary>
    public static void DoStochasticSkill_Local(StochasticTriggerType triggerType, HeroRef caster, UnitRef target)
    {
        if (caster.InWorld() is not { } hero || Here?.getSkillPropertyContainer(hero.HeroID) is not { } skills)
            return;

        var options = IsMyHero(hero)
            ? MyHeroData.EquippedItemList.SelectMany(item => item.OptionSkillDataList)
            : hero.OptionSkillDatas_For_Sub;
        // The cool-down check runs lazily, between one option and the next, so it already sees the
        // cool-down of a proc fired earlier in this loop. The first option that fails it ends the
        // pass.
        foreach (
            var option in options.TakeWhile(option =>
                skills.StochasticSkillCoolTimeCheck(hero.HeroID, (_ID_Skill)option.ZParamID)
            )
        )
        {
            // The trigger type is compared first, so an option for another trigger, or one without
            // a row, never costs a roll.
            if (
                Design.GetData_StochasticSkill(option.ZParamID)?.StochasticTriggerType != (int)triggerType
                || !DesignUnits.Rolls(option.Prop)
            )
                continue;

            if (Design.GetData_Skill(option.ZParamID) is null)
            {
                Logger.error(
                    "싱글 모드중 발동 스킬을 발동 시키려는데 없는 스킬로 발동이 됬다 - SkillID : {0}",
                    option.ZParamID
                );
                continue;
            }

            // A first effect scoped to owner or caster turns the proc on the hero. Any other
            // scope, or no first effect, leaves it on the target.
            var onSelf =
                (SkillEffectApplyScope?)Skill.Property.FirstEffectOf(option.ZParamID)?.ApplyScope
                is SkillEffectApplyScope.SEAS_Owner
                    or SkillEffectApplyScope.SEAS_Caster;
            // A target that has left the world gives null and the option is skipped; a proc on the
            // hero still fires.
            if ((onSelf ? hero : target.InWorld()) is { } aim)
                ExecuteStochasticSkill(
                    hero.UnitIdx,
                    aim.UnitIdx,
                    new()
                    {
                        ZParamID = option.ZParamID,
                        Level = option.Level,
                        Prop = option.Prop,
                        EffectValues = option.EffectValues,
                    }
                );
        }
    }

    public static void ShowStochasticSkillName(int unitIdx, _ID_Skill skillID)
    {
        if (WorldScreen.Main is null || Design.GetData_StochasticSkill((int)skillID) is not { ShowHeroFX: not 0 })
            return;

        if (UnitWith(unitIdx)?.getDummy(DummyBone.DummyBoneType.Center) is { } center)
            FXHelper.Take("FX_Item_DragonBlood_Hand", eFxLodLevel.High)?.setParent(center);
    }

    /// <summary>
    /// The cool-down is set before the executor is asked, so a proc that yields no skill object
    /// cools down all the same.
    /// </summary>
    private static void Cast(
        Hero hero,
        Unit target,
        Data_Skill row,
        StochasticSkill proc,
        Skill.PropertyContainer skills
    )
    {
        var (id, caster, victim) = ((_ID_Skill)row.ID, new UnitRef(hero), new UnitRef(target));
        if (IsMyHero(hero))
            ShowStochasticSkillName(hero.UnitIdx, id);
        // A companion's procs cool down in its own skill container.
        (hero.SubHero ? Here?.getSkillPropertyContainer(hero.HeroID) ?? skills : skills).SetStochasticSkillCoolTime(
            hero.HeroID,
            id,
            row.Cooltime.Unscaled()
        );

        // Without a server, and in the infinity tower, the client works out the effects itself and
        // sends nothing. Otherwise the effects are left to the server, which is told of the skill
        // below.
        var isLocal = Main.PlayWithoutServer || InInfinityTower;
        var process = isLocal ? Skill.Object.EffectProcessType.Self : Skill.Object.EffectProcessType.Server;
        // The executor must not start a cool-down, as it was set above, and the hero keeps moving
        // because a proc is not an action of the player's.
        if (
            Skill.Executor.execute_NonCast(
                caster,
                CastingInfo.createForceTarget(caster, victim),
                id,
                startCoolTime: false,
                stop_moving: false,
                process,
                0,
                null
            )
            is not { } skill
        )
            return;

        if (!isLocal)
            WorldSync.sendHeroSkillStart_Stochastic(
                skill.getID(),
                hero.getPosition(),
                hero.getDirection(),
                target.UnitIdx,
                proc
            );
        // Target position, collected targets and proc values all have to be in place before cast,
        // which sets the skill off.
        skill.SetStochasticSkillTargetPos(victim);
        skill.delegateTargetCollecting();
        skill.SetStochasticSkil(proc);
        skill.cast();
    }
}
