namespace ZV.Skill;

/// <summary>One action of a sequence as the file gives it. A kind's members are named like its keys.</summary>
public class ActionData : SequenceRecord<ActionData>
{
    /// <summary>Milliseconds from the start of the sequence.</summary>
    public int Time { get; set; }
    public int ActionType { get; set; }

    public sealed override void parse(Dictionary<string, object> map)
    {
        Time = map.Number(nameof(Time));
        ActionType = map.Number(nameof(ActionType));
        ParseOwn(map);
    }

    /// <summary>Whether it names all that it needs.</summary>
    public virtual bool IsFilled() => GetType() != typeof(ActionData);

    protected virtual void ParseOwn(Dictionary<string, object> map) { }
}

/// <summary>A clip and perhaps a second one; each is a name and a loop flag.</summary>
public sealed class ActionData_Animation : ActionData
{
    public List<string> Animation { get; set; } = [];
    public List<string> NextAnimation { get; set; } = [];

    protected override void ParseOwn(Dictionary<string, object> map)
    {
        Animation = map.Items<string>(nameof(Animation));
        NextAnimation = map.Items<string>(nameof(NextAnimation));
        if (Animation.Count < 2)
            throw SequenceEntry.Faulty(nameof(Animation));
    }
}

/// <summary>A visual effect. With an id other than -1 a later action can end it.</summary>
public sealed class ActionData_FX : ActionData
{
    public string FxName { get; set; } = "";
    public int PositionID { get; set; }
    public int ID { get; set; }
    public int SetActorsRotation { get; set; }

    public override bool IsFilled() => FxName.Length > 0;

    protected override void ParseOwn(Dictionary<string, object> map)
    {
        FxName = map.Text(nameof(FxName));
        PositionID = map.Number(nameof(PositionID));
        ID = map.Number(nameof(ID));
        if (map.ContainsKey(nameof(SetActorsRotation)))
            SetActorsRotation = map.Number(nameof(SetActorsRotation));
    }
}

/// <summary>A hit. Its id names both a position slot and a target slot.</summary>
public sealed class ActionData_SkillEffect : ActionData
{
    public int PositionID { get; set; }
    public int SkillEffectID { get; set; }
    public string SkillEffectIDText { get; set; } = "";

    public override bool IsFilled() => SkillEffectIDText.Length > 0;

    protected override void ParseOwn(Dictionary<string, object> map)
    {
        PositionID = map.Number(nameof(PositionID));
        SkillEffectID = map.Number(nameof(SkillEffectID));
        SkillEffectIDText = map.Text(nameof(SkillEffectIDText));
    }
}

/// <summary>A camera shake. With an id other than 0 a later action can stop it.</summary>
public sealed class ActionData_Shake : ActionData
{
    public string ShakeName { get; set; } = "";
    public int ID { get; set; }
    public int ApplyDist { get; set; }

    public override bool IsFilled() => ShakeName.Length > 0;

    protected override void ParseOwn(Dictionary<string, object> map)
    {
        ShakeName = map.Text(nameof(ShakeName));
        ID = map.Number(nameof(ID));
        ApplyDist = map.Number(nameof(ApplyDist));
    }
}

/// <summary>The end of the effect with this id.</summary>
public sealed class ActionData_FinishFX : ActionData
{
    public int ID { get; set; }

    protected override void ParseOwn(Dictionary<string, object> map) => ID = map.Number(nameof(ID));
}

/// <summary>The end of the shake with this id.</summary>
public sealed class ActionData_StopShake : ActionData
{
    public int ID { get; set; }

    protected override void ParseOwn(Dictionary<string, object> map) => ID = map.Number(nameof(ID));
}

/// <summary>A move of the caster; without a time, a warp.</summary>
public sealed class ActionData_CasterMove : ActionData
{
    public int PositionID { get; set; }
    public int TimeMS { get; set; }
    public int RotateToPosition { get; set; }

    protected override void ParseOwn(Dictionary<string, object> map)
    {
        PositionID = map.Number(nameof(PositionID));
        TimeMS = map.Number(nameof(TimeMS));
        if (map.ContainsKey(nameof(RotateToPosition)))
            RotateToPosition = map.LooseNumber(nameof(RotateToPosition));
    }
}

/// <summary>A move of a target; without a time, a warp.</summary>
public sealed class ActionData_TargetMove : ActionData
{
    public int TargetID { get; set; }
    public int PositionID { get; set; }
    public int TimeMS { get; set; }

    protected override void ParseOwn(Dictionary<string, object> map)
    {
        TargetID = map.Number(nameof(TargetID));
        PositionID = map.Number(nameof(PositionID));
        TimeMS = map.Number(nameof(TimeMS));
    }
}

/// <summary>A new main target for the caster.</summary>
public sealed class ActionData_ChangeTarget : ActionData
{
    public int TargetID { get; set; }

    protected override void ParseOwn(Dictionary<string, object> map) => TargetID = map.Number(nameof(TargetID));
}

/// <summary>Whether others give way to the caster.</summary>
public sealed class ActionData_Collision : ActionData
{
    public int Flag { get; set; }

    protected override void ParseOwn(Dictionary<string, object> map) => Flag = map.LooseNumber(nameof(Flag));
}

public sealed class ActionData_ActionEnd : ActionData;

public sealed class ActionData_RestoreCollision : ActionData;

public sealed class ActionData_UpdatePositions : ActionData;

public sealed class ActionData_UpdateTargets : ActionData;
