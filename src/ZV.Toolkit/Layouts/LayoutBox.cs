/*
 * Works out the size and corner of each node in a tree of boxes, one axis at a time. The
 * constructor reads the attributes and builds the children; Resolve, called on the root, then runs
 * Measure and Assign for each axis. Measure climbs from the leaves and leaves the wanted size in
 * _natural. Assign descends from the root and splits the room by LineUp, FillCells or Dock, which
 * reach each child's own Assign through Put. The height pass reads the widths in _size, so the
 * axes can't change places.
 */
namespace ZV.Toolkit;

/// <summary>
/// A node of a layout while its place is worked out: widths first, then heights, which wrapped text makes depend on
/// them. Axis 0 runs right and axis 1 down, from the top left of the parent's box.
/// </summary>
internal sealed partial class LayoutBox
{
    public static readonly Vector2 DesignSize = new(Canvas.DesignWidth, Canvas.Height);

    private readonly SceneObject _node;
    private readonly MarkupNode _source;
    private readonly LayoutBox? _parent;
    private readonly List<LayoutBox> _children;
    private readonly Element? _element;
    private readonly Panel? _panel;
    private readonly Arranger? _arranger;

    private readonly Flow _flow;
    private readonly Sides _dock;
    private readonly Edges _pad;
    private readonly Edges _margin;
    private readonly Vector2 _gap;
    private readonly Vector2 _cell;
    /// <summary>
    /// Width and height as fixed by the markup or by the parent's cell; null where the layout
    /// decides.
    /// </summary>
    private readonly float?[] _given;
    private readonly float _grow;

    /// <summary>
    /// None of these three includes the margin. The corner counts from the edge of the parent's
    /// box, not from inside its padding.
    /// </summary>
    private Vector2 _natural = Vector2.Zero;
    private Vector2 _size = Vector2.Zero;
    private Vector2 _corner = Vector2.Zero;

    public LayoutBox(SceneObject node, LayoutBox? parent, MarkupContext context)
    {
        (_node, _parent, _source) = (node, parent, context.SourceOf(node)!);
        (_element, _panel) = (node.GetComponent<Element>(), node.GetComponent<Panel>());
        _arranger = node.GetComponent<Arranger>();

        _flow = _arranger != null ? Flow.Grid : _source.Get("flow", Flow.Stack);
        _dock = _source.Get("over", _source.Get("dock", Sides.None));
        (_pad, _margin) = (_source.Get("pad", default(Edges)), _source.Get("margin", default(Edges)));
        (_gap, _cell) = (_source.Get("gap", Vector2.Zero), _source.Get("cell", Vector2.Zero));
        var size = _source.Get<Vector2?>("size", null);
        // In a parent with fixed cells a child takes the cell's size and can only be smaller: 100
        // by 60 in a cell of 80 by 80 gives 80 by 60. An explicit width or height still wins
        // below.
        if (parent?._cell is { X: > 0, Y: > 0 } cell && IsInFlow)
            size = Vector2.Min(size ?? cell, cell);
        _given = [_source.Get("width", size?.X), _source.Get("height", size?.Y)];
        // An empty label has no width to measure, so in a row it takes a share of the spare room.
        var awaitsText = _element is Label && SampleText == "" && parent?._flow == Flow.Row;
        _grow = _given[parent?.MainAxis ?? 0] is not null ? 0 : _source.Get("grow", awaitsText ? 1f : 0);

        // Comes last, because each child's constructor reads this box's _cell and _flow.
        _children =
        [
            .. from child in node.Transform.Children
            where LayoutPass.TakesPart(child.SceneObject, context)
            select new LayoutBox(child.SceneObject, this, context),
        ];
    }

    private bool IsPositioned => _source["pos"] is not null || _node.GetComponent<Canvas>() != null;
    private bool IsInFlow => !IsPositioned && _source["over"] is null;
    private List<LayoutBox> Flowing => _children.FindAll(child => child.IsInFlow);
    /// <summary>
    /// Relies on Column following Row directly in Flow: 0 for a row, 1 for a column.
    /// </summary>
    private int? MainAxis => _flow is Flow.Row or Flow.Column ? _flow - Flow.Row : null;
    private int Columns =>
        _source.Get("columns", _arranger?.Columns ?? 0) is > 0 and var count ? count : Math.Max(1, Cells.Count);
    private List<LayoutBox> Cells => Flowing.FindAll(child => _arranger == null || child._node.ActiveSelf);
    private string SampleText =>
        _source["sample"] is { Length: > 0 } sample
            ? MarkupValues.Parse<string>(sample)
            : (_element as Label)?.Text ?? "";

