/*
 * Forwards rendering requests to the unit's MeshRender and keeps spring bones and blob shadow in
 * step with the mesh. InitRenderManager hands the renderer the model and its root transform, so
 * both must be set before it is called. After that, EnableRender is the common switch for mesh,
 * bones and shadow; UpdateVisibleState calls it with the result of the hide keys once loading is
 * complete.
 */
namespace ZV;

// The renderer, its level of detail and the blob shadow.
public partial class Unit
{
    private const string BlobShadowPath = "Prefabs/BlobShadow";

    private static readonly string[] _qualityKeywords = ["QLV_0", "QLV_1", "QLV_2"];

    protected MeshRender _meshRender = new();
    protected bool _isFieldUnit;

    private SceneObject? _blobShadow;

    /// <summary>The unit animates off screen and keeps its detail at any distance.</summary>
    public bool AlwaysAnimate { get; set; }

    public static void ChangeMaterialLod(Material? v_material, int v_level)
    {
        if (v_material == null)
            return;

        // The keywords are all switched off first, so that just one stays enabled. Levels other
        // than 1 and 2 fall back to the first: 2 gives QLV_2, while 5 or -1 gives QLV_0.
        foreach (var keyword in _qualityKeywords)
            v_material.DisableKeyword(keyword);
        v_material.EnableKeyword(_qualityKeywords[v_level is 1 or 2 ? v_level : 0]);
    }

    public MeshRender getRenderManager() => _meshRender;

    /// <summary>A field unit loses detail with distance.</summary>
    public void SetFieldUnit(bool isFieldUnit = true) => _isFieldUnit = isFieldUnit;

    public void InitRenderManager(UnitRef v_unit, UnitType v_unitType, bool v_enableDistancelod, bool v_initMeshData)
    {
        _meshRender.InitManager();
        _meshRender.InitMeshData(_model, _root_transform, v_initMeshData, v_unit);
        _meshRender.EnableDistanceLod(v_enableDistancelod);
        ApplyUnitShaderOption();
    }

    public void ApplyUnitShaderOption()
    {
        // Other kinds of unit, and heroes outside a world, keep the shader level that the renderer
        // already has.
        if (_unitType == UnitType.Hero && Here is not null)
            _meshRender.ChangeUnitShaderLevel(
                IsMyHero(this) ? Options.MyCharacterShaderLevel : Options.OtherCharacterShaderLevel
            );
    }

    public virtual void EnableRender(bool bEnable, bool immediately)
    {
        _meshRender.ShowMesh(bEnable, immediately);
        if (bEnable)
        {
            EnableAllSpringBones();
            // Runs on every call that enables, even if the unit was already drawn, so an override
            // must bear being repeated.
            _showProc();
        }
        else
        {
            DisableAllSpringBones();
        }
        _blobShadow.OrNull()?.SetActive(bEnable);
    }

    public void ChangeLodDistance(float v_lowlevelDistance, float v_visibleDistance) =>
        _meshRender.ChangeLodDistance(v_lowlevelDistance, v_visibleDistance);

    public void EnableDistanceLod(bool v) => _meshRender.EnableDistanceLod(v);

    public bool IsShow_LodState() => _meshRender.IsShow();

    public void ToStatueMode(bool isStatue, float changeTime) => _meshRender.ToStatueMode(isStatue, changeTime);

    public void toDissolveMode(float start_time, GlobalFxSettingData.DissolveSettingData? settings) =>
        _meshRender.StartMaterialFx(eMaterialEffectType.Dissolve, start_time, settings);

    /// <summary>Brings back the materials that the model was loaded with.</summary>
    public void ResetOriginalValue() => _meshRender.ResetOriginalMaterial();

    public void setBlobShadow(bool flag)
    {
        if (!flag)
        {
            _blobShadow.Destroy();
            // Clearing the field lets a later call with true load a new shadow.
            _blobShadow = null;
        }
        else if (
            _blobShadow == null
            && _root != null
            && ResourceManager.Instance.Load(BlobShadowPath) is SceneObject shadow
        )
        {
            // Reached only with a root and no shadow yet, so repeated calls keep the first one. A
            // request made before the root exists is not remembered and has to be repeated.
            _blobShadow = shadow;
            shadow.Transform.SetParent(_root_transform, keepWorldPose: false);
            shadow.Transform.LocalPosition = Vector3.Zero;
            shadow.GetComponent<Projector>()?.OrthographicSize = Config.HeroRadius;
            // A shadow made while the unit is hidden starts inactive; EnableRender switches it on
            // later.
            shadow.SetActive(IsShow());
        }
    }

    /// <summary>Runs when rendering is switched on.</summary>
    protected virtual void _showProc() { }
}
