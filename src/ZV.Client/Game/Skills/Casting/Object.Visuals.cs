/*
 * Shows and sounds hits, and starts the effects that belong to a cast. A hit enters through the
 * hitFXProc that takes an effect record, passes through ShowHit to the one that takes single
 * values, and there becomes an effect placed by _SetFX or a magic stone's effect, followed by a
 * sound. Effects are taken in the name of the caster, and taking one can yield null, so callers
 * check before placing it. The static methods work from the units alone, while the protected
 * helpers use the cast's own _caster.
 */
using ZV.UI;
using static ZParam3.ZParamData_Ziv;

namespace ZV.Skill;

// The visual effects and sounds of casts and hits.
public partial class Object
{
    private const string CriticalHitFX = "FX_Hit_Critical";

    public static void hitFXProc(
        UnitRef caster,
        UnitRef hit_unit,
        EffectZParamData? effect_data,
        bool useMagicStone,
        bool isCritical
    )
    {
        // Pets show no hits, and neither does a target that has left the world.
        if (effect_data is null || hit_unit.InWorld() is not { } unit || unit.getType() == UnitType.Pet)
            return;

        ShowHit(caster, hit_unit, effect_data, effect_data.SoundOn(unit), useMagicStone);
        // The critical effect comes on top of the record's own and is placed separately, so it
        // also shows for a record that names no hit effect.
        if (isCritical)
            UnitEffects
                .Take(CriticalHitFX, caster)
                ?.setPosition(_GetFXPosition(caster, hit_unit, effect_data.HitFXPosType));
    }

    public static void hitFXProc(
        UnitRef caster,
        UnitRef hit_unit,
        string? hit_fx,
        FXAttachType hitFXHasParent,
        FXPosType pos_type,
        float random_angle_min,
        float random_angle_max,
        string? hit_sfx,
        bool isMagicStoneFX
    )
    {
        if (hit_unit.InWorld() is not { } unit || unit.getType() == UnitType.Pet)
            return;

        // Without an effect name only the visual part is skipped; the sound below still plays.
        // With a name, a hidden unit ends the method here, sound included.
        if (!string.IsNullOrEmpty(hit_fx))
        {
            if (!unit.IsShow())
                return;

            // The stone's effect replaces the normal one instead of joining it. If the stone's
            // skill is missing, the hit sound is dropped too.
            if (isMagicStoneFX && Stage.IsWatched)
            {
                if (!ShowMagicStoneHit(caster, hit_unit, pos_type))
                    return;
            }
            else if (UnitEffects.Take(hit_fx, caster) is { } fx)
            {
                // One effect cannot sit on two weapons, so a hit on both is shown at the right
                // one.
                var at = pos_type == FXPosType.FPT_WeaponBoth ? FXPosType.FPT_WeaponRight : pos_type;
                _SetFX(caster, hit_unit, fx, hitFXHasParent, at);
                if (random_angle_max > 0)
                    fx.setRotation(Quaternion.Euler(Tilt(), Rng.Range(0f, 360f), Tilt()));
            }
        }

        if (!Logic.PowerSaveMode.isOnPowerSave && caster.InWorld() is { } attacker)
            PlayHitSound(attacker, unit, hit_sfx);

        // Rolls below 0 are clamped and give half the minimum angle; the others spread up to half
        // the maximum. With 10 and 40, a roll of -0.3 gives 5 and a roll of 0.5 gives 12.5.
        float Tilt() => Maths.Lerp(random_angle_min / 2, random_angle_max / 2, Maths.Clamp01(Rng.Range(-1f, 1f)));
    }

    /// <summary>
    /// Where a hit shows: never above the attacker's centre, so that giants are struck where the blow lands.
    /// </summary>
    public static Vector3 _GetFXPosition(UnitRef caster, UnitRef hit_unit, FXPosType posType)
    {
        // The unit is read without a check, so the caller must know that it is still in the world.
        var unit = hit_unit.get();
        var bone = Utility.convertBoneType(posType);
        // Without a bone the unit's own position is used as it is, with no limit on its height.
        if (bone == DummyBone.DummyBoneType.None)
            return unit.getPosition();

        var position = unit.getDummyPosition(bone);
        if (caster.InWorld() is not { } attacker)
            return position;

        // A bone at height 5 hit by an attacker whose centre is at 1 shows the hit at 1.
        position.Y = Math.Min(position.Y, attacker.getCenter().Y);
        // Moves the point level toward the attacker by the target's radius, from the middle of the
        // body to the side that faces the blow.
        if (posType == FXPosType.FPT_DamageWithRadius)
            position += (attacker.getPosition() - position).Flat.Normalized * unit.getRadius();
        return position;
    }

