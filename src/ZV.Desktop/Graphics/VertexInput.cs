namespace ZV.Desktop;

/// <summary>The attribute locations that the programs declare.</summary>
internal enum VertexInput : uint
{
    Position,
    Uv,
    Color,
    Normal,
    Bones,
    Weights,
}
