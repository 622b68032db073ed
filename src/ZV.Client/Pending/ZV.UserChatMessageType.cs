/*
 * Separates plain chat messages, the default 0, from item links.
 */
namespace ZV;

public enum UserChatMessageType
{
    Noraml,
    ItemLink,
}
