using static ZParam3.ZParamData_Ziv;

namespace ZV;

/// <summary>
/// The player's progress in one cumulative-purchase event, which starts over at <see cref="ExpireTime"/> (UTC).
/// </summary>
public sealed class PurchaseGoodsCumulateInfo
{
    public int EventIndex { get; set; }
    public RewardLimitType RewardLimitType { get; set; }
    public DateTime ExpireTime { get; set; }
    public int GetCount { get; set; }
    public int Progress { get; set; }
}
