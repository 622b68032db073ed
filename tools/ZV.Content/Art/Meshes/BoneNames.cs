namespace ZV.Content.Art;

/// <summary>
/// Bones come in pairs, "R Hand" and "L Hand" or "Ear_R" and "Ear_L". "S Thigh" is the one on a vertex's own side.
/// </summary>
internal static class BoneNames
{
    public const char Joiner = '+';

    private const string OwnSide = "S ";
    private const float MiddleWidth = 0.02f;

    /// <summary>A recipe writes a dot where the name has a blank.</summary>
    public static string Read(string text) => text.Replace('.', ' ');

    public static string[] Split(string bones) => bones.Split(Joiner, StringSplitOptions.RemoveEmptyEntries);

    public static string Mirrored(string bones) => string.Join(Joiner, Split(bones).Select(Twin));

    public static string Resolved(string bones, float x)
    {
        if (!bones.Contains(OwnSide))
            return bones;

        string[] sides = [x > -MiddleWidth ? "R " : "L ", x < MiddleWidth ? "L " : "R "];
        return string.Join(
            Joiner,
            from bone in Split(bones)
            from side in sides
            select bone.StartsWith(OwnSide) ? side + bone[OwnSide.Length..] : bone
        );
    }

    private static string Twin(string bone) =>
        bone switch
        {
            ['R', ' ', .. var rest] => "L " + rest,
            ['L', ' ', .. var rest] => "R " + rest,
            [.. var rest, '_', 'R'] => rest + "_L",
            [.. var rest, '_', 'L'] => rest + "_R",
            _ => bone,
        };
}
