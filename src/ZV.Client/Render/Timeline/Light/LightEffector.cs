/*
 * Drives two independent lights from one update. The flash has a light of its own: createLight
 * makes it, startLightEffect switches it on with authored data, and update shapes it until its
 * time is over. The highlight is borrowed: a light attached from outside is moved along with its
 * parent and can be faded between dark and the intensity that it had when attached. A flash
 * started before createLight is ignored, and so is a fade without an attached highlight.
 */
namespace ZV;

/// <summary>
/// The world's two moving lights: the flash of a skill, and the highlight that follows the player's hero.
/// </summary>
public sealed class LightEffector
{
    private Light? _highlight;
    private Transform? _highlight_transform;
    private Transform? _highlight_parent;
    private float _highlight_origin_intensity;
    private HighLightEffectType _highlight_effect_type;
    private float _highlight_effect_time;
    private float _highlight_effect_elapsed_time;

    private LightEffectData? _effect_data;
    private Light? _effect_light;
    private float _effect_effect_time;

    public enum HighLightEffectType
    {
        None,
        Appear,
        Disappear,
    }

    private bool HasHighlight => _highlight != null && _highlight_parent != null;

    public void createLight()
    {
        // The light's object survives scene changes, so a second call would leave the former one
        // behind if it were not destroyed first.
        Destroy();
        _effect_light = new SceneObject("_LightEffect") { SurvivesSceneChange = true }.AddComponent<Light>();
        _effect_light.CullingMask = Layers.Mask(
            "Default",
            "Hero",
            "Monster",
            "Prop",
            "Terrain",
            "Lightmapped_hi",
            "RemoteHero",
            "NPC",
            "Enemy",
            "DynamicOccludee",
            "CullingUnit"
        );
        _effect_light.SceneObject.SetActive(false);
    }

    public void update(float elapsed_time)
    {
        if (HasHighlight)
            MoveHighlight(elapsed_time);
        if (_effect_data is null || _effect_light == null)
            return;

        _effect_effect_time += elapsed_time;
        // The end is tested before the share is worked out, so a flash with a time of 0 ends at
        // the next update and is never divided by.
        if (_effect_effect_time >= _effect_data.Time)
            EndFlash();
        else
            Shine(_effect_light, _effect_data, _effect_effect_time / _effect_data.Time);
    }

    public void startLightEffect(LightEffectData data, Vector3 position)
    {
        if (_effect_light == null)
            return;

        (_effect_data, _effect_effect_time) = (data, 0);
        _effect_light.SceneObject.SetActive(true);
        _effect_light.Transform.Position = position;
        // Sets the first look at once; otherwise the light would show the last values of the flash
        // before it until the next update.
        Shine(_effect_light, data, 0);
    }

    /// <summary>
    /// The Light component may sit on a child of the given object: the component is faded, while
    /// the object itself is moved.
    /// </summary>
    public void attachUnitHighLight(SceneObject? light, SceneObject? parent)
    {
        if (parent == null || light.OrNull()?.GetComponentInChildren<Light>() is not { } found)
            return;

        (_highlight, _highlight_transform, _highlight_parent) = (found, light!.Transform, parent.Transform);
        // Later fades take this value as full brightness, so a light should be attached undimmed.
        _highlight_origin_intensity = found.Intensity;
    }

    /// <summary>Fades the highlight in or out, from the brightness that it has.</summary>
    public void setUnitHighlightEffect(HighLightEffectType type, float time)
    {
        if (!HasHighlight)
            return;

        // The clock starts where the present brightness lies on the new fade, so turning a fade
        // round causes no jump. At 1.5 of 2 the level is 0.75: a fade out over 4 seconds starts at
        // second 1 and has 3 left, a fade in starts at second 3 and has 1 left.
        var level = Maths.InverseLerp(0, _highlight_origin_intensity, _highlight!.Intensity);
        var fadesOut = type == HighLightEffectType.Disappear;
        // Whatever is not Disappear fades in, even None.
        _highlight_effect_type = fadesOut ? type : HighLightEffectType.Appear;
        (_highlight_effect_time, _highlight_effect_elapsed_time) = (time, (fadesOut ? 1 - level : level) * time);
        // Elapsed time and duration are both 0 here, so this one step counts as over and sets the
        // final brightness at once.
        if (time == 0)
            FadeHighlight(0);
    }

    /// <summary>
    /// Keeps the flash's light, switched off, for the next flash. The highlight is let go with
    /// whatever intensity it has at this moment.
    /// </summary>
    public void reset()
    {
        EndFlash();
        _highlight = null;
        _highlight_transform = null;
        _highlight_parent = null;
        _highlight_effect_type = HighLightEffectType.None;
    }

    public void Destroy() => _effect_light.OrNull()?.SceneObject.Destroy();

    private static void Shine(Light light, LightEffectData data, float t) =>
        (light.Color, light.Intensity, light.Range) = (data.getColor(t), data.getIntensity(t), data.getSize(t));

    private void EndFlash()
    {
        (_effect_data, _effect_effect_time) = (null, 0);
        _effect_light.OrNull()?.SceneObject.SetActive(false);
    }

    private void MoveHighlight(float elapsed)
    {
        if (_highlight_effect_type != HighLightEffectType.None)
            FadeHighlight(elapsed);
        _highlight_transform!.Position = _highlight_parent!.Position;
    }

    private void FadeHighlight(float elapsed)
    {
        _highlight_effect_elapsed_time += elapsed;
        var isOver = _highlight_effect_elapsed_time >= _highlight_effect_time;
        // A step past the end gives exactly 1, so the fade finishes on the original intensity or
        // on 0. The division is reached just while the duration is greater than the elapsed time,
        // hence never with 0.
        var share = isOver ? 1 : _highlight_effect_elapsed_time / _highlight_effect_time;
        _highlight!.Intensity =
            _highlight_origin_intensity * (_highlight_effect_type == HighLightEffectType.Appear ? share : 1 - share);
        if (isOver)
            _highlight_effect_type = HighLightEffectType.None;
    }
}
