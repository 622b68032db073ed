namespace ZV;

/// <summary>One piece for a hero to wear or hold.</summary>
public sealed class EquipElementInfo()
{
    public DisplayEquipType equipType;

    /// <summary>For a weapon, the one in the right hand.</summary>
    public string prefabName = "";

    /// <summary>The weapon in the left hand.</summary>
    public string prefabNameEX = "";

    /// <summary>The second weapon of the left hand.</summary>
    public string prefabNameEX2 = "";

    /// <summary>The item's or costume's id; for a default piece, the hero class.</summary>
    public int elementID;
    public bool isDefaultItem;
    public bool ViewHeadItem = true;
    public int BreakCount;
    public bool isCostume;

    public EquipElementInfo(Data_Item item)
        : this()
    {
        equipType = ItemHelper.GetDisplayEquipType(item);
        (prefabName, prefabNameEX, prefabNameEX2) = (item.PrefabName, item.PrefabNameEX, item.PrefabNameEX2);
        elementID = item.ID;
    }

    public EquipElementInfo(Data_CostumeInfo costume)
        : this()
    {
        equipType = (CostumeType)costume.Type switch
        {
            CostumeType.CT_Body => DisplayEquipType.Chest,
            CostumeType.CT_Weapon => DisplayEquipType.Weapon,
            _ => DisplayEquipType.None,
        };
        (prefabName, prefabNameEX) = (costume.PrefabName, costume.PrefabNameEX);
        elementID = costume.ID;
        isCostume = true;
    }
}
