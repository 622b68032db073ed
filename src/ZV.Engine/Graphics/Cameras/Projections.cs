/*
 * Builds matrices for row vectors, so a caller multiplies View first and the projection after it,
 * as ShadowView does.
 */
namespace ZV.Engine;

/// <summary>Matrices that look along +Z and bring what is in view to the cube from -1 to 1.</summary>
internal static class Projections
{
    /// <summary>
    /// The library's projections give depth from 0 to 1; this makes z into 2z - w, which runs from
    /// -1 to 1 after the division by w.
    /// </summary>
    private static readonly Matrix4x4 _widenDepth =
        Matrix4x4.CreateScale(1, 1, 2) * Matrix4x4.CreateTranslation(0, 0, -1);

    public static Matrix4x4 View(Vector3 position, Quaternion rotation) =>
        Matrix4x4.CreateTranslation(-position) * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(rotation));

    public static Matrix4x4 Perspective(float degrees, float aspect, float near, float far)
    {
        // The library throws unless 0 < near < far and the angle lies between 0 and 180 degrees.
        near = Math.Max(near, 0.01f);
        var radians = Math.Clamp(degrees, 0.1f, 179) * Maths.DegToRad;
        return Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(radians, aspect, near, Math.Max(far, near * 2))
            * _widenDepth;
    }

    public static Matrix4x4 Orthographic(float halfHeight, float aspect, float near, float far) =>
        Matrix4x4.CreateOrthographicLeftHanded(halfHeight * aspect * 2, halfHeight * 2, near, far) * _widenDepth;
}
