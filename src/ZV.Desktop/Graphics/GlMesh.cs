using System.Buffers;
using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using ZV.Engine;

namespace ZV.Desktop;

/// <summary>A mesh on the device.</summary>
internal sealed unsafe class GlMesh : GlResource
{
    private readonly uint _vertexArray;
    private readonly uint _vertexBuffer;
    private readonly uint _indexBuffer;
    private int _version = -1;

    public GlMesh(GlDevice device)
        : base(device)
    {
        _vertexArray = Gl.GenVertexArray();
        _vertexBuffer = Gl.GenBuffer();
        _indexBuffer = Gl.GenBuffer();
    }

    public void Draw(Mesh mesh, IndexRange range)
    {
        Gl.BindVertexArray(_vertexArray);
        if (_version != mesh.Version)
            Upload(mesh);
        Gl.DrawRangeElements(
            PrimitiveType.Triangles,
            0,
            (uint)mesh.Positions.Length - 1,
            (uint)range.Count,
            DrawElementsType.UnsignedInt,
            (void*)(range.Start * sizeof(int))
        );
    }

    public override void Delete()
    {
        Gl.DeleteVertexArray(_vertexArray);
        Gl.DeleteBuffer(_vertexBuffer);
        Gl.DeleteBuffer(_indexBuffer);
    }

    private static T At<T>(T[] values, int index, T absent) => index < values.Length ? values[index] : absent;

    private void Upload(Mesh mesh)
    {
        _version = mesh.Version;
        var count = mesh.Positions.Length;
        var vertices = ArrayPool<Vertex>.Shared.Rent(count);
        for (var i = 0; i < count; i++)
            vertices[i] = new Vertex
            {
                Position = mesh.Positions[i],
                Uv = At(mesh.Uvs, i, Vector2.Zero),
                Color = At(mesh.Colors, i, new Color32(255, 255, 255, 255)),
                Normal = At(mesh.Normals, i, Vector3.UnitY),
                Skin = At(mesh.Weights, i, BoneWeights.Rigid(0)),
            };

        Gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertexBuffer);
        Gl.BufferData<Vertex>(BufferTargetARB.ArrayBuffer, vertices.AsSpan(0, count), BufferUsageARB.StaticDraw);
        Gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, _indexBuffer);
        Gl.BufferData<int>(BufferTargetARB.ElementArrayBuffer, mesh.Indices, BufferUsageARB.StaticDraw);
        ArrayPool<Vertex>.Shared.Return(vertices);
        DescribeVertex(skinned: mesh.Weights.Length > 0);
    }

    private void DescribeVertex(bool skinned)
    {
        var layout = new VertexLayout(Gl, sizeof(Vertex));
        layout.Floats(VertexInput.Position, 3);
        layout.Floats(VertexInput.Uv, 2);
        layout.Color();
        layout.Floats(VertexInput.Normal, 3);
        if (!skinned)
            return;

        layout.Bones();
        layout.Floats(VertexInput.Weights, 4);
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct Vertex
    {
        public Vector3 Position;
        public Vector2 Uv;
        public Color32 Color;
        public Vector3 Normal;
        public BoneWeights Skin;
    }
}
