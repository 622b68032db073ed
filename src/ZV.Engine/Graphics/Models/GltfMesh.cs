using Gltf = SharpGLTF.Schema2;

namespace ZV.Engine;

/// <summary>Joins the primitives of a glTF mesh into one mesh, as a sub-mesh each.</summary>
internal static class GltfMesh
{
    public static Mesh Read(Gltf.Mesh source, Gltf.Skin? skin)
    {
        // Part narrows bone numbers to bytes, so the count is checked before any weights are read.
        // Without a skin the comparison is false and the mesh passes.
        if (skin?.JointsCount > Mesh.MaxBones)
            throw new InvalidDataException($"The mesh '{source.Name}' has more than {Mesh.MaxBones} bones.");

        // The list is built at once because the parts are walked many times below, and a lazy
        // query would build them anew each time.
        var parts = source.Primitives.Select(primitive => new Part(primitive)).ToList();
        List<int> indices = [];
        List<IndexRange> ranges = [];
        var firstVertex = 0;
        foreach (var part in parts)
        {
            // The range starts where the index list ends so far. If the first part has 4 vertices
            // and 6 indices, the second part's range starts at 6 and its indices 0, 1, 2 become 4,
            // 5, 6.
            ranges.Add(new IndexRange(indices.Count, part.Indices.Length));
            indices.AddRange(part.Indices.Select(index => index + firstVertex));
            // This must follow AddRange, since the lambda above reads firstVertex as it is
            // enumerated.
            firstVertex += part.Vertices.Length;
        }

        return new Mesh
        {
            Name = source.Name ?? "",
            Positions = [.. parts.SelectMany(part => part.Positions)],
            Normals = [.. parts.SelectMany(part => part.Normals)],
            Colors = [.. parts.SelectMany(part => part.Colors)],
            Uvs = [.. parts.SelectMany(part => part.Uvs)],
            Indices = [.. indices],
            SubMeshes = [.. ranges],
            Weights = skin is null ? [] : [.. parts.SelectMany(part => part.Weights)],
            BindPoses =
            [
                .. Enumerable
                    .Range(0, skin?.JointsCount ?? 0)
                    .Select(i => GltfSpace.Convert(skin!.GetJoint(i).InverseBindMatrix)),
            ],
            BlendShapes =
            [
                .. Enumerable.Range(0, source.Primitives.Max(each => each.MorphTargetsCount)).Select(ReadShape),
            ],
        };

        // Takes the shape's name from the mesh's extras, or else uses its number. The parts are
        // asked for offsets even if they lack the shape, so the offsets line up with the joined
        // vertices.
        BlendShape ReadShape(int index) =>
            new(
                source.Extras?["targetNames"]?[index]?.GetValue<string>() ?? index.ToString(),
                [.. parts.SelectMany(part => part.Offsets(index, "POSITION"))],
                [.. parts.SelectMany(part => part.Offsets(index, "NORMAL"))]
            );
    }

    private sealed class Part
    {
        private readonly Gltf.MeshPrimitive _primitive;

        public Part(Gltf.MeshPrimitive primitive)
        {
            _primitive = primitive;

            // Mirroring turns the triangles inside out, so two corners swap.
            int[] corners = [.. primitive.GetTriangleIndices().SelectMany(each => new[] { each.A, each.C, each.B })];

            // Without normals the faces are flat, and so cannot share vertices.
            Vertices = HasNormals ? [.. Enumerable.Range(0, Accessor("POSITION")!.Count)] : corners;
            // With normals, Vertices counts straight up and the corners serve as indices. Without
            // them, each corner becomes a vertex of its own: a quad of two triangles has 4
            // positions in the file, but gets 6 vertices and the indices 0 to 5.
            Indices = HasNormals ? corners : [.. Enumerable.Range(0, corners.Length)];
        }

        /// <summary>For each of our vertices, the primitive's.</summary>
        public int[] Vertices { get; }
        public int[] Indices { get; }

        public IEnumerable<Vector3> Positions => Vectors(Accessor("POSITION"));

        public IEnumerable<Vector3> Normals =>
            HasNormals ? Vectors(Accessor("NORMAL")) : StockMeshes.Flat("", Positions).Normals;

        public IEnumerable<Color32> Colors =>
            Pick(Accessor("COLOR_0")?.AsColorArray(), Vector4.One).Select(light => (Color32)GltfSpace.ToColor(light));

        public IEnumerable<Vector2> Uvs =>
            Pick(Accessor("TEXCOORD_0")?.AsVector2Array(), Vector2.UnitY).Select(uv => uv with { Y = 1 - uv.Y });

        /// <summary>
        /// A vertex without joints or weights hangs wholly on bone 0.
        /// </summary>
        public IEnumerable<BoneWeights> Weights =>
            Pick(Accessor("JOINTS_0")?.AsVector4Array(), default)
                .Zip(Pick(Accessor("WEIGHTS_0")?.AsVector4Array(), Vector4.UnitX), StrongestFirst);

        private bool HasNormals => Accessor("NORMAL") is not null;

        /// <summary>
        /// The primitives may differ in their number of shapes. A shape or attribute missing here
        /// yields a zero offset per vertex.
        /// </summary>
        public IEnumerable<Vector3> Offsets(int shape, string attribute) =>
            Vectors(
                shape < _primitive.MorphTargetsCount
                    ? _primitive.GetMorphTargetAccessors(shape).GetValueOrDefault(attribute)
                    : null
            );

        /// <summary>
        /// Sorting ascends, so the shares are negated to bring the largest to the front, and the
        /// bone slots are carried along. Shares of 0.1, 0.6, 0.3, 0 give the order 1, 2, 0, 3 and,
        /// negated back, 0.6, 0.3, 0.1, 0.
        /// </summary>
        private static BoneWeights StrongestFirst(Vector4 bones, Vector4 shares)
        {
            Span<int> order = [0, 1, 2, 3];
            Span<float> weakness = [-shares.X, -shares.Y, -shares.Z, -shares.W];
            weakness.Sort(order);
            var sorted = -new Vector4(weakness);
            return new(
                (byte)bones[order[0]],
                (byte)bones[order[1]],
                (byte)bones[order[2]],
                (byte)bones[order[3]],
                sorted
            );
        }

        private Gltf.Accessor? Accessor(string attribute) => _primitive.GetVertexAccessor(attribute);

        private IEnumerable<Vector3> Vectors(Gltf.Accessor? accessor) =>
            Pick(accessor?.AsVector3Array(), default).Select(GltfSpace.Convert);

        private IEnumerable<T> Pick<T>(IList<T>? values, T absent) =>
            Vertices.Select(vertex => values is null ? absent : values[vertex]);
    }
}
