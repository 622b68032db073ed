/*
 * Runs a skill's effects, either by index or as single rows. The startEffect overloads for an
 * index meet in the one that takes casting info: depending on the delay and on
 * _effect_process_type, it queues the effect, resolves it here through Resolve, or asks the server
 * for the hits. Rows chained to others are queued by _addNextEffect and played by
 * _startNextEffect. UpdateWaitingEffects has to be called with the elapsed time, since it counts
 * both queues down and starts what is due.
 */
namespace ZV.Skill;

// Starting effects: at once, after a delay, or chained to another.
public partial class Object
{
    /// <summary>
    /// Shared by all skills, so strikes of different skills get different numbers: the first gets
    /// 1, the next 2. Passive effects pass 0 and take no number.
    /// </summary>
    private static int _attack_id = 1;

    protected readonly List<DelayedSkillEffect> _delayed_effect_list = [];
    protected readonly List<NextSkillEffectData> _next_effect_data_list = [];
    protected EffectProcessType _effect_process_type;
    /// <summary>
    /// Matters only while the type is Server: startEffect then collects targets and asks for the
    /// hits instead of leaving the cast a mere show.
    /// </summary>
    protected bool _targeting_delegation;
    /// <summary>
    /// Holds until the first strike is resolved or requested. Results and requests carry its value,
    /// so it must be cleared only after they have taken it.
    /// </summary>
    protected bool _is_first_skill_effect = true;

    /// <summary>Where the last projectile landed, or what a scripted skill aims at.</summary>
    protected Vector3 _target_position;

    /// <summary>Who works out a cast's hits.</summary>
    public enum EffectProcessType
    {
        /// <summary>Nobody here: the cast is only shown.</summary>
        None,
        Self,
        Server,
    }

    /// <summary>A new number each time an effect strikes; all hits of that strike carry it.</summary>
    public static int generateAttackID() => _attack_id++;

    public EffectProcessType GetEffectProcessType() => _effect_process_type;

    public void setEffectProcessType(EffectProcessType type) => _effect_process_type = type;

    /// <summary>The server works out the hits, but on targets that this client finds.</summary>
    public void delegateTargetCollecting() => _targeting_delegation = true;

    public virtual void startEffect(SkillEffectPoint timeline_data) =>
        startEffect(
            timeline_data.EffectIndex,
            timeline_data.Delay,
            timeline_data.SplitCount,
            timeline_data.DisplayInterval
        );

    /// <summary>
    /// Aims with the casting info held at the time of the call and leaves no unit out.
    /// </summary>
    public virtual void startEffect(
        int effect_index,
        float delay = 0,
        int split_count = 0,
        float dispaly_interval = 0
    ) => startEffect(effect_index, _casting_info, [], delay, split_count, dispaly_interval);

    /// <returns>Whether a hit request went to the server.</returns>
    public virtual bool startEffect(
        int effect_index,
        CastingInfo casting_info,
        List<int> exept_unit_handle,
        float delay = 0,
        int split_count = 0,
        float dispaly_interval = 0
    )
    {
        if (_disabled_skill_effect || Caster is not { } unit)
            return false;

        // The queued entry keeps the casting info passed now, so assigning _casting_info later
        // does not redirect it. The result is false because nothing has been sent yet, and the
        // end-point callback waits for the real start too.
        if (delay > 0)
        {
            _delayed_effect_list.Add(
                new(effect_index, casting_info, exept_unit_handle, split_count, dispaly_interval) { Delay = delay }
            );
            return false;
        }

        var sent = false;
        switch (_effect_process_type)
        {
            // The guard picks out monsters in a single dungeon, whose hits the server resolves
            // even under Self. With InInfinityTower or PlayWithoutServer set it fails, and the
            // next case resolves them here.
            case EffectProcessType.Self when IsSingleDungeonMonster && !InInfinityTower && !Main.PlayWithoutServer:
                return AskServer();
            case EffectProcessType.Self:
                Resolve(unit, effect_index, casting_info, exept_unit_handle, split_count, dispaly_interval);
                break;
            case EffectProcessType.Server when _targeting_delegation:
                sent = AskServer();
                break;
        }
        // None, and Server without delegation, match no case above: nothing is resolved, yet the
        // callback still runs.
        _effect_end_point_callback?.Invoke();
        return sent;

        bool AskServer() =>
            _collectTargetAndRequestDamageToServer(
                _caster,
                effect_index,
                casting_info,
                exept_unit_handle,
                split_count,
                dispaly_interval
            );
    }

