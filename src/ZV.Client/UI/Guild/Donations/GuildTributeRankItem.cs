/*
 * Draws one giver as a name and a tribute total, which Formats.Grouped turns into text; RecordCell
 * supplies the record.
 */
namespace ZV.UI;

/// <summary>A row of the tribute's givers.</summary>
public sealed class GuildTributeRankItem : RecordCell<GuildTributeRankCellData>
{
    private Label _guildMemberName = null!;
    private Label _guildTributePoint = null!;

    protected override void Draw(GuildTributeRankCellData giver) =>
        (_guildMemberName.Text, _guildTributePoint.Text) = (
            giver.GuildMemberName,
            Formats.Grouped(giver.GuildTributePoint)
        );
}
