namespace ZV;

/// <summary>A timeline event whose meaning is up to the running skill.</summary>
public sealed class SkillCustomPoint : Timeline.Event
{
    public int Index { get; set; }
    public float Param_1 { get; set; }
    public string StringParam_1 { get; set; } = "";
}

/// <summary>The moment of a hit.</summary>
public sealed class SkillEffectPoint : Timeline.Event
{
    public int Index { get; set; }
    public int EffectIndex { get; set; }
    public float Delay { get; set; }

    /// <summary>Into how many numbers the damage is split for display.</summary>
    public int SplitCount { get; set; }

    /// <summary>Seconds between those numbers, at attack speed 1.</summary>
    public float DisplayInterval { get; set; }

    public override Color getColor() => new(1, 0, 0, 0.8f);
}

/// <summary>From here another skill may start.</summary>
public sealed class NextSkillPoint : Timeline.Event;

/// <summary>From here the next normal attack of the chain may start.</summary>
public sealed class NextSkillComboPoint : Timeline.Event;

/// <summary>Ends the skill's dash.</summary>
public sealed class SkillDashStop : Timeline.Event;

/// <summary>Sends a projectile flying from a bone of the caster.</summary>
public sealed class LaunchProjectileForSkill : Timeline.Event
{
    public string PrefabName { get; set; } = "";
    public int EffectIndex { get; set; }

    /// <summary>The impact starts no effect.</summary>
    public bool IgnoreEffectIndex { get; set; }
    public string BoneName { get; set; } = "";
    public Vector3 Offset { get; set; }
}
