/*
 * Fills a member's row with office, war points, donations, dungeon rewards and presence. The
 * shared hero part is drawn by ShowHero, and the office comes from WigGuildMember.GradeOf, as in
 * the sort.
 */
namespace ZV.UI;

/// <summary>A member's office, contributions and last visit.</summary>
public sealed class WigGuildMemberListItem : GuildHeroCell<GuildMemberListItemData>
{
    private const int DonationsPerWeek = 35;
    private const string PresentColor = "07B800";
    private const string AwayColor = "F8A07B";

    /// <summary>
    /// Indexed by GradeOf, so the order must stay 0 for a plain member, 1 for an officer and 2 for
    /// the master.
    /// </summary>
    private static readonly _ID_TextTable[] _grades =
    [
        T_WINDOW_GUILD_ELITE,
        T_WINDOW_GUILD_ADJUTANT,
        T_WINDOW_GUILD_MASTER,
    ];

    private Label lblHeroGrade = null!;
    private Label lblWeekDonation = null!;
    private Label lblGuildDungeonRewardCount = null!;
    private Label lblGuildWarPoint = null!;
    private Label lblConnectionState = null!;

    protected override void Draw(GuildMemberListItemData cell)
    {
        var member = cell.GuildMemberData;
        ShowHero(member, BadgeType.GuildList);
        lblHeroGrade.Text = _grades[WigGuildMember.GradeOf(member)].Text();
        lblGuildWarPoint.Text = Formats.Grouped(member.WarPoint);
        // Shows the week's donations against the 35 above, such as 12 out of 35.
        lblWeekDonation.Text = Formats.OutOf(member.DonationWeekly, DonationsPerWeek);
        lblGuildDungeonRewardCount.Text = $"{member.GuildDungeonRewardCount}";
        // A time of 0 stands for a member who is connected now; any other is the last visit, shown
        // as the time passed since then in the other color.
        lblConnectionState.Text =
            member.UnixTime == 0
                ? T_WINDOW_GUILD_CONNECTED.Text().Tinted(PresentColor)
                : $"{Utility.GetRemainTime(Utility.TimeSince(member.UnixTime).TotalSeconds)} {T_TEXT_FRIEND_TIME_PREVIOUS.Text()}".Tinted(
                    AwayColor
                );
    }
}
