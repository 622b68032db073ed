namespace ZV;

public class BMPopupManager : Singleton<BMPopupManager>
{
    public void CheckBMPopup(ZParamData_Ziv.BMActiveType activeType, object[] args) => NotBuilt.Call();
}