    /// <summary>
    /// One effect row at a point, as action sequences fire them. The server resolves it, if there is one.
    /// </summary>
    public virtual void startEffect(_ID_SkillEffect skill_effect_id, UnitRef target, Vector3 effectPos)
    {
        if (_disabled_skill_effect || _effect_process_type == EffectProcessType.Server || Caster is not { } unit)
            return;

        var attackId = generateAttackID();
        // This replaces the skill's own casting info, so effects started later without one of
        // their own aim at this target and point too.
        _casting_info = CastingInfo.createForceTarget(_caster, target, effectPos, unit.getDirection());
        if (Property.convertEffectData((int)skill_effect_id) is not { } effect)
            return;

        // Without a server the row is resolved here, and _startNextEffect also queues the row
        // chained to it.
        if (Main.PlayWithoutServer)
        {
            _startNextEffect(effect);
            return;
        }

        var targets = _collectTargetOneEffect(_caster, _casting_info, [], [], effect);
        if (targets.Count > 0 && _effect_process_type == EffectProcessType.Self)
            _requestDamageToServer(attackId, skill_effect_id, 0, targets);
    }

    public void startPassiveEffect()
    {
        if (_effect_process_type != EffectProcessType.Self)
            return;

        _calcEffectResult(_caster, 0, _casting_info, [], out var results);
        applyEffect(_caster, 0, getID(), 0, results);
    }

    protected virtual void _customEffect(List<UnitRef> target_unit_list, List<float> effect_params) { }

    protected void _addNextEffect(_ID_SkillEffect effect_id, float delayed_time)
    {
        // An ID of 0 ends the chain, and an ID without data is dropped.
        if (effect_id != 0 && Property.convertEffectData((int)effect_id) is { } effect)
            _next_effect_data_list.Add(new(effect) { ReminderTime = delayed_time });
    }

    protected virtual void _startNextEffect(EffectZParamData effect_data)
    {
        if (_effect_process_type != EffectProcessType.Self)
            return;

        // One effect can give several results for the same unit, and the set lets its hit show
        // once. Add comes after the evade test, so an evaded result does not use up the unit's
        // turn: an evade followed by a hit still shows the hit.
        HashSet<Unit> shown = [];
        foreach (var result in _calcOneEffectResult(_caster, _casting_info, [], [], effect_data))
        {
            if (result.TargetUnit.InWorld() is not { } target)
                continue;

            SkillEffectProcessor.apply(_caster, getID(), result);
            if (!result.IsEvade && shown.Add(target) && effect_data.HitFX.Length > 0)
                ShowHit(
                    _caster,
                    result.TargetUnit,
                    effect_data,
                    target is Monster ? effect_data.SoundOn(target) : null
                );
        }
        // The chain goes on even if no unit was hit. The delay starts now: 0.5 with updates of 0.2
        // leaves 0.3, 0.1 and then -0.1, so the third update fires it.
        _addNextEffect(effect_data.NextEffectID, effect_data.NextEffectDelayTime);
    }

    protected void UpdateWaitingEffects(float elapsed)
    {
        // Walking backwards keeps the indexes of the unvisited entries valid when one is removed.
        for (var i = _delayed_effect_list.Count - 1; i >= 0; i--)
        {
            var waiting = _delayed_effect_list[i];
            waiting.Delay -= elapsed;
            if (waiting.Delay > 0)
                continue;

            _delayed_effect_list.RemoveAt(i);
            // The delay goes in as 0, or the effect would be queued again instead of started.
            startEffect(
                waiting.EffectIndex,
                waiting.CastingInfo,
                waiting.ExeptUnitList,
                0,
                waiting.MultipleHitCount,
                waiting.MultipleHitInterval
            );
        }

        // A started row can append its own follower. Going backwards, that lands at or past the
        // current index, so even a follower with no delay waits for the next update.
        for (var i = _next_effect_data_list.Count - 1; i >= 0; i--)
        {
            var link = _next_effect_data_list[i];
            link.ReminderTime -= elapsed;
            if (link.ReminderTime > 0)
                continue;

            _next_effect_data_list.RemoveAt(i);
            _startNextEffect(link.EffectData);
        }
    }

    private void Resolve(Unit unit, int index, CastingInfo aim, List<int> spared, int splitCount, float interval)
    {
        var attackId = generateAttackID();
        // The split display is prepared before the damage is applied, and only for the player's
        // own hero; counts of 0 and 1 need none.
        if (splitCount > 1 && IsMyHero(_caster))
            MultipleDamageDisplay.ready(unit.UnitIdx, attackId, getID(), splitCount, interval);

        _calcEffectResult(_caster, index, aim, spared, out var results);
        // The stamp goes on before applying, so all results of one strike have the same value; the
        // flag is cleared only afterwards.
        foreach (var result in results)
            result.IsFirstEffect = _is_first_skill_effect;
        applyEffect(_caster, attackId, getID(), index, results);

        MultipleDamageDisplay.CurrentAttackID = 0;
        MultipleDamageDisplay.CurrentEffectID = 0;
        _is_first_skill_effect = false;
    }

    /// <summary>An effect index that waits for its delay.</summary>
    public sealed record DelayedSkillEffect(
        int EffectIndex,
        CastingInfo CastingInfo,
        List<int> ExeptUnitList,
        int MultipleHitCount,
        float MultipleHitInterval
    )
    {
        public float Delay { get; set; }
    }

    /// <summary>A chained effect that waits for its time.</summary>
    public sealed record NextSkillEffectData(EffectZParamData EffectData)
    {
        public float ReminderTime { get; set; }
    }
}
