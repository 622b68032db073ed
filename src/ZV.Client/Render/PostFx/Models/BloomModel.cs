/*
 * Holds the settings ZvBloomComponent reads, with one preset for general use, one for the game and
 * one for the lobby. The presets go through Set, which replaces both blurs and also puts size and
 * mode back to Low and Bloom. They leave enabled and the curve texture as they were.
 */
namespace ZV;

/// <summary>What glows, and how widely.</summary>
[Authored]
public sealed class BloomModel : ZvPostFxModel
{
    public float intensity;
    public float threshold;
    public ZvBloomComponent.eTextureSize m_textureSize;
    public ZvBloomComponent.eRenderMode m_renderMode;

    /// <summary>Stands in for the curves of both blurs.</summary>
    public Texture? m_curveTexture;
    public BlurInfo m_blurInfo1 = new();
    public BlurInfo m_blurInfo2 = new();

    /// <summary>
    /// New blurs start disabled, so after this the bright parts are added without any blur.
    /// </summary>
    public override void Reset() => Set(10, 0.9f, new(), new());

    /// <summary>
    /// Needs brighter parts than the lobby, 1 against 0.96, and adds them at half the strength, 6
    /// against 12.
    /// </summary>
    public void ResetIngame() =>
        Set(
            6,
            1,
            Blur(
                1,
                0,
                3,
                3,
                (0, 0.9994812f, -12.388967f),
                (0.06530583f, 0.46279964f, -3.4078243f),
                (0.30331904f, 0.060058594f, -0.14692545f),
                (1, 0.005465895f, -0.084971175f)
            ),
            Blur(
                2,
                0.3f,
                6,
                7,
                (0, 1, -10.284335f),
                (0.056016885f, 0.6329359f, -3.6172588f),
                (0.1778882f, 0.37758347f, -1.3024656f),
                (1, 0.010002643f, 0)
            )
        );

    public void ResetLobby() =>
        Set(
            12,
            0.96f,
            Blur(
                0.5f,
                0,
                0.5f,
                1,
                (0, 0.9780802f, -3.9150465f),
                (0.13751882f, 0.56493205f, -1.8529264f),
                (0.99487305f, 0.0064926147f, 0)
            ),
            Blur(2.4f, 0, 2.5f, 4, (0, 1, -4.420694f), (0.18637644f, 0.4610323f, -1.4382936f), (1, 0, 0))
        );

    /// <summary>
    /// Builds an enabled blur. Each key is a time, a value and a slope, and the slope is used on
    /// both sides of the key, so the curve has no kinks there.
    /// </summary>
    private static BlurInfo Blur(
        float radius,
        float invColor,
        float intensity,
        int curveScale,
        params (float Time, float Value, float Slope)[] keys
    ) =>
        new()
        {
            m_enable = true,
            m_radius = radius,
            m_invColor = invColor,
            m_intensity = intensity,
            m_curveScale = curveScale,
            m_curve = new(keys.Select(key => new CurveKey(key.Time, key.Value, key.Slope, key.Slope))),
        };

    /// <summary>
    /// Callers pass fresh blurs, since the objects are stored as they are; a reference taken to an
    /// earlier blur no longer affects the model.
    /// </summary>
    private void Set(float strength, float from, BlurInfo first, BlurInfo second)
    {
        (intensity, threshold, m_blurInfo1, m_blurInfo2) = (strength, from, first, second);
        (m_textureSize, m_renderMode) = (ZvBloomComponent.eTextureSize.Low, ZvBloomComponent.eRenderMode.Bloom);
    }

    /// <summary>One blur of the bright parts.</summary>
    [Authored]
    public sealed class BlurInfo
    {
        /// <summary>
        /// A disabled blur is left out of the list the bloom works through, so it costs no passes.
        /// </summary>
        public bool m_enable;
        public float m_radius = 1;

        /// <summary>How far the glow pales towards white.</summary>
        public float m_invColor;
        /// <summary>
        /// Sent to the shader as it is, apart from the intensity of the whole bloom.
        /// </summary>
        public float m_intensity = 1;
        public int m_curveScale = 1;

        /// <summary>The weight of a sample by its distance.</summary>
        public Curve m_curve = Curve.Linear(0, 0, 1, 1);
    }
}
