namespace ZV.Content.Art;

/// <summary>Makes what needs the lines of all recipes of one extension at once, such as an index of them.</summary>
public abstract class GatheringStep(string extension) : ContentStep
{
    public override IEnumerable<ContentJob> Jobs(string contentRoot)
    {
        var files = Files(contentRoot, RecipeStep.RecipeFolder, "*" + extension);
        var kits = Files(contentRoot, RecipeStep.RecipeFolder, "*" + RecipeStep.KitExtension);
        if (files is not [])
            yield return new("*" + extension, [.. files, .. kits], output => Run(files, kits, output));
    }

    protected abstract void Gather(List<RecipeLine> lines, JobOutput output);

    private void Run(string[] files, string[] kits, JobOutput output)
    {
        try
        {
            Gather([.. files.SelectMany(file => RecipeStep.Read(file, File.ReadAllText(file), kits))], output);
        }
        catch (RecipeException error)
        {
            output.Faults.Add(error.Fault);
        }
    }
}
