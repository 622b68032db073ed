/*
 * Makes a job for each recipe file, with the text read only when the job runs. Run then reads the
 * recipe, has the subclass compile its lines and checks their options. A RecipeException from any
 * of these stages ends the run and becomes a fault in the output.
 */
namespace ZV.Content.Art;

/// <summary>Compiles each file of one extension under content/art. All of them may use the kits.</summary>
public abstract class RecipeStep(string extension) : ContentStep
{
    internal const string RecipeFolder = "art";
    internal const string KitExtension = ".kit";

    public override IEnumerable<ContentJob> Jobs(string contentRoot)
    {
        var kits = Files(contentRoot, RecipeFolder, "*" + KitExtension);
        return Files(contentRoot, RecipeFolder, "*" + extension)
            .Select(file => new ContentJob(
                Path.GetRelativePath(contentRoot, file),
                [file, .. kits],
                output => Run(file, File.ReadAllText(file), kits, output)
            ));
    }

    public void Run(string file, string text, IReadOnlyList<string> kits, JobOutput output)
    {
        try
        {
            var lines = Read(file, text, kits);
            Compile(lines, output);
            // Must follow Compile, since an option counts as used only once it has been asked for.
            lines.ForEach(line => line.CheckAllUsed());
        }
        catch (RecipeException error)
        {
            output.Faults.Add(error.Fault);
        }
    }

    public static List<RecipeLine> Read(string file, string text, IReadOnlyList<string> kits)
    {
        // A kit is found by file name alone, so of two in different folders the first in the list
        // is taken.
        return new RecipeReader(FindKit).Read(file, text);

        (string, string)? FindKit(string name) =>
            kits.FirstOrDefault(kit => Path.GetFileName(kit) == name + KitExtension) is { } found
                ? (found, File.ReadAllText(found))
                : null;
    }

    protected abstract void Compile(List<RecipeLine> lines, JobOutput output);
}
