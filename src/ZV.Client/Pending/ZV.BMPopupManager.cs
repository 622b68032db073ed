namespace ZV;

public class BMPopupManager : Singleton<BMPopupManager>
{
    public void CheckBMPopup(ZParamData_Ziv.BMActiveType activeType, object[] args) => NotBuilt.Call();

    public void Update() => NotBuilt.Call();

    public void InitBMPopupData(Action? callback) => NotBuilt.Call();

    public void CheckReserveBMPopup() => NotBuilt.Call();

    public ReserveBMPopupInfo? CheckReserveBMPopupInfo { get; set; }
}
