namespace ZV;

/// <summary>An entry of a macro list.</summary>
public abstract class MacroNode
{
    public int Index = -1;
    public bool IsFavorite;
    public string MacroText = "";
}
