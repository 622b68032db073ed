using Silk.NET.OpenGL;

namespace ZV.Desktop;

/// <summary>Describes the fields of a vertex to the bound vertex array, one after another.</summary>
internal unsafe struct VertexLayout(GL gl, int stride)
{
    private int _offset;

    public void Floats(VertexInput input, int count) =>
        gl.VertexAttribPointer(
            (uint)input,
            count,
            GLEnum.Float,
            false,
            (uint)stride,
            Next(input, count * sizeof(float))
        );

    public void Color() =>
        gl.VertexAttribPointer(
            (uint)VertexInput.Color,
            4,
            GLEnum.UnsignedByte,
            true,
            (uint)stride,
            Next(VertexInput.Color, 4)
        );

    public void Bones() =>
        gl.VertexAttribIPointer(
            (uint)VertexInput.Bones,
            4,
            GLEnum.UnsignedByte,
            (uint)stride,
            Next(VertexInput.Bones, 4)
        );

    private void* Next(VertexInput input, int size)
    {
        gl.EnableVertexAttribArray((uint)input);
        _offset += size;
        return (void*)(_offset - size);
    }
}
