/*
 * Reads each .glb resource under strict validation; an exception becomes a line of path and
 * message, and a clean read gives null, which OfType drops.
 */
using SharpGLTF.Schema2;
using SharpGLTF.Validation;
using ZV.Engine;

namespace ZV.Dev;

/// <summary>Validates every model against the glTF rules, which the game takes for granted.</summary>
internal sealed class ModelCheck : ICheck
{
    private static readonly ReadSettings _strict = new() { Validation = ValidationMode.Strict };

    public string Name => "models";

    public IEnumerable<string> Run() =>
        Resources.Files.Where(file => file.Extension == ".glb").Select(Fault).OfType<string>();

    private static string? Fault(AssetFile file)
    {
        // Catching here lets the remaining models be read after a broken one.
        try
        {
            ModelRoot.ReadGLB(file.Open(), _strict);
            return null;
        }
        catch (Exception error)
        {
            return $"{file.Path}: {error.Message}";
        }
    }
}
