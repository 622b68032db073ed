/*
 * Writes the sizes and corners that Resolve worked out into the scene, from the root downward.
 * Each box turns its corner, counted down from the parent's top left, into a local position around
 * its own pivot, and hands its corner on to its children. Labels also get their overflow and pivot
 * here. Resolve must have run before.
 */
namespace ZV.Toolkit;

internal sealed partial class LayoutBox
{
    /// <summary>Writes the result into the node and its components, as plain positions and sizes.</summary>
    /// <param name="parentCorner">The top left of the parent's box, in the parent's own space.</param>
    public void Apply(Vector2 parentCorner)
    {
        // Must come first, since it can change the pivot that the next line reads.
        if (_element is Label label)
            AlignText(label);
        var pivot = _element?.Pivot ?? _arranger?.Pivot ?? _source.Get("pivot", Pivot.Center);
        // The top left corner as seen from the pivot, y up: (-50, 20) for a centred box of 100 by
        // 40.
        var ownCorner = new Vector2(-pivot.Offset().X, 1 - pivot.Offset().Y) * _size;
        if (_parent is not null && !IsPositioned)
        {
            var corner = parentCorner + _corner * new Vector2(1, -1) + _source.Get("offset", Vector2.Zero);
            // Code reads a scrolling panel's position as the distance scrolled, so it starts at zero.
            if (_element == null && _panel is { Clipping: not Clipping.None })
                ownCorner = corner;
            _node.Transform.LocalPosition = new(corner - ownCorner, 0);
        }

        ApplySize(pivot, new(ownCorner.X, ownCorner.Y - _size.Y, _size.X, _size.Y));
        _children.ForEach(child => child.Apply(ownCorner));
        ApplyPitch();
        _arranger?.Reposition();
    }

    private void ApplySize(Pivot pivot, Rect rect)
    {
        if (_panel is { Clipping: not Clipping.None } && _panel.BaseClip == default)
            _panel.BaseClip = new(rect.Min - _panel.ClipSoftness, rect.Size + 2 * _panel.ClipSoftness);

        // A node without any box gets an element only if a touch box, an arranger around it or a
        // given size calls for one.
        var needsBox =
            _node.GetComponent<TouchBox>() != null || _parent?._arranger != null || _given is not [null, null];
        var element = _element;
        if (element == null && _panel == null && _arranger == null && needsBox)
        {
            element = _node.AddComponent<Element>();
            element.Pivot = pivot;
        }
        element?.SetSize((int)_size.X, (int)_size.Y);
    }

    private void ApplyPitch()
    {
        if (_arranger is not Grid grid)
            return;

        // The pitch is the largest cell plus the gap, such as 80 + 5 = 85, and only replaces a
        // zero.
        var cell = Flowing.Aggregate(_cell, (largest, child) => Vector2.Max(largest, child._size));
        if (grid.CellWidth == 0 && cell.X > 0)
            grid.CellWidth = cell.X + grid.Gap.X;
        if (grid.CellHeight == 0 && cell.Y > 0)
            grid.CellHeight = cell.Y + grid.Gap.Y;
    }

    private void AlignText(Label label)
    {
        var hasNoWidth =
            _size.X == 0
            || _given[0] is null && (IsPositioned || _parent?._arranger is { Columns: 0 } || _parent is null);
        if (hasNoWidth && _source["overflow"] is null)
            label.Overflow = Overflow.ResizeFreely;
        if (LayoutPass.ShowsSamples && _source["sample"] is not (null or ""))
            label.Caption = SampleText;
        if (_source["pivot"] is not null)
            return;

        var align = _source.Get("align", Sides.None);
        var startsLeft = IsInFlow && _parent?._flow is Flow.Row or Flow.Column or Flow.Grid;
        var isParagraph =
            _source.Get("lines", 0) > 1
            || label.Overflow == Overflow.ResizeHeight
            || _grow > 0 && _parent?._flow == Flow.Column;
        // The align attribute wins, then the dock, then the flow. With neither attribute, a label
        // in a column gets (0, 0.5), which is Pivot.Left, or (0, 0), Pivot.TopLeft, if it is a
        // paragraph.
        var x = align.Share(0) ?? (align.HasFlag(Sides.Center) ? 0.5f : _dock.Share(0) ?? (startsLeft ? 0 : 0.5f));
        var y = align.Share(1) ?? (isParagraph && !align.HasFlag(Sides.Center) ? 0 : 0.5f);
        label.Pivot = Pivots.At(x, y);
    }
}
