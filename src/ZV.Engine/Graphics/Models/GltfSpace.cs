namespace ZV.Engine;

/// <summary>From the conventions of glTF to ours: mirrored in x, and colours as they are displayed.</summary>
internal static class GltfSpace
{
    private static readonly Matrix4x4 _mirror = Matrix4x4.CreateScale(-1, 1, 1);

    public static Vector3 Convert(Vector3 vector) => vector with { X = -vector.X };

    public static Quaternion Convert(Quaternion turn) => new(turn.X, -turn.Y, -turn.Z, turn.W);

    public static Matrix4x4 Convert(Matrix4x4 matrix) => _mirror * matrix * _mirror;

    public static Color ToColor(Vector4 light) => new(Display(light.X), Display(light.Y), Display(light.Z), light.W);

    private static float Display(float light) =>
        light <= 0.0031308f ? light * 12.92f : 1.055f * MathF.Pow(light, 1 / 2.4f) - 0.055f;
}
