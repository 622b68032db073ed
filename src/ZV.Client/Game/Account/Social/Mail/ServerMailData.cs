/*
 * Hands the shared record's index, post and time to MailEntry as Server mail, and keeps the record
 * so that the mailbox's countdown writes into it.
 */
using Shared;

namespace ZV;

/// <summary>A mail to everyone on the server.</summary>
public sealed class ServerMailData(Shared.ServerMailData serverData)
    : MailEntry(serverData.MailIdx, MailType.Server, serverData.PostInfoZParamID, serverData.RemainTime)
{
    public Shared.ServerMailData Data { get; } = serverData;

    public override List<CostSet> Rewards => Data.Rewards;

    public override int RemainTime
    {
        get => Data.RemainTime;
        set => Data.RemainTime = value;
    }
}
