/*
 * Represents a hero unit, passing its handle and UnitType.Hero to Unit, and gathers the calls for
 * appearance, equipment, costumes, wings, rides, skills and battle power. The methods pass to
 * NotBuilt without touching the fields and properties here: EquipWing, for instance, does not set
 * _wingObj. Callers therefore manage that state themselves. The nested classes carry view options
 * and a reserved ride between callers.
 */
namespace ZV;

public class Hero(int handle) : Unit(handle, UnitType.Hero)
{
    /// <summary>
    /// Reads as Soil, value 0, until assigned; SetStandingLandType does not write it.
    /// </summary>
    public LandType _standingLandType;

    /// <summary>
    /// Head is 0 here but 1 in DisplayEquipType, and Gloves is 5 here but 6 there, so a cast
    /// between the two enums lands on the wrong slot; convert by name.
    /// </summary>
    public enum ElementType
    {
        Head,
        Face,
        Neck,
        Chest,
        Boots,
        Gloves,
    }

    public _ID_Hero HeroID => NotBuilt.Value<_ID_Hero>();

    public float GetHeroLegHeightRatio() => NotBuilt.Value<float>();

    public long HeroIdx { get; set; }
    public long GuildIDX { get; set; }
    public int SecondClassID { get; set; }
    public ReserveAttachRideInfo? reserveAttachRideInfo { get; set; }
    /// <summary>
    /// Created with the hero and has no setter, so callers change its fields instead of replacing
    /// the object.
    /// </summary>
    public HelmetViewOptionInfo HelmetViewInfo { get; } = new();
    public SecondClassDressViewOptionInfo SecondDressViewInfo { get; } = new();

    /// <summary>
    /// The nullable type argument lets a missing answer be told apart from a real mode; null
    /// becomes Off, so callers get a definite mode.
    /// </summary>
    public UnitState.RideMode GetRideMode() => NotBuilt.Value<UnitState.RideMode?>() ?? UnitState.RideMode.Off;

    public RideObject? GetRideObject() => NotBuilt.Value<RideObject?>();

    public Data_Hero getHeroData() => NotBuilt.Value<Data_Hero>();

    public void setHeroData(Data_Hero data) => NotBuilt.Call();

    public void setExp(int exp) => NotBuilt.Call();

    public void setBeyondExp(long exp) => NotBuilt.Call();

    public void SetOriginalLevel(short level) => NotBuilt.Call();

    public void SetVisibleWeapon(bool isShow) => NotBuilt.Call();

    /// <summary>
    /// An ElementType first argument selects this overload, which takes its listener as a bare
    /// object; the DisplayEquipType one wants an EquipElementLoadListner.
    /// </summary>
    public void changeElement(ElementType element_type, int elementID, string name, bool async, object? listner) =>
        NotBuilt.Call();

    public sealed class HelmetViewOptionInfo
    {
        public bool IsView;
        public _ID_Item ZParamID;
        public bool IsViewCustomizingHair;
    }

    public sealed class SecondClassDressViewOptionInfo
    {
        public bool IsView;
        /// <summary>
        /// Starts as an empty list, so it can be enumerated before anything is added.
        /// </summary>
        public List<Shared.ItemData> EquippedItems = [];
        public _ID_CostumeInfo normalCostumeZParamID;
    }

    public sealed class ReserveAttachRideInfo
    {
        /// <summary>
        /// The null! initialiser only quiets nullable warnings: the field is null until assigned,
        /// so set it before anyone reads it.
        /// </summary>
        public Data_RideInfo zparmaData = null!;
        public bool isPlayFX;
    }

    public void AttachRide2(RideObject rideObj) => NotBuilt.Call();

    public void AttachFlying(RideObject rideobj) => NotBuilt.Call();

    public void AttachWing(WingObject? v_wingObj) => NotBuilt.Call();

    /// <summary>
    /// Right is 0 and therefore the default, while None is 999; a caller that means no hand must
    /// pass None explicitly.
    /// </summary>
    public enum WeaponHandType
    {
        Right,
        Left,
        Right_Sub,
        Left_Sub,
        None = 999,
    }

    public WingObject? _wingObj;

    /// <summary>
    /// Starts true, while the separate isWingView property starts false; writing one does not
    /// update the other.
    /// </summary>
    public bool _isWingView = true;

    public int _dispalyWingID;

    public void ActiveWing(bool isShow) => NotBuilt.Call();

    public void DetachWing() => NotBuilt.Call();

