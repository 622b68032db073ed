namespace ZV;

// The rank within a grade that the smithy raises.
public sealed partial class Item
{
    public EquipmentSubGrade Rank => (EquipmentSubGrade)SubGrade;

    public bool IsPlusItem => Rank is >= ESG_Plus and <= ESG_Celestial_Plus;

    /// <summary>Crafted with immortal dragon blood.</summary>
    public bool HasImmortalBlood => Rank is ESG_Trans_Unique or ESG_Celestial_Unique;

    /// <summary>Its grade is such, too, so that the blood has a name and a power of its own.</summary>
    public bool IsImmortal => HasImmortalBlood && Data.Grade >= ItemHelper.ImmortalGrade;

    public bool IsDragonBlood =>
        MiddleCategory
            is IC_Middle_UniqueMaterial
                or (>= IC_Middle_Unique_Immortal_Wea and <= IC_Middle_Unique_Immortal_Acc);
}
