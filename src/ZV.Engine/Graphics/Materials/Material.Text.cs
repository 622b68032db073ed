/*
 * Builds a material from one line or block of text. Parse finds the shader from the first entry,
 * then passes each further pair to Set, which lets the shader's defaults decide whether the value
 * is read as a texture, a colour or numbers. Malformed entries and unknown properties throw, while
 * a missing texture is only logged and replaced.
 */
using System.Globalization;

namespace ZV.Engine;

public sealed partial class Material
{
    private const StringSplitOptions Tidy = StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries;

    /// <summary>
    /// Reads a shader's name followed by settings, parted by semicolons or line ends:
    /// "Unlit/Additive; _MainTex = Stock/Ring; _Color = #FF8800; queue = 3100".
    /// </summary>
    public static Material Parse(string text)
    {
        var entries = text.Split([';', '\n'], Tidy);
        var name = entries.FirstOrDefault("");
        var material = new Material(Shader.Find(name) ?? throw new FormatException($"There is no shader '{name}'."));
        foreach (var entry in entries.Skip(1))
        {
            // Splits at the first '=' only, so a value may contain more of them. "_Color =" leaves
            // one part and throws.
            if (entry.Split('=', 2, Tidy) is not [var property, var value])
                throw new FormatException($"'{entry}' is not of the form 'property = value'.");

            material.Set(property, value);
        }
        return material;
    }

    private static Texture FindTexture(string path)
    {
        if (Resources.Resolve(path, typeof(Texture)) is Texture texture)
            return texture;

        Log.Error($"There is no texture '{path}'.");
        return StockTextures.Missing;
    }

    private void Set(string property, string value)
    {
        // "queue" and "name" belong to the material, so they are taken before the property check.
        // A property whose default is no vector counts as a texture. Numbers are padded with
        // zeros: "0.5" becomes (0.5, 0, 0, 0).
        if (property == "queue")
            RenderQueue = int.Parse(value, CultureInfo.InvariantCulture);
        else if (property == "name")
            Name = value;
        else if (!HasProperty(property))
            throw new FormatException($"The shader '{Shader.Name}' has no property '{property}'.");
        else if (!Shader.Defaults.TryGetVector(property, out _))
            SetTexture(property, FindTexture(value));
        else if (value.StartsWith('#'))
            SetColor(property, Color.Parse(value));
        else
            SetVector(property, new Vector4([.. NumberList.Parse(value), 0, 0, 0, 0]));
    }
}
