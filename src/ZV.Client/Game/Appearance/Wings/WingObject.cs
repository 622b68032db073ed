/*
 * Loads a wing model asynchronously and keeps it in step with its owner. The constructor picks the
 * design row and the clip table, StartModelLoading begins the load, and OnModelLoaded then scales
 * the model, starts its effect, collects its spring bones, runs the outside callback and attaches
 * the wing to the hero. Until then _wingGameObject is null and calls that act on the model do
 * nothing, though SetLayer and UpdateWingInfo still record their values. Once loaded, update
 * drives the rendering, lateUpdate the spring bones and ChangeCharAni the clips.
 */
namespace ZV;

/// <summary>
/// The visible wing on a hero's back: sized for the class, beating in step with the hero, glowing at high grades.
/// </summary>
public sealed class WingObject
{
    private const int HighGrade = 7;
    private const int MaxLevelGrade = 8;

    private readonly UnitRef _owner;
    private readonly _ID_Hero _targetHeroID;
    private readonly _ID_WingInfo _displayWingID;
    private readonly AssetLoader? _assetLoader;
    private readonly Action? _loadCompleteExternCallback;
    private readonly WingAnimationData _animations = new();
    private readonly UnitRender _renderMgr = new();
    private _ID_WingInfo _wingID;
    private SceneObject? _wingGameObject;
    private string _layer = Constants.HERO_LAYER_NAME;
    private string _currentAniName = "";
    /// <summary>
    /// Empty until an effect has been started, which is how _showFX knows that it may still start
    /// one.
    /// </summary>
    private string _fxName = "";

    /// <param name="displayWingID">The wing whose looks it takes; 0 for its own.</param>
    public WingObject(UnitRef owner, _ID_WingInfo wingID, _ID_WingInfo displayWingID, string? layer, Action? callback)
    {
        _owner = owner;
        _wingID = wingID;
        _displayWingID = displayWingID;
        // Read once, because the clip table, the class scale and the effect name all depend on it.
        _targetHeroID = (_ID_Hero)(owner.InWorld()?.ZParamID ?? 0);
        _loadCompleteExternCallback = callback;
        _renderMgr.ChangeLodDistance(Constants.WING_LEVEL1_DISTANCE, Constants.WING_LEVEL2_DISTANCE);
        SetLayer(layer);

        // The display wing's row wins and the worn wing's is the fallback. With neither,
        // _assetLoader stays null and StartModelLoading does nothing.
        if ((Design.GetData_WingInfo(displayWingID) ?? Design.GetData_WingInfo(wingID)) is not { } row)
            return;

        _assetLoader = new(row.PrefabName, "Items", async: true, OnModelLoaded);
        // For H_Warrior and a link file "Abc" this asks for "Warrior_Abc"; each "H_" in the joined
        // name is removed.
        _animations.ResetWingAnimationData($"{_targetHeroID}_{row.Link_Data_File}".Replace("H_", ""));
    }

    public List<SpringBone> GetSpringBone { get; } = [];

    private _ID_WingInfo ShownWingID => _displayWingID != 0 ? _displayWingID : _wingID;

    public _ID_WingInfo GetWingID() => _wingID;

    public SceneObject? GetModelGameobject() => _wingGameObject;

    public bool IsSameListGroup(_ID_WingInfo wingID) =>
        Design.GetData_WingInfo(wingID) is { } other && other.ListGroup == Design.GetData_WingInfo(_wingID)?.ListGroup;

    public void StartModelLoading() => _assetLoader?.StartLoading();

    public void SetLayer(string? layer)
    {
        if (string.IsNullOrEmpty(layer))
            return;

        // Kept even without a model, so that OnModelLoaded can apply a layer that was chosen
        // during the load.
        _layer = layer;
        _wingGameObject?.SetLayerOfTree(Math.Max(Layers.Find(layer), Layers.Default));
    }

    public void SetParent(SceneObject? parent)
    {
        // Unlike the layer, a parent given before the model has loaded is not remembered.
        if (parent != null)
            _wingGameObject?.Transform.SetParent(parent.Transform, keepWorldPose: false);
    }

    public void update(float elapsed_time)
    {
        if (_wingGameObject is not null)
            _renderMgr.Update(elapsed_time);
    }

    public void lateUpdate(float elapsed_time) => Unit.StepSpringBones(GetSpringBone, elapsed_time);

    public void ChangeCharAni(string charAniName)
    {
        var clip = _animations.GetWingAniName(charAniName) is { Length: > 0 } mapped
            ? mapped
            : Constants.WING_ANIMATION_DEFAULT;
        // Leaves before the name is recorded when there is no player yet, so the same clip can be
        // asked for again after loading.
        if (clip == _currentAniName || _wingGameObject?.GetComponent<ClipPlayer>() is not { } player)
            return;

        // Recorded even if the cross-fade fails: the old clip is stopped, and repeated requests
        // for this one return early.
        _currentAniName = clip;
        if (!player.CrossFade(clip, Config.AnimationBlendTime))
            player.Stop();
    }

