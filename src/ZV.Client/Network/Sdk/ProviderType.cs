namespace ZV.Sdk;

/// <summary>Who vouches for a publisher account. The names are sent to the login service.</summary>
public enum ProviderType
{
    GUEST,
    ZALT,
    FACEBOOK,
    GOOGLE,
    QQ,
    WEIBO,
    VK,
    WECHAT,
    APPLE,
    SIGNIN_APPLE,
    LINE,
    TWITTER,
    WEVERSE,
    HUAWEI = 15,
    CUSTOM = 98,
    AUTO = 99,
}
