using System.Xml.Linq;

namespace ZV.Content.Art;

/// <summary>A piece of scenery, of which a map holds any number of copies.</summary>
internal sealed class Prop
{
    public Prop(RecipeLine line, IReadOnlyDictionary<string, string> materials)
    {
        var parts = line.Children.FindAll(child => child.Command == MapMarkup.Part);
        line.Children.RemoveAll(parts.Contains);
        Parts = [.. parts.Select(MapMarkup.Element)];
        parts.ForEach(part => part.CheckAllUsed());

        IsFoliage = line.Flag("foliage");
        Fades = line.Flag("fades");
        Solid = line.Text("solid") is { } solid ? line.ToNumbers(solid, 1, 2) : [];
        Deck = line.Text("deck") is { } deck ? new Vector2(line.ToNumbers(deck, 2, 2)) : null;
        Tall = line.Number("tall", 0);
        Room = line.Number("room", Solid is [var width, var depth] ? float.Hypot(width, depth) / 2 : Solid.Sum());
        Vary = line.Number("vary", 0);
        if (Tall > 0 && Solid.Length != 2)
            throw line.Fault("'tall' needs 'solid' to be a width and a depth");

        Mesh = new ShapeRecipe(materials).Build(line);
    }

    public MeshBuilder Mesh { get; }

    /// <summary>What cannot be baked into the scenery: lights, flames, things that move.</summary>
    public XElement[] Parts { get; }

    /// <summary>Small plants, which cast no shadow and are drawn only nearby.</summary>
    public bool IsFoliage { get; }

    /// <summary>A copy that stands before the hero goes from view as a whole.</summary>
    public bool Fades { get; }

    /// <summary>What it bars: nothing, a radius, or a width and a depth.</summary>
    public float[] Solid { get; }

    /// <summary>The width and depth of a floor to walk on, level with the prop's origin.</summary>
    public Vector2? Deck { get; }

    /// <summary>Up to this height it stops the camera.</summary>
    public float Tall { get; }

    /// <summary>The radius that scattering leaves free round it.</summary>
    public float Room { get; }

    /// <summary>How much a copy's colours may differ.</summary>
    public float Vary { get; }
}
