using static ZParam3.ZParamData_Ziv;

namespace ZV.AI;

/// <summary>An AI's tuning, and the blackboard that its states share. Times are seconds and distances metres.</summary>
public sealed partial class Property
{
    public Property(Data_AIData ai_data, UnitRef owner)
    {
        var unit = owner.get();
        Owner = owner;
        StartPos = SpawnedPosition = unit.getPosition();
        StartDir = unit.getDirection();
        AIFile = ai_data.AIFile;
        AttackDelay = ai_data.AttackDelay.Unscaled();
        SearchingDelay = ai_data.SearchingDelay.Unscaled();
        SearchingDist = ai_data.SearchingDist.Unscaled();
        PatrolDelay = ai_data.PatrolDelay.Unscaled();
        PatrolDist = ai_data.PatrolDist.Unscaled();
        EngageMinDist = ai_data.EngageMinDist.Unscaled();
        EngageMaxDist = ai_data.EngageMaxDist.Unscaled();
        EscapeDist = ai_data.EscapeDist.Unscaled();
        RefreshLocateDelay = ai_data.RefreshLocateDelay.Unscaled();
        MinRelocatePoint = ai_data.MinRelocatePoint;
        FillSkillTables(ai_data);

        if ((unit as Monster)?.getMonsterData() is { } row)
        {
            Weight = row.Weight;
            Propensity = (Propensity)row.Propensity;
            WalkSpeed = row.WalkSpeed.Unscaled();
            HasRotateAni = row.HasRotateAni == 1;
        }
        else if (unit.getType() == UnitType.Hero)
        {
            Propensity = Propensity.AGGRESSIVE;
            WalkSpeed = unit.getMoveSpeed();
        }
    }

    /// <summary>Which ring around its target the unit stands on.</summary>
    public enum EncircleType
    {
        None,
        Melee,
        Range,
    }

    /// <summary>Who decides what the unit does.</summary>
    public enum ControlType
    {
        None,
        Self,
        Server,
    }

    public UnitRef Owner { get; }
    public UnitRef? TargetUnit { get; set; }
    public EncircleType ThisEncircleType { get; set; }
    public ControlType ThisControlType { get; set; }

    /// <summary>The centre of its patrols.</summary>
    public Vector3 StartPos { get; set; }
    public Vector3 StartDir { get; set; }

    /// <summary>Where its leash is tied.</summary>
    public Vector3 SpawnedPosition { get; set; }

    public ReserveData_Move ReservedData_Move { get; set; } = new();
    public ReserveData_Skill ReservedData_Skill { get; set; } = new(new SkillData());
    public ReserveData_Ani ReservedData_Ani { get; set; } = new("");
    public ReserveData_Dash ReservedData_Dash { get; set; } = new(new SkillData(), Vector3.Zero);
    public ReserveData_SpecialMove ReservedData_SpecialMove { get; set; } = new(AvoidanceMethod.AM_None);

    public float SpawnElapsedTimeFromServer { get; set; }

    /// <summary>Asks the unit to take another place around its target.</summary>
    public bool RefreshLocateFlag { get; set; }
    public float TimeAfterActivated { get; set; }
    public int Phase { get; set; } = FirstPhase;

    public string AIFile { get; set; }
    public float AttackDelay { get; set; }
    public float SearchingDelay { get; set; }
    public float SearchingDist { get; set; }
    public float PatrolDelay { get; set; }
    public float PatrolDist { get; set; }
    public float EngageMinDist { get; set; }
    public float EngageMaxDist { get; set; }

    /// <summary>The length of the leash; 0 for none.</summary>
    public float EscapeDist { get; set; }
    public float RefreshLocateDelay { get; set; }
    public int MinRelocatePoint { get; set; }

    /// <summary>A heavier unit may take a lighter one's place around a target.</summary>
    public int Weight { get; set; }
    public Propensity Propensity { get; set; }
    public float WalkSpeed { get; set; }
    public bool HasRotateAni { get; set; }

    /// <summary>Only a hero's AI has one.</summary>
    public Skill.PropertyContainer? SkillPropertyContainer { get; set; }

    /// <summary>A delay give or take a share of it, so that a pack does not act in step.</summary>
    internal static float Vary(float delay, float share = 0.1f) => delay + Rng.Range(-delay * share, delay * share);
}
