/*
 * Ties the parts of a unit together: identity, state machine, the per-frame steps and the removal
 * from the world. update runs the logic, animation, buffs and skills, lateUpdate bends the
 * finished pose, and fixedUpdate checks the target and advances the stance timer. disappear ends
 * it all once, in an order that lets buffs, skills and managers still find the unit whole.
 * stopUpdate halts the three steps but not the removal.
 */
namespace ZV;

/// <summary>
/// Anything that stands and acts in the world. Only the managers hold one; everyone else keeps a <see cref="UnitRef"/>.
/// </summary>
public partial class Unit
{
    private const string FairyName = "Fairy";

    /// <summary>
    /// Shared by all units and only counted up, so each unit that asks draws the next number.
    /// </summary>
    private static int _unit_tag_idx_counter = int.MinValue;

    protected readonly UnitStateHolder _state_holder;
    protected UnitDescription _description = new();
    protected bool _disappeared;
    protected bool _stop_update;
    protected bool _andromeda_flag;

    private readonly UnitType _unitType;
    private readonly int _handle;
    private FactionGroupType _faction;
    private ItemFXType _currentItemFxType;
    private Network.Synchronizer.Object? _synchronizer;
    private AI.EncircleFormation? _encircle_formation;

    public Unit(int handle, UnitType type)
    {
        _handle = handle;
        _unitType = type;
        // Set before the two UnitRefs below are built from this unit, since references share this
        // link.
        Link = new WeakReference(this);
        _state_holder = new UnitStateHolder(new UnitRef(this));
        _buff_manager = new Buff.Manager(new UnitRef(this));
    }

    public string Name { get; set; } = "";
    public int UnitIdx { get; set; }
    public int UnitTagIdx { get; private set; } = Constants.INVALID_UNIT_TAG_IDX;
    public int ZParamID { get; set; }
    public string ZParamStringID { get; set; } = "";

    /// <summary>The unit survives <see cref="UnitManager.disappearAll"/>.</summary>
    public bool ExplicitDisappear { get; set; }

    /// <summary>The weak link that every reference to this unit shares.</summary>
    internal WeakReference Link { get; }

    /// <summary>Takes no part in fights between players.</summary>
    public bool IsAtPeace => _faction is FactionGroupType.FGT_Non_PvP_1 or FactionGroupType.FGT_Non_PvP_2;

    public UnitType getType() => _unitType;

    public int getHandle() => _handle;

    public UnitDescription getDescription() => _description;

    public string getModelFileName() => _description.ModelFileName;

    public float getRadius() => _description.Radius;

    public FactionGroupType getFaction() => _faction;

    public void setFaction(FactionGroupType faction) => _faction = faction;

    public ItemFXType GetItemFxType() => _currentItemFxType;

    public void SetItemFxType(ItemFXType type) => _currentItemFxType = type;

    public bool isDisappeared() => _disappeared;

    public bool isFakeDisappeared() => false;

    /// <summary>The model is parked out of sight while its equipment loads.</summary>
    public bool IsInAndromeda() => _andromeda_flag;

    public int GetUnitTagIdx() => UnitTagIdx;

    /// <summary>
    /// The index is drawn on the first call and kept, so later calls return the same one.
    /// </summary>
    public int GenerateUnitTagIDX()
    {
        if (UnitTagIdx == Constants.INVALID_UNIT_TAG_IDX)
            UnitTagIdx = _unit_tag_idx_counter++;
        return UnitTagIdx;
    }

    public Network.Synchronizer.Object? getSynchronizer() => _synchronizer;

    /// <summary>
    /// Null if there is no synchronizer or it is of another type.
    /// </summary>
    public T? getSynchronizer<T>()
        where T : class => _synchronizer as T;

    public void setSynchronizer(Network.Synchronizer.Object? synchronizer) => _synchronizer = synchronizer;

    public AI.EncircleFormation? getEncircleFormation() => _encircle_formation;

    public void attachEncircleFormation() => _encircle_formation = new AI.EncircleFormation(new UnitRef(this));

    public UnitState getCurrentState() => _state_holder.getCurrent();

    public T? getCurrentState<T>()
        where T : UnitState => getCurrentState() as T;

    public UnitState.Type getStateType() => getCurrentState().ThisType;

    public virtual void setState(UnitState.Type state, bool force = false, UnitStateData? state_data = null)
    {
        // Asking for the current state again does nothing, and its state_data is dropped as well.
        // Pass force to enter the same state anew.
        if (force || state != getStateType())
            _state_holder.changeState(state, state_data);
    }