    /// <summary>
    /// Attaches the effect if asked to, then places it. A missing bone is logged and leaves the
    /// effect without a parent, but still in position.
    /// </summary>
    public static void _SetFX(
        UnitRef caster,
        UnitRef hit_unit,
        FXHelper fx,
        FXAttachType hitFXHasParent,
        FXPosType posType
    )
    {
        if (hitFXHasParent != FXAttachType.FAT_None)
        {
            var unit = hit_unit.get();
            var bone = Utility.convertBoneType(posType);
            var parent = bone == DummyBone.DummyBoneType.None ? unit.getRootObject() : unit.getDummy(bone);
            if (parent == null)
                Logger.error("HitFX를 붙이려는 대상의 Bone이 없다, {0}/{1}", unit.Name, bone);
            else
                UnitEffects.Attach(fx, parent, hitFXHasParent);
        }
        // Comes after attaching, so this position has the last word over any that attaching gave.
        fx.setPosition(_GetFXPosition(caster, hit_unit, posType));
    }

    /// <summary>An effect record's hit effect, with a sound of the caller's choosing.</summary>
    internal static void ShowHit(
        UnitRef caster,
        UnitRef target,
        EffectZParamData effect,
        string? sound,
        bool magicStone = false
    ) =>
        hitFXProc(
            caster,
            target,
            effect.HitFX,
            effect.HitFXHasParent,
            effect.HitFXPosType,
            effect.HitFXRandomMinAngle,
            effect.HitFXRandomMaxAngle,
            sound,
            magicStone
        );

    /// <summary>
    /// Does nothing for other skills. The effects on caster and target are independent: if one unit
    /// is gone or one effect is not available, the other still shows. Both are taken in the
    /// caster's name.
    /// </summary>
    public virtual void StartStochasticSkillFX()
    {
        if (!Property.IsStochasticSkill)
            return;

        if (Property.FindStochasticRow(getID()) is not { } row)
        {
            Logger.error("발동스킬이 발동되었는데 테이블에 없는 ID이다 {0}", getID());
            return;
        }

        Show(Caster, row.CasterFXName, row.CasterFXPosType, row.CasterFXAttachType);
        Show(_stochasticSkill_target_unit.InWorld(), row.TargetFXName, row.TargetFXPosType, row.TargetFXAttachType);

        void Show(Unit? unit, string name, int position, int attach)
        {
            if (unit is not null && UnitEffects.Take(name, _caster) is { } fx)
                UnitEffects.Place(fx, unit, (FXPosType)position, (FXAttachType)attach);
        }
    }

    protected FXHelper? _GetFX(string? name, bool force = false) => UnitEffects.TakeIfShown(name, _caster, force);

    protected FXHelper? _GetFX(string? name, float scale, bool force = false) =>
        UnitEffects.TakeIfShown(name, _caster, scale, force);

    protected FXHelper? _StartFX(string name, SceneObject parent, Vector3 offset, bool force = false) =>
        UnitEffects.StartIfShown(name, _caster, parent, offset, force);

    /// <summary>
    /// Null when the caster's effects are not to be shown; force takes part in that check and is
    /// also handed on to the effect.
    /// </summary>
    protected FXHelper? _StartFX(string name, Vector3 position, bool force = false) =>
        UnitEffects.Shows(_caster, force) ? FXHelper.startFX(name, position, _caster, force) : null;

    protected FXHelper? _StartFX(string name, Vector3 position, Vector3 direction, bool force = false) =>
        UnitEffects.StartIfShown(name, _caster, position, direction, force);

    /// <returns>False when the stone names a skill that does not exist.</returns>
    private static bool ShowMagicStoneHit(UnitRef caster, UnitRef target, FXPosType position)
    {
        // The player's own stone and those of other heroes are kept in different places. Casters
        // that are not heroes count as having stone 0.
        var stone = caster.InWorld() switch
        {
            Hero hero when IsMyHero(hero) => Holdings.MagicStone,
            Hero hero => Holdings.Bag.GetUseMagicStoneZParamID(hero.UnitIdx),
            _ => 0,
        };
        // With no item there is nothing to show, but true lets the caller go on to the hit sound.
        if (Design.GetData_Item(stone) is not { } item)
            return true;
        if (Design.GetData_Skill(item.SkillID) is not { } skill)
            return false;

        // Only the skill's first effect decides the look.
        var name = Design.GetData_SkillEffect(skill.Effect_1_1)?.HitFX;
        UnitEffects.Take(name, caster)?.setPosition(_GetFXPosition(caster, target, position));
        return true;
    }

    /// <summary>
    /// Heroes who hit someone else use the shared warrior and assassin sounds, and other heroes
    /// stay silent. The record's own sound is for attackers that are not heroes, for heroes acting
    /// on themselves, and for when the shared sound did not start.
    /// </summary>
    private static void PlayHitSound(Unit attacker, Unit target, string? sound)
    {
        var at = target.getRootObject();
        if (attacker is Hero hero && attacker != target)
        {
            if (hero.HeroID is not (_ID_Hero.H_Warrior or _ID_Hero.H_Assassin))
                return;
            if (SoundHelper.startSound(Constants.WARRIOR_ASSASSIN_HIT_SOUND_LIST.Random(), at) != null)
                return;
        }

        if (!string.IsNullOrEmpty(sound))
            SoundHelper.startSound(sound, at);
    }
}
