using static ZV.AI.Event.ParameterType;

namespace ZV.AI.Event;

/// <summary>The boss has been set up.</summary>
public sealed class Condition_Spawned(Object ai_object) : Condition(ProcessType.Event, ai_object)
{
    public override void prepare() => Observe<Message_AISpawned>(notice => IsBoss(notice.Unit), alwaysOnce: true);
}

/// <summary>The boss has begun to fight.</summary>
public sealed class Condition_Activated(Object ai_object) : Condition(ProcessType.Event, ai_object)
{
    public override void prepare() => Observe<Message_AIActivated>(notice => IsBoss(notice.Unit), alwaysOnce: true);
}

/// <summary>Scripts may name it, but nothing raises it.</summary>
public sealed class Condition_AffectedSkill(Object ai_object) : Condition(ProcessType.Event, ai_object);

/// <summary>Scripts may name it, but nothing raises it.</summary>
public sealed class Condition_Arrived(Object ai_object) : Condition(ProcessType.Event, ai_object);

/// <summary>Another unit has struck the boss.</summary>
public sealed class Condition_Hit(Object ai_object) : Condition(ProcessType.Event, ai_object, Once)
{
    public override void prepare() =>
        Observe<ZV.Message_Hit>(hit => IsBoss(hit.Defender) && Ref.check(hit.Attacker) && !IsBoss(hit.Attacker));
}

/// <summary>A named signal has been posted.</summary>
public sealed class Condition_Callback : Condition
{
    private string _callbackId = "";

    public Condition_Callback(Object ai_object)
        : base(ProcessType.Update, ai_object, Value, Once) => _once_check = true;

    public override void prepare() => Observe<Message_Callback>(notice => notice.CallbackIdentifier == _callbackId);

    protected override void Read(ParameterType type, string text)
    {
        base.Read(type, text);
        if (type == Value)
            _callbackId = text;
    }
}

/// <summary>A variable has been announced with exactly this text.</summary>
public sealed class Condition_CompareVariable(Object ai_object)
    : Condition(ProcessType.Event, ai_object, Name, Value, Once)
{
    private string _variable_name = "";
    private string _value = "";

    public override void prepare() =>
        Observe<Message_ChangedVariable>(notice => notice.Name == _variable_name && notice.Value == _value);

    protected override void Read(ParameterType type, string text)
    {
        base.Read(type, text);
        if (type == Name)
            _variable_name = text;
        else if (type == Value)
            _value = text;
    }
}

/// <summary>One of the boss's buffs has ended.</summary>
public sealed class Condition_DeactivatedBuff(Object ai_object) : Condition(ProcessType.Event, ai_object, BuffID, Once)
{
    private _ID_Buff _buff_id;

    public override void prepare() =>
        Observe<Message_DeactivatedBuff>(notice => IsBoss(notice.Unit) && notice.BuffID == _buff_id);

    protected override void Read(ParameterType type, string text)
    {
        base.Read(type, text);
        if (type == BuffID)
            _buff_id = ScriptText.ToEnum(text, _buff_id);
    }
}

/// <summary>Some AI, not only the boss's, has finished this skill.</summary>
public sealed class Condition_FinishedSkill(Object ai_object) : Condition(ProcessType.Event, ai_object, SkillID, Once)
{
    private _ID_Skill _skill_id;

    public override void prepare() => Observe<Message_FinishedSkill>(notice => notice.SkillID == _skill_id);

    protected override void Read(ParameterType type, string text)
    {
        base.Read(type, text);
        if (type == SkillID)
            _skill_id = ScriptText.ToEnum(text, _skill_id);
    }
}
