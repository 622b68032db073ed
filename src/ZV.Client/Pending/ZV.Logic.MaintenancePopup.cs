namespace ZV.Logic;

public static class MaintenancePopup
{
    public static void gotoTitle() => NotBuilt.Call();
}
