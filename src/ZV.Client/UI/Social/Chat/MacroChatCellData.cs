namespace ZV.UI;

/// <summary>A macro in one of the macro widget's lists, and how to send it and to have the list sorted again.</summary>
public sealed class MacroChatCellData(MacroNode macro, Action<MacroNode> refresh, Action<int, string> send)
    : IReuseCellData
{
    public int UniqueIndex => macro.Index;
    public bool FavoriteState => macro.IsFavorite;
    public bool IsUserMacroSlot => macro is UserMacroChatNode;
    public string Text => macro.MacroText;
    public Action<int, string> SendCallback => send;

    /// <summary>An empty macro cannot be a favourite.</summary>
    public void Change(bool isFavorite, string text)
    {
        var wasFavorite = macro.IsFavorite;
        (macro.IsFavorite, macro.MacroText) = (isFavorite && text.Length > 0, text);
        if (macro.IsFavorite != wasFavorite)
            refresh(macro);
    }
}
