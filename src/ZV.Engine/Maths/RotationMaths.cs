/*
 * Adds degree-based rotations to Quaternion through an extension block, so callers use them as if
 * they were its own members. Euler and EulerAngles are a pair, but angles read back lie from 0 to
 * 360, so a pitch of -30 returns as 330. LookRotation falls back on FromTo, which rests on
 * AngleAxis, and TurnTowards measures with Angle before it blends with SlerpClamped. Directions
 * may have any length, as they are normalized first.
 */
namespace ZV.Engine;

/// <summary>
/// Rotations in degrees: roll about Z, then pitch about X, then yaw about Y, which turns +Z towards +X.
/// </summary>
public static class RotationMaths
{
    private const float StraightUp = 0.999999f;

    extension(Quaternion rotation)
    {
        /// <summary>Pitch, yaw and roll, each from 0 to 360.</summary>
        public Vector3 EulerAngles
        {
            get
            {
                var m = Matrix4x4.CreateFromQuaternion(rotation);
                var pitch = MathF.Atan2(-m.M32, MathF.Sqrt(m.M31 * m.M31 + m.M33 * m.M33));
                // Near a pitch of 90 degrees up or down, yaw and roll turn about the same line and
                // can't be told apart, so the whole turn is given as yaw and roll is 0.
                return MathF.Abs(m.M32) < StraightUp
                    ? new(Degrees(pitch), Degrees(MathF.Atan2(m.M31, m.M33)), Degrees(MathF.Atan2(m.M12, m.M22)))
                    : new(Degrees(pitch), Degrees(MathF.Atan2(-m.M13, m.M11)), 0);
            }
        }

        public static Vector3 operator *(Quaternion turn, Vector3 vector) => Vector3.Transform(vector, turn);

        public static Quaternion Euler(float x, float y, float z) =>
            Quaternion.CreateFromYawPitchRoll(y * Maths.DegToRad, x * Maths.DegToRad, z * Maths.DegToRad);

        public static Quaternion Euler(Vector3 angles) => Quaternion.Euler(angles.X, angles.Y, angles.Z);

        public static Quaternion AngleAxis(float degrees, Vector3 axis) =>
            axis.Normalized == Vector3.Zero
                ? Quaternion.Identity
                : Quaternion.CreateFromAxisAngle(axis.Normalized, degrees * Maths.DegToRad);

        /// <summary>The rotation whose +Z points along <paramref name="forward"/>; none for a zero vector.</summary>
        public static Quaternion LookRotation(Vector3 forward, Vector3? up = null)
        {
            var z = forward.Normalized;
            var x = Vector3.Cross(up ?? Vector3.UnitY, z).Normalized;
            // No sideways axis exists when forward is zero or parallel to up. FromTo then gives
            // the identity for zero and the shortest turn otherwise.
            if (x == Vector3.Zero)
                return Quaternion.FromTo(Vector3.UnitZ, z);

            var y = Vector3.Cross(z, x);
            var basis = new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1);
            return Quaternion.Normalize(Quaternion.CreateFromRotationMatrix(basis));
        }

        /// <summary>The shortest turn from one direction to another.</summary>
        public static Quaternion FromTo(Vector3 from, Vector3 to)
        {
            var (a, b) = (from.Normalized, to.Normalized);
            var axis = Vector3.Cross(a, b).Normalized;
            // A zero axis with a dot product of 0 or more means equal directions or a missing one,
            // and AngleAxis answers with the identity.
            if (axis != Vector3.Zero || Vector3.Dot(a, b) >= 0)
                return Quaternion.AngleAxis(Vector3.Angle(a, b), axis);

            // Opposite directions leave the axis open, so one at right angles to a is made from Y,
            // or from X when a lies close to Y.
            return Quaternion.AngleAxis(
                180,
                Vector3.ProjectOnPlane(MathF.Abs(a.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX, a)
            );
        }

        public static float Angle(Quaternion a, Quaternion b)
        {
            var turn = Quaternion.Conjugate(a) * b;
            // A quaternion and its negative are the same rotation; Abs picks the shorter way, so
            // the result stays from 0 to 180.
            return 2 * MathF.Atan2(new Vector3(turn.X, turn.Y, turn.Z).Length(), MathF.Abs(turn.W)) * Maths.RadToDeg;
        }

        /// <summary>Stops at its ends; <see cref="Quaternion.Slerp"/> runs on.</summary>
        public static Quaternion SlerpClamped(Quaternion from, Quaternion to, float t) =>
            Quaternion.Normalize(Quaternion.Slerp(from, to, Maths.Clamp01(t)));

        // With 90 degrees to go and a limit of 30, t is 1/3. An angle of 0 is kept out of the
        // division.
        public static Quaternion TurnTowards(Quaternion from, Quaternion to, float maxDegrees) =>
            Quaternion.Angle(from, to) is > 0 and var angle
                ? Quaternion.SlerpClamped(from, to, maxDegrees / angle)
                : to;
    }

    // A hair below zero reads better as 0 than as 360.
    private static float Degrees(float radians) =>
        radians * Maths.RadToDeg is < -1e-3f and var degrees ? degrees + 360 : Math.Max(radians * Maths.RadToDeg, 0);
}
