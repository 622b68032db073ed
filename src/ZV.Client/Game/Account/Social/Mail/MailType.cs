namespace ZV;

/// <summary>Whom a mail is addressed to.</summary>
public enum MailType
{
    Hero,
    Account,
    Server,
}
