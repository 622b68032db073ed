using Shared;

namespace ZV;

/// <summary>A mail to the hero or to the whole account.</summary>
public sealed class MailData(Shared.MailData data)
    : MailEntry(
        data.MailIdx,
        data.BelongsToAccount ? MailType.Account : MailType.Hero,
        data.PostInfoZParamID,
        data.RemainTime
    )
{
    public Shared.MailData Data { get; } = data;

    public override List<CostSet> Rewards => Data.Rewards;

    public override int RemainTime
    {
        get => Data.RemainTime;
        set => Data.RemainTime = value;
    }
}
