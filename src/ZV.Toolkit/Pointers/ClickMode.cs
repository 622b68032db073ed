namespace ZV.Toolkit;

/// <summary>Whether lifting a touch counts as a click.</summary>
public enum ClickMode
{
    /// <summary>Unless it has strayed from where it began.</summary>
    ByDistance,
    Always,
    Never,
}