    public void Resolve()
    {
        for (var axis = 0; axis < 2; axis++)
        {
            Measure(axis);
            Assign(axis, _natural[axis]);
        }
    }

    /// <summary>
    /// Rounds halves up, 2.5 to 3, where MathF.Round would go to the even 2.
    /// </summary>
    private static float Whole(float units) => MathF.Floor(units + 0.5f);

    private void Measure(int axis)
    {
        _children.ForEach(child => child.Measure(axis));
        var isScreen =
            _node.GetComponent<Canvas>() != null
            || _parent is null && _element == null && _panel != null && _flow == Flow.Stack;
        var content = Math.Max(OwnSize(axis), ChildrenSize(axis) + _pad.Total[axis]);
        // Along a scrolling axis the content asks for no room; only the "least" attribute does.
        content = Math.Max(Scrolls(axis) ? 0 : content, _source.Get("least", Vector2.Zero)[axis]);
        _natural[axis] = _given[axis] ?? (isScreen ? DesignSize[axis] : MathF.Ceiling(content));
    }

    private float OwnSize(int axis) =>
        _element switch
        {
            Label label => TextSize(label, axis),
            Sprite { Style.IsSliced: true } when Flowing.Count > 0 => 0,
            ImageElement image => image.NaturalSize[axis],
            _ => 0,
        };

    private float TextSize(Label label, int axis)
    {
        if (axis == 0)
            return SampleText == "" ? 0 : label.Measure(SampleText).X;

        var lines = _source.Get("lines", 0);
        var wraps = label.Overflow != Overflow.ResizeFreely && label.MaxLines != 1 && _size.X > 0;
        // Three lines are measured as a text of two line breaks, so the reserved height doesn't
        // depend on the sample.
        return label.Measure(lines > 0 ? new string('\n', lines - 1) : SampleText, wraps ? _size.X : float.MaxValue).Y;
    }

    private float ChildrenSize(int axis)
    {
        if (Flowing is not [_, ..] children)
            return _cell[axis];
        if (MainAxis == axis)
            return children.Sum(child => child.Outer(axis)) + _gap[axis] * (children.Count - 1);
        // A table with a single row or column adds up its cells' own sizes instead of giving each
        // the largest.
        if (_arranger is Table && Cells.Count > 0 && (axis == 0 ? Columns == Cells.Count : Columns == 1))
            return Cells.Sum(child => child.Outer(axis)) + _gap[axis] * (Cells.Count - 1);

        var largest = children.Max(child => child.Outer(axis));
        // Rows round up: 7 cells in 3 columns need (7 + 2) / 3 = 3.
        var count = _flow != Flow.Grid ? 1 : Math.Max(1, axis == 0 ? Columns : (Cells.Count + Columns - 1) / Columns);
        return largest * count + _gap[axis] * (count - 1);
    }

    private float Outer(int axis) => _natural[axis] + _margin.Total[axis];

    /// <summary>Along this axis the content may be as long as it likes.</summary>
    private bool Scrolls(int axis) => _panel?.Clipping is Clipping.Soft or Clipping.ConstrainOnly && MainAxis == axis;

    private void Assign(int axis, float size)
    {
        _size[axis] = size = Math.Max(0, Whole(size));
        var start = axis == 0 ? _pad.Left : _pad.Top;
        var room = size - _pad.Total[axis];
        // Children out of the flow are offered the whole box, padding included.
        foreach (var child in _children.Where(child => !child.IsInFlow))
            child.Dock(axis, 0, size);

        if (MainAxis == axis)
            LineUp(axis, start, room);
        else if (_flow == Flow.Grid)
            FillCells(axis, start, room);
        else
            Flowing.ForEach(child => child.Dock(axis, start, room));
    }

