using System.Text;
using System.Text.Json;
using ZV.Engine;

namespace ZV.Desktop;

/// <summary>
/// One variant of a shader program. Variants take the place of branches, of which a software rasteriser runs both sides.
/// </summary>
internal readonly record struct ProgramKey(
    ShaderProgram Program,
    ShaderOptions Options = ShaderOptions.None,
    int Influences = 0,
    int Pass = 0
)
{
    public string Source(string stage)
    {
        var source = new StringBuilder("#version 330 core\n");
        source.Append($"#define {stage}\n#define PASS {Pass}\n#define INFLUENCES {Influences}\n");
        source.Append($"#define MAX_BONES {Mesh.MaxBones}\n#define MAX_LIGHTS {DrawItem.MaxLights}\n");
        foreach (var option in Enum.GetValues<ShaderOptions>())
        {
            if ((Options & option) != 0)
                source.Append($"#define {JsonNamingPolicy.SnakeCaseUpper.ConvertName(option.ToString())}\n");
        }

        source.Append(Read("Common"));
        if (Program >= ShaderProgram.Copy)
            source.Append(Read("Image"));
        return source.Append(Read(Program.ToString())).ToString();
    }

    private static string Read(string name)
    {
        using var reader = new StreamReader(typeof(ProgramKey).Assembly.GetManifestResourceStream($"{name}.glsl")!);
        return reader.ReadToEnd();
    }
}
