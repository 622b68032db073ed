/*
 * Builds the states that a unit's kind has, keeps one current and forwards updates to it. It
 * starts in Spawn, and changeState carries the old state's extra data into the new one's enter.
 * The state objects are reused for each visit, so their fields outlast it unless enter or leave
 * resets them.
 */
using static ZV.UnitState.Type;

namespace ZV;

/// <summary>A unit's state machine. It honours every request for a state that the unit's kind has.</summary>
public sealed class UnitStateHolder
{
    private readonly Dictionary<UnitState.Type, UnitState> _states;
    private UnitState _current;

    public UnitStateHolder(UnitRef owner)
    {
        var kind = owner.get().getType();
        _states = StatesOf(kind, owner).ToDictionary(state => state.ThisType);
        // This state reports Flying as its type, so it is stored by hand under CutScene; in the
        // list it would clash with a hero's Flying state and ToDictionary would throw.
        if (kind is UnitType.Hero or UnitType.Monster)
            _states[CutScene] = new UnitState_CutScene(owner);
        _current = _states[Spawn];
        _current.enter(None, null, null);
    }

    public UnitState getCurrent() => _current;

    public void update(float elapsed_time) => _current.update(elapsed_time);

    /// <summary>The old state stays current until the new one's <see cref="UnitState.enter"/> has returned.</summary>
    public UnitState changeState(UnitState.Type next_state, UnitStateData? state_data)
    {
        // A kind without the state stays as it is: the current state is not left.
        if (!_states.TryGetValue(next_state, out var next))
            return _current;

        var previous = _current.ThisType;
        // Read before leave, which may reset what is handed over.
        var handOver = _current.getExtraData();
        _current.leave();
        next.enter(previous, state_data, handOver);
        _current = next;
        return next;
    }

    /// <summary>
    /// Kinds build on each other: a trap has Spawn, Idle and Skill, an NPC adds Move, a monster
    /// Corpse and Abnormal.
    /// </summary>
    private static UnitState[] StatesOf(UnitType kind, UnitRef owner) =>
        kind switch
        {
            UnitType.Hero =>
            [
                new UnitState_Spawn(owner),
                new UnitState_Idle_H(owner),
                new UnitState_Move_H(owner),
                new UnitState_Jump_H(owner),
                new UnitState_SpecialMove_H(owner),
                new UnitState_Skill(owner),
                new UnitState_Approach(owner),
                new UnitState_Corpse_H(owner),
                new UnitState_Abnormal(owner),
                new UnitState_Research(owner),
                new UnitState_FinishFighting(owner),
                new UnitState_Flying(owner),
                new UnitState_Emotion(owner),
            ],
            UnitType.Monster =>
            [
                .. StatesOf(UnitType.Npc, owner),
                new UnitState_Corpse(owner),
                new UnitState_Abnormal(owner),
            ],
            UnitType.Npc => [.. StatesOf(UnitType.Trap, owner), new UnitState_Move(owner)],
            _ => [new UnitState_Spawn(owner), new UnitState_Idle(owner), new UnitState_Skill(owner)],
        };
}
