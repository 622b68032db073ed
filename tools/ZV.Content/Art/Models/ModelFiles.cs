using System.Xml.Linq;

namespace ZV.Content.Art;

/// <summary>
/// Puts a model at the path that the game loads: the glTF file itself, or a template that adds components to it.
/// </summary>
public static class ModelFiles
{
    private const string BareModels = "Models";
    private const string AllBones = "*bones";

    public static void Add(JobOutput output, string path, Model model)
    {
        if (model.Components is [] && model.Nodes.TrueForAll(node => node.Components is []))
        {
            output.Files[path + GltfWriter.Extension] = GltfWriter.Write(model);
            return;
        }

        var bare = $"{BareModels}/{path}";
        output.Files[bare + GltfWriter.Extension] = GltfWriter.Write(model);
        var template = new XElement(
            "Include",
            new XAttribute("src", bare),
            from node in model.Nodes
            where node.Components.Count > 0
            select new XElement("At", new XAttribute("node", node.Name), node.Components.Select(Element)),
            model.Components.Select(Element)
        );
        output.AddMarkup(path, template);

        XElement Element(ModelComponent component) =>
            new(
                component.Type,
                component.Members.Select(member => new XAttribute(member.Key, Listed(member.Value, model)))
            );
    }

    /// <summary>"*bones" lists the nodes without a mesh, and "*Type" those that have such a component.</summary>
    private static string Listed(string value, Model model) =>
        value is ['*', .. var type]
            ? string.Concat(
                from node in model.Nodes
                where value == AllBones ? node.Mesh is null : node.Components.Exists(each => each.Type == type)
                select node.Name + ","
            )
            : value;
}
