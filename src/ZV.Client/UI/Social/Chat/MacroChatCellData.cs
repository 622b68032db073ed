namespace ZV.UI;

/// <summary>A macro in one of the macro widget's lists.</summary>
public sealed class MacroChatCellData(MacroNode macro, WigMacroChat owner) : IReuseCellData
{
    public MacroNode Macro => macro;
    public WigMacroChat Owner => owner;
    public bool IsUserMacroSlot => macro is UserMacroChatNode;
}
