/*
 * An entry in a page of contents that shows itself as open, closed or coming soon.
 * UpdateContentsVersionUI works out the state from the content's gate information, then sets the
 * look, the badge, the unlock condition and, for open items, the countdown. The state is not
 * stored: GetState reads it back from which state object is active. The page supplies the tap
 * handler through SetInfo and decides what a tap does.
 */
using ModeTicketType = ZParam3.ZParamData_Ziv.ModeTicketType;

namespace ZV.UI;

/// <summary>One content of the hub: whether it is open, and if not, why.</summary>
public sealed partial class ModeItem() : ManagedBehaviour(UpdateType.Update)
{
    private static readonly Color _shutName = new(0.5f, 0.5f, 0.5f);

    private ModeItemType _modeType = ModeItemType.None;
    private ContentsType _contentsType = ContentsType.None;
    private Picture _texBG = null!;
    private Label _labelName = null!;
    private SceneObject _objOpenState = null!;
    private SceneObject _objCloseState = null!;
    private SceneObject _objComingState = null!;
    private Label _labelOpenCondtion = null!;
    private Label _labelOpenCondtion_2 = null!;
    private Picture _textureComingState = null!;
    private Sprite _spriteEnterableSignal = null!;
    private BadgeItem _badge = null!;
    private SceneObject? _obj_betaFlag = null;
    private Action<ModeItemType>? _touchCallback;

    public enum ModeItemType
    {
        None,
        Story_Dungeon,
        Gob_GoldMine,
        Ordeal_Cave,
        Challenge_Tower,
        Golem_Ruin,
        DeathMatch_PVP,
        Arena_RVRCapture,
        Elite_Dungeon,
        BattleZone,
        Glory_Narr,
        Arena_RVROccupy,
        Arena_TeamBattle,
        HeadBattle,
        Infinity_Tower,
        GuildDungeon,
    }

    public enum State
    {
        ComingSoon,
        Open,
        Close,
    }

    public ModeItemType Type => _modeType;
    public ContentsType ContentsType => _contentsType;

    /// <summary>
    /// Modes that fall to MTT_None have no ticket here, so HasTicket is false for them.
    /// </summary>
    public static ModeTicketType ModeItemTypeToModeTicketType(ModeItemType type) =>
        type switch
        {
            ModeItemType.Story_Dungeon => ModeTicketType.MTT_BloodWings,
            ModeItemType.Gob_GoldMine => ModeTicketType.MTT_GoldTicket,
            ModeItemType.Ordeal_Cave => ModeTicketType.MTT_ExpTicket,
            ModeItemType.Challenge_Tower => ModeTicketType.MTT_ChallengeTicket,
            ModeItemType.Golem_Ruin => ModeTicketType.MTT_GolemTicket,
            _ => ModeTicketType.MTT_None,
        };

    /// <summary>
    /// Also blanks the condition text, so it must run before UpdateContentsVersionUI, which writes
    /// that text for closed items.
    /// </summary>
    public void SetInfo(Info info) => (_labelOpenCondtion.Text, _touchCallback) = ("", info.touchCallback);

    /// <summary>
    /// Depends on the objects last set by UpdateContentsVersionUI; with neither open nor closed
    /// active, the answer is ComingSoon.
    /// </summary>
    public State GetState() =>
        _objOpenState.ActiveSelf ? State.Open
        : _objCloseState.ActiveSelf ? State.Close
        : State.ComingSoon;

