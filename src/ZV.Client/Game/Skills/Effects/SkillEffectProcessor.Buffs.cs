/*
 * Starts a buff on a target, with extra rules for crowd control. `ApplyBuff` builds the property
 * and activates it at once unless it mesmerizes; then `AdmitMez` decides whether it may start, and
 * `Diminish` shortens or refuses it by how often its kind has landed. The repeat counts are kept
 * in the target's buff manager, not here.
 */
using static ZParam3.ZParamData_Ziv;

namespace ZV;

// Starting buffs. Crowd control of one kind lasts in full, then half, then a quarter, and is then resisted for a while.
public static partial class SkillEffectProcessor
{
    private const string ResistFX = "FX_Buff_Immune";
    /// <summary>
    /// Shortened applications allowed after the full one; the next is resisted.
    /// </summary>
    private const int MaxRepeats = 2;
    private const float StunWindow = 25;
    private const float MezWindow = 15;

    private static void ApplyBuff(UnitRef caster, Unit target, _ID_Skill skill, BuffData data)
    {
        if (!World.Exists || Design.GetData_Buff((int)data.BuffID) is not { } row)
            return;

        var property = new Buff.Property(
            Skill.Object.EffectProcessType.Self,
            row,
            skill,
            data.EffectData,
            data.Level,
            1,
            data.Duration,
            data.Interval,
            data.Custom_1,
            data.Custom_2,
            data.CustomPosition,
            data.CustomDirection
        );
        if (Buff.Base.isMesmerize(property) && !AdmitMez(target, property, data.ForceApply))
            return;

        target.getBuffManager().activate(caster, property);
        if (IsMyHero(target))
            Logic.RefreshUI.mainHeroHP();
    }

    /// <summary>
    /// Whether crowd control starts as a new buff. One that may be refreshed while it runs is refreshed here.
    /// </summary>
    private static bool AdmitMez(Unit target, Buff.Property property, bool forced)
    {
        // `forced` gets past immunity only; the shortening below still applies.
        var buffs = target.getBuffManager();
        if (buffs.HasMezImmune() && !forced)
            return false;

        // Refreshes the running buff and returns false, since true would make `ApplyBuff` activate
        // a second one.
        if (property.ResetAbleMez && buffs.getBuff(property.ID) is { } running)
        {
            if (Diminish(target, property) is { } refreshed)
            {
                // A refresh never cuts the running time: with 3 left and a new duration of 2, it
                // stays at 3.
                property.DecrescenceDuration = Math.Max(running.GetRemainTime(), refreshed);
                running.setRemainderTime(property.DecrescenceDuration);
                running.resetMez(property);
            }
            return false;
        }

        // The running-buff test comes first, so an attempt blocked by it does not reach `Diminish`
        // and is not counted as a repeat.
        if (buffs.HasMezBuff() || Diminish(target, property) is not { } duration)
            return false;

        if (duration < property.Duration)
            property.DecrescenceDuration = duration;
        return true;
    }

    /// <summary>Counts one more application of the kind, and gives its duration, or null when it is resisted.</summary>
    private static float? Diminish(Unit target, Buff.Property property)
    {
        var buffs = target.getBuffManager();
        var kind = property.FeatureList.Find(Buff.Base.isMesmerize);
        // The count goes by `kind`, but the window by whichever comes first in the list, `kind` or
        // silence. A stun listed after silence therefore gets the shorter window.
        var leading = property.FeatureList.Find(feature => feature == kind || feature == BuffFeature.BF_Slience);
        var window = leading == BuffFeature.BF_Stun ? StunWindow : MezWindow;
        if (!buffs.IsResistDebuff(kind))
        {
            buffs.AddDecrescenceItem(kind, 0, window);
            return property.Duration;
        }

        var repeats = buffs.GetDecrescenceItemStack(kind) + 1;
        buffs.ResetDecrescenceItemStack(kind, repeats, window);
        // The shift doubles the divisor: a duration of 8 lasts 8, then 4, then 2, and the fourth
        // application is resisted.
        if (repeats <= MaxRepeats)
            return property.Duration / (1 << repeats);

        ShowResist(target);
        return null;
    }

    private static void ShowResist(Unit target)
    {
        var reference = new UnitRef(target);
        if (IsMyHero(target))
            SkillWorld.DamageNumbers?.allianceResist(reference);
        else
            SkillWorld.DamageNumbers?.enemyResist(reference);
        if (UnitEffects.Take(ResistFX, reference) is { } fx)
            UnitEffects.Place(fx, target, FXPosType.FPT_Damage, FXAttachType.FAT_Attach);
    }
}
