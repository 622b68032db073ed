namespace ZV.UI;

/// <summary>
/// The kinds of thing that can be marked as new. Of skills, friends and guilds <see cref="BadgeManager"/> lists what
/// the player has seen; of everything else, what is still new.
/// </summary>
public enum BadgeType
{
    Contents,
    Dungeon_Story,
    Dungeon_Gold,
    Dungeon_Cave,
    Dungeon_Daily,
    NewSkill,
    EnchantSkill,
    PassiveSkill,
    Title,
    Costume,
    Ride,
    Wing,
    Fairy,
    FriendList,
    FriendRequest,
    GuildList,
    GuildRequest,
}
