/*
 * Shows the guild's skills as a list beside a details view and sends the request to activate one.
 * Init asks for the active skills, and its reply readies the views, builds the items and sets the
 * refresh callback. A choice goes from the list's static callback to _SelectSkill, which stores it
 * and informs the details view through SelectSkillCallback. The button there comes back to
 * _ActiveGuildSkill, whose reply redraws the list and selects the same position again. Leave
 * undoes the callback and clears the items.
 */
using static ZV.UI.GuildLook;

namespace ZV.UI;

/// <summary>The guild's skills: timed buffs for every member, of which one in each group can be in force.</summary>
public sealed class WigGuildLab : GuildPage
{
    private readonly List<GuildSkillInfo> _listSkillInfo = [];
    private WigGuildSkillListView _skillListView = null!;
    private WigGuildSkillInfoView _skillInfoView = null!;
    private int _selectitemIdx = -1;

    public static Action<GuildSkillInfo>? SelectSkillCallback { get; set; }

    public override void Init() =>
        Logic.Guild.ReqGetActivedGuildSkill(() =>
        {
            this.SetShown(true);
            // The window may have been closed meanwhile, and asks again when it opens.
            if (!SceneObject.ActiveInHierarchy)
                return;

            _skillInfoView.Init(_ActiveGuildSkill);
            _skillInfoView.SetShown(true);
            _skillListView.SetShown(true);
            _SetData();
            // The callback can arrive while the page is hidden, so it redraws only when the page
            // is active.
            Logic.Guild.GuildSkillTreeRefreshCallback = () =>
            {
                if (SceneObject.ActiveInHierarchy)
                    _GuildSkillTreeRefresh();
            };
        });

    public override void Leave()
    {
        _skillInfoView.SetShown(false);
        _skillInfoView.Leave();
        _skillListView.SetShown(false);
        _skillListView.Leave();
        // Leaving the tab counts as having seen its news, so an administrator's badge setting is
        // zeroed first and the guild badge refreshed after it.
        if (Me.GuildContainer.IsAdministrator)
        {
            Preferences.SetInt(Constants.PLAYER_PREFS__BADGE_GUILD_TAB_LAB, 0);
            Logic.Guild.RefreshGuildBadge();
        }
        Logic.Guild.GuildSkillTreeRefreshCallback = null;
        _listSkillInfo.Clear();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        WigGuildSkillListView.SelectSkillCallback = _SelectSkill;
    }

    private void _SetData()
    {
        _listSkillInfo.Clear();
        // Grouping and flattening again brings the skills of a group together even if the table
        // scatters them. The list view builds one row for each group and then addresses items by
        // their flat position, so it needs this order.
        _listSkillInfo.AddRange(
            Design
                .GetAllData_GuildSkillInfo()
                .Values.GroupBy(row => row.GroupIdx)
                .SelectMany(group => group)
                .Select(row => new GuildSkillInfo(row))
        );
        _skillListView.SetData(_listSkillInfo);
        // Each opening starts at the first skill, and the position must be set before the refresh,
        // which selects it.
        _selectitemIdx = 0;
        _GuildSkillTreeRefresh();
    }

    private void _GuildSkillTreeRefresh()
    {
        // Items read the active buffs anew each time, so redrawing them is enough after a change
        // and the list need not be built again.
        foreach (var (index, info) in _listSkillInfo.Index())
            _skillListView.RefreshItemData(index, info);
        _skillListView.SelectItem(_selectitemIdx);
    }

    private void _SelectSkill(int idx)
    {
        _selectitemIdx = idx;
        Me.GuildContainer.SelectedGuildSkillInfo = _listSkillInfo[idx].guildSkillInfo;
        SelectSkillCallback?.Invoke(_listSkillInfo[idx]);
    }

    /// <summary>
    /// The call names no skill; the choice is the one that _SelectSkill left in Me.GuildContainer.
    /// </summary>
    private void _ActiveGuildSkill() => Logic.Guild.ReqActiveGuildSkill(_GuildSkillTreeRefresh);

    /// <summary>A skill, and how the guild stands with it.</summary>
    public sealed record GuildSkillInfo(Data_GuildSkillInfo guildSkillInfo)
    {
        public int groupIdx => guildSkillInfo.GroupIdx;
        public Shared.ActiveBuffData? Buff =>
            Me.GuildContainer.GetActiveBuffDataInfo().Find(buff => buff.SkillID == guildSkillInfo.ID);
        public bool isActivated => Buff is not null;
        /// <summary>
        /// True if a running buff belongs to this group, whether from this skill or another. A buff
        /// whose skill has no design row matches no group.
        /// </summary>
        public bool isActivatedGroup =>
            Me
                .GuildContainer.GetActiveBuffDataInfo()
                .Exists(buff => Design.GetData_GuildSkillInfo(buff.SkillID)?.GroupIdx == groupIdx);
        public bool isEnable => MyGuild.GuildLevel >= guildSkillInfo.PreGuildLevel;
    }
}
