/*
 * Tints a block's sprites to show its state during a drag and brings their own colours back
 * afterwards. OnCreate stores each sprite with its starting colour, SetColor paints over it, and
 * Restore reads the stored one.
 */
namespace ZV.UI;

/// <summary>The picture of a block, on the board or under the pointer.</summary>
public sealed class DragBlock : Behaviour
{
    private const float DraggedAlpha = 0.5f;

    private static readonly Color _refused = new(1, 0, 0, DraggedAlpha);

    private Sprite _slot = null!;
    private Picture _icon = null!;
    private (Sprite Sprite, Color Color)[] _sprites = [];

    public void SetDropPossible(bool possible)
    {
        if (possible)
            Restore(DraggedAlpha);
        else
            SetColor(_refused);
    }

    public void SetColor(Color col)
    {
        foreach (var (sprite, _) in _sprites)
            sprite.Color = col;
    }

    public void SetBasicColor() => Restore(1);

    /// <summary>
    /// Grades below 1 use the frame of grade 1.
    /// </summary>
    public void SetDropSlotGrade(int grade) => _slot.SpriteName = Formats.FrameOf(Math.Max(1, grade));

    public void ShowItem(int itemID) => _icon.ShowIcon(Design.GetData_Item(itemID)?.IconName);

    protected override void OnCreate() =>
        _sprites = [.. GetComponentsInChildren<Sprite>().Select(sprite => (sprite, sprite.Color))];

    /// <summary>
    /// Only the colour is restored; the stored alpha gives way to the one passed in.
    /// </summary>
    private void Restore(float alpha)
    {
        foreach (var (sprite, color) in _sprites)
            sprite.Color = color with { A = alpha };
    }
}
