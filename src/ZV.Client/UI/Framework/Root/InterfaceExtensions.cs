namespace ZV.UI;

/// <summary>Small things that many layouts' classes do to their nodes.</summary>
public static partial class InterfaceExtensions
{
    private const float SheetSeconds = 0.2f;

    extension(SceneObject node)
    {
        /// <summary>The depth of the object's own panel; 0 without one.</summary>
        public int PanelDepth => node.GetComponent<Panel>()?.Depth ?? 0;
    }

    extension(Component component)
    {
        public int PanelDepth => component.SceneObject.PanelDepth;
    }

    extension(Element element)
    {
        /// <summary>A colour as <see cref="Formats"/> names them.</summary>
        public string Tint
        {
            set => element.Color = Utility.hexToColor(value);
        }
    }

    /// <summary>Hides what belongs to a content that this edition does not offer.</summary>
    public static void HideUnless(this SceneObject node, ContentName content)
    {
        if (!ContentsGate.IsOffered(content))
            node.SetActive(false);
    }

    /// <summary>An active copy at the parent's origin, at scale one.</summary>
    public static SceneObject CopyUnder(this SceneObject node, Transform parent)
    {
        var copy = node.Instantiate(parent);
        (copy.Transform.LocalPosition, copy.Transform.LocalScale) = (Vector3.Zero, Vector3.One);
        copy.SetActive(true);
        return copy;
    }

    /// <summary>The component of a new, active copy.</summary>
    public static T CopyAs<T>(this SceneObject node, Transform parent)
        where T : Component => node.CopyUnder(parent).GetComponent<T>()!;

    /// <summary>A component that the layout has under that name, active or not.</summary>
    public static T Part<T>(this SceneObject node, string name)
        where T : Component => Utility.findChildComponent<T>(node, name, includeInactive: true)!;

    /// <summary>Hides a popup; false when it was hidden already.</summary>
    public static bool Dismiss(this SceneObject node)
    {
        var wasOpen = node.ActiveSelf;
        node.SetActive(false);
        return wasOpen;
    }

    public static bool IsShown(this Component component) => component.SceneObject.ActiveSelf;

    /// <summary>Switches the component's whole node.</summary>
    public static void SetShown(this Component component, bool shown) => component.SceneObject.SetActive(shown);

    /// <summary>Loads a layout into a node.</summary>
    public static SceneObject? LoadLayout(this SceneObject parent, string path)
    {
        var loaded = ResourceManager.Instance.Load<SceneObject>(path, false);
        loaded?.Transform.SetParent(parent.Transform, keepWorldPose: false);
        return loaded;
    }

    /// <summary>Hides first, so that a grid no longer counts what lasts until the end of the frame.</summary>
    public static void DiscardNow(this SceneObject? node)
    {
        node.OrNull()?.SetActive(false);
        node.Destroy();
    }

    public static void DestroyChildren(this Transform parent)
    {
        foreach (var child in parent.Children.ToList())
            child.SceneObject.DestroyNow();
    }

    /// <summary>Shows the node at that position and hides the others; null hides all.</summary>
    public static void ShowOnly(this List<SceneObject> nodes, int? index)
    {
        for (var i = 0; i < nodes.Count; i++)
            nodes[i].SetActive(i == index);
    }

    /// <inheritdoc cref="ShowOnly(List{SceneObject}, int?)"/>
    public static void ShowOnly(this IReadOnlyList<Component> parts, int? index)
    {
        for (var i = 0; i < parts.Count; i++)
            parts[i].SetShown(i == index);
    }

    public static void ShowFirst(this IEnumerable<SceneObject> nodes, int count)
    {
        foreach (var (i, node) in nodes.Index())
            node.SetActive(i < count);
    }

    /// <summary>Shows one of two nodes that take turns, or neither where they don't apply.</summary>
    public static void ShowInsteadOf(this SceneObject node, SceneObject other, bool condition, bool applies = true)
    {
        node.SetActive(applies && condition);
        other.SetActive(applies && !condition);
    }

    /// <inheritdoc cref="ShowInsteadOf(SceneObject, SceneObject, bool, bool)"/>
    public static void ShowInsteadOf(this Component part, Component other, bool condition) =>
        part.SceneObject.ShowInsteadOf(other.SceneObject, condition);

    /// <summary>Slides a sheet open or shut, and turns the arrow on its button.</summary>
    public static void SlideSheet(
        this SceneObject sheet,
        Sprite arrow,
        bool open,
        Vector3 shutPlace,
        Vector3 openPlace = default,
        bool atOnce = false
    )
    {
        arrow.Flip = open ? Flip.None : Flip.Vertical;
        PositionTween.Begin(sheet, atOnce ? 0 : SheetSeconds, open ? openPlace : shutPlace);
    }

    /// <summary>Gives each row its entry and hides the rows that are left over.</summary>
    public static void Fill<TRow, TEntry>(
        this List<TRow> rows,
        IReadOnlyList<TEntry> entries,
        Action<TRow, TEntry> fill
    )
        where TRow : Component
    {
        foreach (var (i, row) in rows.Index())
        {
            row.SetShown(i < entries.Count);
            if (i < entries.Count)
                fill(row, entries[i]);
        }
    }
}
