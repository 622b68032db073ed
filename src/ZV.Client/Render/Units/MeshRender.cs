/*
 * Keeps the registered parts of a model and drives them each frame. InitMeshData registers
 * renderers and effects and then calls Activate; Update advances the material effects and, with
 * distance detail on, hands the squared camera distance to UpdateDistanceFromCamera. What showing,
 * hiding and distance mean is left to subclasses through empty virtual methods. Shaders and the
 * cut scene state are static and shared by all units, so InitManager has to run before simple or
 * dissolve materials are built.
 */
namespace ZV;

/// <summary>The renderers of one unit's model: its parts, their colours, fades and material effects.</summary>
public partial class MeshRender
{
    private const float SkinningDistance = 10;
    private const float ClampedExtent = 0.9f;

    private static bool m_initShader;
    private static Shader? m_dissolveShader;
    private static Texture? m_dissoveTexture;
    /// <summary>
    /// A factor on the squared distance, not a distance: 1 in normal play, 0 in a cut scene.
    /// </summary>
    private static float m_cutScenePlayingCameraDistance = 1;

    protected readonly List<MeshData> m_matData = [];
    /// <summary>
    /// The last squared distance that was acted on.
    /// </summary>
    protected float m_sqrDistance;
    protected bool m_active;
    protected bool m_distanceLod;
    /// <summary>
    /// Opacity from 0 to 1, kept between fades so that a reversed fade goes on from where it was.
    /// </summary>
    protected float m_fadeRate;
    /// <summary>
    /// Compared with squared distances, which saves a square root: 20 becomes 400, and 35 below
    /// becomes 1225.
    /// </summary>
    protected float m_level1Distance = 20 * 20;
    protected float m_level2Distance = 35 * 35;
    protected bool m_visible = true;

    private readonly List<SceneObject> m_allFxLists = [];
    private readonly PropertyBlock m_property = new();
    private UnitRef m_targetUnit = UnitRef.Null;
    private SceneObject? m_model;
    private Transform? m_root;
    private Transform? _main_cam_transform;

    /// <summary>
    /// The numbers matter: they are cast from Hero.ElementType, counted on from Weapon by hand, and
    /// used as indexes into m_forceHide. New values must respect all three.
    /// </summary>
    public enum eMeshType
    {
        Head,
        Face,
        Neck,
        Chest,
        Boots,
        Gloves,
        Weapon,
        Right,
        Left,
        Right_Sub,
        Left_Sub,
        Shield,
        Any,
        Max,
    }

    public enum eRenderState
    {
        Show,
        Hidden,
        FadeIn,
        FadeOut,
        Dissolved,
    }

    public enum eQualityLevel
    {
        Low,
        High,
    }

    /// <summary>
    /// None means not yet judged, and makes the next distance update choose a level even if the
    /// distance has not changed. The offset from Level_0 picks the quality keyword.
    /// </summary>
    public enum eLodLevel
    {
        None,
        Level_0,
        Level_1,
        Level_2,
    }

    public static bool m_cutScenePlaying { get; private set; }

    public eRenderState m_renderState { get; protected set; } = eRenderState.Hidden;
    public eLodLevel m_lodLevel { get; protected set; }
    public Hero.HelmetViewOptionInfo? HelmetViewInfo { get; set; }

    protected static Shader? m_simpleShader { get; private set; }

    /// <summary>In a cut scene every unit counts as standing at the camera.</summary>
    public static void StartCutScene() => (m_cutScenePlaying, m_cutScenePlayingCameraDistance) = (true, 0);

    public static void EndCutScene() => (m_cutScenePlaying, m_cutScenePlayingCameraDistance) = (false, 1);

