namespace ZV;

// The small records that a hero keeps.
public sealed partial class Hero
{
    public enum ElementType
    {
        Head,
        Face,
        Neck,
        Chest,
        Boots,
        Gloves,
    }

    public enum WeaponHandType
    {
        Right,
        Left,
        Right_Sub,
        Left_Sub,
        Shield,
        None = 999,
    }

    /// <summary>Whether the helmet shows, and which.</summary>
    public sealed class HelmetViewOptionInfo
    {
        public bool IsView;

        /// <summary>The head piece is a default one, so the customized hair shows.</summary>
        public bool IsViewCustomizingHair;
        public _ID_Item ZParamID;
    }

    /// <summary>Whether the second class's dress shows, and what it covers.</summary>
    public sealed class SecondClassDressViewOptionInfo
    {
        public bool IsView;
        public List<Shared.ItemData> EquippedItems = [];
        public _ID_CostumeInfo normalCostumeZParamID;
    }

    /// <summary>What the last death cost, and what reviving would.</summary>
    public sealed class ReviveQuestionInfo
    {
        public int NormalReviveType;
        public int ReviveCost;
        public int ReviveAutoTime;
        public int BeyondExpProtectCount;
        public Shared.DecreasedBeyondExpType DecreasedBeyondExpType;
        public int LossWarPoint;
    }

    /// <summary>A mount to get on as soon as the hero stands or runs again.</summary>
    public sealed class ReserveAttachRideInfo
    {
        public Data_RideInfo zparmaData = null!;
        public bool isPlayFX;
    }

    /// <summary>A worn head or chest piece, and what it covers.</summary>
    public sealed class ElementVisibleInfo
    {
        public ElementType ElementType;
        public int ElementID;
        public bool HideFace;
        public bool HideNeck;
        public bool IsCostume;
        public bool IsDefalut;
    }

    /// <summary>A change of piece or weapon that cannot start yet.</summary>
    private sealed record AssetLoadReserveInfo(
        string PrefabName,
        bool AsyncLoad,
        int ElementID,
        EquipElementLoadListner? Listner
    );
}
