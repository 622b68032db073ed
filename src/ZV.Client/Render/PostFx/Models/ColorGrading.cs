/*
 * Groups the settings that ZvColorGradingComponent bakes into its look-up texture, each group
 * starting from usable defaults. Reset replaces the groups with new objects, so references to the
 * old ones go stale. The curves are sampled through ColorGradingCurve, which can join its end to
 * its start.
 */
namespace ZV;

/// <summary>Tone mapping, white balance, channel mixing and curves.</summary>
[Authored]
public sealed class ColorGrading : ZvPostFxModel
{
    public TonemappingSettings tonemapping = new();
    public BasicSettings basic = new();
    public ChannelMixerSettings channelMixer = new();
    public CurvesSettings curves = new();

    public override void Reset() => (tonemapping, basic, channelMixer, curves) = (new(), new(), new(), new());

    public void ResetLobby() => Reset();

    public void ResetIngame()
    {
        // Has to come first, since it replaces basic and would undo the contrast.
        Reset();
        basic.contrast = 1.2f;
    }

    /// <summary>The film curve.</summary>
    [Authored]
    public sealed class TonemappingSettings
    {
        public float neutralBlackIn = 0.039f;
        public float neutralWhiteIn = 17.56f;
        public float neutralBlackOut = -0.0184f;
        /// <summary>
        /// Must stay below 20, because the bake divides by 1 - neutralWhiteOut / 20.
        /// </summary>
        public float neutralWhiteOut = 11.48f;
        public float neutralWhiteLevel = 20;
        public float neutralWhiteClip = 7.2f;
    }

    /// <summary>Exposure is in stops, the hue's shift in degrees.</summary>
    [Authored]
    public sealed class BasicSettings
    {
        /// <summary>
        /// The only setting here kept out of the bake; it is applied as a power of two, so 0 leaves
        /// the brightness alone.
        /// </summary>
        public float postExposure = 0.1f;
        /// <summary>
        /// Divided by 55 to move the white point; 0 here and in tint leaves the balance about
        /// neutral.
        /// </summary>
        public float temperature = 6.2f;
        public float tint = -2;
        /// <summary>
        /// The bake divides it by 360, so the shader gets turns.
        /// </summary>
        public float hueShift;
        public float saturation = 0.979f;
        public float contrast = 1.15f;
    }

    /// <summary>How much of the incoming red, green and blue each channel takes.</summary>
    [Authored]
    public sealed class ChannelMixerSettings
    {
        /// <summary>
        /// The unit vectors pass each channel through unmixed.
        /// </summary>
        public Vector3 red = Vector3.UnitX;
        public Vector3 green = Vector3.UnitY;
        public Vector3 blue = Vector3.UnitZ;
    }

    /// <summary>The last four change nothing at one half.</summary>
    [Authored]
    public sealed class CurvesSettings
    {
        /// <summary>
        /// These four map 0 to 0 and 1 to 1, so they leave colours alone until edited.
        /// </summary>
        public ColorGradingCurve master = Straight();
        public ColorGradingCurve red = Straight();
        public ColorGradingCurve green = Straight();
        public ColorGradingCurve blue = Straight();
        public ColorGradingCurve hueVShue = Neutral(loop: true);
        public ColorGradingCurve hueVSsat = Neutral(loop: true);
        public ColorGradingCurve satVSsat = Neutral(loop: false);
        public ColorGradingCurve lumVSsat = Neutral(loop: false);

        private static ColorGradingCurve Straight() => new() { curve = Curve.Linear(0, 0, 1, 1) };

        /// <summary>
        /// Sets no keys, so Evaluate returns the 0.5 of m_ZeroValue.
        /// </summary>
        private static ColorGradingCurve Neutral(bool loop) => new() { m_ZeroValue = 0.5f, m_Loop = loop };
    }

    /// <summary>A curve that may wrap round, as hue does.</summary>
    [Authored]
    public sealed class ColorGradingCurve
    {
        public Curve curve = new();

        /// <summary>Its value while it has no keys.</summary>
        public float m_ZeroValue;
        public bool m_Loop;
        /// <summary>
        /// Length of one round in the curve's time, by which the end keys are shifted when looping.
        /// </summary>
        public float m_Range = 1;

        /// <summary>
        /// The keys with the last one repeated a range earlier and the first a range later: 0.1 and
        /// 0.9 become -0.1, 0.1, 0.9 and 1.1, so the curve runs smoothly across the seam. Null
        /// without looping or with fewer than two keys.
        /// </summary>
        private Curve? m_InternalLoopingCurve;

        /// <summary>Call it after changing the keys.</summary>
        public void Cache() =>
            m_InternalLoopingCurve =
                m_Loop && curve.Keys is [var first, .., var last]
                    ? new([
                        last with
                        {
                            Time = last.Time - m_Range,
                        },
                        .. curve.Keys,
                        first with
                        {
                            Time = first.Time + m_Range,
                        },
                    ])
                    : null;

        /// <summary>
        /// The keys are counted first, so a curve emptied after Cache gives m_ZeroValue and not its
        /// old loop.
        /// </summary>
        public float Evaluate(float t) =>
            curve.Keys.Count == 0 ? m_ZeroValue : (m_InternalLoopingCurve ?? curve).Evaluate(t);
    }
}