    public void InitManager()
    {
        // Global shader values and shared assets need loading only once. The flag is set last, so
        // an exception on the way leaves it open to a retry.
        if (m_initShader)
            return;

        Shader.SetGlobalMatrix(
            "_StippleThreshold",
            Matrix4x4.Create(
                new Vector4(0.058f, 0.529f, 0.176f, 0.647f),
                new Vector4(0.764f, 0.294f, 0.882f, 0.411f),
                new Vector4(0.235f, 0.705f, 0.117f, 0.588f),
                new Vector4(0.941f, 0.47f, 0.823f, 0.352f)
            )
        );
        Shader.SetGlobalMatrix("_StippleAccess", Matrix4x4.Identity);
        m_simpleShader = ShaderContainer.find("Zivrandel/ZvDiffuseStipple");
        m_dissolveShader = ShaderContainer.find("Custom/ClipPixelForMobile");
        m_dissoveTexture = Resources.Load<Texture>("Shader/ClipPixelDetail");
        m_initShader = true;
    }

    /// <summary>
    /// A null model changes nothing, and a null root falls back to the model's transform. Without
    /// initMeshData, the parts registered earlier are kept.
    /// </summary>
    public void InitMeshData(SceneObject? model, Transform? root, bool initMeshData, UnitRef? unit)
    {
        if (model == null)
            return;

        (m_targetUnit, m_model, m_root) = (unit ?? UnitRef.Null, model, root.OrNull() ?? model.Transform);
        // Registers the renderers as well as the effects, so Activate has parts to work on.
        if (initMeshData)
            FindAllFx(model);
        Activate();
    }

    /// <summary>
    /// Switching it on starts from hidden, so a near unit fades in at a later update. The level is
    /// reset last, to force that update to judge the distance anew.
    /// </summary>
    public void EnableDistanceLod(bool on)
    {
        if (on)
            Hide();
        else
            Show();
        (m_distanceLod, m_lodLevel) = (on, eLodLevel.None);
    }

    public void ChangeLodDistance(float level1, float level2) =>
        (m_level1Distance, m_level2Distance) = (level1 * level1, level2 * level2);

    public virtual void Update(float elapsedTime)
    {
        if (m_root == null)
            return;

        // Runs before the check below, as effects must advance without distance detail too.
        update_materialFx(elapsedTime);
        if (!m_distanceLod)
            return;

        // Looked up again once the cached camera is gone. With no camera the distance is 0, which
        // counts as nearest.
        if (_main_cam_transform == null)
            _main_cam_transform = GameCamera.Current?.Transform;
        UpdateDistanceFromCamera(
            _main_cam_transform == null
                ? 0
                : Vector3.DistanceSquared(_main_cam_transform.Position, m_root.Position)
                    * m_cutScenePlayingCameraDistance
        );
    }

    public virtual void ShowMesh(bool visible, bool instantly)
    {
        if (visible)
            Show();
        else
            Hide();
    }

    /// <summary>
    /// Does nothing here, like the hooks below; EnableDistanceLod and ShowMesh have an effect only
    /// where a subclass overrides them.
    /// </summary>
    public virtual void Show() { }

    public virtual void Hide() { }

    public virtual void UpdateDistanceFromCamera(float sqrDistance) { }

    public virtual void ResetOriginalMaterial() { }

    public virtual void UpdateMesh(SceneObject model) { }

    public virtual void ChangeUnitShaderLevel(Options.UnitShaderLevel level) { }

    public virtual void ResetShaderParam()
    {
        SetShaowCastingMode(true);
        // Collects from the materials worn now, so the parts must be registered before.
        _statue.Collect(m_matData.SelectMany(part => part.Materials));
    }

    /// <summary>
    /// A renderer that is not active counts as shown, whatever its state.
    /// </summary>
    public bool IsShow() => !m_active || m_renderState == eRenderState.Show;

    /// <summary>
    /// Only stores the flag, which new parts take over; present renderers are not switched.
    /// </summary>
    public void SetVisible(bool visible) => m_visible = visible;

    public void Disable() => m_active = false;

    public void DestroyMaterials() => m_matData.ForEach(part => part.DestroyMaterials());

