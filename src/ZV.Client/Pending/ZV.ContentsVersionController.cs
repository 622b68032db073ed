/*
 * Scopes the ContentsType enum, whose implicit values run from None = 0 to HeadBattle = 6.
 */
namespace ZV;

public class ContentsVersionController
{
    public enum ContentsType
    {
        None,
        MT_DeathMatch,
        GuildWarRegist,
        GuildWarEnter,
        MT_RVROccupy,
        TeamBattle,
        HeadBattle,
    }
}
