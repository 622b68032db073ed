/*
 * Answers cooldown queries by an item's zparam id and accepts a time step; no timer is kept in
 * this class.
 */
namespace ZV;

public class CooltimeManager : Singleton<CooltimeManager>
{
    public void update(float elapsed_time) => NotBuilt.Call();

    public void ClearAllCooltime() => NotBuilt.Call();

    public bool HasCoolTime(int item_zparam_id) => NotBuilt.Value<bool>();

    public float GetCoolTime(int item_zparam_id) => NotBuilt.Value<float>();
}
