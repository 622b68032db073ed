namespace ZV.Toolkit;

/// <summary>Puts each child in the middle of a cell of one size.</summary>
public class Grid : Arranger
{
    /// <summary>The pitch of the columns, gap included; zero takes the children's own width.</summary>
    [Authored]
    public float CellWidth { get; set; }

    /// <summary>The pitch of the rows, gap included; zero takes the children's own height.</summary>
    [Authored]
    public float CellHeight { get; set; }

    private protected override Rect BoxOf(Transform child) =>
        child.GetComponent<Element>()?.LocalRect.Transformed(Matrix4x4.CreateScale(child.LocalScale)) ?? default;

    private protected override Vector2 CellFor(Rect box) =>
        new(CellWidth > 0 ? CellWidth - Gap.X : box.Width, CellHeight > 0 ? CellHeight - Gap.Y : box.Height);
}
