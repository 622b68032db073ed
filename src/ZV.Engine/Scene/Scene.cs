namespace ZV.Engine;

/// <summary>Names a loaded scene. The boot scene has index 0.</summary>
public readonly record struct Scene(string Name, int Index);
