namespace ZV;

// The rank within a grade that the smithy raises.
public sealed partial class Item
{
    public EquipmentSubGrade Rank => (EquipmentSubGrade)SubGrade;

    public bool IsPlusItem => Rank is >= ESG_Plus and <= ESG_Celestial_Plus;

    public bool HasImmortalBlood => Rank is ESG_Trans_Unique or ESG_Celestial_Unique;

    public bool IsDragonBlood =>
        MiddleCategory
            is IC_Middle_UniqueMaterial
                or (>= IC_Middle_Unique_Immortal_Wea and <= IC_Middle_Unique_Immortal_Acc);
}
