/*
 * Settings for depth of field, motion blur, grain and vignette, which their components read when
 * they draw or fill a material. The resets set the values but leave enabled as it was.
 */
namespace ZV;

/// <summary>What is in focus, and how blurred the rest is.</summary>
[Authored]
public sealed class DepthOfField : ZvPostFxModel
{
    public float focalLength;
    public float focalSize;
    /// <summary>
    /// Must stay below 1: the component uses 1 / (1 - aperture) - 1, so 0.5 gives 1 and 0.72 about
    /// 2.57.
    /// </summary>
    public float aperture;
    public float maxBlurSize;

    public DepthOfField() => Reset();

    public override void Reset() => (focalLength, focalSize, aperture, maxBlurSize) = (10, 0.05f, 0.5f, 2);

    /// <summary>
    /// A focalSize of 2 is the most the component lets through.
    /// </summary>
    public void ResetNew() => (focalLength, focalSize, aperture, maxBlurSize) = (10, 2, 0.72f, 6);
}

/// <summary>How long the shutter stays open, in degrees of a frame.</summary>
[Authored]
public sealed class MotionBlurModel : ZvPostFxModel
{
    /// <summary>
    /// Divided by 360 for the velocity scale, so 270 gives 0.75.
    /// </summary>
    public float _shutterAngle = 270;

    public override void Reset() => _shutterAngle = 150;
}

/// <summary>Film grain.</summary>
[Authored]
public sealed class GrainModel : ZvPostFxModel
{
    public bool colored;
    public float intensity;
    /// <summary>
    /// A divisor for the noise's tiling, so it must not be 0, which it is until Reset runs.
    /// </summary>
    public float size;
    public float luminanceContribution;

    public override void Reset() => (colored, intensity, size, luminanceContribution) = (true, 0.16f, 0.523f, 0.475f);
}

/// <summary>Dark corners.</summary>
[Authored]
public sealed class VignetteModel : ZvPostFxModel
{
    public Color color;
    public Vector2 center;
    public float intensity;
    public float smoothness;

    public override void Reset() =>
        (color, center, intensity, smoothness) = (new(0.153f, 0.098f, 0.098f), new(0.5f, 0.56f), 0.32f, 0.26f);

    /// <summary>
    /// Stronger than Reset: the intensity of 0.59 reaches the shader as 1.77 instead of 0.96.
    /// </summary>
    public void ResetIngame()
    {
        color = new(0.11764705f, 0.09864489f, 0.09861591f);
        center = new(0.5f, 0.56f);
        intensity = 0.59f;
        smoothness = 0.3f;
    }

    public void ResetLobby() => ResetIngame();
}
