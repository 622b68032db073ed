/*
 * Reduces the several shapes of guild record to one private Line, then draws that Line into
 * whichever nodes the layout has. The player's own row takes only rank and value from the record;
 * name, level, emblem and realm are read from MyGuild at the time of drawing. When no shape fits,
 * only the place is redrawn, as rank 0.
 */
using static ZV.UI.GuildLook;

namespace ZV.UI;

/// <summary>A row of the guild rankings. A layout may leave out any of its nodes.</summary>
public sealed class GuildContentsItem : RecordCell<GuildContentsCellData>
{
    private Sprite? _rankIcon = null;
    private Label? _rankNum = null;
    private Picture? imgGuildEmblemSymbol = null;
    private Picture? imgGuildEmblemBack = null;
    private Label? lblGuildName = null;
    private Label? lblGuildLevel = null;
    private Label? lblContentsValue = null;
    private Picture? _allianceMark = null;

    protected override void Draw(GuildContentsCellData record)
    {
        // Cases are tried from the top, so a record marked IsMyGuild never reaches the three
        // shapes below it. The own pair holds the rank in First and the value in Second: 7 and
        // 1200 become rank 7 with value 1200.
        Line? line = record switch
        {
            { IsMyGuild: true, myGuildValue: { } own } => new(
                own.First,
                own.Second,
                MyGuild.GuildName,
                MyGuild.GuildLevel,
                MyGuild.EmblemSymbol,
                MyGuild.EmblemBackground,
                (AllianceType)MyGuild.MasterAllianceType
            ),
            { IsMyGuild: true } => null,
            { guildRankData: { } g } => new(
                g.Rank,
                g.Point,
                g.GuildName,
                g.GuildLevel,
                g.EmblemSymbol,
                g.EmblemBackground,
                (AllianceType)g.MasterAllianceType
            ),
            { guildCpRankData: { } g } => new(
                g.Rank,
                g.GuildBattlePower,
                g.GuildName,
                g.GuildLevel,
                g.EmblemSymbol,
                g.EmblemBackground,
                (AllianceType)g.MasterAllianceType
            ),
            { guildWarPointRankData: { } g } => new(
                g.Rank,
                g.GuildTotalWarPoint,
                g.GuildName,
                g.GuildLevel,
                g.EmblemSymbol,
                g.EmblemBackground,
                (AllianceType)g.MasterAllianceType
            ),
            _ => null,
        };
        if (line is not null)
            Draw(line);
        // The place needs both the icon and the number, so a layout with just one of them shows
        // neither anew.
        if (_rankIcon is not null && _rankNum is not null)
            _rankIcon.ShowPlace(_rankNum, line?.Rank ?? 0);
    }

    private void Draw(Line line)
    {
        imgGuildEmblemSymbol?.ShowOrHide(EmblemImage(line.Symbol));
        imgGuildEmblemBack?.ShowOrHide(EmblemImage(line.Back));
        _allianceMark?.ShowCrest(line.Realm, Realms.Crest.Ranking);
        // With a null-conditional assignment, the right side is not evaluated either when the node
        // is missing.
        lblGuildLevel?.Text = Formats.GroupedOrNone(line.Level);
        lblGuildName?.Text = string.IsNullOrEmpty(line.Name) ? Formats.None : line.Name;
        lblContentsValue?.Text = Formats.GroupedOrNone(line.Value);
    }

    private sealed record Line(int Rank, int Value, string Name, int Level, int Symbol, int Back, AllianceType Realm);
}
