/*
 * Hides the caster, deals effect 0 and then plays a show of clones at the targets before bringing
 * the caster back. startInstant prepares the caster, and the next _updateInstant calls Vanish,
 * which deals the effect and collects the targets. After that StrikeNext runs whenever _wait has
 * elapsed, until finishInstant calls Reappear. finishProc cleans up, also for a cast that was cut
 * off.
 */
namespace ZV.Skill;

/// <summary>
/// The caster vanishes, and flickering clones strike each target three times. The damage is dealt at the start.
/// </summary>
public sealed partial class SKILL_Brand : Object
{
    private const float SHOW_FINISH_ANI_TIME = 0.3f;
    private const float INTERVAL = 0.05f;
    private const int REPEAT_COUNT = 3;
    private const string START_FX_NAME = "FX_PC_As_Skill_04_Start";
    private const string LOOP_FX_NAME = "FX_PC_As_Skill_04_Line";
    private const string FINISH_FX_NAME = "FX_PC_As_Skill_04_EndMine";
    private const string BRAND_DISAPPEAR_CURVE_NAME = "SKILL_BrandCurve";
    private const int CloneCount = 8;
    private const float HighlightSeconds = 0.3f;

    private static readonly string[] _loop_ani_list = ["SKILL04_loop01", "SKILL04_loop02"];
    private static readonly string[] _sound_list =
    [
        "SndP_Assassin_skill2_hit1",
        "SndP_Assassin_skill2_hit2",
        "SndP_Assassin_skill2_hit3",
    ];

    private readonly List<ClonedModelData> _model_list = [];
    private List<UnitRef> _target_list = [];
    private int _total_move;
    private int _sound_index;

    /// <summary>Seconds until the next strike or, after the last, until the caster is back.</summary>
    private float _wait;

    public SKILL_Brand(UnitRef caster, CastingInfo casting_info, Property property)
        : base(caster, casting_info, property)
    {
        // Without clones Strike still sets the pause but shows and plays nothing, so the sequence
        // keeps its timing.
        if (InCutscene)
            return;

        var curve = CurveDataContainer.Instance?.getCurve(BRAND_DISAPPEAR_CURVE_NAME);
        for (var i = 0; i < CloneCount; i++)
            _model_list.Add(new ClonedModelData(curve));
    }

    /// <summary>
    /// Two targets make six strikes. With no targets this is true at once (0 &gt;= 0), which also
    /// keeps StrikeNext from dividing by zero.
    /// </summary>
    private bool HasStruckAll => _total_move >= REPEAT_COUNT * _target_list.Count;

    public override void update(float elapsed_time)
    {
        base.update(elapsed_time);
        // Clones are updated whatever the state, so the last ones go on fading after the strikes
        // end.
        foreach (var clone in _model_list)
            clone.update(elapsed_time);
    }

    public override void startInstant()
    {
        if (Caster is not { } unit)
            return;

        _state = State.Instant_Start;
        // Must be matched by includeSearching with the same key, which Reappear calls.
        unit.excludeSearching(UnitExcludeKey.SKILL_Brand, false);
        unit.stopAni();
        Highlight(LightEffector.HighLightEffectType.Disappear);
    }

    public override void finishInstant()
    {
        // A second call does nothing, so the caster's return and the end animation are not started
        // twice.
        if (Caster is null || _state == State.Instant_End)
            return;

        Reappear();
        Enter(State.Instant_End, EndAni);
    }

    public override void startEffect(int effect_index, float delay = 0, int split_count = 0, float dispaly_interval = 0)
    {
        base.startEffect(effect_index, delay, split_count, dispaly_interval);
        if (effect_index == 1)
            _deactivateStunBuff();
    }

    public override void finishProc()
    {
        base.finishProc();
        // A cast that stops before Instant_End has not gone through finishInstant, so the caster
        // would stay hidden and unsearchable without this.
        if (_state != State.Instant_End)
            Reappear();
        _deactivateStunBuff();
        _model_list.ForEach(clone => clone.Destroy());
        _model_list.Clear();
    }

