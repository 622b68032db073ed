namespace ZV.Toolkit;

/// <summary>Gives each child the room that its shown content takes.</summary>
public class Table : Arranger
{
    /// <summary>Where a child sits in a cell that its neighbours make larger than itself.</summary>
    [Authored]
    public Pivot CellAlignment { get; set; } = Pivot.Left;

    private protected override Vector2 Alignment => CellAlignment.Offset();

    private protected override Rect BoxOf(Transform child) =>
        child.ContentRect(Transform) is { } rect ? new(rect.Min - child.LocalPosition.XY, rect.Size) : default;

    private protected override Vector2 CellFor(Rect box) => box.Size;
}
