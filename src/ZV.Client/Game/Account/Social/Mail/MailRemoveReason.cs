namespace ZV;

/// <summary>Why a mail is about to leave its list.</summary>
public enum MailRemoveReason
{
    None,
    Receive,
    TimeOver,
}
