namespace ZV;

public class EquipElementInfo
{
    public DisplayEquipType equipType;
    public string prefabName = "";
    public string prefabNameEX = "";
    public string prefabNameEX2 = "";
    public int elementID;
    public bool isDefaultItem;
}
