/*
 * Keeps the state of one hero and drives the objects attached to it: costumes, model elements,
 * weapons, wings, mount, fairy and sub AI. Identity is copied from the UnitDescription in appear,
 * then update and lateUpdate pass each frame to the base class and on to the attached parts. The
 * order of calls inside these overrides matters, because attached parts are stepped after the base
 * update and taken off before the base class tears the unit down.
 */
namespace ZV;

/// <summary>
/// A player character: the player's own, another player's, a sub hero, or one on show in the lobby or a viewer.
/// </summary>
public sealed partial class Hero : Unit
{
    private readonly Dictionary<CostumeType, Shared.CostumeData> _dicEquippedCostume = [];
    /// <summary>
    /// Starts out null in spite of its type, so setHeroData has to run before anything reads
    /// getHeroData.
    /// </summary>
    private Data_Hero _hero_data = null!;
    private AllianceType _allianceType;
    private LandType _standingLandType;
    private AreaType _standingAreaType;
    private HeldFX _allianceFX;
    /// <summary>
    /// Held as the general type so that update can tick whichever AI is set.
    /// </summary>
    private Auto.Object? _subAI;

    public Hero(int handle)
        : base(handle, UnitType.Hero) => _meshRender = new HeroRender();

    /// <summary>The hero's id in the server's database.</summary>
    public long HeroIdx { get; set; }
    public _ID_Hero HeroID { get; set; }

    /// <summary>Built for a viewer and drawn into a texture: no part of the world.</summary>
    public bool IsRTTHero { get; set; }
    public bool SubHero { get; set; }
    public long GuildIDX { get; set; }
    public int SecondClassID { get; set; }
    public bool RequestingRevive { get; set; }
    public Logic.ReviveInfo? ReviveInfo { get; set; }
    public ReviveQuestionInfo? questionInfo_Revive { get; set; }

    /// <summary>The quest to take up again after an infiltration.</summary>
    public SimpleQuestInfo? InfiltrationReturnInfo { get; set; }
    public List<Shared.OptionSkillData> OptionSkillDatas_For_Sub { get; set; } = [];

    public Data_Hero getHeroData() => _hero_data;

    public void setHeroData(Data_Hero data) => _hero_data = data;

    public AllianceType GetAllianceType() => _allianceType;

    public void SetAllianceType(AllianceType type) => _allianceType = type;

    public LandType GetStandingLandType() => _standingLandType;

    public void SetStandingLandType(LandType type) => _standingLandType = type;

    public AreaType GetStandingAreaType() => _standingAreaType;

    public void SetStandingAreaType(AreaType type) => _standingAreaType = type;

    public void SetSubAI(Auto.Object? subAI) => _subAI = subAI;

    /// <summary>
    /// Gives null both when no AI is set and when the one set is not an Auto.SubHero;
    /// GetSubHeroController passes that null on.
    /// </summary>
    public Auto.SubHero? GetSubAI() => _subAI as Auto.SubHero;

    public HeroController? GetSubHeroController() => GetSubAI()?.GetController();

    public void BeGrabbed() => getCurrentState().message(UnitState.Message.Grabbed);

    public FXHelper? GetAllianceFX() => _allianceFX.Playing;

    public void SetAllianceFX(FXHelper? effect) => _allianceFX = new(effect);

    public void DestroyAllianceFX() => _allianceFX.Destroy();

    public bool IsEquippedCostume(CostumeType type) => _dicEquippedCostume.ContainsKey(type);

    /// <summary>
    /// The indexer replaces a costume already worn under the same type, where Add would throw.
    /// </summary>
    public void AddEquippedCostume(CostumeType type, Shared.CostumeData data) => _dicEquippedCostume[type] = data;

    public void RemoveEquippedCostume(CostumeType type) => _dicEquippedCostume.Remove(type);

    public Shared.CostumeData? GetEquippedCostumeData(CostumeType type) => _dicEquippedCostume.GetValueOrDefault(type);

    public override bool IsForceHidden() => HasUnitVisibleKey(UnitVisibleKey.UnitTopRoot);

    /// <summary>
    /// The name and ids are set before the base call, so whatever runs inside it, including a
    /// callback that comes at once, can read them.
    /// </summary>
    public override void appear(UnitDescription desc, bool async, ModelLoadCompleteCallback? callback)
    {
        Name = desc.Name;
        HeroIdx = desc.DBUniqueIdx;
        HeroID = (_ID_Hero)desc.ZParamID;
        base.appear(desc, async, callback);
    }

    public override void update(float elapsed_time)
    {
        base.update(elapsed_time);
        if (_andromeda_flag && IsDressed)
            Release();

        // Tested after the possible Release above, so elements and weapons are stepped only if
        // there is still a model at this point.
        if (_model != null)
        {
            StepElements(_model);
            StepWeapons(_model);
        }

        _wingObj?.update(elapsed_time);
        _objRide?.update(elapsed_time);
        _objFairy?.update(elapsed_time);
        _dragon_ride_object?.update(elapsed_time);
        _subAI?.update(elapsed_time);
    }

    public override void lateUpdate(float elapsed_time)
    {
        _customizing?.LateUpdate();
        base.lateUpdate(elapsed_time);
        if (IsShow())
            StartChangesMadeWhileHidden();

        // A one-shot request: the reset runs after the base lateUpdate, and clearing the flag
        // keeps it from running again next frame.
        if (_spring_bone_reset_flag)
        {
            resetSpringBones();
            _spring_bone_reset_flag = false;
        }

        _wingObj?.lateUpdate(elapsed_time);
    }

    /// <summary>
    /// Wings, fairy, weapons and effects come off while the unit still stands, then the base class
    /// removes the unit, and the element and weapon loaders are destroyed last. Nulling _wingObj
    /// and _customizing makes later update calls skip them.
    /// </summary>
    public override void disappear(bool with_texture)
    {
        _wingObj?.Destroy(with_texture);
        _wingObj = null;
        UnEquipFairy(isPlayFx: false);
        foreach (
            var hand in (ReadOnlySpan<WeaponHandType>)
                [WeaponHandType.Left, WeaponHandType.Right, WeaponHandType.Left_Sub, WeaponHandType.Right_Sub]
        )
            TakeOffWeapon(hand);
        DetachWeaponEnchantFX();
        DestroyAllianceFX();

        base.disappear(with_texture);

        foreach (var loader in _element_loaders.Values.Concat(_weapon_loaders.Values))
            loader.Destroy();
        _customizing = null;
    }
}
