/*
 * Sorts the ground, the water and each placed prop into square chunks of merged meshes, all in the
 * constructor. Write saves each non-empty group as a model and returns the markup that includes
 * it, along with nodes for what cannot be merged. Landmarks offers the same meshes, without
 * foliage, to the minimap.
 */
using System.Xml.Linq;
using ZV.Engine;

namespace ZV.Content.Art;

/// <summary>
/// What is seen of a map: its ground, water, props and foliage as models, and the markup that holds them.
/// </summary>
internal sealed class Scenery
{
    private const float ChunkSide = 24;
    private const float FoliageChunkSide = 16;

    private readonly List<PlacedProp> _placed;
    private readonly Chunks _ground = new(ChunkSide);
    private readonly Chunks _water = new(ChunkSide * 2);
    private readonly Chunks _props = new(ChunkSide);
    private readonly Chunks _foliage = new(FoliageChunkSide);

    public Scenery(Ground ground, List<PlacedProp> placed)
    {
        _placed = placed;
        ground.AddSurface(_ground);
        ground.AddWater(_water);
        foreach (var copy in placed)
        {
            // A deck is walked on, so casts at the ground must meet it.
            var chunks =
                copy.Prop.IsFoliage ? _foliage
                : copy.Deck is null ? _props
                : _ground;
            // The chunk is chosen by the copy's origin alone, so its mesh stays whole even where
            // it overhangs the edge. A fading copy passes on its own position too, others null.
            chunks
                .At(copy.Position)
                .Add(copy.Prop.Mesh, copy.Place, copy.Tint, copy.Prop.Fades ? copy.Position.XZ : null);
        }
    }

    /// <summary>All but the foliage, which is too small to show on a map.</summary>
    public IEnumerable<MeshBuilder> Landmarks => [.. _ground.Meshes, .. _water.Meshes, .. _props.Meshes];

    /// <summary>Writes the models into a folder.</summary>
    public XElement?[] Write(JobOutput output, string folder)
    {
        // Holds the props with decks as well, so these share the terrain's collider and its lack
        // of shadows. It is null when there is nothing to show.
        var ground = Include("Ground", _ground, "Terrain", castsShadows: false);
        ground?.Add(new XElement(nameof(MeshCollider)));
        return
        [
            new(
                nameof(Terrain),
                new XAttribute("name", "terrain"),
                ground,
                Include("Foliage", _foliage, "Prop", castsShadows: false)
            ),
            Include("Water", _water, "Water", castsShadows: false),
            Include("Props", _props, "Prop", castsShadows: true),
            new(
                "Node",
                new XAttribute("name", "Fittings"),
                _placed.Index().Select(copy => Fittings(copy.Item, copy.Index))
            ),
        ];

        XElement? Include(string name, Chunks chunks, string layer, bool castsShadows)
        {
            // A group without nodes yields null, which XElement skips, so no markup refers to a
            // model that was not written.
            if (chunks.ToModel() is not { Nodes: [_, ..] } model)
                return null;

            ModelFiles.Add(output, $"{folder}/{name}", model);
            return new(
                "Include",
                new XAttribute("name", name),
                new XAttribute("src", $"{folder}/{name}"),
                new XAttribute("layer", layer),
                from node in model.Nodes
                where !castsShadows
                select new XElement(
                    "At",
                    new XAttribute("node", node.Name),
                    new XAttribute(nameof(Renderer.CastsShadows), false)
                )
            );
        }
    }

    /// <summary>
    /// Gives a copy a node only if it has parts or stops the camera. The index counts all placed
    /// props, so names are unique but may have gaps, such as Prop0 and then Prop7.
    /// </summary>
    private static XElement? Fittings(PlacedProp copy, int index)
    {
        var prop = copy.Prop;
        if (prop is { Parts: [], Tall: 0 })
            return null;

        // The parts belong to the prop and serve all its copies, so each node gets clones of them.
        var node = new XElement(
            "Node",
            new XAttribute("name", $"Prop{index}"),
            MapMarkup.Pose(copy.Position, copy.Turn),
            new XAttribute("scale", MapMarkup.Text(copy.Size)),
            prop.Parts.Select(part => new XElement(part))
        );
        // Sizes are left unscaled because the node carries the scale. The centre lies at half the
        // height, so that the box stands on the origin: a 'tall' of 4 spans 0 to 4, or 0 to 6 at
        // size 1.5.
        if (prop is { Tall: > 0, Solid: [var width, var depth] })
            node.Add(
                new XElement(
                    nameof(BoxCollider),
                    new XAttribute("name", "Bulk"),
                    new XAttribute("layer", "Cam_Collider"),
                    new XAttribute("pos", MapMarkup.Text(Vector3.Up * prop.Tall / 2)),
                    new XAttribute("size", MapMarkup.Text(new Vector3(width, prop.Tall, depth)))
                )
            );
        return node;
    }
}
