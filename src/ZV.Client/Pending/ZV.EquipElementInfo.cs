/*
 * Describes one piece of equipment by slot, element id and prefab names, in the form
 * ItemHelper.equipItems accepts.
 */
namespace ZV;

public class EquipElementInfo
{
    public DisplayEquipType equipType;
    public string prefabName = "";
    public string prefabNameEX = "";
    public string prefabNameEX2 = "";
    public int elementID;
    public bool isDefaultItem;

    public bool ViewHeadItem = true;

    public int BreakCount;

    public bool isCostume;

    public EquipElementInfo() { }

    /// <summary>
    /// Field initialisers run before this body, so ViewHeadItem starts true and the prefab names
    /// start empty.
    /// </summary>
    public EquipElementInfo(Data_Item row) => NotBuilt.Call();

    public EquipElementInfo(Data_CostumeInfo row) => NotBuilt.Call();
}
