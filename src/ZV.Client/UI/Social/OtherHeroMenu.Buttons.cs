namespace ZV.UI;

// Which buttons a hero's menu has, and what they do.
public sealed partial class OtherHeroMenu
{
    private const int LocationWaitSeconds = 3;

    public enum ButtonType
    {
        HeroInfo,
        Whisper,
        FriendAdd,
        FriendManager,
        Block,
        Unblock,
        PartyInvite,
        PartyKick,
        PartyLeader,
        PartyLeave,
        PartySetting,
        GuildKick,
        GuildPromotion,
        GuildDemotion,
        GuildLeader,
        LeaderRequest,
        LeaderAssign,
        Bag,
        Follow,
        PowerSaveMode,
        ViewMode,
        Escape,
        DualPVP,
    }

    /// <summary>The server has been asked where a hero to follow is, and has not answered yet.</summary>
    public static bool WaitingForOtherHeroLocation { get; set; }

    private static bool AllowsParty => ModeType is not (GameMode.Type.RVROccupy or GameMode.Type.HeadBattle);

    private static void GiveUpWaiting()
    {
        if (WaitingForOtherHeroLocation && Here is not null)
            Prompts.Tell(T_MOVELIMIT_RETRY_TIMEOUT);
        WaitingForOtherHeroLocation = false;
    }

    private void AddOwnButtons()
    {
        AddButton(ButtonType.HeroInfo, false, T_REFUSED_YOURSELF);
        AddButton(ButtonType.Bag, !InInfinityTower);
        AddButton(
            ButtonType.PartyLeave,
            Me.PartyDataContainer.IsPartyMember(_heroIdx) && AllowsParty,
            T_REFUSED_NO_PARTY
        );
        AddButton(ButtonType.PowerSaveMode);
        AddButton(ButtonType.PartySetting, Me.PartyDataContainer.IsPartyLeader() && AllowsParty, T_REFUSED_LEADER_ONLY);
        AddButton(ButtonType.ViewMode);
        if (OnOpenField)
            AddButton(ButtonType.Escape, !Hud.HeroHas(_ID_Buff.BUFF_Escape_Cooltime), T_REFUSED_WAIT);
    }

    private void AddOtherHeroButtons()
    {
        var friends = Me.FriendContainer;
        var isMember = Me.PartyDataContainer.IsPartyMember(_heroIdx);
        var mayInvite =
            Me.PartyDataContainer.GetMemberDataList().Count < SharedConstants.MAX_PARTY_MEMBER
            && (Me.PartyDataContainer.IsPartyLeader() || !Me.PartyDataContainer.IsPartyMember());
        var hero = HeroWith(_heroIdx);
        _blockRefresh = friends.IsBlockCoolTime(_heroIdx);

        AddButton(ButtonType.HeroInfo);
        AddButton(ButtonType.Whisper, IsMyAlly, T_REFUSED_OTHER_REALM);
        AddButton(
            friends.IsFriend(_heroIdx) ? ButtonType.FriendManager : ButtonType.FriendAdd,
            IsMyAlly,
            T_REFUSED_OTHER_REALM
        );
        AddButton(
            friends.IsBlockedHero(_heroIdx) ? ButtonType.Unblock : ButtonType.Block,
            IsMyAlly && !_blockRefresh,
            IsMyAlly ? T_REFUSED_WAIT : T_REFUSED_OTHER_REALM
        );
        AddButton(
            ButtonType.PartyInvite,
            IsMyAlly && AllowsParty && mayInvite && !isMember,
            !IsMyAlly ? T_REFUSED_OTHER_REALM
                : !AllowsParty ? T_REFUSED_NOT_HERE
                : isMember ? T_REFUSED_IN_PARTY
                : T_REFUSED_CANNOT_INVITE
        );
        AddButton(ButtonType.Follow, IsMyAlly, T_REFUSED_OTHER_REALM);
        AddButton(ButtonType.DualPVP, hero is null || (OnOpenField && !hero.IsAtPeace && MyHero?.IsAtPeace != true));
        if (isMember && Me.PartyDataContainer.IsPartyLeader())
            AddPartyLeaderButtons();
        if (Me.GuildContainer is { HasGuild: true, IsGuildMaster: true } guild && guild.IsGuildMember(_heroIdx))
            AddGuildMasterButtons(guild.MyGuildData.AdminHIDXs);
        if (Mode<GameMode.RVROccupy>() is not { } battle)
            return;

        if (battle.IsLeader(MyHeroData.HIDX))
            AddButton(ButtonType.LeaderAssign, IsMyAlly);
        if (battle.IsLeader(_heroIdx))
            AddButton(ButtonType.LeaderRequest, IsMyAlly);
    }

    private void AddPartyLeaderButtons()
    {
        AddDivider(T_HERO_MENU_DIVIDER_PARTY_LEADER);
        AddButton(
            ButtonType.PartyKick,
            Logic.MultiRaid.KickablePartyMember(_heroIdx) && AllowsParty && !Logic.Party.InSingleOrEliteDungeon,
            T_REFUSED_IN_BATTLE
        );
        AddButton(ButtonType.PartyLeader, AllowsParty);
    }

    private void AddGuildMasterButtons(List<long> admins)
    {
        AddDivider(T_HERO_MENU_DIVIDER_GUILD_LEADER);
        AddButton(ButtonType.GuildKick);
        if (admins.Contains(_heroIdx))
            AddButton(ButtonType.GuildDemotion);
        else
            AddButton(
                ButtonType.GuildPromotion,
                admins.Count < SharedConstants.MAX_GUILD_ADMIN,
                T_REFUSED_ALL_OFFICERS
            );
        AddButton(ButtonType.GuildLeader);
    }

