namespace ZV;

/// <summary>What an advert is watched for.</summary>
public enum eAdType
{
    None,
    MailBox,
    Choice_Base,
    Choice_AddChoice,
    ExpRecovery,
    Shop,
}