    private void LineUp(int axis, float start, float room)
    {
        var children = Flowing;
        var growth = Scrolls(axis) ? 0 : children.Sum(child => child._grow);
        // Growing children start from nothing, so their weights alone decide: a room of 300 with
        // 100 fixed leaves 200, split into 50 and 150 for a grow of 1 and 3. Where a row is too
        // narrow, elastic children without a given width shrink by their share: 30 too much takes
        // 20 from a text of 100 and 10 from one of 50.
        float Basis(LayoutBox child) => child._grow > 0 && growth > 0 ? 0 : child._natural[axis];
        float Give(LayoutBox child) =>
            axis == 0 && !Scrolls(axis) && child._given[axis] is null && child.IsElastic(axis) ? Basis(child) : 0;

        var spare =
            room - children.Sum(child => Basis(child) + child._margin.Total[axis]) - _gap[axis] * (children.Count - 1);
        var give = children.Sum(Give);
        var unused = growth > 0 ? 0 : Math.Max(0, spare);
        var pack = _source.Get("pack", Pack.Start);
        var gap = _gap[axis] + (pack == Pack.Spread && children.Count > 1 ? unused / (children.Count - 1) : 0);
        var at =
            start
            + pack switch
            {
                Pack.Center => unused / 2,
                Pack.End => unused,
                _ => 0,
            };
        foreach (var child in children)
        {
            var share = spare < 0 ? (give > 0 ? Give(child) / give : 0) : (growth > 0 ? child._grow / growth : 0);
            var size = Math.Max(0, Basis(child) + spare * share);
            child.Put(axis, at + child.LeadingMargin(axis), size);
            at += size + child._margin.Total[axis] + gap;
        }
    }

    private void FillCells(int axis, float start, float room)
    {
        var children = Flowing;
        if (children.Count == 0)
            return;

        var cell = _cell[axis] > 0 ? _cell[axis] : children.Max(child => child.Outer(axis));
        // Divides the room evenly, counting one extra gap to match the number of columns: (310 +
        // 10) / 3 - 10 gives 96, rounded down so that the row still fits.
        if (axis == 0 && _cell.X == 0 && (_arranger == null || _arranger.Columns > 0))
            cell = MathF.Floor((room + _gap.X) / Columns - _gap.X);
        for (var i = 0; i < children.Count; i++)
        {
            var sizesItself = _arranger is Table && (axis == 1 || _arranger.Columns == 0);
            var index = axis == 0 ? i % Columns : i / Columns;
            children[i].Dock(axis, start + index * (cell + _gap[axis]), sizesItself ? children[i].Outer(axis) : cell);
        }
    }

    private void Dock(int axis, float start, float room)
    {
        room -= _margin.Total[axis];
        // In a row or column, a side that belongs to the other axis doesn't count: a "Top" in a
        // column leaves the width free to stretch.
        var followsDock =
            _dock != Sides.None
            && (_parent!.MainAxis is null || !IsInFlow || _dock == Sides.Center || _dock.Share(axis) is not null);
        // A docked text still takes the full width, because its pivot aligns it within that width.
        var stretches =
            _dock.Stretches(axis)
            || !IsPositioned && (!followsDock || _element is Label && axis == 0) && IsElastic(axis);
        var size = _given[axis] is null && stretches ? room : _natural[axis];
        var lead = LeadingMargin(axis) + (room - size) * (_dock.Share(axis) ?? 0.5f);
        if (axis == 1 && _source["screen"] == nameof(ScreenRule.Fill))
        {
            // Needs the final width, so it waits for the height pass. The height makes up for the
            // scale: at 0.8, a height of 800 becomes 1000, which shows as 800 again.
            var scale = ScreenAnchor.ScaleToFit(_size.X, Canvas.Width);
            (size, _node.Transform.LocalScale) = (size / scale, new(scale));
        }
        Put(axis, start + lead, size);
    }

    /// <summary>
    /// Whether the box takes the room it is offered: groups, plates and the width of a text do; pictures don't.
    /// </summary>
    private bool IsElastic(int axis) =>
        _element switch
        {
            Label => axis == 0,
            Sprite { Style.IsSliced: true } => true,
            ImageElement => _natural[axis] == 0,
            _ => true,
        };

    private float LeadingMargin(int axis) => axis == 0 ? _margin.Left : _margin.Top;

    private void Put(int axis, float corner, float size)
    {
        // Rounds both ends rather than the size, so that neighbours meet exactly: three thirds of
        // 100 become 33, 34 and 33.
        _corner[axis] = Whole(corner);
        Assign(axis, Whole(corner + size) - _corner[axis]);
    }
}
