/*
 * Lists equipment display slots; None takes 0, so the real slots start with Head at 1.
 */
namespace ZV;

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
