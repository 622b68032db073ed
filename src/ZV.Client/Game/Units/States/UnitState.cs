namespace ZV;

/// <summary>
/// What a unit is doing. A state chooses the body's animation; it neither moves the unit nor judges a change.
/// </summary>
public abstract class UnitState(UnitRef owner, UnitState.Type type)
{
    protected readonly UnitRef _owner = owner;

    public enum Type
    {
        None = -1,
        Spawn,
        Idle,
        Move,
        Jump,
        Skill,
        Abnormal,
        Corpse,
        Approach,
        SpecialMove,
        Research,
        FinishFighting,
        Flying,
        CutScene,
        Emotion,
    }

    public enum Message
    {
        Hit,
        ChangedStance,
        Approach_ConvertDash,
        Grabbed,
        ResearchComplted,
        Ride,
        RideOff,
        Flying,
        Dev_CostumeAniPlay,
        PlaySound,
        ResearchCancel,
    }

    public enum RideMode
    {
        On,
        Off,
        flying,
    }

    public Type ThisType { get; } = type;

    protected Unit Owner => _owner.get();

    public virtual void update(float elapsed_time) { }

    /// <param name="prev_state_data">What the previous state handed over through <see cref="getExtraData"/>.</param>
    public virtual void enter(Type prev_state_type, UnitStateData? state_data, object[]? prev_state_data) { }

    public virtual void leave() { }

    public virtual void message(Message msg, params object?[]? args) { }

    public virtual object[]? getExtraData() => null;

    protected static bool RollSpecialIdle() => Config.SpecialIdlePercent > Rng.Range(0f, 100f);

    /// <summary>Plays an animation once if the model has it.</summary>
    protected bool TryPlay(string? name)
    {
        if (string.IsNullOrEmpty(name) || !Owner.isExistAni(name))
            return false;

        Owner.playAni(name);
        return true;
    }
}
