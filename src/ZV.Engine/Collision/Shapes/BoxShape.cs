/*
 * Answers sphere and box queries against a turned box, for spheres by moving them into the box's
 * own frame, where it is centred on zero and its faces line up with the axes. Set must run first,
 * as it fills the axes, centre and half size that the queries read. Sweep tests a ray against the
 * flat box and a sphere's centre against a rounded one, while Meets looks for an axis that
 * separates two boxes.
 */
namespace ZV.Engine;

/// <summary>A turned box.</summary>
internal sealed class BoxShape : Shape
{
    private readonly Vector3[] _axes = new Vector3[3];
    private Vector3 _center;
    private Vector3 _half;

    public void Set(Vector3 center, Quaternion rotation, Vector3 size)
    {
        (_center, _half) = (center, Vector3.Abs(size) / 2);
        _axes[0] = Vector3.Transform(Vector3.UnitX, rotation);
        _axes[1] = Vector3.Transform(Vector3.UnitY, rotation);
        _axes[2] = Vector3.Transform(Vector3.UnitZ, rotation);
        var reach = new Vector3(Reach(Vector3.UnitX), Reach(Vector3.UnitY), Reach(Vector3.UnitZ));
        (Min, Max) = (center - reach, center + reach);
    }

    public override bool Touches(Vector3 center, float radius) => Outward(ToLocal(center - _center)).Length() <= radius;

    public override bool Sweep(
        Vector3 origin,
        Vector3 direction,
        float radius,
        float maxDistance,
        out float distance,
        out Vector3 normal
    )
    {
        var start = ToLocal(origin - _center);
        var heading = ToLocal(direction);
        var inverse = Geometry.Invert(heading);
        var grown = _half + new Vector3(radius);
        // The grown box encloses the rounded one, so a miss here is final; a sphere's hit still
        // needs the exact test, as the grown box has square corners.
        distance = Geometry.RayToBox(start, inverse, -grown, grown);
        if (distance <= maxDistance && radius > 0)
            distance = RayToRoundedBox(start, heading, inverse, radius);

        normal = default;
        if (distance > maxDistance)
            return false;

        var end = start + heading * distance;
        var local = radius > 0 ? NormalOr(Outward(end), -heading) : FaceEntered(start, inverse);
        normal = _axes[0] * local.X + _axes[1] * local.Y + _axes[2] * local.Z;
        return true;
    }

    /// <summary>
    /// Two boxes are apart exactly when one of 15 axes shows a gap: three from each box and nine
    /// cross products of their edges.
    /// </summary>
    public bool Meets(BoxShape other)
    {
        for (var i = 0; i < 3; i++)
        {
            if (Separates(_axes[i]) || Separates(other._axes[i]))
                return false;

            for (var j = 0; j < 3; j++)
            {
                if (Separates(Vector3.Cross(_axes[i], other._axes[j])))
                    return false;
            }
        }
        return true;

        // Parallel edges give a cross product near zero, which shows nothing and is passed over.
        // The axis needs no unit length, as both sides of the comparison scale with it.
        bool Separates(Vector3 axis) =>
            axis.LengthSquared() > 1e-8f
            && Math.Abs(Vector3.Dot(other._center - _center, axis)) > Reach(axis) + other.Reach(axis);
    }

    // The box grown by a radius is three slabs and a capsule round each of the twelve edges.
    private float RayToRoundedBox(Vector3 start, Vector3 heading, Vector3 inverse, float radius)
    {
        var nearest = float.PositiveInfinity;
        for (var axis = 0; axis < 3; axis++)
        {
            var slab = _half;
            slab[axis] += radius;
            nearest = Math.Min(nearest, Geometry.RayToBox(start, inverse, -slab, slab));
            for (var edge = 0; edge < 4; edge++)
            {
                // The two bits of edge choose the signs on the other two axes: for axis 0 and edge
                // 1, the capsule runs from (x, -y, z) to (-x, -y, z) of the half size.
                var a = _half;
                a[(axis + 1) % 3] *= (edge & 1) == 0 ? 1 : -1;
                a[(axis + 2) % 3] *= (edge & 2) == 0 ? 1 : -1;
                var b = a;
                b[axis] = -a[axis];
                nearest = Math.Min(nearest, Geometry.RayToCapsule(start, heading, a, b, radius));
            }
        }
        return nearest;
    }

    private Vector3 FaceEntered(Vector3 start, Vector3 inverse)
    {
        // The largest near distance belongs to the face crossed last on the way in. From x = -5
        // towards +X with half size 1, X is entered at 4 and the normal is -X.
        var near = Vector3.Min((-_half - start) * inverse, (_half - start) * inverse);
        var axis =
            near.X >= near.Y && near.X >= near.Z ? 0
            : near.Y >= near.Z ? 1
            : 2;
        var normal = Vector3.Zero;
        normal[axis] = -Math.Sign(inverse[axis]);
        return normal;
    }

    private Vector3 Outward(Vector3 local) => local - Vector3.Clamp(local, -_half, _half);

    private float Reach(Vector3 axis) => Vector3.Dot(Vector3.Abs(ToLocal(axis)), _half);

    private Vector3 ToLocal(Vector3 v) =>
        new(Vector3.Dot(v, _axes[0]), Vector3.Dot(v, _axes[1]), Vector3.Dot(v, _axes[2]));
}
