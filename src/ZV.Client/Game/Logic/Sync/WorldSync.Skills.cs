/*
 * Reports skill use and hits to the server, and carries cooldowns from the server into the skill,
 * its buttons and the combat state. Starts and finishes travel as synchronizer records through
 * Send, while the hero's hits go as requests of their own after Struck has turned the references
 * into units still in the world. An ordinary cooldown and a refused start both run through
 * receivedHeroSkillCoolTime, which sets the skill first and then the control that shows it.
 */
using Shared;
using ZV.Network;
using ZV.UI;
using DataType = ZV.Network.Synchronizer.DataType;

namespace ZV.Logic;

public static partial class WorldSync
{
    /// <summary>The stack displays count in ten-thousandths of a second.</summary>
    private const int TicksPerMillisecond = 10;

    public static void sendHeroSkillStart(
        UnitRef? target_unit,
        _ID_Skill skill_id,
        int ani_index,
        Vector3 position,
        Vector3 direction
    )
    {
        if (PlayingHero is null || InInfinityTower)
            return;

        TimeKey.keep();
        // The type tells the receiver which optional parts count: a zero direction or an ani_index
        // below 1 stands for none. A dodge passes index 0 and the hero's facing, so with a nonzero
        // facing it goes out as Skill_Start_Direction. The values sent are the same for all four
        // types.
        var type = (direction == Vector3.Zero, ani_index < 1) switch
        {
            (true, true) => DataType.Skill_Start_Simple,
            (true, false) => DataType.Skill_Start_AniIndex,
            (false, true) => DataType.Skill_Start_Direction,
            (false, false) => DataType.Skill_Start_AniIndex_Direction,
        };
        // Without a skill container the start is logged and not sent. A target that is missing or
        // gone goes out as unit index 0.
        if (MySkills is null)
            Logger.error("sendHeroSkillStart - World.Instance.getSkillPropertyContainer() = null이다.");
        else
            Send(type, target_unit.InWorld()?.UnitIdx ?? 0, skill_id, ani_index, position, direction);
    }

    public static void sendHeroSkillStart_Stochastic(
        _ID_Skill skill_id,
        Vector3 position,
        Vector3 direction,
        int target_unit_idx,
        StochasticSkill skill
    )
    {
        if (PlayingHero is null)
            return;

        TimeKey.keep();
        Send(DataType.Skill_Start_Stochastic, skill_id, position, direction, target_unit_idx, skill);
    }

    public static void sendHeroSkillFinish(_ID_Skill skill_id) => Send(DataType.Skill_Finish, skill_id);

    public static void requestHeroSkillDamage(
        int attack_id,
        UnitRef caster,
        _ID_Skill skill_id,
        _ID_SkillEffect effect_id,
        _ID_SkillEffect sub_effect_id,
        bool isFirstEffect,
        List<UnitRef> targets,
        Vector3 target_pos
    )
    {
        // Struck gives null for an empty target list, but an empty list when all the targets have
        // gone, and that is still reported. The request names the attacker by HeroIdx, so the
        // caster has to be a Hero.
        if (Struck(caster, targets) is not { } units || caster.Target is not Hero hero)
            return;

        var indexes = units.ConvertAll(unit => unit.UnitIdx);
        // The single dungeon also sends where each target stands. Indexes and positions match by
        // place, because both are built from the same list. Play without a server takes the
        // general request.
        if (ModeType == GameMode.Type.Dungeon_Single && !Main.PlayWithoutServer)
            Server.Sync_HeroSkillAttackList_Single(
                hero.HeroIdx,
                attack_id,
                (int)skill_id,
                (int)effect_id,
                (int)sub_effect_id,
                isFirstEffect,
                indexes,
                target_pos,
                units.ConvertAll(unit => unit.getPosition())
            );
        else
            Server.Sync_HeroSkillAttackList(
                hero.HeroIdx,
                attack_id,
                (int)skill_id,
                (int)effect_id,
                (int)sub_effect_id,
                isFirstEffect,
                indexes,
                target_pos
            );
    }

    public static void requestHeroSkillDamage(
        UnitRef caster,
        _ID_Skill skill_id,
        List<UnitRef> targets,
        Vector3 target_pos,
        StochasticSkill skill
    )
    {
        // The caster is only checked here; the request does not carry it.
        if (Struck(caster, targets) is { } units)
            Server.Sync_StochasticSkillAttackList(skill, target_pos, units.ConvertAll(unit => unit.UnitIdx));
    }

