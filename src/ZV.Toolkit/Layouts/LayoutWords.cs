namespace ZV.Toolkit;

/// <summary>The attributes and values that the toolkit adds to the markup.</summary>
internal static class LayoutWords
{
    [MarkupValue]
    private static Color? ThemeColor(string text) => Theme.Current.FindColor(text);

    /// <summary>"true", or how far the touch box reaches beyond the element.</summary>
    [MarkupAttribute("touch")]
    private static void Touch(SceneObject node, string value, MarkupContext context)
    {
        if (bool.TryParse(value, out var enabled))
            node.GetOrAddComponent<TouchBox>().Enabled = enabled;
        else
            node.GetOrAddComponent<TouchBox>().Padding = MarkupValues.Parse<Vector2>(value);
    }

    [MarkupAttribute("click")]
    private static void Click(SceneObject node, string method, MarkupContext context)
    {
        node.GetOrAddComponent<TouchBox>();
        context.Set(
            node.GetOrAddComponent<PointerEvents>(),
            nameof(PointerEvents.Clicked),
            context.Read<Action>(method, node)
        );
    }

    [MarkupAttribute("screen")]
    private static void Screen(SceneObject node, string rule, MarkupContext context) =>
        node.GetOrAddComponent<ScreenAnchor>().Rule = MarkupValues.Parse<ScreenRule>(rule);

    /// <summary>How far the node moves while the window is narrower than 16:9, y up.</summary>
    [MarkupAttribute("narrow")]
    private static void Narrow(SceneObject node, string offset, MarkupContext context) =>
        node.GetOrAddComponent<NarrowOffset>().Offset = MarkupValues.Parse<Vector2>(offset);

    /// <summary>The node whose box the element keeps around, and optionally the margin: "text 12 8".</summary>
    [MarkupAttribute("follow")]
    private static void Follow(SceneObject node, string value, MarkupContext context)
    {
        var words = value.Split(' ', 2);
        var margin = Edges.Parse(words.ElementAtOrDefault(1) ?? "0");
        node.GetOrAddComponent<Element>().Anchors = Anchors.Around(context.Read<Transform>(words[0], node), margin);
    }
}
