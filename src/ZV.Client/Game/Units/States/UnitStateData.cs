namespace ZV;

/// <summary>What a caller tells the state it asks for.</summary>
public abstract class UnitStateData;

/// <summary>How to start standing.</summary>
public sealed class UnitStateData_Idle : UnitStateData
{
    public bool NoBlend { get; set; }
}

/// <summary>How to start running.</summary>
public sealed class UnitStateData_Move : UnitStateData
{
    public bool NoBlend { get; set; }
}

/// <summary>The dash that may end an approach.</summary>
public sealed class UnitStateData_Approach : UnitStateData
{
    public string DashAniName { get; set; } = "";
}

/// <summary>The work at a gimmick, and who hears how it went.</summary>
public sealed class UnitStateData_Research : UnitStateData
{
    /// <summary>Runs once.</summary>
    public Action<bool>? ResultCallback;

    public string AnimationName { get; set; } = "";

    /// <summary>Seconds until success; 0 leaves the end to a message.</summary>
    public float LimitTime { get; set; }

    public int GimmickIdx { get; set; }
}

/// <summary>An emote, and who hears of its end.</summary>
public sealed class UnitStateData_Emotion : UnitStateData
{
    public string EmotionAniName { get; set; } = "";
    public Action? EmotionEndCallback { get; set; }
}

/// <summary>How a unit died.</summary>
public sealed class UnitStateData_Corpse : UnitStateData
{
    public UnitRef Attacker { get; set; } = UnitRef.Null;
    public bool IsBuff { get; set; }
    public bool IsCritical { get; set; }

    /// <summary>It died before it came into view.</summary>
    public bool IsAreadyDead { get; set; }
}
