/*
 * Brings the hero's base model into the scene and finishes its look. _modelLoadCompleted sets the
 * model up, parks it far above its place and starts the changes kept for it. Release later brings
 * it down, restarts its spring bones, applies the reserved shape, runs the waiting weapon effect
 * and reports the load. Shape and colours arrive through ReservedDNADescription, and the calls on
 * _customizing do nothing until BuildCustumizing has run.
 */
namespace ZV;

// The base model, which stays parked out of sight until it is dressed, and its customizing.
public sealed partial class Hero
{
    private const float ParkingHeight = 10000;

    private bool _spring_bone_reset_flag;
    private int _customHairItemID;
    private int _customFaceItemID;
    private Customizing? _customizing;
    private DNADescription? _reserveDNADescription;
    private Action? _applyDNADescriptionCallback;

    public HelmetViewOptionInfo HelmetViewInfo { get; } = new();
    public SecondClassDressViewOptionInfo SecondDressViewInfo { get; } = new();

    public void gotoAndromeda()
    {
        // Without a model the flag stays unset, so a later call can still park the model.
        if (_andromeda_flag || _model == null)
            return;

        _andromeda_flag = true;
        // Moves the model within its root, so the hero's own position is untouched.
        _model.Transform.LocalPosition = Vector3.Up * ParkingHeight;
    }

    public void returnFromAndromeda()
    {
        if (!_andromeda_flag || _model == null)
            return;

        _andromeda_flag = false;
        _model.Transform.LocalPosition = Vector3.Zero;
        // Must follow the move: the model has just jumped 10000 units, and the particles are set
        // up again from the new pose.
        RestartSpringBonesUnder(_model);
    }

    public Customizing? GetCustomizing() => _customizing;

    public void BuildCustumizing()
    {
        _customizing = new Customizing();
        _customizing.Build(new HeroRef(this), HeroID, getRootObject(), CustomizingDNA.CreateDNA(HeroID), false);
        // A new Customizing has not heard of the current ride mode, so it is passed on here.
        _customizing.SetRideMode(_rideMode);
    }

    /// <summary>The shape to take once the model is dressed. Its colours apply to the pieces as they load.</summary>
    public void ReservedDNADescription(DNADescription? dna_desc, Action? callback = null)
    {
        // A null description leaves the colours alone but still replaces the waiting shape and
        // callback.
        if (dna_desc is { } dna)
        {
            _meshRender.m_skinColor = CustomColor.CustomToColor(dna.Skin_Color);
            _meshRender.m_hairColor = CustomColor.CustomToColor(dna.Hair_Color);
        }

        _reserveDNADescription = dna_desc;
        _applyDNADescriptionCallback = callback;
    }

    public void ReservedDNADescription(Shared._HeroShapeData? shape, Action? callback = null) =>
        ReservedDNADescription(CustomizingDNAValueConverter.HeroShapeDataToDescription(shape), callback);

    public void ApplyDNADNADescription(bool is_hair_change) => _customizing?.ApplyDNADescription(is_hair_change);

    public int GetCustomHairItemID() => _customHairItemID;

    public void SetCustomizeHairID(int itemID) => _customHairItemID = itemID;

    public int GetCustomFaceItemID() => _customFaceItemID;

    public void SetCustomizeFaceID(int itemID) => _customFaceItemID = itemID;

    public void StartTalk() => _customizing?.StartTalk();

    public void StopTalk() => _customizing?.StopTalk();

    public float GetHeroLegHeightRatio() => _customizing?.GetHeroLegHeightRatio() ?? 1;

    public void showElement(ElementType type) => _meshRender.ShowElement(type);

    public void hideElement(ElementType type) => _meshRender.HideElement(type);

    public void ChangeMaterial(MeshRender.eMeshType mesh_type, Material material) =>
        _meshRender.ChangeMaterial(mesh_type, material);

    public bool IsSameMaterial(MeshRender.eMeshType mesh_type, Material material) =>
        _meshRender.IsSameMaterial(mesh_type, material);

    public override void EnableRender(bool bEnable, bool immediately)
    {
        base.EnableRender(bEnable, immediately);
        _objFairy?.SetEnableRenderer(bEnable, immediately);
        _objRide?.SetEnableRenderer(bEnable);
        _wingObj?.SetEnableRenderer(bEnable, immediately);
        // LoadWeaponFX switches effects off when it attaches them to a hidden hero; this turns
        // them on when rendering returns. Effects without a parent are left as they are.
        foreach (var effect in WeaponEffects.Where(effect => effect.Transform.Parent != null))
            effect.SceneObject.SetActive(bEnable);
    }

    protected override string _getModelPath() => Constants.HERO_MODEL_PATH;

    protected override void _modelLoadCompleted(SceneObject? asset)
    {
        // The root may have gone while the model was loading; the asset then has no owner and is
        // destroyed.
        if (_root == null || asset == null)
        {
            asset.Destroy();
            return;
        }

        InitModel(asset);
        gotoAndromeda();
        asset.Name = ModelName;
        // Must come after InitModel: while _model is null, changeElement would only put the
        // changes back. If the hero is hidden, they move to the _by_hide dictionaries instead.
        StartReservedChanges(_reserved_elements, _reserved_weapons);

        InitRenderManager(new UnitRef(this), UnitType.Hero, _isFieldUnit, false);
        _meshRender.HelmetViewInfo = HelmetViewInfo;
        UpdateVisibleState();
        StartLoadingAttachments();
    }

    protected override void _showProc()
    {
        base._showProc();
        // Comes after the base call, because changes started while IsShow is false would be kept
        // again.
        StartChangesMadeWhileHidden();
    }

    protected override void _collectSpringBones()
    {
        base._collectSpringBones();
        if (!GameStateManager.Exists)
            return;

        // No current state counts as outside the world and gives Type_1.
        var inWorld = GameStateManager.Instance.current?._type == GameState.Type.World;
        setSpringBoneValueByGametype(
            inWorld ? SpringBone_ValueSetter.GameType.Type_2 : SpringBone_ValueSetter.GameType.Type_1
        );
    }

    private static void RestartSpringBonesUnder(SceneObject top)
    {
        foreach (var bone in top.GetComponentsInChildren<SpringBone>())
        {
            bone.InitTransforms();
            bone.SetupParticles();
        }
    }

    private void Release()
    {
        // The model must be back in place before its spring bones are collected and reset.
        returnFromAndromeda();
        _collectSpringBones();
        resetSpringBones();
        _spring_bone_reset_flag = true;

        // A Customizing built earlier through the public method is kept.
        if (_customizing is null)
            BuildCustumizing();

        if (_reserveDNADescription is { } shape)
        {
            // Cleared before the callback runs, so a shape reserved inside that callback is not
            // lost, and a second Release does not apply this one again.
            _reserveDNADescription = null;
            _customizing?.ApplyDNADescription(shape);
            OneShot.Run(ref _applyDNADescriptionCallback);
        }

        // Set by AttachWeaponFX when the glow was asked for before there was a bone collection.
        OneShot.Run(ref _reserveAttachWeaponEnchantFXCallback);

        // The creator has heard of the bare model already, and now hears of the dressed one.
        _loadCompletedCallback();
        if (IsShow())
            EnableRender(bEnable: true, immediately: false);
    }
}
