namespace ZV;

/// <summary>A ready-made line, which every client shows in its own language.</summary>
public sealed class MacroChatNode : MacroNode
{
    /// <summary>Offered everywhere, not just in this kind of place.</summary>
    public bool IsGeneralTypeMacro;
    public int ChatOrder = -1;
}
