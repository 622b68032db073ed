/*
 * Runs a cast from start to finish. The owner calls cast once, then update each frame until
 * isFinished is true, and finishProc ends it with its sounds and callback. Two flags divide the
 * ending: _is_motion_finished lets chained effects run on, while _is_finished stops all updating.
 * In between, the enable and disable methods set flags that others read to learn what the caster
 * may do already. The caster can leave the world at any moment, so code here goes through Caster
 * and handles null.
 */
using static ZParam3.ZParamData_Ziv;

namespace ZV.Skill;

/// <summary>
/// One running cast of one skill. A scripted skill derives from it and bears the name of its skill id.
/// </summary>
public partial class Object(UnitRef caster, CastingInfo casting_info, Property property)
{
    private const float SoundFadeSeconds = 0.5f;
    private const string PhaseEffectPoint = "PhaseEffect";
    private const float PhaseFlashInSeconds = 0.1f;
    private const float PhaseFlashOutSeconds = 0.3f;

    protected readonly UnitRef _caster = caster;
    protected readonly List<SoundHelper> _sounds = [];
    /// <summary>
    /// Filled in cast and passed to each effect calculation, so the critical bonuses of the moment
    /// of casting hold for the whole cast.
    /// </summary>
    protected readonly DamageCalcData _damageCalcData = new();
    protected CastingInfo _casting_info = casting_info;
    /// <summary>
    /// Ends the cast at once: update does nothing more, even with chained effects waiting.
    /// </summary>
    protected bool _is_finished;
    /// <summary>
    /// Ends only the caster's part; update goes on while chained effects wait.
    /// </summary>
    protected bool _is_motion_finished;
    /// <summary>
    /// Guards finishProc, so that the finish callback runs at most once per cast.
    /// </summary>
    protected bool _is_completed_finish_proc;
    protected float _time_since_startup;
    protected FinishPointCallback? _finish_point_callback;
    protected StartedCooltimeCallback? _started_cooltime_callback;
    protected EffectPointCallback? _effect_start_point_callback;
    protected EffectPointCallback? _effect_end_point_callback;
    protected List<float>? _custom_params;
    protected bool _enabled_next_skill;
    protected bool _enabled_next_normal_skill;
    protected bool _enable_move;
    protected bool _enable_dodge;
    protected bool _stop_rotate;
    protected bool _disabled_skill_effect;
    protected bool _disabled_ani_move;

    public delegate void FinishPointCallback(_ID_Skill skill_id);
    public delegate void StartedCooltimeCallback(_ID_Hero hero_id, _ID_Skill skill_id);
    public delegate void EffectPointCallback(params object[] args);

    public Property Property { get; } = property;
    public float TimeSinceStartup => _time_since_startup;

    /// <summary>Null once the caster has left the world.</summary>
    protected Unit? Caster => _caster.InWorld();
    protected Unit? Enemy => _casting_info.ClosestEnemy.InWorld();
    protected Data_Skill Row => Property.getRawSkillData();
    /// <summary>
    /// False once the caster has moved on to another skill, although this one may still be running
    /// chained effects.
    /// </summary>
    protected bool IsCurrentSkill => Caster?.getCurrentSkill() == this;

    public virtual _ID_Skill getID() => Property.ID;

    public int getLevel() => Property.getLevel();

    public int getAniIndex() => Property.getSequentialAniIndex();

    public CastingInfo getCastingInfo() => _casting_info;

    public bool isNormalAttackSkill() => Property.IsNormalAttack;

    public bool isRevocable() => Property.Revocable;

    /// <summary>Whether the caster's body performs it.</summary>
    public bool isPhysicalSkill() =>
        Property.getSkillType()
            is not (SkillType.ST_NoneType or SkillType.ST_Passive or SkillType.ST_Item or SkillType.ST_EventBuff);

    /// <summary>
    /// An action skill counts as animated even when it lists no animations.
    /// </summary>
    public bool hasAni() => Property.getSkillType() == SkillType.ST_Action || Property.AniCount > 0;

    public void enableNextSkill() => _enabled_next_skill = true;

    public bool isEnabledNextSkill() => _enabled_next_skill;

    public void enableNextSkillCombo() => _enabled_next_normal_skill = true;

    public bool isEnabledNextSkillCombo() => _enabled_next_normal_skill;

    public void enableMove() => _enable_move = true;

    public bool isEnableMove() => _enable_move;

    public void enableDodge() => _enable_dodge = true;

    public void disableDodge() => _enable_dodge = false;

    public bool isEnableDodge() => _enable_dodge;

    public void stopDash() => Caster?.getMoveAgent()?.stop();

    public virtual void stopRotate() => _stop_rotate = true;

    public virtual void restoreRotate() => _stop_rotate = false;

    public virtual void disableEffect() => _disabled_skill_effect = true;

    public virtual void disableAniMove() => _disabled_ani_move = true;

    public void setFinishPointCallback(FinishPointCallback? callback) => _finish_point_callback = callback;

    public void setStartedCooltimeCallback(StartedCooltimeCallback? callback) => _started_cooltime_callback = callback;

    public void setEffectStartPointCallback(EffectPointCallback? callback) => _effect_start_point_callback = callback;

    public void setEffectEndPointCallback(EffectPointCallback? callback) => _effect_end_point_callback = callback;

    public virtual void receivedSyncData(SyncDataType data_type, params object[] args) { }

