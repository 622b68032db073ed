namespace ZV.Engine;

/// <summary>A point of the navigation graph, with the triangle that holds it.</summary>
internal readonly record struct MeshPoint(int Triangle, Vector3 Position);
