using ZV.UI;
using static ZParam3.ZParamData_Ziv;

namespace ZV.Buff.Feature;

/// <summary>What a feature can be told.</summary>
public enum Message
{
    Fear_Point,
}

/// <summary>The buff that a feature belongs to.</summary>
public sealed record Origin(
    BuffFeature Type,
    _ID_Buff BuffID,
    float Duration,
    UnitRef Owner,
    UnitRef Caster,
    Skill.Object.EffectProcessType ProcessType
);

/// <summary>A mechanic that a buff carries besides its numbers. Unless overridden it only marks the unit.</summary>
public abstract class Base(Origin origin)
{
    protected readonly UnitRef _owner = origin.Owner;
    protected readonly UnitRef _caster = origin.Caster;
    protected readonly _ID_Buff _owner_buff_id = origin.BuffID;
    protected readonly float _duration = origin.Duration;

    public BuffFeature ThisType { get; set; } = origin.Type;

    /// <summary>This client works the buff out, not the server.</summary>
    protected bool IsLocal { get; } = origin.ProcessType == Skill.Object.EffectProcessType.Self;
    protected Unit? Owner => _owner.InWorld();

    public virtual void update(float elapsed_time) { }

    public virtual void enable() { }

    /// <param name="values">A distance and a time. The server sends the destination instead of the distance.</param>
    public virtual void enable(Vector3 position, List<float> values) { }

    public virtual void disable() { }

    public virtual void message(Message msg, params object?[] values) { }

    public virtual bool isFinished() => false;

    protected static void EnableControls(bool enable, bool evasion)
    {
        if (WorldScreen.Controls is not { } controls)
            return;

        controls.SetEnableJoypad(enable);
        controls.SetEnableBattleController(enable);
        controls.SetActiveAutoButton(enable);
        controls.SetEnableSpecialMoveButton(evasion);
        controls.SetEnableJumpButton(evasion);
    }

    /// <summary>Takes the body over, and drops the server's queued moves that would fight over it.</summary>
    protected void Seize()
    {
        Logic.Combat.startedMez(_owner);
        Logic.WorldSync.ClearSyncData(_owner);
    }

    protected void Release()
    {
        if (Ref.check(_owner))
            Logic.Combat.finishedMez(_owner);
    }

    protected void BackToIdle()
    {
        if (Owner is { } unit && unit.getStateType() == UnitState.Type.Abnormal)
            unit.setState(UnitState.Type.Idle);
    }
}
