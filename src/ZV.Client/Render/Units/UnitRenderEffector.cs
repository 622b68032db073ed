using static ZV.MeshRender;

namespace ZV;

/// <summary>Plays the hit flash, the dissolve and the statue change straight on a unit's skinned renderers.</summary>
public sealed class UnitRenderEffector
{
    private const string AlphaKeyword = "OMBREL_UNIT_ALPHA";

    private readonly List<(Renderer Renderer, Material Original)> _renderers = [];
    private readonly StatueTransition _statue = new();
    private bool _changed_dissolve;
    private bool _dissolve_started;
    private float _dissolve_time;
    private float _dissolve_start_time;
    private float _hit_timer;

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
        _changed_dissolve = false;
        _dissolve_started = false;
        _dissolve_time = 0;
        _dissolve_start_time = 0;
        _hit_timer = 0;
        _statue.Collect(Renderers.SelectMany(renderer => renderer.OwnMaterials));
    }

    public void update(float elapsedTime)
    {
        if (_changed_dissolve)
        {
            _dissolve_time += elapsedTime;
            if (!_dissolve_started && _dissolve_time >= _dissolve_start_time)
                StartDissolve();
        }

        if (_dissolve_started)
        {
            Materials.SetFloat(
                Uniforms._ClipAmount,
                (_dissolve_time - _dissolve_start_time) / Config.CorpseDissolveTime
            );
            return;
        }
        if (_hit_timer > 0)
        {
            _hit_timer -= elapsedTime;
            Brighten(HitIntensity(_hit_timer));
        }
        _statue.Advance(elapsedTime);
    }

    public void beHit()
    {
        _hit_timer = Config.HitBrightingTime;
        Brighten(Config.HitBrightingValue);
    }

    public void toDissolveMode(float startTime) => (_changed_dissolve, _dissolve_start_time) = (true, startTime);

    public void ToStatueMode(bool isStatue, float changeTime)
    {
        if (!_dissolve_started)
            _statue.Start(isStatue, changeTime);
    }

    public void SetRim(Color color, float power)
    {
        _hit_timer = Config.HitBrightingTime;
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
        Materials.SetFloat(Uniforms._HitIntensity, value);
        Materials.SetFloat(Uniforms._HitAmount, value);
    }

    private void StartDissolve()
    {
        _dissolve_started = true;
        foreach (var renderer in Renderers)
        {
            var old = renderer.Material!;
            var material = new Material(ShaderContainer.find("Custom/ClipPixelForMobile"))
            {
                MainTexture = old.MainTexture ?? old.GetTexture("_Diffuse"),
            };
            material.SetTexture(Uniforms._Detail, Resources.Load<Texture>("Shader/ClipPixelDetail"));
            (renderer.OwnMaterial, renderer.CastsShadows) = (material, false);
        }
    }
}
