/*
 * Looks options up by name in the raw words on each call; a missing option is null, so callers
 * supply defaults with "??", while a malformed number throws.
 */
using System.Globalization;
using System.Numerics;
using ZV.Desktop;

namespace ZV.Dev;

/// <summary>The "--name value" pairs of a shot.</summary>
internal sealed class ShotOptions(string[] words)
{
    public string? Text(string name) => words.SkipWhile(word => word != $"--{name}").Skip(1).FirstOrDefault();

    public float? Number(string name) => Numbers(name, 1)?[0];

    public Vector3? Point(string name) => Numbers(name, 3) is { } numbers ? new Vector3(numbers) : null;

    private float[]? Numbers(string name, int count)
    {
        if (Text(name) is not { } text)
            return null;

        // Unreadable parts become NaN, so the finite check below rejects them too; "1,2" for a
        // point fails on the count.
        float[] numbers =
        [
            .. text.Split(',')
                .Select(each => float.TryParse(each, CultureInfo.InvariantCulture, out var value) ? value : float.NaN),
        ];
        return numbers.Length == count && numbers.All(float.IsFinite)
            ? numbers
            : throw new StartupException($"--{name} takes {(count == 1 ? "a number" : "X,Y,Z")}, not '{text}'.");
    }
}