    public static void requestMonsterSkillDamage(
        int attack_id,
        UnitRef caster,
        _ID_Skill skill_id,
        _ID_SkillEffect effect_id,
        _ID_SkillEffect sub_effect_id,
        bool isFirstEffect,
        Vector3 target_pos
    )
    {
        if (!NowPlaying || caster.InWorld() is not { } unit)
            return;

        // When the caster's main target is not in the world, the player's own unit stands in, so
        // the request has a victim in either case.
        var victim = unit.getMainTargetUnit().InWorld()?.UnitIdx ?? Me.CurrentUnitIdx;
        Server.Sync_MobSkillAttackList_Single(
            victim,
            unit.UnitIdx,
            (int)skill_id,
            (int)effect_id,
            (int)sub_effect_id,
            isFirstEffect,
            target_pos,
            unit.getPosition(),
            unit.getDirection()
        );
    }

    public static void receivedHeroSkillCoolTime(
        long hero_idx,
        _ID_Skill skill_id,
        int used_stack_cnt,
        int max_stack_cnt,
        int remainTimeMs
    )
    {
        // A skill outside the player's own set is treated as an item skill: it gets a combat
        // cooldown, but no lock and no button display.
        if (MySkills is not { } skills || skills.getProperty(skill_id) is not { } skill)
        {
            Combat.startedItemSkillCooltime(skill_id, remainTimeMs);
            return;
        }

        skill.setRemainCooltime(Utility.Seconds(remainTimeMs));
        // Locked only while time remains and no charge is left. Of 3 charges, 2 used leaves the
        // skill free and 3 used locks it; with a maximum below 2, any remaining time locks it. A
        // normal attack is not locked.
        skill.IsServerLock =
            !skill.IsNormalAttack && remainTimeMs > 0 && (max_stack_cnt < 2 || used_stack_cnt >= max_stack_cnt);
        // A remaining time of 1,500 ms becomes 15,000 ticks.
        var ticks = remainTimeMs * TicksPerMillisecond;
        // The dodge has its own control, so it ends here and reaches neither the quickslot buttons
        // nor the combat cooldown below.
        if (skill_id == Heroes.GetCurrentHeroDodgeSkillID())
        {
            WorldScreen.Controls?.setSpecialMoveMaxStack(max_stack_cnt);
            WorldScreen.Controls?.setSpecialMoveStack(used_stack_cnt, ticks);
            return;
        }

        // When the buttons are not on screen only their display is skipped; the combat cooldown
        // still starts.
        if (WorldScreen.SkillButtons is { } buttons)
        {
            var slot = skills.getQuickslotID(skill_id);
            buttons.SetHideCoolTime(slot, true);
            buttons.SetMaxStack(slot, skill, max_stack_cnt);
            buttons.SetStack(slot, skill, used_stack_cnt, ticks);
            if (max_stack_cnt > 1)
                buttons.Start_StackSkill_Cooltime(slot, skill);
        }
        // A skill without a table row is entered under hero ID 0.
        Combat.startedSkillCooltime((_ID_Hero)(Design.GetData_Skill(skill_id)?.OwnerHero ?? 0), skill_id);
    }

    /// <summary>Whatever the reason, the skill cools down in full and is then free again.</summary>
    public static void Receive_HeroSkillStart_Failed(_ID_Skill skill_id, FAILED_Skill result)
    {
        if (MyHero is not { } hero || MySkills?.getProperty(skill_id) is not { } skill)
            return;

        // A negative cooldown counts as none. The cut is a share of the cooldown: 10 seconds with
        // a cut of 0.2 saves 2 and leaves 8,000 ms to pass on.
        var cooltime = Math.Max(skill.Cooltime, 0);
        var saved = Skill.Executor.CooldownCut(hero) * cooltime;
        receivedHeroSkillCoolTime(
            hero.HeroIdx,
            skill_id,
            skill.RemainStackCount,
            skill.MaxStackCount,
            (int)((cooltime - saved) * TimeSpan.MillisecondsPerSecond)
        );
        // Has to follow the call above, which sets the lock anew from the remaining time and the
        // charges.
        skill.IsServerLock = false;
    }

    /// <summary>The targets that are still there; null when there is nothing to report.</summary>
    private static List<Unit>? Struck(UnitRef caster, List<UnitRef> targets) =>
        NowPlaying && Ref.check(caster) && targets.Count > 0
            ? [.. targets.Select(target => target.InWorld()).OfType<Unit>()]
            : null;
}
