using static ZV.UI.GuildLook;

namespace ZV.UI;

/// <summary>
/// Who may join the guild and what it says of itself. Edits go into its record at once, and to the server when saved.
/// </summary>
public sealed partial class WigGuildManagerView : Widget
{
    private SceneObject _btnPassive = null!;
    private SceneObject _btnActive = null!;
    private TextInput _tbLimitLevel = null!;
    private TextInput _tblIntro = null!;
    private SceneObject _btnIntroEdit = null!;
    private WigGuildIntroduceEdit _wigGuildIntroduceEdit = null!;
    private Label _lblPrimeryID = null!;
    private SceneObject _btnLeave = null!;
    private Label _lblbtnLeave = null!;
    private SceneObject _btnSave = null!;

    /// <summary>Told true of an edit, and false once it is saved.</summary>
    public static Action<bool>? OnChangeGuildSettingCallback { get; set; }
    public Action? ApplicantListChange { get; set; }

    private int TypedLevel => int.TryParse(_tbLimitLevel.Text, out var level) ? level : MyGuild.GuildLimitLevel;
    private int AllowedLevel =>
        Math.Max(SharedConstants.MIN_USE_GUILD_CONTENTS_LEVEL, Math.Min(TypedLevel, Logic.Account.GetHeroMaxLevel()));

    public void Init()
    {
        (MyGuild.IsAutoAccepted ? _btnPassive : _btnActive).TurnOn();
        _lblbtnLeave.Text = LeaveTitle.Text();
        _tbLimitLevel.Text = $"{MyGuild.GuildLimitLevel}";
        _tblIntro.Text = MyGuild.Introduction;
        _lblPrimeryID.Text = $"{MyGuild.GIDX}";
        _SetMode();
    }

    public void Leave()
    {
        Preferences.SetInt(Constants.PLAYER_PREFS__BADGE_GUILD_TAB_MANAGER, 0);
        Logic.Guild.RefreshGuildBadge();
    }

    public void SaveGuildSetting()
    {
        if (!Me.GuildContainer.IsAdministrator)
            return;

        // News of the guild may have replaced the record since the choice was made.
        MyGuild.IsAutoAccepted = _btnPassive.GetComponent<Toggle>() is { Value: true };
        (MyGuild.GuildLimitLevel, MyGuild.Introduction) = (AllowedLevel, _tblIntro.Text);
        _tbLimitLevel.Text = $"{MyGuild.GuildLimitLevel}";
        Logic.Guild.ReqChangeGuildInfomation(() =>
        {
            OnChangeGuildSettingCallback?.Invoke(false);
            ApplicantListChange?.Invoke();
        });
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnPassive.HookTab(() => ChooseJoinMethod(automatic: true));
        _btnActive.HookTab(() => ChooseJoinMethod(automatic: false));
        WigGuildIntroduceEdit.OnClickIntroduceApply = text =>
        {
            _tblIntro.Text = text;
            OnChangeGuildSettingCallback?.Invoke(true);
        };
        _tbLimitLevel.Changed += _ => OnLevelTyped();
        _btnLeave.OnTap(() => Logic.Guild.IfMayLeave(AskForWord));
        _btnSave.OnTap(SaveGuildSetting);
        _btnIntroEdit.OnTap(_wigGuildIntroduceEdit.Init);
    }

    private static void ChooseJoinMethod(bool automatic)
    {
        if (MyGuild.IsAutoAccepted == automatic)
            return;

        MyGuild.IsAutoAccepted = automatic;
        OnChangeGuildSettingCallback?.Invoke(true);
    }

    // A number that is too low may be the start of a higher one, so it is only raised when saved.
    private void OnLevelTyped()
    {
        if (TypedLevel > AllowedLevel)
            _tbLimitLevel.Text = $"{AllowedLevel}";
        if (AllowedLevel != MyGuild.GuildLimitLevel)
            OnChangeGuildSettingCallback?.Invoke(true);
    }

    private void _SetMode()
    {
        var isMaster = Me.GuildContainer.IsGuildMaster;
        _btnIntroEdit.SetActive(isMaster);
        foreach (var button in new[] { _btnPassive, _btnActive })
            button.SetUsable(isMaster, why: T_REFUSED_MASTER_ONLY);
        _tbLimitLevel.GetComponent<TouchBox>()!.Enabled = isMaster;
        _tblIntro.GetComponent<TouchBox>()!.Enabled = false;
        _btnSave.SetUsable(isMaster, ButtonFace.Accent, why: T_REFUSED_MASTER_ONLY);
    }
}
