namespace ZV.Toolkit;

/// <summary>
/// A box of the interface; on its own an invisible one. Within a panel, elements are drawn by depth and then in the
/// order of the tree. Disabling one hides it alone, not its children.
/// </summary>
public class Element : PumpedBehaviour
{
    internal const float InvisibleAlpha = 0.001f;
    private const int DefaultSize = 100;

    private Geometry? _geometry;
    private int _width = DefaultSize;
    private int _height = DefaultSize;
    private int _version;
    private (int Version, int Atlas) _built = (-1, -1);

    [Authored]
    public int Width
    {
        get
        {
            Settle();
            return _width;
        }
        set => SetSize(value, _height);
    }

    [Authored]
    public int Height
    {
        get
        {
            Settle();
            return _height;
        }
        set => SetSize(_width, value);
    }

    /// <summary>The point of the box that sits at the object's position.</summary>
    [Authored]
    public Pivot Pivot
    {
        get;
        set => Set(ref field, value);
    } = Pivot.Center;

    /// <summary>Tints this element only.</summary>
    [Authored]
    public Color Color
    {
        get;
        set => Set(ref field, value);
    } = Color.White;

    /// <summary>Fades this element and everything below it.</summary>
    [Authored]
    public float Alpha
    {
        get;
        set => field = Maths.Clamp01(value);
    } = 1;

    [Authored]
    public int Depth { get; set; }

    [Authored]
    public Anchors? Anchors
    {
        get;
        set
        {
            field = value;
            RefreshTicks();
        }
    }

    public Vector2 Size => new(Width, Height);

    /// <summary>The box in the object's own space.</summary>
    public Rect LocalRect => new(-Pivot.Offset() * Size, Size);

    public Rect WorldRect => LocalRect.Transformed(Transform.LocalToWorld);

    public Panel? Panel => GetComponentInParent<Panel>();

    /// <summary>
    /// The batch that draws the element, with its sorting order and render queue; null while it is not drawn. Asking
    /// gives the element a batch of its own from the next frame on, so an effect offset by up to 20 either way lands
    /// directly behind or before it.
    /// </summary>
    public QuadBatch? DrawCall
    {
        get
        {
            if (WantsOwnBatch)
                return Batch is { Visible: true } && _built.Version >= 0 ? Batch : null;

            (WantsOwnBatch, Batch) = (true, null);
            Invalidate();
            return null;
        }
    }

    internal QuadBatch? Batch { get; set; }
    internal bool WantsOwnBatch { get; private set; }
    internal bool TakesPartInDrawing => WantsOwnBatch || Draws;

    private protected virtual bool Draws => false;
    private protected override bool NeedsTicks => Anchors is not null;

    /// <summary>The size as set, before any fitting to content.</summary>
    private protected (int Width, int Height) GivenSize => (_width, _height);

    public void SetSize(int newWidth, int newHeight)
    {
        var size = (Math.Max(newWidth, 0), Math.Max(newHeight, 0));
        if (size == (_width, _height))
            return;

        (_width, _height) = size;
        Invalidate();
        Resized();
    }

    /// <summary>Places and sizes the element by its anchors now.</summary>
    public void UpdateAnchors() => Anchors?.Apply(this);

    /// <summary>A number that changes whenever the element must be drawn anew.</summary>
    internal int CurrentVersion()
    {
        Settle();
        return _version;
    }

    internal Geometry CurrentGeometry()
    {
        _geometry ??= new();
        if (_built != (CurrentVersion(), Atlas.Generation))
        {
            _geometry.Clear();
            Build(_geometry);
            _built = (_version, Atlas.Generation);
        }
        return _geometry;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        UpdateAnchors();
    }

    private protected override void Tick()
    {
        if (Anchors is { Continuous: true })
            UpdateAnchors();
    }

    private protected virtual void Build(Geometry into) { }

    /// <summary>Catches up on work that was put off and that may change the size or the look.</summary>
    private protected virtual void Settle() { }

    private protected virtual void Resized() { }

    private protected void Invalidate() => _version++;

    private protected bool Set<T>(ref T stored, T value)
    {
        if (EqualityComparer<T>.Default.Equals(stored, value))
            return false;

        stored = value;
        Invalidate();
        return true;
    }
}
