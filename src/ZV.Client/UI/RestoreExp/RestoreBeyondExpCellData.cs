namespace ZV.UI;

/// <summary>One loss of beyond experience, and when the chance to restore it ends.</summary>
public sealed class RestoreBeyondExpCellData(Shared.RestoreBeyondExpData loss) : IReuseCellData
{
    public Shared.RestoreBeyondExpData Loss { get; } = loss;
    public DateTime EndTime { get; } = Time.UtcNow.AddSeconds(loss.restoreRemainTime);
}
