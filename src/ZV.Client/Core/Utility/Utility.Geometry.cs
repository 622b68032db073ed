/*
 * Geometry for areas, curves and headings. Polygon tests rest on edge crossings, with
 * LineCrossCheck as the shared segment test for GetPolyCrossPoint. Angles build on one another,
 * from dotToDegree through degree and rotationSign to rotationAngle, which in turn packs a heading
 * into one byte. Directions passed to the angle methods must have length 1, as their dot product
 * is read as a cosine.
 */
namespace ZV;

// Polygons and segments lie in the ground plane: only x and z count.
public static partial class Utility
{
    private const float FullTurn = 360;
    /// <summary>
    /// 255 steps make the full turn, about 1.41 degrees each, so bytes 0 and 255 both mean +z.
    /// </summary>
    private const float DegreesPerDirectionStep = FullTurn / byte.MaxValue;

    public static Vector3 GetPosition2D(Vector3 position) => position with { Y = 0 };

    public static bool PointInPolygon(IReadOnlyList<Vector3> vertList, Vector3 checkPoint)
    {
        var inside = false;
        for (int i = 0, j = vertList.Count - 1; i < vertList.Count; j = i++)
        {
            var (a, b) = (vertList[i], vertList[j]);
            // Counts edges on the lower-x side; an odd number means inside. Comparing with < at
            // both ends counts a shared vertex once and rules out a.Z == b.Z, so the division
            // below is never by zero. In a square from 0 to 4, the point (1, 2) passes only the
            // edge at x = 0 and is inside.
            var straddles = (a.Z < checkPoint.Z) != (b.Z < checkPoint.Z);
            if (straddles && checkPoint.X > a.X + (checkPoint.Z - a.Z) / (b.Z - a.Z) * (b.X - a.X))
                inside = !inside;
        }
        return inside;
    }

    /// <summary>Where a ray leaves the polygon for the last time; (0, y, 0) when it crosses no edge.</summary>
    public static Vector3 GetPolyCrossPoint(
        IReadOnlyList<Vector3> vertList,
        Vector3 checkPoint,
        Vector3 direction,
        float maxCheckDist
    )
    {
        var end = checkPoint + direction * maxCheckDist;
        var result = new Vector3(0, checkPoint.Y, 0);
        var farthest = 0f;
        for (var i = 0; i < vertList.Count; i++)
        {
            // Starts from result because LineCrossCheck keeps the y it is given; the distance then
            // depends on x and z alone.
            var crossing = result;
            if (!LineCrossCheck(vertList[i], vertList[(i + 1) % vertList.Count], checkPoint, end, ref crossing))
                continue;

            var distance = Vector3.DistanceSquared(crossing, checkPoint);
            if (distance >= farthest)
                (result, farthest) = (crossing, distance);
        }
        return result;
    }

    /// <summary>Sets x and z of the crossing point. Segments that share only their starts do not cross.</summary>
    public static bool LineCrossCheck(Vector3 p11, Vector3 p12, Vector3 p21, Vector3 p22, ref Vector3 crossPoint)
    {
        var (first, second, offset) = (p12 - p11, p22 - p21, p11 - p21);
        var denominator = first.X * second.Z - first.Z * second.X;
        // Zero means parallel segments, overlapping ones included, or a segment of no length.
        if (denominator == 0)
            return false;

        // Both values are fractions of a segment's length, and both must lie from 0 to 1. For (0,
        // 0)-(4, 0) and (1, -1)-(1, 3) each is 0.25, which gives (1, 0).
        var alongSecond = (first.X * offset.Z - first.Z * offset.X) / denominator;
        var alongFirst = (offset.Z * second.X - offset.X * second.Z) / denominator;
        if (alongSecond is < 0 or > 1 || alongFirst is < 0 or > 1 || (alongFirst == 0 && alongSecond == 0))
            return false;

        crossPoint = (p11 + first * alongFirst) with { Y = crossPoint.Y };
        return true;
    }

    public static Vector3 Bezier(Vector3 point1, Vector3 point2, Vector3 point3, float mu)
    {
        mu = Maths.Clamp01(mu);
        var rest = 1 - mu;
        return rest * rest * point1 + 2 * rest * mu * point2 + mu * mu * point3;
    }

    /// <summary>
    /// Blending two quadratic curves over neighbouring points yields the cubic one.
    /// </summary>
    public static Vector3 Bezier(Vector3 point1, Vector3 point2, Vector3 point3, Vector3 point4, float mu) =>
        Vector3.Lerp(Bezier(point1, point2, point3, mu), Bezier(point2, point3, point4, mu), Maths.Clamp01(mu));

    /// <summary>
    /// Rounding can push the dot product just past 1, where Acos would return NaN.
    /// </summary>
    public static float dotToDegree(float dot) => float.RadiansToDegrees(MathF.Acos(Math.Clamp(dot, -1, 1)));

    /// <summary>The angle between two directions of length 1.</summary>
    public static float degree(Vector3 dir_1, Vector3 dir_2) => dotToDegree(Vector3.Dot(dir_1, dir_2));

    /// <summary>Turning from +z towards +x is positive.</summary>
    public static float rotationSign(Vector3 dir_1, Vector3 dir_2) => Vector3.Cross(dir_1, dir_2).Y < 0 ? -1 : 1;

    /// <summary>
    /// Ranges from above -180 up to 180; opposite directions give +180, since rotationSign treats
    /// zero as positive.
    /// </summary>
    public static float rotationAngle(Vector3 dir_1, Vector3 dir_2) =>
        degree(dir_1, dir_2) * rotationSign(dir_1, dir_2);

    /// <summary>
    /// 1 within the threshold, 0 beyond the maximum, and linear in the squared distance between them.
    /// </summary>
    public static float CalcDistanceRatio(Vector3 pos1, Vector3 pos2, float maxDistance, float threshold)
    {
        var (distance, near, far) = (
            Vector3.DistanceSquared(pos1, pos2),
            threshold * threshold,
            maxDistance * maxDistance
        );
        if (distance <= near)
            return 1;

        // Reached only with the distance above near, so when it is also within far the divisor is
        // positive. With threshold 2 and maximum 4, a distance of 3 gives 1 - 5/12, about 0.58.
        return distance > far ? 0 : 1 - (distance - near) / (far - near);
    }

    public static Vector3 ConvertDir_ByteToVector(byte direction) => Heading(direction * DegreesPerDirectionStep);

    public static byte ConvertDir_VectorToByte(Vector3 direction)
    {
        var angle = rotationAngle(Vector3.Forward, direction);
        // The cast truncates: 90 degrees is 63.75 and becomes 63, which converts back to about
        // 88.9.
        return (byte)((angle < 0 ? angle + FullTurn : angle) / FullTurn * byte.MaxValue);
    }

    private static Vector3 Heading(float degrees)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        return new Vector3(sin, 0, cos);
    }
}