    private ButtonInfo InfoOf(ButtonType type) =>
        type switch
        {
            ButtonType.HeroInfo => new(
                T_HERO_MENU_BUTTON_HEROINFO,
                "icon_06",
                () => Logic.Heroes.RequestOtherHeroInfo(_heroIdx)
            ),
            ButtonType.Whisper => new(T_HERO_MENU_BUTTON_WHISPER, "icon_13", Whisper, false),
            ButtonType.FriendAdd => new(
                T_HERO_MENU_BUTTON_FRIEND_ADD,
                "icon_07",
                () => Logic.Friend.RequestFriendToOtherHero(_heroIdx, _heroName)
            ),
            ButtonType.FriendManager => new(
                T_HERO_MENU_BUTTON_FRIEND_MANAGER,
                "icon_08",
                () => WorldScreen.Open(WinID.Friend)
            ),
            ButtonType.Block => new(
                T_HERO_MENU_BUTTON_BLOCK,
                "icon_09",
                () => Logic.Friend.ReqBlockHero(true, _heroIdx, _heroName, Close),
                false
            ),
            ButtonType.Unblock => new(
                T_HERO_MENU_BUTTON_UNBLOCK,
                "icon_10",
                () => Logic.Friend.ReqBlockHero(false, _heroIdx, _heroName, Close),
                false
            ),
            ButtonType.PartyInvite => new(
                T_HERO_MENU_BUTTON_PARTY_INVITE,
                "icon_11",
                () => Logic.Party.RequestInviteToParty(_heroIdx, null)
            ),
            ButtonType.PartyKick => new(
                T_HERO_MENU_BUTTON_PARTY_KICK,
                "icon_12",
                () => Logic.Party.KickPartyMember(_heroIdx, _heroName),
                false
            ),
            ButtonType.PartyLeader => new(
                T_HERO_MENU_BUTTON_PARTY_LEADER,
                "icon_16",
                () => Logic.Party.MandatePartyLeader(_heroIdx, _heroName),
                false
            ),
            ButtonType.PartyLeave => new(T_HERO_MENU_BUTTON_PARTY_LEAVE, "icon_12", Logic.Party.ReqPartyLeavePopup),
            ButtonType.PartySetting => new(T_PARTY_OPTION, "icon_23", () => WorldScreen.Open(WinID.PartySetting)),
            ButtonType.GuildKick => GuildAction(
                T_HERO_MENU_BUTTON_GUILD_KICK,
                "icon_12",
                Logic.Guild.ReqExpelGuildMember
            ),
            ButtonType.GuildPromotion => GuildAction(
                T_HERO_MENU_BUTTON_GUILD_PROMOTION,
                "icon_14",
                Logic.Guild.ReqChangeGuildAdmin
            ),
            ButtonType.GuildDemotion => GuildAction(
                T_HERO_MENU_BUTTON_GUILD_DEMOTION,
                "icon_15",
                Logic.Guild.ReqChangeGuildAdmin
            ),
            ButtonType.GuildLeader => GuildAction(
                T_HERO_MENU_BUTTON_GUILD_LEADER,
                "icon_16",
                Logic.Guild.ReqTurnOverGuildMaster
            ),
            ButtonType.LeaderRequest => new(
                T_RVR_LEADER_REQUEST_TITLE,
                "icon_16",
                () => Logic.RVROccupy.Req_Occupy_Leader_Require(_heroName)
            ),
            ButtonType.LeaderAssign => new(
                T_RVR_LEADER_SET_TITLE,
                "icon_16",
                () => Logic.RVROccupy.Req_Occupation_Change_Leader(_heroIdx, _heroName)
            ),
            ButtonType.Bag => new(
                T_HERO_MENU_BUTTON_BAG,
                "icon_bag",
                () => WorldScreen.Menu?.OpenMainMenu(WinID.Bag, 0)
            ),
            ButtonType.Follow => new(T_HERO_MENU_BUTTON_FOLLOW, "icon_32", Follow, false),
            ButtonType.PowerSaveMode => new(
                T_BUTTON_POWERSAVING,
                "button_powersaving",
                () => Logic.PowerSaveMode.Start(Close),
                false
            ),
            ButtonType.ViewMode => new(T_TEXT_PHOTOMODE, "icon_ui_open", () => Ui?.ShowViewMode()),
            ButtonType.Escape => new(T_POPUP_ESCAPE_TITLE, "icon_portal_2", Logic.Map.AskToEscape),
            _ => new(T_HERO_MENU_BUTTON_DUAL, "icon_47", () => Logic.DuelPVP.ReqHeroDuelInvite(_heroIdx)),
        };

    private ButtonInfo GuildAction(_ID_TextTable name, string icon, Action request)
    {
        return new(name, icon, Run, false);

        void Run()
        {
            var guild = Me.GuildContainer;
            guild.SelectMemberData = guild.GetGuildMemberList().Find(member => member.HeroDisplayData.HIDX == _heroIdx);
            request();
        }
    }

    private void Whisper()
    {
        if (Logic.Friend.Whisper(_heroIdx, _heroName))
            Close();
    }

    private void Follow()
    {
        if (MyHero?.getBuffManager().HasMezBuff() == true)
            return;

        if (WaitingForOtherHeroLocation)
        {
            Prompts.Tell(T_MOVELIMIT_RETRY);
        }
        else
        {
            WaitingForOtherHeroLocation = true;
            CoroutineDelegate.Instance.startTimer(LocationWaitSeconds, GiveUpWaiting);
            Logic.Map.ReqOtherCharacterLocationInfo(
                _heroIdx,
                (map, position) => ChatLinks.Navigate(map, position, _heroName, _heroIdx, follow: true)
            );
        }

        Close();
    }

    private sealed record ButtonInfo(_ID_TextTable name, string icon, Action touchEvent, bool closes = true);
}
