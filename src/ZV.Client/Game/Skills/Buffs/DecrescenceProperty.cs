namespace ZV.Buff;

/// <summary>How often a unit has lately been put under one kind of crowd control.</summary>
public sealed class DecrescenceProperty
{
    /// <summary>0 after the first time.</summary>
    public int Stack { get; set; }
    public float RemainDuration { get; set; }
}
