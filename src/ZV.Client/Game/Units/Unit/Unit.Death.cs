/*
 * Turns a unit into a corpse, slides it away from the killing blow and brings it back. makeCorpse
 * ends movement, collision, buffs and skills, and Revive undoes part of that. SetDeadProcess
 * stores a slide separately, and UpdateDeathSlide uses up _remain_dist until nothing is left.
 */
namespace ZV;

// Dying, being thrown back by the killing blow, and rising again.
public partial class Unit
{
    private const float DeathSlideStepScale = 0.1f;

    protected bool _is_corpse;

    private bool _is_hp_animation_cleared;
    private GlobalFxSettingData.DeadKnockbackSettingData? m_deadKnockbackSettingData;
    private float _remain_dist;
    private float _move_speed;
    private Vector3 _move_direction;
    /// <summary>
    /// Height at which the slide began; null between slides, so that the next one takes a fresh
    /// value.
    /// </summary>
    private float? _base_y;

    public bool isCorpse() => _is_corpse;

    /// <summary>The HUD has finished draining this corpse's health bar.</summary>
    public bool IsHpAnimationCleared() => _is_hp_animation_cleared;

    public void ClearHpAnimation() => _is_hp_animation_cleared = true;

    public virtual void makeCorpse(UnitStateData_Corpse? corpse_data = null)
    {
        // A second pass would report the same death to the game mode again.
        if (_is_corpse)
            return;

        decreaseHP(getMaxHP());
        _move_agent?.stop();
        _move_agent?.disable();
        _move_agent?.getSpecialMove()?.stop();
        setState(UnitState.Type.Corpse, false, corpse_data);
        disableCollider();
        _synchronizer?.dead();
        CheckManagedEffects(ManagedFXController.CheckType.UnitDeath);
        // The calls above still see a living unit; the buff clean-up, AbandonSkills and the game
        // mode below see a corpse.
        _is_corpse = true;
        finishAllBuffBySituation(Buff.DeactivateStuation.Corpsed);
        AbandonSkills();
        Here?.getGameMode()?.unitDead(new UnitRef(this));
    }

    /// <summary>Health and state are the caller's to restore.</summary>
    public void Revive()
    {
        setBattleStance(BattleStance.Normal);
        _is_corpse = false;
        _is_hp_animation_cleared = false;
        enableCollider();
        _move_agent?.enable();
        _timeline?.ExecuteTrack(SetupTrack);
    }

    public void SetDeadProcess(
        GlobalFxSettingData.DeadKnockbackSettingData settingData,
        float remain_dist,
        float move_speed,
        Vector3 move_direction,
        int elementIdx = 0
    )
    {
        m_deadKnockbackSettingData = settingData;
        _remain_dist = remain_dist;
        _move_speed = move_speed;
        _move_direction = move_direction;
    }

    public GlobalFxSettingData.DeadKnockbackSettingData? GetCurrentDeadKnockbackSettingData() =>
        m_deadKnockbackSettingData;

    /// <summary>The curves are authored as distances per frame, so the frame time plays no part.</summary>
    private void UpdateDeathSlide()
    {
        if (!(_remain_dist > 0) || m_deadKnockbackSettingData is not { } curves)
        {
            _base_y = null;
            return;
        }

        // Grows from 0 to 1 as the distance runs out: with a knock-back of 4 and 1 left, it is
        // 0.75.
        var progress = Maths.InverseLerp(curves.m_knockbackDist, 0, _remain_dist);
        var position = getPosition();
        _base_y ??= position.Y;
        // The cap ends the slide exactly at its distance. Speed 10 and curve value 0.5 give a step
        // of 0.5, but only 0.3 if 0.3 is left.
        var step = Math.Min(_move_speed * curves.GetKnockbackValue(progress) * DeathSlideStepScale, _remain_dist);
        _remain_dist -= step;
        // Measured from the starting height, since adding to the last frame's height would pile
        // the curve values up.
        setPosition(position with { Y = _base_y.Value + curves.GetHeightCurveValue(progress) });
        _move_agent?.moveAlways(_move_direction * step);
    }
}