    public void UpdateContentsVersionUI()
    {
        var content = ContentsGate.InfoOf(_contentsType);
        // The first pattern also matches null, so content without information is ComingSoon.
        // Content that is open still counts as Close while the current mode is OutLawField.
        var state = content switch
        {
            not { isServerOpen: true } => State.ComingSoon,
            { isOpen: true } when ModeType != GameMode.Type.OutLawField => State.Open,
            _ => State.Close,
        };

        var isOpen = state == State.Open;
        _texBG.Gray = !isOpen;
        _labelName.Color = isOpen ? Color.White : _shutName;
        _spriteEnterableSignal.SpriteName = isOpen ? "icon_entry_on" : "icon_entry_off";
        // New and ticket marks appear only on open items; others hide the badge even if an entry
        // is stored.
        _badge.SetBadge(isOpen ? BadgeState.Of(IsNew(), HasTicket()) : BadgeState.Hide);
        // Both condition labels are hidden first, so text from an earlier closed state does not
        // linger once the item opens.
        _labelOpenCondtion.Enabled = false;
        _labelOpenCondtion_2.SetShown(false);
        if (isOpen)
            StartCountdown();
        else if (state == State.Close)
            ShowCondition(content!);

        // Exactly one of the three objects ends up active, which is what GetState relies on.
        _objOpenState.SetActive(isOpen);
        _objCloseState.SetActive(state == State.Close);
        _objComingState.SetActive(state == State.ComingSoon);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        (_labelStateTimer.Enabled, _spriteReadyStateBG.Enabled) = (false, false);
        // Modes without a schedule use the story tag. With no controller instance the comparison
        // is false and the flag is hidden.
        _obj_betaFlag?.SetActive(
            ContentsVersionController.Instance?.IsDisplay_BetaTag(Schedule?.BetaTag ?? _ID_ContentsControll.ID_Story)
                == true
        );
    }

    protected override void OnStart()
    {
        base.OnStart();
        // The callback is looked up at tap time, so SetInfo may come later than this; until then a
        // tap does nothing.
        SceneObject.OnTap(() => _touchCallback?.Invoke(_modeType), offset: false);
        _textureComingState.ShowLocalized(_ID_ResourceLocalization.RL_CommingSoon);
    }

    /// <summary>
    /// A badge on the content itself is enough. Otherwise four modes also count as new through
    /// their dungeons' badges.
    /// </summary>
    private bool IsNew() =>
        BadgeManager.Contain(BadgeType.Contents, (long)_contentsType)
        || _modeType switch
        {
            ModeItemType.Story_Dungeon => BadgeManager
                .GetDataList(BadgeType.Dungeon_Story)
                .Exists(id => DungeonHelper.IsStoryDungeon((int)id)),
            ModeItemType.Gob_GoldMine => BadgeManager.GetDataCount(BadgeType.Dungeon_Gold) > 0,
            ModeItemType.Ordeal_Cave => BadgeManager.GetDataCount(BadgeType.Dungeon_Cave) > 0,
            ModeItemType.Golem_Ruin => BadgeManager.GetDataCount(BadgeType.Dungeon_Daily) > 0,
            _ => false,
        };

    /// <summary>
    /// True only if the mode has a ticket type and the player holds more than zero of the matching
    /// currency.
    /// </summary>
    private bool HasTicket() =>
        ModeItemTypeToModeTicketType(_modeType) is not ModeTicketType.MTT_None and var ticket
        && Holdings.Of(CurrencyContainer.ConvertToCurrencyType(CostType.CT_ModeTicket, (int)ticket)) > 0;

    /// <summary>
    /// Shows one unmet condition, the quest before the level, so a player lacking both sees only
    /// the quest.
    /// </summary>
    private void ShowCondition(ContentsInfo content)
    {
        if (!content.IsCheckQuest)
        {
            // An unknown quest gives two empty strings. Without a number the sentence moves to the
            // first label and the second is hidden; with number "12", the first shows 12 and the
            // second the sentence.
            var (number, title) = Names.MainQuest(content.RequireQuestID) ?? ("", "");
            var text = T_CONTENTS_OPEN_CONDITION_QUEST.Text(title);
            (_labelOpenCondtion.Text, _labelOpenCondtion_2.Text) = (number == "" ? text : number, text);
            _labelOpenCondtion_2.SetShown(number != "");
        }
        else if (!content.IsCheckLevel)
        {
            var text = _modeType switch
            {
                ModeItemType.Infinity_Tower => T_INFINITYDUNGEON_FIRST_OPEN_CONDITION,
                ModeItemType.GuildDungeon => T_BUTTON_GUILD_DUNGEON_CONDITION_DISCORD,
                _ => T_CONTENTS_OPEN_CONDITION_LEVEL,
            };
            _labelOpenCondtion.Text = text.Text(content.RequireOpenLevel);
        }
        // With both checks met, as when only the current mode closes the item, no condition is
        // shown.
        _labelOpenCondtion.Enabled = !content.IsCheckQuest || !content.IsCheckLevel;
    }

    public readonly record struct Info(Action<ModeItemType>? touchCallback);
}