    /// <summary>
    /// Fixes the critical bonuses first, because the first phase may already calculate hits with
    /// them. Casters that are not heroes go straight to the phase.
    /// </summary>
    public virtual void cast()
    {
        if (Caster is Hero hero)
        {
            // The combo bonus belongs to the player at this client, so other heroes' casts do not
            // get it.
            if (IsMyHero(_caster))
                _damageCalcData.AddComboCritical = Logic.Combat.GetComboCriticalBonus();
            // Without the buff the comparison is with null and false, so the flag stays off.
            if (hero.getBuffManager().getBuff(_ID_Buff.BUFF_PerfectCritical)?.GetRemainTime() > 0)
                _damageCalcData.AlwaysCritical = true;
            StartStochasticSkillFX();
        }
        StartFirstPhase();
    }

    public virtual void update(float elapsed_time)
    {
        if (_is_finished)
            return;

        // Waiting effects advance before the phase does, so one that the phase queues in this call
        // does not lose this frame's time from its delay.
        UpdateWaitingEffects(elapsed_time);
        _time_since_startup += elapsed_time;
        // Drops sounds that have ended, so that _clearSound only has to fade what may still be
        // playing.
        _sounds.RemoveAll(static sound => sound == null || !sound.isPlaying());
        UpdatePhase(elapsed_time);
        FollowEnemy();
    }

    public virtual void lateUpdate(float elapsed_time) { }

    public virtual void customPoint(SkillCustomPoint point)
    {
        // Only the point named PhaseEffect is handled here, and only while the caster lives and
        // there is a screen to cover.
        if (point.StringParam_1 != PhaseEffectPoint || _caster.Living() is null || Ui is not { } hud)
            return;

        // The white cover comes in over 0.1 seconds, and the callback then takes it away over 0.3.
        hud.ShowFadingCover(
            false,
            Color.White,
            PhaseFlashInSeconds,
            () => hud.HideFadingCover(PhaseFlashOutSeconds, null)
        );
    }

    /// <summary>
    /// Both flags are set before finishProc, so the finish callback already sees this cast as
    /// finished. Chained effects that still wait are given up.
    /// </summary>
    public virtual void forceFinish()
    {
        _is_finished = true;
        _is_motion_finished = true;
        finishProc();
    }

    public virtual void forceFinishMotion() => _is_motion_finished = true;

    /// <summary>
    /// The caster has died or is leaving the world. This also reaches a skill that has outlived its motion.
    /// </summary>
    public virtual void LoseCaster() { }

    /// <summary>Chained effects hold a skill open after its motion; delayed ones do not.</summary>
    public virtual bool isFinished() =>
        Caster is null || _is_finished || (_is_motion_finished && _next_effect_data_list.Count == 0);

    /// <summary>
    /// Must run while the caster is still in the world; after that it returns without fading sounds
    /// or calling back.
    /// </summary>
    public virtual void finishProc()
    {
        if (Caster is null || _is_completed_finish_proc)
            return;

        // Set before the callback, so a callback that ends this cast again does not run it twice.
        _is_completed_finish_proc = true;
        // Only the current skill may stop the movement; otherwise a cast that outlived its motion
        // would halt the dash of the skill that followed it.
        if (isPhysicalSkill() && !isRevocable() && IsCurrentSkill)
            stopDash();
        _clearSound();
        _finish_point_callback?.Invoke(getID());
    }

    protected void _addCustomParam(float value) => (_custom_params ??= []).Add(value);

    protected virtual void _addSound(SoundHelper? sound)
    {
        if (sound != null)
            _sounds.Add(sound);
    }

    protected virtual void _clearSound()
    {
        // A sound may have been destroyed while still listed, and OrNull skips such entries.
        foreach (var sound in _sounds)
            sound.OrNull()?.stopFadeOut(SoundFadeSeconds);
        _sounds.Clear();
    }

    /// <summary>Keeps turning toward the enemy, if the skill's row asks for that.</summary>
    protected void FollowEnemy()
    {
        if (!Property.AlwaysRotateToTarget || _stop_rotate || Caster is not { } unit)
            return;
        // Turns level with the ground, and only toward a living enemy; once the enemy is dead the
        // caster keeps its last facing.
        if (_casting_info.ClosestEnemy.Living() is { } enemy)
            unit.setDirection((enemy.getPosition() - unit.getPosition()).Flat.Normalized, false);
    }

    /// <summary>Sends the caster along its facing; a negative distance goes backward.</summary>
    protected void Dash(float dist, float time)
    {
        // A time of 0 would divide by zero below, and a distance of 0 has no direction.
        if (Caster is not { } unit || unit.getMoveAgent() is not { } agent || dist == 0 || time <= 0)
            return;

        // The sign only picks the direction: -6 in 0.5 seconds moves 6 backward at speed 12.
        agent.setSpeed(Math.Abs(dist) / time);
        agent.moveToDir(unit.getDirection() * Math.Sign(dist), Math.Abs(dist));
    }

    /// <summary>Stops the caster and gives it its own speed back.</summary>
    protected void EndDash()
    {
        if (Caster is not { } unit || unit.getMoveAgent() is not { } agent)
            return;

        agent.stop();
        // Dash has overwritten the agent's speed, so stopping alone would leave later walking at
        // the speed of the dash.
        agent.setSpeed(unit.getMoveSpeed());
    }
}
