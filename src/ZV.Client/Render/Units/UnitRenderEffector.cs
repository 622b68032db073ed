namespace ZV;

/// <summary>Plays the hit flash, the dissolve and the statue change straight on a unit's skinned renderers.</summary>
public sealed class UnitRenderEffector
{
    private const string AlphaKeyword = "OMBREL_UNIT_ALPHA";

    private readonly List<(Renderer Renderer, Material Original)> _renderers = [];
    private readonly StatueTransition _statue = new();
    private DissolveClock _dissolve;
    private HitFlash _hit;

    private IEnumerable<Renderer> Renderers =>
        _renderers.Select(each => each.Renderer).Where(renderer => renderer != null);

    private IEnumerable<Material> Materials => Renderers.Select(renderer => renderer.OwnMaterial!);

    public void reset(Unit owner)
    {
        _renderers.Clear();
        foreach (var skin in owner.Model?.GetComponentsInChildren<SkinnedMeshRenderer>() ?? [])
        {
            skin.CastsShadows = true;
            if (skin.OwnMaterial is { } material)
                _renderers.Add((skin, material));
        }
        (_dissolve, _hit) = (default, default);
        _statue.Collect(Renderers.SelectMany(renderer => renderer.OwnMaterials));
    }

    public void update(float elapsedTime)
    {
        if (_dissolve.Tick(elapsedTime))
            StartDissolve();

        if (_dissolve.Started)
        {
            Materials.SetFloat(MeshRender.Uniforms._ClipAmount, _dissolve.Seconds / Config.CorpseDissolveTime);
            return;
        }
        if (!_hit.IsOver)
            Brighten(_hit.Fade(elapsedTime));
        _statue.Advance(elapsedTime);
    }

    public void beHit()
    {
        _hit.Start();
        Brighten(Config.HitBrightingValue);
    }

    public void toDissolveMode(float startTime) => _dissolve.Set(startTime);

    public void ToStatueMode(bool isStatue, float changeTime)
    {
        if (!_dissolve.Started)
            _statue.Start(isStatue, changeTime);
    }

    public void SetRim(Color color, float power)
    {
        _hit.Start();
        Materials.SetRim(color, power);
    }

    public void ResetOriginalMaterial() =>
        _renderers.ForEach(each => each.Renderer.OrNull()?.OwnMaterial = each.Original);

    public void changeOriginalToAlphaMaterials()
    {
        foreach (var material in Materials)
            material.EnableKeyword(AlphaKeyword);
    }

    public void changeAlphaToOriginalMaterials()
    {
        foreach (var material in Materials)
            material.DisableKeyword(AlphaKeyword);
    }

    private void Brighten(float value)
    {
        Materials.SetFloat(MeshRender.Uniforms._HitIntensity, value);
        Materials.SetFloat(MeshRender.Uniforms._HitAmount, value);
    }

    private void StartDissolve()
    {
        foreach (var renderer in Renderers)
        {
            var old = renderer.Material!;
            var material = new Material(ShaderContainer.find("Custom/ClipPixelForMobile"))
            {
                MainTexture = old.MainTexture ?? old.GetTexture("_Diffuse"),
            };
            material.SetTexture(MeshRender.Uniforms._Detail, Resources.Load<Texture>("Shader/ClipPixelDetail"));
            (renderer.OwnMaterial, renderer.CastsShadows) = (material, false);
        }
    }
}
