/*
 * Holds only compile-time constants, whose values are copied into each assembly that uses them.
 * After a change, client and server both have to be rebuilt, or they go on with different limits.
 */
namespace Shared;

/// <summary>The limits and protocol versions that client and server agree on.</summary>
public class ShareConstants
{
    public const int MAX_ITEM_FIXED_STAT = 3;
    public const int MAX_ITEM_EXTRA_OPTION = 6;
    public const int MAX_ITEM_UNIQUE_OPTION = 2;
    public const int MAX_ITEM_TRAN_OPTION = 6;
    public const int MAX_ITEM_SKILL_OPTION = 2;
    public const int MAX_ITEM_SKILL_OPTION_EFFECT = 4;
    public const int MAX_RIDE_ESSENCE = 3;
    public const int FRIEND_POINT_BY_GIFT = 1;
    public const int MAX_PARTY_MEMBER = 4;
    public const int MAX_DELETE_FRIEND_PER_DAILY = 10;
    public const int RECOMMEND_HERO_MAX_COUNT = 30;
    public const int RECOMMEND_PARTY_MAX_COUNT = 30;
    public const int PARTY_COMMENT_MAX_LENGTH = 39;
    public const int MAX_MAIL_VIEW_COUNT = 30;
    public const int MAX_CHAT_LOG_REQUEST = 100;
    public const int MAX_MAIL_REWARD = 5;
    /// <summary>
    /// Both version strings have the form of a Guid, which is also the type that an RmiClient
    /// session sends in its hello, so a new value should keep that form.
    /// </summary>
    public const string GAME_PROTOCOL_VERSION = "7F7ACB64-4E99-45C1-B665-67E9AE60D96F";
    public const string CHAT_PROTOCOL_VERSION = "187D3DB8-6AEF-4710-8C8E-E5E11354FD9B";
    public const int MAX_TEXT = 100;
    public const int MAX_TALISMAN_OPTION = 6;
}
