using ZV.UI;

namespace ZV;

/// <summary>The client's fixed values, and through its bases those shared with the server.</summary>
public partial class Constants : SharedConstants
{
    public const int INVALID_ITEM_IDX = 0;

    // The design data stores fractions as whole ten-thousandths, thousandths or hundredths.
    public const float DIVIDE_VALUE = 0.0001f;
    public const float DIVIDE_VALUE_INT = 10000;
    public const float DIVIDE_VALUE_THOUSAND = 0.001f;
    public const float DIVIDE_VALUE_HUNDRED = 0.01f;
    public const float DIVIDE_VALUE_HUNDRED_INT = 100;

    public const float FLIGHT_UNIT_TAG_OFFSET = 2;

    public static readonly QuickslotID[] AUTOPLAY_PRIMARY_QUICKSLOT_ID_LIST =
    [
        QuickslotID._1,
        QuickslotID._2,
        QuickslotID._3,
        QuickslotID._4,
        QuickslotID._0,
    ];

    public static Vector3 MODEL_FORWARD => Vector3.UnitZ;
}
