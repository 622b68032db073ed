using ZV.Engine;

namespace ZV.Content.Art;

/// <summary>A corner of a triangle.</summary>
/// <param name="Bones">Names joined by '+', each with an equal share; empty in a rigid mesh.</param>
/// <param name="Foot">Where the thing stands that it belongs to, if that fades as a whole.</param>
public readonly record struct Vertex(
    Vector3 Position,
    Vector3 Normal,
    Color32 Color,
    string Bones = "",
    Vector2 Foot = default
);
