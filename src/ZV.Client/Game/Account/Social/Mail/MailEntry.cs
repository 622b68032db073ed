using Shared;

namespace ZV;

/// <summary>What the mailbox knows of any mail, whoever it is addressed to.</summary>
public abstract class MailEntry
{
    private const string DefaultActionName = "우편 수령";

    protected MailEntry(long mailIdx, MailType type, int postInfoID, int remainTime)
    {
        MailIdx = mailIdx;
        Type = type;

        var post = Design.GetData_PostInfo(postInfoID);
        var action = post is null ? null : Design.GetData_XRL_Action_ID_Post(post.XRL_Action_ID);
        NoTimeLimit = post is not null && remainTime == 0;
        Action_ID = action?.ActionCode ?? (int)XRL_ACTION_MAIL_RECEIVE;
        Action_Name_ForDebug = action?.ActionName ?? DefaultActionName;
    }

    public long MailIdx { get; }
    public MailType Type { get; }
    public bool NoTimeLimit { get; }

    /// <summary>The analytics action reported when the mail's contents are taken.</summary>
    public int Action_ID { get; }
    public string Action_Name_ForDebug { get; }
    public MailRemoveReason RemoveReason { get; set; }
    public bool IsRemove => RemoveReason != MailRemoveReason.None;

    public abstract List<CostSet> Rewards { get; }
    public abstract int RemainTime { get; set; }
}
