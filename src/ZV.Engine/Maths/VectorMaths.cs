/*
 * Adds directions, angles, projections and blends to the standard vector types, and Compose to
 * Matrix4x4. Normalized is the base of most of it: it gives zero for a vector too short to have a
 * direction, and the methods built on it pass that zero on instead of dividing by it. Slerp also
 * uses the rotations of RotationMaths, whose FromTo in turn uses Angle and ProjectOnPlane from
 * here.
 */
namespace ZV.Engine;

/// <summary>Our conventions on the standard vectors: Y up, +Z forward, +X right, degrees.</summary>
public static class VectorMaths
{
    private const float Tiny = 1e-5f;

    extension(Vector3 vector)
    {
        public static Vector3 Up => Vector3.UnitY;
        public static Vector3 Down => new(0, -1, 0);
        public static Vector3 Forward => Vector3.UnitZ;
        public static Vector3 Back => new(0, 0, -1);
        public static Vector3 Right => Vector3.UnitX;
        public static Vector3 Left => new(-1, 0, 0);

        /// <summary>Of length 1, or zero when too short to have a direction.</summary>
        public Vector3 Normalized => vector.Length() is > Tiny and var length ? vector / length : Vector3.Zero;

        /// <summary>With Y at zero.</summary>
        public Vector3 Flat => vector with { Y = 0 };

        public Vector2 XY => new(vector.X, vector.Y);
        public Vector2 XZ => new(vector.X, vector.Z);

        // Works for any lengths and gives 0 to 180. Adding 0f turns a dot product of -0 into +0;
        // Atan2(0, -0) would make the angle of a zero vector 180.
        public static float Angle(Vector3 a, Vector3 b) =>
            MathF.Atan2(Vector3.Cross(a, b).Length(), Vector3.Dot(a, b) + 0f) * Maths.RadToDeg;

        // Positive when the turn from one to the other is about the axis itself: from Forward to
        // Right about Up is +90, the same sense as yaw.
        public static float SignedAngle(Vector3 from, Vector3 to, Vector3 axis) =>
            Vector3.Angle(from, to) * (Vector3.Dot(axis, Vector3.Cross(from, to)) < 0 ? -1 : 1);

        /// <summary>Stops at its ends; <see cref="Vector3.Lerp(Vector3, Vector3, float)"/> runs on.</summary>
        public static Vector3 LerpClamped(Vector3 from, Vector3 to, float t) =>
            Vector3.Lerp(from, to, Maths.Clamp01(t));

        /// <summary>Turns one direction into the other while blending their lengths.</summary>
        public static Vector3 Slerp(Vector3 from, Vector3 to, float t)
        {
            // Without two directions there is nothing to turn, so the vectors are blended in a
            // straight line.
            if (from.Normalized == Vector3.Zero || to.Normalized == Vector3.Zero)
                return Vector3.LerpClamped(from, to, t);

            // Direction and length are blended apart: (0, 0, 2) to (4, 0, 0) at t = 0.5 points 45
            // degrees between them with length 3.
            var turn = Quaternion.SlerpClamped(Quaternion.Identity, Quaternion.FromTo(from, to), t);
            return turn * from.Normalized * Maths.Lerp(from.Length(), to.Length(), t);
        }

        public static Vector3 MoveTowards(Vector3 from, Vector3 to, float maxStep) =>
            Vector3.Distance(from, to) <= maxStep ? to : from + (to - from).Normalized * maxStep;

        public static Vector3 ClampLength(Vector3 value, float max) =>
            value.Length() > max ? value.Normalized * max : value;

        public static Vector3 Project(Vector3 value, Vector3 onto) =>
            onto.Normalized * Vector3.Dot(value, onto.Normalized);

        // A zero normal projects to zero, so the value comes back unchanged.
        public static Vector3 ProjectOnPlane(Vector3 value, Vector3 normal) => value - Vector3.Project(value, normal);
    }

    extension(Vector2 vector)
    {
        /// <summary>Of length 1, or zero when too short to have a direction.</summary>
        public Vector2 Normalized => vector.Length() is > Tiny and var length ? vector / length : Vector2.Zero;

        public static float Angle(Vector2 a, Vector2 b) => Vector3.Angle(a.WithZ(), b.WithZ());
    }

    extension(Matrix4x4)
    {
        /// <summary>Scales, then turns, then moves.</summary>
        public static Matrix4x4 Compose(Vector3 position, Quaternion rotation, Vector3 scale)
        {
            // These matrices multiply row vectors, so the left factor acts first. The translation
            // is set afterwards, which keeps scale and rotation from changing it.
            var matrix = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(rotation);
            matrix.Translation = position;
            return matrix;
        }
    }

    /// <summary>
    /// Compares squares to spare the root, and a distance equal to the tolerance still counts as
    /// near.
    /// </summary>
    public static bool IsNear(this Vector3 vector, Vector3 other, float tolerance = Tiny) =>
        Vector3.DistanceSquared(vector, other) <= tolerance * tolerance;

    public static Vector3 WithZ(this Vector2 vector, float z = 0) => new(vector, z);
}