    public void initUnitState()
    {
        setState(UnitState.Type.Idle);
        // Copies the maximum as it is now, so the stats must be calculated before this call.
        resetHP();
    }

    /// <summary>Makes this unit a stand-in that casts with its owner's place, stats, buffs and skill list.</summary>
    public void appear_fairy_dummy(int unit_idx, UnitRef ownerHero)
    {
        var owner = ownerHero.get();
        UnitIdx = unit_idx;
        Name = FairyName;
        _root_transform = owner._root_transform;
        _stat = owner._stat;
        _faction = owner._faction;
        _buff_manager = owner._buff_manager;
        _skill_list = owner._skill_list;
    }

    /// <summary>
    /// Asset loaders are still checked while the flag is set, so loading can go on for a halted
    /// unit.
    /// </summary>
    public virtual void stopUpdate(bool flag) => _stop_update = flag;

    public virtual void update(float elapsed_time)
    {
        // Read once, so the animator step below goes by the load state at the start of the update.
        var loaded = isLoadCompleted();
        if (loaded)
            _checkAssetLoaders();
        if (_stop_update)
            return;

        _synchronizer?.update(elapsed_time);
        _state_holder.update(elapsed_time);
        if (_rotate)
            _updateRotate(elapsed_time);
        // Asked after the state holder has run, so a switch into or out of Flying made there
        // counts in this same update.
        if (getStateType() != UnitState.Type.Flying)
            UpdateMovement(elapsed_time);
        if (loaded)
            _animatorAgent.Update(elapsed_time);
        _buff_manager.update(elapsed_time);
        UpdateSkills(elapsed_time);
        _timeline?.update();
        _costume_timeline?.update();
        _meshRender.Update(elapsed_time);
        UpdateDeathSlide();
    }

    public virtual void lateUpdate(float elapsed_time)
    {
        if (_stop_update)
            return;

        LateUpdateSkills(elapsed_time);
        LateUpdateMovement(elapsed_time);
        // Skills and movement above do not wait for the model; the bone steps below need it.
        if (!isLoadCompleted())
            return;

        // The effector goes first, so that hair and cloth follow the pose it has bent.
        _bone_effector?.lateUpdate(elapsed_time);
        StepSpringBones(_all_spring_bones, elapsed_time);
    }

    public virtual void fixedUpdate(float elapsed_time)
    {
        if (_stop_update)
            return;

        // A target that died or is gone is dropped; only a living one is worth the distance check.
        if (_main_target_unit.Living() is null)
            setMainTargetUnit(null);
        else
            Logic.Targeting.CheckTargetNullByDistance(this, _main_target_unit);
        _updateBattleStanceTimer(elapsed_time);
    }

    /// <param name="with_texture">The unit's textures may be unloaded too.</param>
    public virtual void disappear(bool with_texture)
    {
        // Makes a second call harmless, so listeners hear of the unit's end once.
        if (_disappeared)
            return;

        // Buffs and skills end while the body still exists and _disappeared is still false, so
        // their closing steps can act on the unit.
        finishAllBuff();
        AbandonSkills();
        AnnounceDisappearance();
        _disappeared = true;

        _move_agent?.clear();
        _move_agent = null;
        DropPendingExtraObjects();
        // There is no root if no model was set up, and then nothing to tear down.
        if (_root != null)
            DestroyBody(_root, with_texture);
        _root = null;
        _meshRender.Disable();
    }

    private void AnnounceDisappearance()
    {
        // Outside a world there is no game mode, tag or target manager to tell.
        if (Here is not { } world)
            return;

        var self = new UnitRef(this);
        world.getGameMode()?.unitDisappear(self);
        UnitWorld.Tags?.DeleteUnitTag(UnitTagIdx);
        world.TargetUnitManager?.CheckDisappearUnit(self);
    }

    /// <summary>
    /// Inactive children are searched too, so effects and sounds that are switched off at this
    /// moment are also told before the asset is unloaded.
    /// </summary>
    private void DestroyBody(SceneObject root, bool with_texture)
    {
        // Effects and sounds detach themselves and play to their end.
        foreach (var effect in root.GetComponentsInChildren<FXHelper>(includeInactive: true))
            effect.destroyedParent();
        foreach (var sound in root.GetComponentsInChildren<SoundHelper>(includeInactive: true))
            sound.destroyedParent();
        _meshRender.DestroyMaterials();
        _unloadAsset(with_texture);
    }
}
