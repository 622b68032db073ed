/*
 * Plays one cast of a sequence. The constructor has ActionDataContainer build the slots and
 * actions, which arrive through the _created methods. Each update advances the clock, starts the
 * actions that are due and updates those already started; finishProc ends them and empties the
 * list. Effects and shakes that actions register by ID are kept here, so that one action can stop
 * what another began.
 */
namespace ZV.Skill;

/// <summary>A monster skill played from a skill action file: each action starts on the clock.</summary>
public class SequenceObject : Object
{
    private readonly float _running_time;
    private readonly List<IActionObject> _actions = [];
    private readonly Dictionary<int, HeldFX> _managed_fx = [];
    private readonly Dictionary<int, int> _managed_shake = [];
    private readonly MoveAgent.CollidePriority _origin_collide_priority;
    private Positions? _positions;
    private Targets? _targets;
    private bool _is_force_finished;

    public SequenceObject(UnitRef caster, CastingInfo casting_info, Property property)
        : base(caster, casting_info, property)
    {
        _origin_collide_priority = Caster?.getMoveAgent()?.getCollidePriorityType() ?? MoveAgent.CollidePriority.Low;
        // The callbacks run inside this call, so an override of a _created method runs before the
        // constructor body of its class.
        _running_time = ActionDataContainer.Instance.setupAction(
            property.ID,
            caster,
            null,
            _createdAction,
            _createdPosition,
            _createdTargets
        );
    }

    /// <summary>The sequence starts with its first update.</summary>
    public override void cast() { }

    public override void update(float elapsed_time)
    {
        if (_is_finished)
            return;

        _time_since_startup += elapsed_time;
        // The check comes before the loop, so an action timed at or after the running time never
        // starts: with 2 s, one at 2.0 s is skipped.
        if (_time_since_startup >= _running_time || _positions is null || _targets is null)
        {
            _is_finished = true;
            return;
        }

        // An action can end the skill, which empties the list.
        for (var i = 0; i < _actions.Count; i++)
        {
            var action = _actions[i];
            // An action due at 0.5 s with ticks of 0.2 s starts on the third, at 0.6 s, and is
            // updated in that same tick.
            if (!action.IsStarted && _time_since_startup >= action.Time)
                action.start(this, _positions, _targets);
            if (action.IsStarted)
                action.update(elapsed_time);
        }
        UpdateWaitingEffects(elapsed_time);
        FollowEnemy();
    }

    public override void receivedSyncData(SyncDataType data_type, params object[] args)
    {
        if (data_type == SyncDataType.ActionTargetUnitList && args is [List<int> units, ..])
            _targets?.setTarget(units);
        else if (data_type == SyncDataType.ActionPositionList && args is [List<Vector3> points, ..])
            _positions?.setPosition(points);
    }

    public override bool isFinished() => _is_finished || _time_since_startup >= _running_time;

    public override bool isMotionFinished()
    {
        if (Caster is null || _is_finished || _is_motion_finished)
            return true;
        // A clip still to come keeps the motion open even if the present one has ended.
        if (_actions.Exists(static action => action is { Type: Shared.SkillActionType.Animation, IsStarted: false }))
            return false;

        _is_motion_finished = IsAniFinished;
        return _is_motion_finished;
    }

    public override void forceFinish()
    {
        // Set before the base call, so that finishProc tells the actions they were cut short.
        _is_force_finished = true;
        base.forceFinish();
    }

    public override void finishProc()
    {
        if (Caster is null || _is_completed_finish_proc)
            return;

        // Set before the loop, so a nested call cannot empty the list while it is being walked.
        _is_completed_finish_proc = true;
        foreach (var action in _actions)
            action.finishProc(_is_force_finished);
        _actions.Clear();
        // Comes last, because Action_CasterMove puts back the priority it found at its start,
        // which Action_Collision may have changed.
        restoreCollisionFlag();
    }

    public void setCurrentAniName(string name) => _cur_ani_name = name;

    public void addManagedFX(int id, FXHelper effect) => _managed_fx.TryAdd(id, new(effect));

    public void stopAndRemoveManagedFX(int id)
    {
        if (_managed_fx.Remove(id, out var effect))
            effect.Fade();
    }

    public void addManagedShake(int id, int shake_handle) => _managed_shake.TryAdd(id, shake_handle);

    public void stopAndRemoveManagedShake(int id)
    {
        if (_managed_shake.Remove(id, out var handle))
            Rig?.stopShake(handle, 0);
    }

    public void collisionFlag(bool flag) =>
        Caster?.getMoveAgent()?.collidePriority(flag ? MoveAgent.CollidePriority.High : MoveAgent.CollidePriority.Low);

    public void restoreCollisionFlag() => Caster?.getMoveAgent()?.collidePriority(_origin_collide_priority);

    public Vector3 _getPosition(int id) => _positions?.getPosition(id) ?? Vector3.Zero;

    protected virtual void _createdAction(IActionObject action) => _actions.Add(action);

    protected virtual void _createdPosition(Positions positions) => _positions = positions;

    protected virtual void _createdTargets(Targets targets) => _targets = targets;
}
