/*
 * Wires the buttons of the guild page and carries out what they start. OnCreate attaches the
 * handlers; some only open a popup, while those that change the guild send a request through
 * Logic.Guild and redraw in its callback. The redraw is _SetData, or just ShowName after a
 * renaming. Since _SetData reads MyGuild and Me.GuildContainer, these must hold the new values
 * before it runs.
 */
using static ZV.UI.GuildLook;

namespace ZV.UI;

// What the page's buttons do.
public sealed partial class WigGuildInfo
{
    protected override void OnCreate()
    {
        base.OnCreate();
        _obj_guildActivityPoint.HideUnless(ContentName.CN_GuildQuest);
        _grid_wigGuildRanking.Reposition();
        _btnGuildLevelUp.OnTap(LevelUp);
        _btnEmblemSetting.OnTap(EditEmblem);
        _btnEditNotice.OnTap(_wigGuildNoticeEdit.Init);
        _btnGuildLevelGuide.OnTap(ExplainLevel);
        _btnGuildZone.OnTap(AskToTravel);
        _btnGuildWarPointRankRewardQuestion.OnTap(_wigGuildWarPointRankReward.Open);
        // The time left is worked out at each tap, so the popup starts from the current value.
        _btnGuildActivityPointQuestion.OnTap(() =>
            _wigGuildActivityInfoPopup.ShowPopup(
                (float)(Me.GuildContainer.ExpireTime_GuildQuest - Time.UtcNow).TotalSeconds
            )
        );
        _btnUsurpGuildMasterInfoPopup.OnTap(() => _usurpGuildMasterInfoPopup.SetActive(true));
        _usurpGuildMasterInfoPopup.OnTap(() => _usurpGuildMasterInfoPopup.SetActive(false));
        _btnUsurpGuildMaster.OnTap(() =>
            Prompts.Ask(
                T_MB_GUILD_LEADER_BRING_TITLE,
                T_MB_GUILD_LEADER_BRING_DESC,
                ConfirmUsurping,
                yes: T_BUTTON_GUILD_LEADER_BRING
            )
        );
        _btnChangeGuildName.OnTap(AskForName);
        _btnTabNotice.HookTab(null, _wigGuildNotice.SetActive);
        _btnTabNews.HookTab(null, _wigGuildNews.SetShown);
        // WigGuildNoticeEdit sends no notice while this callback is unset. The property is static,
        // so the page created last is the one that receives the new text.
        WigGuildNoticeEdit.OnClickNoticeApply = notice => _lblGuildNotice.Text = notice;
        _lblGuildTerritoryReqLevel.Text = T_WINDOW_GUILD_LEVEL.Text(SharedConstants.GUILD_TERRITORY_OPEN_LEVEL);
        // The content stays hidden until Init has its data and _SetData shows it.
        _SetWidgetEnable(false);
    }

    private void LevelUp()
    {
        // The button goes out of use before the request is sent, so a second tap cannot send
        // another while the reply is awaited. ShowButtons sets its state again on the redraw.
        _btnGuildLevelUp.SetUsable(false, ButtonFace.Accent);
        // The guild's data is fetched again after the level-up, because OnLeveledUp and the
        // success popup read the new level from MyGuild.
        Logic.Guild.ReqLevelUpGuild(() => Logic.Guild.ReqGetMyGuildInfo(_ => OnLeveledUp()));
    }

    private void OnLeveledUp()
    {
        _SetData();
        _wigGuildLevelUpSuccess.Init();
        // The message is posted for every level-up that reaches the dungeon level or a higher one,
        // not just for the first.
        if (MyGuild.GuildLevel < GuildDungeonContainer.GUILD_DUNGEON_ENTERABLE_LEVEL)
            return;

        var raid = Me.GuildTerritoryContainer.GuildRaidInfo;
        MessageCenter.Instance.Post(
            this,
            new Message_CheckGuildLevel
            {
                GuildLevel = raid.GuildLevel,
                StageStep = raid.CurrentStage,
                ShowOpenMessage = true,
            }
        );
    }

    private void EditEmblem()
    {
        // Remembers that the emblem editor is open, so that OnCloseWindowDone can hide it if the
        // window closes before the editor calls back.
        _useChangeEmblem = true;
        _SetWidgetEnable(false);
        _wigGuildEmblemChange.Init(_ =>
        {
            _useChangeEmblem = false;
            _SetData();
        });
    }

    private void ExplainLevel()
    {
        if (LevelRow is { } level)
            _wigGuildLevelGuildPopup.SetData(
                ((_ID_TextTable)level.LevelGuideTitle).Text(MyGuild.GuildLevel),
                StringTable.GetString(level.LevelGuideDesc)
            );
    }

    private void AskToTravel()
    {
        // Battle is ruled out first, then being in the territory already, then any mode other than
        // Field. Only a player in Field is asked, so Travel starts from there.
        if (RefusesInBattle(T_MESSAGE_UNABLE_GUILD_MOVE_INBATTLE))
            return;
        if (ModeType == GameMode.Type.GuildTerritory)
            Prompts.Notice(T_GUILD_ALREADY_IN_TERRITORY);
        else if (ModeType != GameMode.Type.Field)
            Prompts.Notice(T_MESSAGE_UNABLE_MOVE_GUILDTERRITORY);
        else
            Prompts.Ask(T_COMMON_NOTICE, T_MB_MOVE_TO_GUILD_TERRITORY, Travel);
    }

    private void Travel()
    {
        GetParentWindow()?.Close();
        var territory = Realms.Own(_ID_Map.WM_GuildTerritory_01, _ID_Map.WM_B_GuildTerritory_01);
        Logic.GuildTerritory.TravelByPortal(() => Logic.Map.prepareChangeGuildTerritory(territory));
    }

    /// <summary>
    /// The second of two questions: a yes to the button's first question leads here. Only a yes
    /// here sends the request, and a no is answered with a notice.
    /// </summary>
    private void ConfirmUsurping() =>
        Prompts.Ask(
            T_COMMON_NOTICE,
            T_MB_GUILD_LEADER_BRING_Q,
            Usurp,
            () => Prompts.Notice(T_MB_GUILD_LEADER_BRING_CANCLE),
            yes: T_BUTTON_GUILD_LEADER_BRING,
            no: T_COMMON_CANCEL
        );

    private void Usurp() =>
        Logic.Guild.ReqUsurpTheGuildMaster(() =>
        {
            // The right is set locally before the redraw, since ShowButtons and the badge read it
            // from Me.GuildContainer.
            Me.GuildContainer.SetIsAdministrator();
            _SetData();
            Prompts.Notice(T_MB_GUILD_LEADER_BRING_DONE);
        });

    private void AskForName()
    {
        var question = $"{T_MESSAGE_BOX_GUILD_NAMECHANGE_DESC.Text()}\n\n{T_MESSAGE_BOX_GUILD_NAMECHANGE_WARN.Text()}";
        if (
            Prompts.Show<MessageBoxConfirmString>(
                eMessageBox.ConfirmString,
                T_MESSAGE_BOX_GUILD_NAMECHANGE_TITLE,
                question
            )
            is not { } box
        )
            return;

        box.SetDefaultString(T_MB_CHARACTER_CREATE_DEFALUT_TEXT.Text());
        box.SetButtons(
            () =>
            {
                // Read when the player confirms, and kept so that the name sent is also the name
                // shown on success.
                var name = box.GetConfirmString();
                Logic.Guild.ReqChangeGuildName(name, () => ShowName(name));
            },
            confirm: T_COMMON_YES,
            cancel: T_COMMON_NO
        );
    }
}
