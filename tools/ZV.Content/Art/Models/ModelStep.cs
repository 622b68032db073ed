/*
 * Compiles all lines with one ModelRecipe, so a material, even one defined inside a model, serves
 * the models after it.
 */
namespace ZV.Content.Art;

/// <summary>Compiles the *.model recipes.</summary>
public sealed class ModelStep() : RecipeStep(".model")
{
    protected override void Compile(List<RecipeLine> lines, JobOutput output)
    {
        var recipe = new ModelRecipe();
        HashSet<string> paths = [];
        foreach (var line in lines)
        {
            switch (line.Command)
            {
                case "material":
                    recipe.AddMaterial(line);
                    break;
                // The guard also records the path: a new one makes Add return true, and the line
                // falls to the next case.
                case "model" when !paths.Add(line.Word(0, "a path")):
                    throw line.Fault($"there is already a model '{line.Words[0]}'");
                case "model":
                    ModelFiles.Add(output, line.Words[0], recipe.Build(line));
                    break;
                default:
                    throw line.Unknown();
            }
        }
    }
}
