namespace ZV;

/// <summary>Where on a hero an item or a costume shows.</summary>
public enum DisplayEquipType
{
    None,
    Head,
    Face,
    Neck,
    Chest,
    Boots,
    Gloves,
    Weapon,
    Accessory,
}
