namespace ZV.UI;

/// <summary>Which mail a row of the mailbox shows.</summary>
public sealed class MailCellData : IReuseCellData
{
    public long MailIndex;
    public bool isServerMail;
}
