/*
 * Fills the table that shader lookups read, once, when the class is first used. The helpers are
 * layered: Add registers a shader and hands back its block of defaults, Tinted adds tint, texture
 * and tiling, Surface and Projector choose the program, and Unit and Dissolving build on Surface.
 * They return that same block, so callers can chain further properties. A property needs a default
 * here for Material.HasProperty to accept it.
 */
using static ZV.Engine.ShaderFeatures;

namespace ZV.Engine;

/// <summary>The table of all shaders.</summary>
internal static class StockShaders
{
    /// <summary>
    /// The key is the exact name, with case and slashes. This is set before the static
    /// constructor's body runs, so Add can rely on it.
    /// </summary>
    public static readonly Dictionary<string, Shader> ByName = [];

    // Each feature of a face is a sub-mesh that takes one colour of the make-up. Powders let the skin through.
    private static readonly (string Name, string Tint, bool IsPowder)[] _faceFeatures =
    [
        ("Eye", "_EyeBallColor", false),
        ("Cheek", "_Cheek_Color", true),
        ("Eyebrow", "_Eye_Brow_Color", false),
        ("EyeShadow", "_Eye_Shadow_Color", true),
        ("Eyelash", "_Eye_Lashes_Color", false),
        ("Eyeline", "_Eye_Line_Color", false),
        ("Lip", "_Lip_Color", false),
    ];

    static StockShaders()
    {
        AddScenery();
        AddUnits();
        AddProjectors();
        // These are registered without defaults, so their materials report no properties of their
        // own, and Material.Parse accepts only "queue" and "name" for them.
        Add(new Shader("Hidden/Smooth", ShaderProgram.Smooth, None, 0));
        Add(new Shader("Hidden/ZvBloom", ShaderProgram.Bloom, None, 0));
        Add(new Shader("Hidden/ZvLutGen", ShaderProgram.LutGen, None, 0));
        Add(new Shader("Hidden/ZvDepthOfField", ShaderProgram.DepthOfField, None, 0));
        Add(new Shader("Hidden/ZvBlur", ShaderProgram.ScreenBlur, None, 0));
        Add(new Shader("Hidden/ZvReconstruction", ShaderProgram.MotionBlur, None, 0));
    }

    private static void AddScenery()
    {
        // The second argument is the feature flag from ShaderFeatures, not the shader of the same
        // name.
        Surface("Lit", Lit);
        Surface("Lit/TwoSided", Lit | TwoSided);
        Surface("Lit/Fades", Lit | Fades);
        Surface("Lit/Transparent", Lit | Transparent, RenderQueues.Transparent);
        Surface("Unlit", None);
        Surface("Unlit/Fades", Fades);
        Surface("Unlit/Transparent", Transparent | TwoSided, RenderQueues.Transparent);
        Surface("Unlit/Additive", Transparent | Additive | TwoSided, RenderQueues.Transparent);
        Surface("Water", Lit | Transparent | Waves, RenderQueues.Water).SetFloat("_WaveHeight", 0.06f);

        // Uses Add directly, so the sky has a colour but neither main texture nor tiling.
        var sky = Add(new Shader("Sky", ShaderProgram.Sky, None, RenderQueues.Sky));
        sky.SetColor(PropertyId.Color, new Color(0.24f, 0.53f, 0.93f, 1));
        sky.SetColor("_HorizonColor", Atmosphere.DefaultFogColor);
        sky.SetColor("g_vSunColor", Color.White);
        sky.SetFloat("SunColorIntensity", 1);
        sky.SetFloat("_Clouds", 1);
    }

    private static void AddUnits()
    {
        Unit("Unit");
        // All of a face or a glove that has "_Color" takes the skin's colour; this is for what must not.
        Unit("Unit/Plain", tint: "_PlainColor");
        Unit("Zivrandel/player_skin");
        // Zero is also what an unknown number reads as; setting it declares the property, so that
        // HasProperty finds it.
        Unit("Zivrandel/player_skin_boss").SetFloat("_ObjectHeight", 0);
        Unit("Zivrandel/Hair_strand");
        foreach (var (name, tint, isPowder) in _faceFeatures)
        {
            // Powders are blended, so they wait for the transparent queue, when the opaque skin is
            // already there. "Cheek" gives "Face/Cheek" in queue 3000, "Lip" gives "Face/Lip" in
            // queue 2000.
            var (features, queue) = isPowder
                ? (Lit | Transparent, RenderQueues.Transparent)
                : (Lit, RenderQueues.Opaque);
            // Built on Surface and not on Unit, so a face feature has no rim light and must
            // declare "_HitIntensity" itself. The tint differs for each feature, so one colour can
            // be set without touching the others.
            Surface($"Face/{name}", features, queue, tint).SetFloat("_HitIntensity", 0);
        }

        Unit("Zivrandel/ZvDiffuseStipple", Stipple, RenderQueues.Cutout).SetFloat("_Transparency", 1);
        Dissolving("Custom/ClipPixelForMobile");
        var statue = Dissolving("Custom/ClipPixelForMobile_Blend");
        // Declares "_ClipBound1" to "_ClipBound4".
        for (var band = 1; band <= 4; band++)
            statue.SetFloat($"_ClipBound{band}", 0);
    }

