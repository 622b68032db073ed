/*
 * Holds a single static cancel callback, so the handler is shared and tells requests apart by map
 * type.
 */
namespace ZV.UI;

public class MultiMatchingListItem
{
    public static Action<ZParamData_Ziv.MapType>? CancelButtonCallback { get; set; }
}
