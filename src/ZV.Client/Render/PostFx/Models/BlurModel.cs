namespace ZV;

/// <summary>A blur of the whole picture.</summary>
[Authored]
public sealed class BlurModel : ZvPostFxModel
{
    public float intensity;
    public float radius;

    /// <summary>Seconds of fading in or out.</summary>
    public float timer;
    public bool noBlur;
    public Color color;
    public ZvBloomComponent.eTextureSize m_textureSize;

    public override void Reset() =>
        (intensity, radius, timer, noBlur, color, m_textureSize) = (
            0,
            0.2f,
            1,
            false,
            Color.White,
            ZvBloomComponent.eTextureSize.Low
        );
}
