namespace ZV.Toolkit;

/// <summary>Lines up its object's children: once at the start, and whenever it is asked to.</summary>
public abstract partial class Arranger : Behaviour
{
    private bool _pending = true;

    /// <summary>The point of the whole block that sits at the object's position.</summary>
    [Authored]
    public Pivot Pivot { get; set; } = Pivot.TopLeft;

    /// <summary>Children in each row: 1 makes a list, 0 a single row.</summary>
    [Authored]
    public int Columns { get; set; }

    /// <summary>The room between neighbours.</summary>
    [Authored]
    public Vector2 Gap { get; set; }

    /// <summary>Rows run from the right.</summary>
    [Authored]
    public bool Leftwards { get; set; }

    /// <summary>Rows stack from the bottom.</summary>
    [Authored]
    public bool Upwards { get; set; }

    [Authored]
    public bool SkipsInactive { get; set; } = true;

    [Authored]
    public bool SortsByName { get; set; }

    /// <summary>An order of the children other than that of the tree or of their names.</summary>
    public Comparison<Transform>? Order { get; set; }

    public Action? Repositioned { get; set; }

    private protected virtual Vector2 Alignment => new(0.5f);

    /// <summary>The children that take part, in their order.</summary>
    public List<Transform> OrderedChildren()
    {
        var children = Transform.Children.Where(child =>
            !child.SceneObject.IsDoomed && (child.SceneObject.ActiveSelf || !SkipsInactive)
        );
        if (Order is not null)
            return [.. children.Order(Comparer<Transform>.Create(Order))];

        return SortsByName ? [.. children.OrderBy(child => child.Name, StringComparer.Ordinal)] : [.. children];
    }

    /// <summary>Puts an object last among the children, and lines them up again.</summary>
    public void Add(Transform child)
    {
        child.SetParent(Transform, keepWorldPose: false);
        Reposition();
    }

    public void Reposition()
    {
        var children = OrderedChildren();
        if (children.Count > 0)
            Arrange(children);
        GetComponent<TouchBox>()?.FitToContent();
        GetComponentInParent<ScrollView>()?.ContentChanged();
        Repositioned?.Invoke();
    }

    /// <summary>Lines the children up late in this frame, or once the object is next active.</summary>
    public void RepositionLater() => _pending = true;

    protected override void OnLateUpdate()
    {
        if (!_pending)
            return;

        _pending = false;
        Reposition();
    }

    /// <summary>A child's box around its own position, in the arranger's space.</summary>
    private protected abstract Rect BoxOf(Transform child);

    private protected abstract Vector2 CellFor(Rect box);

    private void Arrange(List<Transform> children)
    {
        var columns = Columns > 0 ? Math.Min(Columns, children.Count) : children.Count;
        var boxes = children.ConvertAll(BoxOf);
        var widths = new float[columns];
        var heights = new float[(children.Count + columns - 1) / columns];
        for (var i = 0; i < children.Count; i++)
        {
            var cell = CellFor(boxes[i]);
            widths[i % columns] = Math.Max(widths[i % columns], cell.X);
            heights[i / columns] = Math.Max(heights[i / columns], cell.Y);
        }

        var block = new Vector2(widths.Sum(), heights.Sum()) + Gap * new Vector2(columns - 1, heights.Length - 1);
        var along = Vector2.Zero;
        for (var i = 0; i < children.Count; i++)
        {
            var cell = new Vector2(widths[i % columns], heights[i / columns]);
            var far = block - along - cell;
            var corner = new Vector2(Leftwards ? far.X : along.X, Upwards ? along.Y : far.Y) - block * Pivot.Offset();
            var place = corner + (cell - boxes[i].Size) * Alignment - boxes[i].Min;
            children[i].LocalPosition = new(place, children[i].LocalPosition.Z);
            along =
                (i + 1) % columns == 0 ? new(0, along.Y + cell.Y + Gap.Y) : along with { X = along.X + cell.X + Gap.X };
        }
    }
}
