using Silk.NET.OpenGL;
using ZV.Engine;

namespace ZV.Desktop;

/// <summary>Sends quads to the device as they are drawn.</summary>
internal sealed unsafe class GlQuadStream
{
    private const int QuadsPerCall = 4096;

    private readonly GL _gl;
    private readonly uint _vertexArray;
    private readonly uint _vertexBuffer;

    public GlQuadStream(GL gl)
    {
        _gl = gl;
        _vertexArray = _gl.GenVertexArray();
        _vertexBuffer = _gl.GenBuffer();
        _gl.BindVertexArray(_vertexArray);
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertexBuffer);
        var layout = new VertexLayout(_gl, sizeof(QuadVertex));
        layout.Floats(VertexInput.Position, 3);
        layout.Floats(VertexInput.Uv, 2);
        layout.Color();

        // Quads have no normals; a lit one is lit as the ground is.
        _gl.VertexAttrib3((uint)VertexInput.Normal, 0f, 1f, 0f);

        ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
        var indices = new ushort[QuadsPerCall * corners.Length];
        for (var i = 0; i < indices.Length; i++)
            indices[i] = (ushort)(i / corners.Length * 4 + corners[i % corners.Length]);
        _gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, _gl.GenBuffer());
        _gl.BufferData<ushort>(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StaticDraw);
    }

    public void Draw(QuadList quads)
    {
        _gl.BindVertexArray(_vertexArray);
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertexBuffer);
        for (var first = 0; first < quads.Count; first += QuadsPerCall)
        {
            var count = Math.Min(quads.Count - first, QuadsPerCall);
            var vertices = quads.Vertices.Slice(first * 4, count * 4);
            _gl.BufferData<QuadVertex>(BufferTargetARB.ArrayBuffer, vertices, BufferUsageARB.StreamDraw);
            _gl.DrawElements(PrimitiveType.Triangles, (uint)count * 6, DrawElementsType.UnsignedShort, null);
        }
    }
}
