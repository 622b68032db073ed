namespace ZV.Engine;

/// <summary>What the sun sees of the area in front of a camera.</summary>
public sealed class ShadowView
{
    private const int CoarsestSize = 512;
    private const float CasterReach = 80;
    private const float OffsetInTexels = 0.25f;

    private static readonly Matrix4x4 _toMap =
        Matrix4x4.CreateScale(0.5f) * Matrix4x4.CreateTranslation(new Vector3(0.5f));

    /// <summary>Null when the view has no shadows.</summary>
    public Light? Light { get; internal set; }
    public int Size { get; private set; }
    public Matrix4x4 ViewProjection { get; private set; }
    public Matrix4x4 WorldToMap => ViewProjection * _toMap;

    /// <summary>How far off its surface a point looks for shadow, against speckles.</summary>
    public float NormalOffset { get; private set; }
    public List<DrawItem> Casters { get; } = [];

    internal Frustum Frustum { get; private set; }

    internal void Aim(Light sun, Camera camera)
    {
        Light = sun;
        Size = Math.Min(CoarsestSize << Math.Clamp(Quality.ShadowResolution, 0, 3), Graphics.Device.MaxShadowMapSize);
        var distance = Math.Min(Quality.ShadowDistance, camera.FarClip);
        var radius = distance * 0.6f;
        var texel = 2 * radius / Size;
        NormalOffset = texel * OffsetInTexels;

        // The map moves by whole texels, or the shadows' edges would crawl as the camera moves.
        var rotation = sun.Transform.Rotation;
        var center =
            Quaternion.Conjugate(rotation) * (camera.Transform.Position + camera.Transform.Forward * distance * 0.4f);
        center = Vector3.Round(center / texel) * texel;
        ViewProjection =
            Projections.View(rotation * center, rotation)
            * Projections.Orthographic(radius, 1, -CasterReach - radius, 2 * radius);
        Frustum = new Frustum(ViewProjection);
    }
}