    private static void AddProjectors()
    {
        // None means nothing beyond Transparent, which the Projector helper always adds.
        Projector("Projector", None);
        Projector("Projector/Additive", Additive);

        var masked = Projector("Projector/Masked", Masked);
        masked.SetTexture("_MaskTex", StockTextures.White);
        masked.SetVector("_Move", Vector4.Zero);

        var blend = Projector("Projector/Blend", TwoTextures);
        blend.SetTexture("_SecondTex", StockTextures.Ring);
        blend.SetColor("_FirstColor", Color.White);
        blend.SetColor("_SecondColor", Color.White);
    }

    /// <summary>
    /// Returns the shader's own block, not a copy, so what callers set on it becomes a default. A
    /// second shader of the same name would replace the first in the table.
    /// </summary>
    private static PropertyBlock Add(Shader shader)
    {
        ByName[shader.Name] = shader;
        return shader.Defaults;
    }

    /// <summary>
    /// The texture may be null: the entry still declares "_MainTex", and reading it goes on to the
    /// globals. The vector (1, 1, 0, 0) means a scale of one and no offset.
    /// </summary>
    private static PropertyBlock Tinted(Shader shader, Texture? texture)
    {
        var defaults = Add(shader);
        defaults.SetColor(shader.Tint, Color.White);
        defaults.SetTexture(PropertyId.MainTexture, texture);
        defaults.SetVector("_MainTex_ST", new Vector4(1, 1, 0, 0));
        return defaults;
    }

    private static PropertyBlock Surface(
        string name,
        ShaderFeatures features,
        int queue = RenderQueues.Opaque,
        string tint = "_Color"
    )
    {
        // The tint is set while the shader is created, because Tinted reads it straight away to
        // give that property its white default.
        var defaults = Tinted(new Shader(name, ShaderProgram.Surface, features, queue) { Tint = tint }, null);
        if (features.HasFlag(Lit))
            defaults.SetVector("_Emission", Vector4.Zero);
        return defaults;
    }

    private static PropertyBlock Unit(
        string name,
        ShaderFeatures features = None,
        int queue = RenderQueues.Opaque,
        string tint = "_Color"
    )
    {
        // Lit and Rim are added to whatever is passed, so Stipple alone yields Lit, Rim and
        // Stipple.
        var defaults = Surface(name, Lit | Rim | features, queue, tint);
        defaults.SetColor("_RimColor", new Color(0.14f, 0.15f, 0.18f, 1));
        defaults.SetFloat("_RimPower", 3);
        defaults.SetFloat("_HitIntensity", 0);
        return defaults;
    }

    /// <summary>
    /// Starts from Surface without Rim, so these shaders have neither the rim settings nor
    /// "_HitIntensity". The cutout queue, 2450, still lies in the range drawn from near to far.
    /// </summary>
    private static PropertyBlock Dissolving(string name)
    {
        var defaults = Surface(name, Lit | Dissolve, RenderQueues.Cutout);
        defaults.SetTexture("_Detail", StockTextures.Noise);
        defaults.SetFloat("_ClipAmount", 0);
        defaults.SetFloat("_ClipColorInt", 1);
        defaults.SetColor("_ClipColor1", new Color(1, 0.95f, 0.7f, 1));
        defaults.SetColor("_ClipColor2", new Color(1, 0.6f, 0.15f, 1));
        defaults.SetColor("_ClipColor3", new Color(0.7f, 0.2f, 0.05f, 1));
        defaults.SetColor("_ClipColor4", new Color(0.15f, 0.08f, 0.05f, 1));
        return defaults;
    }

    /// <summary>
    /// Queue 2490 comes after opaque things, cutouts and sky, but before water and the transparent
    /// queue. The soft dot is the picture until a material sets another.
    /// </summary>
    private static PropertyBlock Projector(string name, ShaderFeatures features) =>
        Tinted(
            new Shader(name, ShaderProgram.Projector, features | Transparent, RenderQueues.Projector),
            StockTextures.SoftDot
        );
}
