namespace ZV.UI;

/// <summary>Small things that many layouts' classes do to their nodes.</summary>
public static class InterfaceExtensions
{
    extension(SceneObject node)
    {
        /// <summary>The depth of the object's own panel; 0 without one.</summary>
        public int PanelDepth => node.GetComponent<Panel>()?.Depth ?? 0;

        /// <summary>An active copy at the parent's origin, at scale one.</summary>
        public SceneObject CopyUnder(Transform parent)
        {
            var copy = node.Instantiate(parent);
            (copy.Transform.LocalPosition, copy.Transform.LocalScale) = (Vector3.Zero, Vector3.One);
            copy.SetActive(true);
            return copy;
        }
    }

    extension(Component component)
    {
        public int PanelDepth => component.SceneObject.PanelDepth;
    }

    /// <summary>Writes two stats, or their values, into their labels.</summary>
    public static void ShowPair(this List<Label> labels, string first, string second) =>
        (labels[0].Text, labels[1].Text) = (first, second);

    /// <summary>Shows the label with that text; null hides it.</summary>
    public static void Show(this Label label, string? text)
    {
        label.SceneObject.SetActive(text is not null);
        label.Text = text ?? label.Text;
    }

    /// <summary>Shows the node at that position and hides the others; null hides all.</summary>
    public static void ShowOnly(this List<SceneObject> nodes, int? index)
    {
        for (var i = 0; i < nodes.Count; i++)
            nodes[i].SetActive(i == index);
    }

    public static void ShowFirst(this IEnumerable<SceneObject> nodes, int count)
    {
        foreach (var (i, node) in nodes.Index())
            node.SetActive(i < count);
    }

    /// <summary>Shows one of two nodes that share a place, or neither where they don't apply.</summary>
    public static void ShowInsteadOf(this SceneObject node, SceneObject other, bool condition, bool applies = true)
    {
        node.SetActive(applies && condition);
        other.SetActive(applies && !condition);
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
            row.SceneObject.SetActive(i < entries.Count);
            if (i < entries.Count)
                fill(row, entries[i]);
        }
    }

    /// <summary>Without a name, or an icon of that name, the picture stays as it is.</summary>
    public static void ShowIcon(this Picture picture, string? iconName)
    {
        if (!string.IsNullOrEmpty(iconName))
            picture.Texture = ResourceManager.Instance.GetIcon(iconName) ?? picture.Texture;
    }

    /// <summary>Hides the picture when there is no name.</summary>
    public static void ShowOrHide(this Picture picture, string? icon)
    {
        picture.SetShown(!string.IsNullOrEmpty(icon));
        picture.ShowIcon(icon);
    }

    /// <summary>Shows a picture of the interface rather than an icon.</summary>
    public static void ShowArt(this Picture picture, string name) =>
        picture.Texture = string.IsNullOrEmpty(name) ? null : ResourceManager.Instance.GetUITexture(name);

    public static void ShowPortrait(this Picture picture, int hero, int secondClass) =>
        picture.Texture = Logic.Heroes.GetHeroPortraitIconName((_ID_Hero)hero, secondClass) is { Length: > 0 } name
            ? ResourceManager.Instance.GetIcon(name)
            : null;

    /// <summary>A medal for the first three places, the text for any other.</summary>
    public static void ShowPlace(this Sprite medal, Label label, int place, string text)
    {
        medal.Enabled = place is >= 1 and <= 3;
        label.Text = medal.Enabled ? "" : text;
        if (medal.Enabled)
            medal.SpriteName = $"icon_number_{place}";
    }

    public static void Mark(this BadgeItem badge, bool isNew) => badge.SetBadge(WorldScreen.BadgeOf(isNew));
}
