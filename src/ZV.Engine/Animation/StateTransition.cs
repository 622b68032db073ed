namespace ZV.Engine;

/// <summary>A change of state that an animator makes by itself once all the given conditions hold.</summary>
public sealed class StateTransition
{
    /// <summary>Empty for any state.</summary>
    public string From { get; set; } = "";
    public string To { get; set; } = "";

    /// <summary>A trigger that must be set; the transition uses it up.</summary>
    public string Trigger { get; set; } = "";

    /// <summary>An integer that must equal <see cref="Value"/>.</summary>
    public string Integer { get; set; } = "";
    public int Value { get; set; }

    /// <summary>The clip must have played to its end.</summary>
    public bool AtEnd { get; set; }

    /// <summary>Seconds of cross-fade.</summary>
    public float Fade { get; set; }
}