    /// <summary>Follows a promotion of the worn wing.</summary>
    public void UpdateWingInfo(_ID_WingInfo wingID)
    {
        // With a display wing set, ShownWingID does not change here, so the grade still comes from
        // the display wing. Otherwise a promotion from grade 6 to 7 starts the first effect.
        _wingID = wingID;
        if (Design.GetData_WingInfo(ShownWingID) is { } row)
            _showFX(row.Grade);
    }

    public void Destroy(bool with_texture)
    {
        _assetLoader?.Destroy();
        _wingGameObject = null;
        _currentAniName = "";
        GetSpringBone.Clear();
        _animations.Clear();
    }

    public void SetEnableRenderer(bool bEnable, bool immediately)
    {
        // A call before loading is dropped; ShowOnOwner reads the owner's visibility once the
        // model is there.
        if (_wingGameObject is null)
            return;

        _renderMgr.SetVisible(bEnable);
        _renderMgr.ShowMesh(bEnable, immediately);
    }

    public void ActiveWing(bool isActive) => _wingGameObject?.SetActive(isActive);

    internal static string _getFXName(_ID_Hero heroID, int grade)
    {
        var heroCode = heroID switch
        {
            _ID_Hero.H_Warrior => "Wr",
            _ID_Hero.H_Assassin => "As",
            _ID_Hero.H_Mage => "Mg",
            _ID_Hero.H_Gunslinger => "Gu",
            _ => null,
        };
        // A warrior's wing gets no effect at grade 6, "FX_Item_Wing_Bone_Wr" at 7 and
        // "FX_Item_Wing_Bone_Wr08" at 8. The suffix belongs to grade 8 alone.
        return heroCode is null || grade < HighGrade
            ? ""
            : $"FX_Item_Wing_Bone_{heroCode}{(grade == MaxLevelGrade ? "08" : "")}";
    }

    private void OnModelLoaded()
    {
        if (_assetLoader?.getAsset() is not { } model)
        {
            Logger.error("날개가 생성이 완료됬는데 날개오브젝트가 널이다.");
            return;
        }

        _wingGameObject = model;
        model.Transform.ResetLocalPose();
        // Without design data the model stays unscaled, and neither the callback nor the hero
        // hears of it.
        if (!ZParam.IsLoaded)
        {
            Logger.error("날개가 생성이 완료됬는데 Design = null 이다.");
            return;
        }

        ApplyDesign(model);
        model.GetComponentsInChildren(GetSpringBone);
        foreach (var bone in GetSpringBone)
        {
            bone.InitTransforms();
            bone.SetupParticles();
        }

        _loadCompleteExternCallback?.Invoke();
        SetLayer(_layer);
        ShowOnOwner(model);
    }

    private void ApplyDesign(SceneObject model)
    {
        // Starts from one, since the class scale below is multiplied in.
        model.Transform.LocalScale = Vector3.One;
        if (Design.GetData_WingInfo(ShownWingID) is not { } row)
        {
            Logger.error("The design data has no wing {0}.", ShownWingID);
            return;
        }

        _showFX(row.Grade);
        // The switch binds tighter than the multiplication, so DIVIDE_VALUE is applied to the
        // scale picked for the class, or to DIVIDE_VALUE_INT for a class not listed.
        model.Transform.LocalScale *=
            Constants.DIVIDE_VALUE
            * _targetHeroID switch
            {
                _ID_Hero.H_Warrior => row.WarriorScale,
                _ID_Hero.H_Assassin => row.AssassinScale,
                _ID_Hero.H_Mage => row.MageScale,
                _ID_Hero.H_Gunslinger => row.GunSlingerScale,
                _ => Constants.DIVIDE_VALUE_INT,
            };
    }

    private void ShowOnOwner(SceneObject model)
    {
        var owner = _owner.InWorld();
        _renderMgr.InitManager();
        _renderMgr.InitMeshData(model, model.Transform, true, UnitRef.Null);
        // Comes after the mesh data is set up, as it works through the same render manager. A wing
        // whose owner is not in the world is shown.
        SetEnableRenderer(owner?.IsShow() ?? true, immediately: true);

        // Preview units have negative indices and are always drawn in full.
        if (owner?.UnitIdx >= 0)
            _renderMgr.EnableDistanceLod(true);
        (owner as Hero)?.AttachWing(this);
    }

    // The first effect stays for the wing's life.
    private void _showFX(int grade)
    {
        if (_wingGameObject is null || _fxName.Length > 0)
            return;

        // A grade too low for an effect leaves the name empty, so a later promotion can try again.
        _fxName = _getFXName(_targetHeroID, grade);
        if (_fxName.Length > 0)
            FXHelper.startFX(_fxName, _wingGameObject, Vector3.Zero, eFxLodLevel.High, force: true);
    }
}
