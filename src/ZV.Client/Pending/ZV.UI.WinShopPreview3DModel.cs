/*
 * Previews a ride, wing, costume or fairy by id; the method chosen gives the id its kind.
 */
namespace ZV.UI;

public class WinShopPreview3DModel : WindowBase
{
    public void InitRide(int id) => NotBuilt.Call();

    public void InitWing(int id) => NotBuilt.Call();

    public void InitCostume(int id) => NotBuilt.Call();

    public void InitFairy(int id) => NotBuilt.Call();
}
