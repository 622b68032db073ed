/*
 * Lists the guild's members, sorted by power, last visit or office. Init fetches them, sorts the
 * container's own list and then starts the list view, which must come after the sort. A tap on a
 * header changes the column or the direction, sorts again and has the view follow.
 */
using Shared;
using static ZV.UI.GuildLook;

namespace ZV.UI;

/// <summary>The members' tab, which sorts them by one of three columns.</summary>
public sealed class WigGuildMember : GuildPage
{
    private const float ArrowGap = 5;
    private const float ArrowY = 1.2f;
    private const float QuarterTurn = 90;

    private WigGuildMemberListView _wigGuildMemberListView = null!;
    private Label _sort_battlePower = null!;
    private Label _sort_lastPlay = null!;
    private Label _sort_guildGrade = null!;
    private Sprite _sortIcon = null!;
    /// <summary>
    /// The column and direction outlive Leave, so a reopened tab sorts as before. At first, the
    /// highest office comes first.
    /// </summary>
    private SortType _sortType = SortType.GuildGrade;
    private bool _upward;

    /// <summary>
    /// OnCreate hooks a header for each value. A new value would fall into the guild grade's arm in
    /// both KeyOf and HeaderOf until it is named there.
    /// </summary>
    public enum SortType
    {
        BattlePower,
        LastPlay,
        GuildGrade,
    }

    /// <summary>2 for the master, 1 for an officer, else 0.</summary>
    public static int GradeOf(GuildMemberData member) =>
        member.HeroDisplayData.HIDX == MyGuild.MasterHIDX ? 2
        : MyGuild.AdminHIDXs.Contains(member.HeroDisplayData.HIDX) ? 1
        : 0;

    public override void Init() =>
        Logic.Guild.ReqGetMyGuildMemberList(() =>
        {
            this.SetShown(true);
            _sort(_sortType, _upward);
            _wigGuildMemberListView.Init();
        });

    public override void Leave()
    {
        this.SetShown(false);
        _wigGuildMemberListView.Leave();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var type in Enum.GetValues<SortType>())
            HeaderOf(type).SceneObject.OnTap(() => _onTouchSortBtn(type), offset: false);
    }

    /// <summary>
    /// A time of 0 means that the member is online, so it becomes the largest key and ranks as the
    /// most recent visit.
    /// </summary>
    private static long KeyOf(GuildMemberData member, SortType type) =>
        type switch
        {
            SortType.BattlePower => member.BattlePower,
            SortType.LastPlay => member.UnixTime == 0 ? long.MaxValue : member.UnixTime,
            _ => GradeOf(member),
        };

    private Label HeaderOf(SortType type) =>
        type switch
        {
            SortType.BattlePower => _sort_battlePower,
            SortType.LastPlay => _sort_lastPlay,
            _ => _sort_guildGrade,
        };

    /// <summary>
    /// Another column starts downward, and a second tap on the same one turns it upward. The right
    /// side is worked out before either field changes, so it still compares with the old column.
    /// </summary>
    private void _onTouchSortBtn(SortType type)
    {
        (_sortType, _upward) = (type, type == _sortType && !_upward);
        _sort(_sortType, _upward);
        _wigGuildMemberListView.Sort();
    }

    private void _sort(SortType type, bool upward)
    {
        // Negating the key gives the downward order; even long.MaxValue can be negated without
        // overflow.
        Me.GuildContainer.GetGuildMemberList().SortBy(member => upward ? KeyOf(member, type) : -KeyOf(member, type));
        _sortIcon.Enabled = true;
        _sortIcon.Transform.LocalEulerAngles = new(0, 0, upward ? -QuarterTurn : QuarterTurn);
        // The icon is turned a quarter, so its height lies along X. A header at 200 and a height
        // of 20 give 200 - 5 - 10 = 185.
        _sortIcon.Transform.LocalPosition = new(
            HeaderOf(type).Transform.LocalPosition.X - ArrowGap - _sortIcon.Height / 2f,
            ArrowY,
            0
        );
    }
}
