/*
 * Accepts a drop request made of a unit index, counts, placement values, an item list and a
 * callback declared non-null.
 */
namespace ZV;

public class DropObjectManager
{
    public void GenerateDropObject(
        int actor_unitIdx,
        int totalCount,
        int goldRepeatCount,
        Vector3 center,
        float offsetXZ,
        float height,
        List<Shared.DropItemData> drop_item_data_list,
        Action oneDropObj_FinishCallback
    ) => NotBuilt.Call();
}
