namespace ZV;

/// <summary>The channels of the chat.</summary>
public enum ChatMsgType
{
    NONE,
    MEGAPHONE,
    ALLIANCE,
    FIELD,
    WHISPER,
    PARTY,
    GUILD,
    SYSTEM,
    NOTICE,
    ALL,
    Max,
}
