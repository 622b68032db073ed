/*
 * Works on grids stored row by row in flat arrays, so that cell (x, y) is at y * width + x.
 * Calculate makes a kernel, ConvolutionFilter runs it over a grid, and ApplyFilter joins the two
 * with fixed values. Test222 compares neighbours instead. The Color versions go through ByChannel,
 * and Solve stands apart, working on a mesh.
 */
namespace ZV;

/// <summary>The arithmetic on grids and meshes that water is built with.</summary>
public static class WaterFilters
{
    /// <summary>A Gaussian kernel whose entries add up to 1.</summary>
    public static float[,] Calculate(int length, float weight)
    {
        // An odd length is centred: 3 gives the offsets -1, 0 and 1. The weight is the standard
        // deviation and must not be 0, or the middle entry would be 0 / 0.
        var bell = Enumerable
            .Range(-(length / 2), length)
            .Select(away => MathF.Exp(-away * away / (2 * weight * weight)))
            .ToArray();
        var (kernel, sum) = (new float[length, length], bell.Sum());
        // The products of all pairs add up to sum * sum, hence the divisor. For length 3 and
        // weight 2.5 the middle is about 0.123, a side 0.114 and a corner 0.105.
        for (var row = 0; row < length; row++)
        for (var column = 0; column < length; column++)
            kernel[row, column] = bell[row] * bell[column] / (sum * sum);
        return kernel;
    }

    /// <summary>The border that the kernel does not fit into stays 0.</summary>
    public static float[] ConvolutionFilter(
        float[] values,
        int width,
        int height,
        float[,] kernel,
        float factor,
        float bias
    )
    {
        // The kernel is taken to be square with an odd side. With a side of 3 the reach is 1, so a
        // 5 by 4 grid has 3 by 2 cells filtered, and a grid under 3 wide or high comes back all 0.
        var (result, reach) = (new float[values.Length], (kernel.GetLength(1) - 1) / 2);
        for (var y = reach; y < height - reach; y++)
        for (var x = reach; x < width - reach; x++)
        {
            var sum = 0f;
            for (var row = 0; row <= 2 * reach; row++)
            for (var column = 0; column <= 2 * reach; column++)
                sum += kernel[row, column] * values[(y - reach + row) * width + x - reach + column];
            result[y * width + x] = factor * sum + bias;
        }
        return result;
    }

    public static Color[] ConvolutionFilter(
        Color[] colors,
        int width,
        int height,
        float[,] kernel,
        float factor,
        float bias
    ) => ByChannel(colors, values => ConvolutionFilter(values, width, height, kernel, factor, bias));

    public static float[] ApplyFilter(float[] values, int width, int height) =>
        ConvolutionFilter(values, width, height, Calculate(3, 2.5f), 1, 0);

    public static Color[] ApplyFilter(Color[] colors, int width, int height) =>
        ByChannel(colors, values => ApplyFilter(values, width, height));

    /// <summary>
    /// The edge term: one half, plus half of what the highest of a cell's four neighbours has more than it.
    /// </summary>
    public static float[] Test222(float[] values, int width, int height)
    {
        return
        [
            .. values.Select(
                (own, i) =>
                {
                    var (y, x) = Math.DivRem(i, width);
                    // Max passes over the nulls from outside the grid; a lone cell has only nulls
                    // and falls back to itself, giving 0.5. An own value of 0.2 beside a highest
                    // of 0.6 gives 0.7.
                    var highest = new[] { At(x - 1, y), At(x + 1, y), At(x, y - 1), At(x, y + 1) }.Max() ?? own;
                    return (highest - own) / 2 + 0.5f;
                }
            ),
        ];

        float? At(int x, int y) => x >= 0 && x < width && y >= 0 && y < height ? values[y * width + x] : null;
    }

    public static Color[] Test2(Color[] colors, int width, int height) =>
        ByChannel(colors, values => Test222(values, width, height));

    /// <summary>The tangents of a mesh that has normals and texture coordinates; w is the handedness.</summary>
    public static Vector4[] Solve(Mesh mesh)
    {
        var (points, uvs) = (mesh.Positions, mesh.Uvs);
        var (alongU, alongV) = (new Vector3[points.Length], new Vector3[points.Length]);
        foreach (var corners in mesh.Indices.Chunk(3))
        {
            var (e1, e2) = (points[corners[1]] - points[corners[0]], points[corners[2]] - points[corners[0]]);
            var (t1, t2) = (uvs[corners[1]] - uvs[corners[0]], uvs[corners[2]] - uvs[corners[0]]);
            var area = t1.X * t2.Y - t2.X * t1.Y;
            // A triangle without area in texture space has no direction for u or v, and would
            // divide by zero. The others add to their corners, so shared corners blend their
            // triangles.
            foreach (var corner in area == 0 ? [] : corners)
            {
                alongU[corner] += (e1 * t2.Y - e2 * t1.Y) / area;
                alongV[corner] += (e2 * t1.X - e1 * t2.X) / area;
            }
        }
        return
        [
            .. mesh.Normals.Select(
                (normal, i) =>
                {
                    // The part along the normal is taken out so that the tangent lies in the
                    // surface. W is -1 where the texture's v runs against the cross product, as in
                    // a mirrored layout.
                    var tangent = Vector3.ProjectOnPlane(alongU[i], normal).Normalized;
                    return new Vector4(tangent, Vector3.Dot(Vector3.Cross(normal, tangent), alongV[i]) < 0 ? -1 : 1);
                }
            ),
        ];
    }

    private static Color[] ByChannel(Color[] colors, Func<float[], float[]> filter)
    {
        var channels = Enumerable
            .Range(0, 4)
            .Select(channel => filter(Array.ConvertAll(colors, color => color.ToVector()[channel])))
            .ToArray();
        return [.. colors.Select((_, i) => new Color(channels[0][i], channels[1][i], channels[2][i], channels[3][i]))];
    }
}
