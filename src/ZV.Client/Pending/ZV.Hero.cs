namespace ZV;

public class Hero(int handle) : Unit(handle, UnitType.Hero)
{
    public LandType _standingLandType;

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
    public HelmetViewOptionInfo HelmetViewInfo { get; } = new();
    public SecondClassDressViewOptionInfo SecondDressViewInfo { get; } = new();

    public UnitState.RideMode GetRideMode() => NotBuilt.Value<UnitState.RideMode?>() ?? UnitState.RideMode.Off;

    public RideObject? GetRideObject() => NotBuilt.Value<RideObject?>();

    public Data_Hero getHeroData() => NotBuilt.Value<Data_Hero>();

    public void setHeroData(Data_Hero data) => NotBuilt.Call();

    public void setExp(int exp) => NotBuilt.Call();

    public void setBeyondExp(long exp) => NotBuilt.Call();

    public void SetOriginalLevel(short level) => NotBuilt.Call();

    public void SetVisibleWeapon(bool isShow) => NotBuilt.Call();

    public void changeElement(ElementType element_type, int elementID, string name, bool async, object? listner) =>
        NotBuilt.Call();

    public sealed class HelmetViewOptionInfo
    {
        public bool IsView;
        public _ID_Item ZParamID;
    }

    public sealed class SecondClassDressViewOptionInfo
    {
        public bool IsView;
        public List<Shared.ItemData> EquippedItems = [];
        public _ID_CostumeInfo normalCostumeZParamID;
    }

    public sealed class ReserveAttachRideInfo
    {
        public Data_RideInfo zparmaData = null!;
        public bool isPlayFX;
    }

    public void AttachRide2(RideObject rideObj) => NotBuilt.Call();

    public void AttachFlying(RideObject rideobj) => NotBuilt.Call();

    public void AttachWing(WingObject? v_wingObj) => NotBuilt.Call();
}
