using System.Runtime.InteropServices;

namespace ZV.Toolkit;

/// <summary>What one panel shows: the elements found under it in this frame, and the batches made of them.</summary>
internal sealed class PanelDrawing(Panel panel)
{
    /// <summary>
    /// Batches are this far apart in the drawing order, which leaves room for 3D effects between them.
    /// </summary>
    public const int OrderStep = 64;

    private static readonly Comparison<Placed> _byDepth = static (a, b) =>
        (a.Depth, a.Order).CompareTo((b.Depth, b.Order));

    private readonly List<QuadBatch> _batches = [];
    private readonly List<Placed> _found = [];
    private readonly List<Placed> _built = [];
    private readonly List<Placed> _sorted = [];
    private int _builtGeneration = -1;

    private readonly record struct Placed(
        Element Element,
        Matrix4x4 ToPanel,
        float Alpha,
        int Version,
        int Depth,
        int Order
    );

    public Panel Panel => panel;

    /// <summary>The panel's own alpha times that of everything above it.</summary>
    public float Alpha { get; private set; }

    /// <summary>What is left visible by this panel's clipping and that of the panels above, in the world.</summary>
    public Rect? WorldClip { get; private set; }

    /// <summary>The place among all panels in the order of the tree, and then in the order of drawing.</summary>
    public int Rank { get; set; }
    public int BatchCount { get; private set; }
    public int SurveyedAt { get; private set; }

    public void Begin(PanelDrawing? parent, float alpha, int survey)
    {
        _found.Clear();
        (Alpha, SurveyedAt, WorldClip) = (alpha, survey, parent?.WorldClip);
        if (panel.Clipping != Clipping.Soft)
            return;

        var own = panel.FinalClip.Transformed(panel.Transform.LocalToWorld);
        WorldClip = WorldClip?.Intersect(own) ?? own;
    }

    public void Add(Element element, in Matrix4x4 toPanel, float alpha) =>
        _found.Add(new(element, toPanel, alpha, element.CurrentVersion(), element.Depth, _found.Count));

    /// <summary>Brings the batches up to date, and gives them the next places in the drawing order.</summary>
    public void Show(ref int order, ref int queue)
    {
        if (
            _builtGeneration != Atlas.Generation
            || !CollectionsMarshal.AsSpan(_found).SequenceEqual(CollectionsMarshal.AsSpan(_built))
        )
            Rebuild();

        var toWorld = Canvas.SnapToScreen(panel.Transform.LocalToWorld);
        var clip = Matrix4x4.Invert(toWorld, out var toLocal) ? WorldClip?.Transformed(toLocal) : WorldClip;
        queue = Math.Max(queue, panel.StartingRenderQueue ?? 0);
        for (var i = 0; i < _batches.Count; i++)
        {
            var batch = _batches[i];
            batch.Visible = i < BatchCount && Alpha > Element.InvisibleAlpha;
            if (i >= BatchCount)
                continue;

            (batch.LocalToWorld, batch.Alpha, batch.Clip) = (toWorld, Alpha, clip);
            batch.ClipSoftness = panel.Clipping == Clipping.Soft ? panel.ClipSoftness : default;
            (batch.SortingOrder, batch.RenderQueue) = (order, queue);
            (order, queue) = (order + OrderStep, queue + OrderStep);
        }
    }

    public void Hide()
    {
        foreach (var batch in _batches)
            batch.Visible = false;
    }

    private void Rebuild()
    {
        Compositor.RebuildCount++;
        _builtGeneration = Atlas.Generation;
        foreach (var placed in _built)
        {
            if (placed.Element.Batch is { } batch && _batches.Contains(batch))
                placed.Element.Batch = null;
        }
        _built.Clear();
        _built.AddRange(_found);
        _sorted.Clear();
        _sorted.AddRange(_found);
        _sorted.Sort(_byDepth);

        BatchCount = 0;
        QuadBatch? open = null;
        foreach (ref readonly var placed in CollectionsMarshal.AsSpan(_sorted))
        {
            var alone = placed.Element.WantsOwnBatch;
            open = Append(placed, alone ? NextBatch() : open);
            placed.Element.Batch = open;
            if (alone)
                open = null;
        }
    }

    private QuadBatch? Append(in Placed placed, QuadBatch? batch)
    {
        var geometry = placed.Element.CurrentGeometry();
        var toPanel = placed.ToPanel;
        // The geometry is snapped to pixels in its own space; rounding twice the same way would add up.
        var corner = placed.Element.LocalRect.Min;
        var shift = Vector2.TransformNormal(corner - Canvas.Snap(corner), toPanel);
        toPanel.Translation = new(Canvas.Snap(toPanel.Translation.XY + shift), 0);
        ReadOnlySpan<QuadVertex> source = geometry.Quads.Vertices;
        foreach (var (texture, style, count) in geometry.Runs)
        {
            if (batch is null || batch.Count > 0 && (!ReferenceEquals(batch.Texture, texture) || batch.Style != style))
                batch = NextBatch();
            (batch.Texture, batch.Style) = (texture, style);
            var target = batch.Append(count);
            for (var i = 0; i < target.Length; i++)
            {
                var (position, uv, color) = source[i];
                color = color with { A = (byte)(color.A * placed.Alpha + 0.5f) };
                target[i] = new(Vector3.Transform(position, toPanel) with { Z = 0 }, uv, color);
            }
            source = source[target.Length..];
        }
        return batch;
    }

    private QuadBatch NextBatch()
    {
        if (BatchCount == _batches.Count)
            _batches.Add(new QuadBatch { Layer = Canvas.Layer });
        var batch = _batches[BatchCount++];
        batch.Clear();
        return batch;
    }
}
