namespace ZV.Toolkit;

/// <summary>
/// Walks the canvases once a frame, orders their panels by depth, and keeps each panel's batches current.
/// </summary>
public static class Compositor
{
    private static readonly Comparison<PanelDrawing> _byDepth = static (a, b) =>
        (a.Panel.Depth, a.Rank).CompareTo((b.Panel.Depth, b.Rank));

    private static readonly List<PanelDrawing> _shown = [];
    private static int _survey;
    private static float _pixelsPerUnit;

    /// <summary>How many draw calls the interface took in the last frame.</summary>
    public static int DrawCalls { get; private set; }

    /// <summary>How often any panel has had to rebuild its geometry.</summary>
    public static int RebuildCount { get; internal set; }

    /// <summary>As of the last survey, from back to front.</summary>
    internal static List<PanelDrawing> Panels { get; } = [];

    /// <summary>As of the last survey, in the order of the tree.</summary>
    internal static List<(TouchBox Box, PanelDrawing Drawing)> TouchBoxes { get; } = [];

    internal static void Draw()
    {
        if (_pixelsPerUnit != Canvas.PixelsPerUnit)
            Atlas.Clear();
        else
            Atlas.RenewIfCrowded();
        _pixelsPerUnit = Canvas.PixelsPerUnit;

        Survey();
        foreach (var drawing in _shown)
        {
            if (drawing.SurveyedAt != _survey)
                drawing.Hide();
        }
        _shown.Clear();
        _shown.AddRange(Panels);

        var order = PanelDrawing.OrderStep;
        var queue = RenderQueues.Transparent;
        DrawCalls = 0;
        foreach (var drawing in Panels)
        {
            drawing.Show(ref order, ref queue);
            DrawCalls += drawing.BatchCount;
        }
    }

    internal static void Reset()
    {
        _shown.ForEach(drawing => drawing.Hide());
        _shown.Clear();
        Panels.Clear();
        TouchBoxes.Clear();
    }

    internal static void Survey()
    {
        _survey++;
        Panels.Clear();
        TouchBoxes.Clear();
        foreach (var canvas in Canvas.All)
        {
            if (canvas.IsOutermost)
                Visit(canvas.Transform, null, Matrix4x4.Identity, 1);
        }
        Panels.Sort(_byDepth);
        for (var i = 0; i < Panels.Count; i++)
            Panels[i].Rank = i;
    }

    private static void Visit(Transform node, PanelDrawing? drawing, Matrix4x4 toPanel, float alpha)
    {
        if (node.GetComponent<Panel>() is { } panel)
        {
            panel.Drawing.Begin(drawing, (drawing?.Alpha ?? 1) * alpha * panel.Alpha, _survey);
            (drawing, toPanel, alpha) = (panel.Drawing, Matrix4x4.Identity, 1);
            drawing.Rank = Panels.Count;
            if (panel.Enabled)
                Panels.Add(drawing);
        }

        if (drawing is not null)
            alpha = Collect(node, drawing, toPanel, alpha);
        foreach (var child in node.Children)
        {
            if (child.SceneObject.ActiveSelf)
                Visit(child, drawing, RectMaths.LocalMatrix(child) * toPanel, alpha);
        }
    }

    /// <summary>Hands a node's elements and touch boxes to its panel, and returns the alpha for its children.</summary>
    private static float Collect(Transform node, PanelDrawing drawing, in Matrix4x4 toPanel, float alpha)
    {
        alpha *= node.GetComponent<Element>()?.Alpha ?? 1;
        if (alpha <= Element.InvisibleAlpha || !drawing.Panel.Enabled)
            return alpha;

        var world = Vector3.Transform(toPanel.Translation, drawing.Panel.Transform.LocalToWorld);
        if (Math.Abs(world.Z) > Canvas.ViewDepth)
            return alpha;

        foreach (var component in node.SceneObject.Components)
        {
            if (component is Element { Enabled: true } element && element.TakesPartInDrawing)
                drawing.Add(element, toPanel, alpha);
            else if (component is TouchBox { Enabled: true } box && drawing.Alpha * alpha > Element.InvisibleAlpha)
                TouchBoxes.Add((box, drawing));
        }
        return alpha;
    }
}
