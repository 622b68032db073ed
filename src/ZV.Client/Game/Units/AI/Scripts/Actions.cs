using static ZV.AI.Event.ParameterType;

namespace ZV.AI.Event;

/// <summary>Fires the traps of a tag at the player's hero, and moves them to an area.</summary>
public sealed class Action_ActivateTrap(Object ai_object) : Action(ai_object, Name, AreaName)
{
    protected override void Run(Object brain)
    {
        foreach (var trap in TrapManager.Instance.FindTraps(Text(Name)))
        {
            TrapManager.Instance.ActivateTrap(trap, MyHeroRef);
            if (AreaManager.Instance.getArea(Text(AreaName)) is { } area)
                trap.get().setPosition(area.getPosition());
        }
    }
}

/// <summary>Stops the traps of a tag.</summary>
public sealed class Action_DeactivateTrap(Object ai_object) : Action(ai_object, Name)
{
    protected override void Run(Object brain) =>
        TrapManager.Instance.FindTraps(Text(Name)).ForEach(TrapManager.Instance.DeactivateTrap);
}

/// <summary>Hangs a model on one of the boss's bones.</summary>
public sealed class Action_AttachExtraObject(Object ai_object) : Action(ai_object, Name, Value)
{
    private int _attachedObjId;

    public int GetAttachedObjId() => _attachedObjId;

    protected override void Run(Object brain) =>
        _attachedObjId = Owner?.attachExtraObject(Text(Name), Text(Value)) ?? 0;
}

/// <summary>Sets the pause between the boss's attacks.</summary>
public sealed class Action_ChangeAttackDelay(Object ai_object) : Action(ai_object, Value)
{
    protected override void Run(Object brain) => brain.Property.AttackDelay = ScriptText.ToReal(Text(Value));
}

/// <summary>Has the boss cast one of some skills, or any skill of its phase.</summary>
public sealed class Action_ExecuteSkill(Object ai_object) : Action(ai_object, SkillID, Keywords)
{
    private List<_ID_Skill>? _skill_list = [];
    private List<Keyword> _keywords = [];

    protected override void Run(Object brain) =>
        brain.executeSkill(_skill_list, _keywords.Contains(Keyword.IgnoreCooltime), _keywords.Contains(Keyword.Force));

    protected override void Read(ParameterType type, string text)
    {
        if (type == Keywords)
            _keywords = ScriptText.ToKeywords(text);
        else if (type == SkillID)
            _skill_list = ScriptText.ToKeywords(text).Contains(Keyword.Random)
                ? null
                : [.. text.Split(';').Select(name => ScriptText.ToEnum<_ID_Skill>(name))];
    }
}

/// <summary>Moves the boss to its next phase.</summary>
public sealed class Action_IncreasePhase(Object ai_object) : Action(ai_object)
{
    protected override void Run(Object brain) => brain.increasePhase();
}

/// <summary>Changes a variable without announcing it, so no condition reacts.</summary>
public sealed class Action_SetVariable(Object ai_object) : Action(ai_object, Name, Value)
{
    protected override void Run(Object brain) => brain.getVariable(Text(Name))?.setValue(Text(Value));
}

/// <summary>Scripts may name it, but it has no effect.</summary>
public sealed class Action_Approach(Object ai_object) : Action(ai_object);

/// <summary>Scripts may name it, but it has no effect.</summary>
public sealed class Action_MoveTo(Object ai_object) : Action(ai_object);

/// <summary>Scripts may name it, but it has no effect.</summary>
public sealed class Action_SpawnTrap(Object ai_object) : Action(ai_object);