    public void EquipWing(WingObject equipWingObj) => NotBuilt.Call();

    public void AddEquippedCostume(ZParamData_Ziv.CostumeType costumeType, Shared.CostumeData costumeData) =>
        NotBuilt.Call();

    public void RemoveEquippedCostume(ZParamData_Ziv.CostumeType costumeType) => NotBuilt.Call();

    /// <summary>
    /// May return null, so check the result even after IsEquippedCostume, since the two calls are
    /// answered separately.
    /// </summary>
    public Shared.CostumeData? GetEquippedCostumeData(ZParamData_Ziv.CostumeType costumeType) =>
        NotBuilt.Value<Shared.CostumeData?>();

    public bool IsEquippedCostume(ZParamData_Ziv.CostumeType costumeType) => NotBuilt.Value<bool>();

    public void ApplyDNADNADescription(bool is_hair_change) => NotBuilt.Call();

    public void AttachMagicStoneFX(int magicStoneZParamID) => NotBuilt.Call();

    public void AttachWeaponEnchantFX(Data_Item itemData, EquipElementInfo equipElementInfo) => NotBuilt.Call();

    public void DetachWeaponEnchantFX() => NotBuilt.Call();

    public void AttachCostumeWeaponFX(string fxName) => NotBuilt.Call();

    public void changeElement(
        DisplayEquipType equip_type,
        int elementID,
        string name,
        bool async,
        EquipElementLoadListner? listner
    ) => NotBuilt.Call();

    /// <summary>
    /// Has one hand per call, so equipping both hands takes two calls with different WeaponHandType
    /// values.
    /// </summary>
    public void equipWeaponObject(
        WeaponHandType hand_type,
        string name,
        bool async,
        EquipElementLoadListner? listner
    ) => NotBuilt.Call();

    public void ChangeMaterial(MeshRender.eMeshType meshType, Material material) => NotBuilt.Call();

    public bool IsSameMaterial(MeshRender.eMeshType meshType, Material material) => NotBuilt.Value<bool>();

    public void DettachRide() => NotBuilt.Call();

    public void EquipRide(RideObject rideObject) => NotBuilt.Call();

    public void EquipFairy(FairyObject fairyObject) => NotBuilt.Call();

    public void UnEquipFairy(bool isPlayFx) => NotBuilt.Call();

    public void StartSkill(Data_Skill skillData) => NotBuilt.Call();

    public long GetBattlePowerSync() => NotBuilt.Value<long>();

    public void SetEquippedRideInfo(int rideId) => NotBuilt.Call();

    public void SetDisplayRideInfo(int rideId) => NotBuilt.Call();

    public Data_RideInfo? GetEquippedRideInfo() => NotBuilt.Value<Data_RideInfo?>();

    public Data_RideInfo? GetDisplayRideInfo() => NotBuilt.Value<Data_RideInfo?>();

    public bool isWingView { get; set; }

    public bool SubHero { get; set; }

    public bool RequestingRevive { get; set; }

    public SimpleQuestInfo? InfiltrationReturnInfo { get; set; }

    /// <summary>
    /// Makes its own request, as GetEquippedRideInfo does; the two share no cached value.
    /// </summary>
    public Data_RideInfo? EquippedRideInfo => NotBuilt.Value<Data_RideInfo?>();

    public Data_RideInfo? DisplayRideInfo => NotBuilt.Value<Data_RideInfo?>();

    public RideObject? GetFlyingRideObject() => NotBuilt.Value<RideObject?>();

    public void setRenderTicket(RenderTicket ticket) => NotBuilt.Call();

    /// <summary>
    /// Accepts null, and GetStatForBattlePower may return null, so a UnitStat cannot be taken for
    /// granted on either side.
    /// </summary>
    public void InitBattlePowerStat(UnitStat? initStat) => NotBuilt.Call();

    public UnitStat? GetStatForBattlePower() => NotBuilt.Value<UnitStat?>();

    public void SetSubAI(Auto.Object? subAI) => NotBuilt.Call();

    public void SetStandingLandType(LandType landType) => NotBuilt.Call();

    public void SetAllianceType(AllianceType allianceType) => NotBuilt.Call();

    /// <summary>
    /// Takes a CustomizingDNADescription, which is unrelated by inheritance to the DNADescription
    /// that Customizing applies.
    /// </summary>
    public void ReservedDNADescription(CustomizingDNADescription dna_desc, Action? callback) => NotBuilt.Call();
}
