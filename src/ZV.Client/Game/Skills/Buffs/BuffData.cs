namespace ZV;

/// <summary>An order to start a buff on a unit.</summary>
public sealed class BuffData
{
    public _ID_Buff BuffID { get; set; }
    public _ID_Skill ParentSkillID { get; set; }
    public Skill.EffectZParamData? EffectData { get; set; }
    public int Level { get; set; }

    /// <summary>Seconds.</summary>
    public float Duration { get; set; }

    /// <summary>Seconds between ticks.</summary>
    public float Interval { get; set; }
    public float Custom_1 { get; set; }
    public float Custom_2 { get; set; }
    public Vector3 CustomPosition { get; set; }
    public Vector3 CustomDirection { get; set; }

    /// <summary>Applies even to a unit that is immune to crowd control.</summary>
    public bool ForceApply { get; set; }
}
