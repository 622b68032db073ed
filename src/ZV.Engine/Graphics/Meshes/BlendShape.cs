namespace ZV.Engine;

/// <summary>How far each vertex moves when the shape is at full weight. The normals' offsets may be empty.</summary>
public sealed record BlendShape(string Name, Vector3[] Offsets, Vector3[] NormalOffsets);
