/*
 * Gathers what the guild's windows share: the player's own guild, texts for levels and joining,
 * the check for bad words and the drawing of emblems. It keeps no state and reads Me and the
 * design tables at each call.
 */
using Shared;

namespace ZV.UI;

/// <summary>What the guild's windows read, write and draw alike.</summary>
internal static class GuildLook
{
    public static GuildData MyGuild => Me.GuildContainer.MyGuildData;

    public static string LevelNeeded(int level) => Formats.Unmet($"{T_COMMON_LEVEL.Text()} {level}");

    /// <summary>Tells the player when a text has words that are not allowed.</summary>
    /// <returns>Whether it has.</returns>
    public static bool RefusesBadWords(string text)
    {
        var found = Utility.CheckBadWords(text, false, out _);
        if (found)
            Prompts.Notice(T_GUILD_INTRODUCE_CONTAIN_BADWORD);
        return found;
    }

    public static string? EmblemImage(int emblemID) => Design.GetData_GuildEmblemInfo(emblemID)?.EmblemImage;

    public static void ShowEmblem(Picture symbol, Picture back, int symbolID, int backID)
    {
        symbol.ShowOrHide(EmblemImage(symbolID));
        back.ShowOrHide(EmblemImage(backID));
        // An id of 0 stands for no emblem, so a hidden picture is expected then. Any other id
        // whose picture stays hidden is logged as missing data.
        if (symbolID != 0 && !symbol.IsShown())
            Logger.error("길드엠블럼을 데이타를 찾을수 없다. emblemSymbol:{0}", symbolID);
        if (backID != 0 && !back.IsShown())
            Logger.error("길드엠블럼을 데이타를 찾을수 없다. emblemBackground:{0}", backID);
    }

    public static _ID_TextTable JoinMethodOf(GuildData guild) =>
        guild.IsAutoAccepted ? T_WINDOW_GUILD_JOIN_PASSIVE : T_WINDOW_GUILD_JOIN_ACTIVE;
}
