/*
 * Carries one command's texts, which start empty rather than null, and an action that may be null.
 */
namespace ZV.UI;

/// <summary>A command in a cheat list.</summary>
public sealed class CheatCommandCellData : IReuseCellData
{
    public string description = "";
    public string classification = "";
    public string cheatCommandExample = "";
    public string defaultcheatCommand = "";
    public string explanation = "";
    public Action? autoCheatCommandAction { get; set; }
}