    public void SetShaowCastingMode(bool on) => m_matData.ForEach(part => part.m_render?.CastsShadows = on);

    public void SetShaowReceiveMode(bool on) => m_matData.ForEach(part => part.m_render?.ReceivesShadows = on);

    public void ChangeAllMaterials(Shader? shader) => m_matData.ForEach(part => part.ChangeMaterialToSimple(shader));

    public void RestoreAllMaterials() => m_matData.ForEach(part => part.RestoreMaterials());

    /// <summary>
    /// The value goes into a property block on each renderer, so no material set has to be changed
    /// or restored.
    /// </summary>
    public void ChangeFadeRate(float rate)
    {
        m_property.SetFloat(Uniforms._Transparency, rate);
        foreach (var part in m_matData)
            part.m_render?.SetPropertyBlock(m_property);
    }

    public void SetEndFading() => m_matData.ForEach(part => part.m_render?.SetPropertyBlock(null));

    public void ActiveAllRenderers(bool on) => m_matData.ForEach(part => part.m_render?.Enabled = on);

    public void ShowAllFx(bool show) => m_allFxLists.ForEach(effect => effect.OrNull()?.SetActive(show));

    /// <summary>
    /// Replaces the registered parts too, through SetOrinalMaterials, so equipment added by
    /// ChangeParts is forgotten.
    /// </summary>
    public void FindAllFx(SceneObject model)
    {
        SetOrinalMaterials(model.GetComponentsInChildren<Renderer>(includeInactive: true));
        m_allFxLists.Clear();
        m_allFxLists.AddRange(
            model.GetComponentsInChildren<FXAsset_AutoDeactivator>().Select(each => each.SceneObject)
        );
        m_allFxLists.AddRange(model.GetComponentsInChildren<FXHelper>().Select(each => each.SceneObject));
    }

    /// <summary>
    /// Low beyond 10 units: at 12 the squared distance 144 exceeds 100, and one bone per vertex is
    /// used.
    /// </summary>
    public void UpdateSmrLevel() => ChangeSkinnedMeshQulity(SkinningDistance * SkinningDistance < m_sqrDistance);

    public void ChangeSkinnedMeshQulity(bool low)
    {
        foreach (var part in m_matData)
            part.GetSkinnedMeshRenderer()?.Quality = low ? SkinQuality.OneBone : SkinQuality.Automatic;
    }

    /// <summary>Readies the parts that have just been registered.</summary>
    protected void Activate()
    {
        // Works on m_matData as it stands, so registration has to come first.
        ChangeBounds();
        ResetShaderParam();
        m_active = true;
    }

    private void ChangeBounds()
    {
        foreach (var part in m_matData)
        {
            // Only skins with a half width between 1 and 5 are changed, to a box of side 1.8
            // around their origin; one of 0.8 or 6 keeps its own bounds.
            if (part.GetSkinnedMeshRenderer() is { Bounds.Extents.X: > 1 and < 5 } skin)
                skin.LocalBounds = new Bounds(Vector3.Zero, new Vector3(ClampedExtent * 2));
        }
    }

    /// <summary>The shader properties of units.</summary>
    public static class Uniforms
    {
        /// <summary>
        /// The field's name is itself the shader property's name, here and below, so renaming a
        /// field addresses another property.
        /// </summary>
        public static readonly PropertyId _Transparency = nameof(_Transparency);
        public static readonly PropertyId _Color = nameof(_Color);
        public static readonly PropertyId _Detail = nameof(_Detail);
        public static readonly PropertyId _Emission = nameof(_Emission);
        public static readonly PropertyId _RimColor = nameof(_RimColor);
        public static readonly PropertyId _RimPower = nameof(_RimPower);
        public static readonly PropertyId _HitIntensity = nameof(_HitIntensity);
        public static readonly PropertyId _HitAmount = nameof(_HitAmount);
        public static readonly PropertyId _ClipAmount = nameof(_ClipAmount);
    }
}
