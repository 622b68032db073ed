namespace ZV.Engine;

/// <summary>The blend shape that the mouth has taken at a time; a name that the face lacks closes it.</summary>
public readonly record struct LipSyncMark(float Time, string Shape, float Weight = SkinnedMeshRenderer.FullWeight);
