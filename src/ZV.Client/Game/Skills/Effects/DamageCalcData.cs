namespace ZV;

/// <summary>What a skill or a buff adds to its chance of a critical hit.</summary>
public sealed class DamageCalcData
{
    public bool AlwaysCritical { get; set; }

    /// <summary>A probability, from 0 to 1.</summary>
    public float AddComboCritical { get; set; }
}
