using Shared;
using static ZV.UI.GuildLook;

namespace ZV.UI;

/// <summary>A member's office, contributions and last visit.</summary>
public sealed class WigGuildMemberListItem : GuildHeroCell
{
    private const int DonationsPerWeek = 35;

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

    public override void UpdateData(IReuseCellData cellData)
    {
        if (cellData is not GuildMemberListItemData { GuildMemberData: var member })
            return;
        ShowHero(member, BadgeType.GuildList);
        lblHeroGrade.Text = TextOf(_grades[WigGuildMember.GradeOf(member)]);
        lblGuildWarPoint.Text = Formats.Grouped(member.WarPoint);
        lblWeekDonation.Text = OutOf(member.DonationWeekly, DonationsPerWeek);
        lblGuildDungeonRewardCount.Text = $"{member.GuildDungeonRewardCount}";
        lblConnectionState.Text =
            member.UnixTime == 0
                ? $"[07B800]{TextOf(T_WINDOW_GUILD_CONNECTED)}[-]"
                : $"[f8a07b]{Utility.GetRemainTime(SecondsSince(member.UnixTime))} {TextOf(T_TEXT_FRIEND_TIME_PREVIOUS)}[-]";
    }
}