    protected override void _updateInstant(float elapsed_time)
    {
        if (Caster is not { } unit)
            return;

        // One step per update: vanish, wait, finish or strike. The wait is tested before
        // HasStruckAll so that the pause after the last strike runs out before the caster returns.
        if (_state == State.Instant_Start)
            Vanish(unit);
        else if (_state != State.Instant_Loop)
            return;
        else if (_wait > 0)
            _wait -= elapsed_time;
        else if (HasStruckAll)
            finishInstant();
        else
            StrikeNext(unit);
    }

    private void Vanish(Unit unit)
    {
        _state = State.Instant_Loop;
        unit.hideUnitTag(UnitTagVisibleKey.SKILL_Brand);
        unit.hide(UnitVisibleKey.SKILL_Brand);
        _GetFX(START_FX_NAME, force: true)?.setPosition(unit.getPosition());
        startEffect(0);
        // If effect 0 has no entry the list stays empty, and the next update finishes the skill.
        if (Property.getEffects(0) is [var effect, ..])
            _target_list = Target.UnitsInScope(_caster, _casting_info, effect, []);
    }

    /// <summary>
    /// Undoes what startInstant and Vanish did, under the same keys; a new way of hiding the caster
    /// needs its counterpart here.
    /// </summary>
    private void Reappear()
    {
        Caster?.includeSearching(UnitExcludeKey.SKILL_Brand);
        Caster?.showUnitTag(UnitTagVisibleKey.SKILL_Brand);
        Caster?.show(UnitVisibleKey.SKILL_Brand);
        Highlight(LightEffector.HighLightEffectType.Appear);
        _deactivateStunBuff();
    }

    private void StrikeNext(Unit unit)
    {
        // A target that has left the world gets no strike and sets no wait, but still uses up its
        // turn, so the count reaches its end.
        if (_target_list[_total_move % _target_list.Count].InWorld() is { } target)
            Strike(target);
        // Shuffling only after a full round lets each target have one turn per round. With three
        // targets that is after turns 3, 6 and 9.
        if (++_total_move % _target_list.Count == 0)
            _target_list.Shuffle();
        if (!HasStruckAll)
            return;

        _GetFX(FINISH_FX_NAME, force: true)?.setPosition(unit.getPosition());
        // Replaces the short INTERVAL that Strike has just set, so this must come after it.
        _wait = SHOW_FINISH_ANI_TIME;
    }

    private void Strike(Unit target)
    {
        _wait = INTERVAL;
        if (_model_list.Count == 0)
            return;

        var rotation = Quaternion.LookRotation(Rng.Heading);
        // The eight clones take turns. At roughly 0.05 s per strike one can come round again
        // before its 0.5 s fade is over, and Show then restarts it.
        _model_list[_total_move % _model_list.Count].Show(_loop_ani_list.Random()!, target.getPosition(), rotation);
        if (_GetFX(LOOP_FX_NAME, force: true) is { } line)
        {
            line.setPosition(target.getDummyPosition(DummyBone.DummyBoneType.Damage));
            line.setRotation(rotation);
        }
        SoundHelper.startSound(_sound_list[_sound_index++ % _sound_list.Length], target.getPosition());
    }

    private void Highlight(LightEffector.HighLightEffectType fade)
    {
        if (IsMyHero(_caster))
            World.Instance.getLightEffector()?.setUnitHighlightEffect(fade, HighlightSeconds);
    }

    private void _deactivateStunBuff()
    {
        // Works on the targets recorded in _prev_target_unit_list, not on _target_list, and skips
        // those no longer in the world.
        foreach (var target in _prev_target_unit_list)
            target.InWorld()?.getBuffManager().deactivate(_ID_Buff.BUFF_Brand_Stun);
    }
}
