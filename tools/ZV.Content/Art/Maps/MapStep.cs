/*
 * Reads a recipe from top to bottom, collecting materials and props, and compiles each "map" or
 * "stage" with what has been collected so far. Both go through MapPlan, Furnish and Scenery; a map
 * also gets walkways, a minimap, gimmicks and a collider. Definitions must therefore stand above
 * the lines that use them.
 */
using System.Xml.Linq;
using ZV.Engine;

namespace ZV.Content.Art;

/// <summary>Compiles the *.map recipes: a "map" into all that the world loads, a "stage" into scenery alone.</summary>
public sealed class MapStep() : RecipeStep(Extension)
{
    internal const string Extension = ".map";

    protected override void Compile(List<RecipeLine> lines, JobOutput output)
    {
        var models = new ModelRecipe();
        Dictionary<string, Prop> props = [];
        foreach (var line in lines)
        {
            switch (line.Command)
            {
                case "material":
                    models.AddMaterial(line);
                    break;
                case "prop":
                    // The mesh is built in the constructor, from the materials known by now. A
                    // repeated name replaces the prop for later lines only.
                    props[line.Word(0, "a name")] = new Prop(line, models.Materials);
                    break;
                case "map":
                    AddMap(new MapPlan(line), props, output);
                    break;
                case "stage":
                    AddStage(new MapPlan(line), props, output);
                    break;
                default:
                    throw line.Unknown();
            }
        }
    }

    private static void AddStage(MapPlan plan, Dictionary<string, Prop> props, JobOutput output)
    {
        // Scenery needs the finished list of placed props, so Furnish runs first. Write adds the
        // model files to the output while it returns their markup.
        var (nodes, placed) = plan.Furnish(props);
        output.AddMarkup(plan.Name, new("Node", nodes, new Scenery(plan.Ground, placed).Write(output, plan.Name)));
    }

    private static void AddMap(MapPlan plan, Dictionary<string, Prop> props, JobOutput output)
    {
        var (name, folder) = (plan.Name, $"Maps/{plan.Name}");
        var (nodes, placed) = plan.Furnish(props);
        // Walkways cuts the footprints of the placed props out of the land, so it too must wait
        // for Furnish.
        var (scenery, walkways) = (new Scenery(plan.Ground, placed), new Walkways(plan, placed));
        // An area can lie off the land, in water, under a solid prop or on a scrap too small to
        // keep. This is checked before the map's first output is added.
        if (plan.Areas.Find(area => !walkways.Contains(area.Position)) is { } lost)
            throw lost.Line.Fault($"nobody can stand at '{lost.Name}'");

        var root = new XElement(
            "MapRoot",
            new XAttribute("name", name),
            new XElement(nameof(NavigationSurface), new XAttribute("mesh", $"{folder}/Walkways")),
            new XElement("Node", new XAttribute("name", "Portal")),
            nodes,
            scenery.Write(output, folder)
        );
        output.AddMarkup($"Scenes/{name}", new("Scene", root));
        output.AddMarkup($"GameData/MapGimmicks/{name}", new("Node", plan.Areas.Select(area => area.Markup)));
        output.AddMarkup($"MiniMap/Colliders/{name}_Collider", Extent(plan.Ground));
        output.Files[$"MiniMap/{name}.png"] = new Minimap(plan.Ground).Draw(scenery.Landmarks);
        output.Files[$"{folder}/Walkways{NavigationMesh.Extension}"] = walkways.BuildMesh().Encode();
        output.Files[$"GameData/MapData/SectionData/Section_{name}.bytes"] = walkways.SectionGrid();
        output.Files[$"GameData/MapData/PathData/Path_{name}.json"] = walkways.RoadDocument();
    }

    /// <summary>
    /// A square box, one unit high, centred on the ground at height 0 and as wide as the ground is.
    /// </summary>
    private static XElement Extent(Ground ground) =>
        new(
            "MapCollider",
            new XElement(
                nameof(BoxCollider),
                new XAttribute("name", "mapSizeCollider"),
                new XAttribute("pos", MapMarkup.Text(new Vector3(ground.Center.X, 0, ground.Center.Y))),
                new XAttribute("scale", MapMarkup.Text(new Vector3(ground.Size, 1, ground.Size)))
            )
        );
}
