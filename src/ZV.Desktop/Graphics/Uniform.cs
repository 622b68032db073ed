namespace ZV.Desktop;

/// <summary>The uniforms that the renderer sets. In the programs their names start with "u".</summary>
internal enum Uniform
{
    Model,
    ViewProjection,
    LastModel,
    LastBones,
    ToLastView,
    CameraPosition,
    Time,
    Tint,
    Bones,
    SunDirection,
    SunColor,
    AmbientSky,
    AmbientGround,
    FogPlane,
    FogColor,
    Shadow,
    ShadowMap,
    ShadowMatrix,
    ShadowOffset,
    LightCount,
    LightPlaces,
    LightColors,
    Projector,
    Texture,
    Alpha,
    Clip,
    ClipEdge,
    Texel,
}
