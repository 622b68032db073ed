using Shared;

namespace ZV.UI;

/// <summary>A talisman as a block of the board.</summary>
public sealed class DragUITalismanInfo : DragUIBaseInfo
{
    public required TalismanData TalismanData { get; set; }
}
