namespace ZV.UI;

/// <summary>Remembers the colours on and under an object, to dim them and to bring them back.</summary>
internal sealed class Graying(SceneObject root, bool includeInactive)
{
    private readonly (Element Element, Color Color)[] _originals =
    [
        .. root.GetComponentsInChildren<Element>(includeInactive).Select(element => (element, element.Color)),
    ];

    /// <param name="tint">Null for the remembered colours.</param>
    public void Apply(Color? tint, Element[] exceptions)
    {
        foreach (var (element, color) in _originals)
        {
            if (tint is null || !exceptions.Contains(element))
                element.Color = color * (tint ?? Color.White);
        }
    }
}
