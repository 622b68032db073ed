using static ZParam3.ZParamData_Ziv;

namespace ZV.AI;

/// <summary>Where the next move goes.</summary>
public sealed class ReserveData_Move
{
    public Vector3 MovePoint { get; set; }

    /// <summary>The speed is whatever covers the way in <see cref="TimeMS"/>.</summary>
    public bool NeedCalcMovingSpeed { get; set; }
    public int TimeMS { get; set; }
    public bool AlwaysRotateToTarget { get; set; }
}

/// <summary>What the next attack casts. A zero position or direction leaves it to the caster.</summary>
public sealed record ReserveData_Skill(
    Property.SkillData SkillData,
    Vector3 Position = default,
    Vector3 Direction = default
);

/// <summary>What the next animation step plays.</summary>
public sealed record ReserveData_Ani(string AniName)
{
    public bool Loop { get; init; }
    public bool NoBlend { get; init; }

    /// <summary>Seconds after which it ends; 0 for no limit.</summary>
    public float PlayLimitTime { get; init; }
    public bool AutoChangeToIdle { get; init; } = true;
    public float StartTime { get; init; }
}

/// <summary>The skill that the next dash casts, and where it goes.</summary>
public sealed record ReserveData_Dash(Property.SkillData SkillData, Vector3 MovePoint);

/// <summary>Which way the next dodge goes.</summary>
public sealed record ReserveData_SpecialMove(AvoidanceMethod avoidanceMethod);
