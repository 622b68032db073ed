/*
 * Shows one of three pages, war, quest or tribute, under buttons in the order of
 * GuildActiveTabType. SetTab hides the pages, replaces a tab that is hidden or refused for the
 * guild's level, and has ShowPage wake the chosen one. Refresh works apart from it: it chooses
 * between the group for players without a guild and the play group, which it shows once the war
 * record is known.
 */
using static ZV.UI.GuildLook;

namespace ZV.UI;

/// <summary>What a guild does together: its war, its quests and its tribute.</summary>
public sealed class WinGuildActive() : WindowBase(ID), IWindow
{
    private SceneObject _limitGroup = null!;
    private SceneObject _playGroup = null!;
    private WigGuildWar _wigGuildWar = null!;
    private WigGuildQuest _wigGuildQuest = null!;
    private WigGuildTribute _wigGuildTribute = null!;
    private List<SceneObject> _listTabButton = [];
    private GuildActiveTabType _prevTabType = GuildActiveTabType.None;

    public static WinID ID => WinID.GuildActive;

    public enum GuildActiveTabType
    {
        None = -1,
        GuildWar,
        Quest,
        Tribute,
    }

    public GuildActiveTabType CurrTab { get; set; } = GuildActiveTabType.None;

    protected override Followed[] Follows => [Holdings.Bag, CurrencyType.Gold, CurrencyType.Dia];

    public void SetTab(GuildActiveTabType type)
    {
        _wigGuildTribute.Leave();
        foreach (var page in (Widget[])[_wigGuildWar, _wigGuildQuest, _wigGuildTribute])
            page.SetShown(false);
        // Kept before CurrTab is overwritten, as the page to return to if the wanted one is
        // refused.
        _prevTabType = CurrTab;
        // A tab can be requested by code although its button is hidden; the war page, whose button
        // is never hidden here, takes its place.
        if (!_listTabButton[(int)type].ActiveSelf)
            type = GuildActiveTabType.GuildWar;

        if (RefusalOf(type) is { } refusal)
        {
            Prompts.Tell(refusal);
            // If the tribute is refused while the quest page is open, the quest page stays. If no
            // page was open, or the earlier one is now refused as well, the war page opens; it has
            // no refusal, so the fallback cannot fail in turn.
            type =
                _prevTabType == GuildActiveTabType.None || RefusalOf(_prevTabType) is not null
                    ? GuildActiveTabType.GuildWar
                    : _prevTabType;
        }
        CurrTab = type;
        _listTabButton[(int)type].TurnOn();
        ShowPage();
    }

    public void Refresh()
    {
        var isKnown = Me.GuildWarContainer.GuildWarOccupyData is not null;
        // Opening asks twice, and the second call comes back before the first has been answered.
        if (!isKnown && Network.PacketChecker.Instance.IsLock(Network.PacketCheckType.GuildWarInfo))
            return;

        _limitGroup.SetActive(!Me.GuildContainer.HasGuild);
        _playGroup.SetActive(Me.GuildContainer.HasGuild && isKnown);
        if (!Me.GuildContainer.HasGuild)
            return;
        // Reached only when the record is missing and no request for it is under way, so waiting
        // would not bring it.
        if (!isKnown)
            Logger.error("GuildWarContainer.GuildWarOccupyData == null");
        else if (_wigGuildWar.IsShown())
            _wigGuildWar.Refresh();
    }

    public void RefreshReserve() => _wigGuildWar.RefreshReserve();

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        // CurrTab survives closing and can be set from outside beforehand, so the window opens on
        // that tab; only None leads to the war page.
        SetTab(CurrTab == GuildActiveTabType.None ? GuildActiveTabType.GuildWar : CurrTab);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Neither group is shown until it is known which one applies.
        _limitGroup.SetActive(false);
        _playGroup.SetActive(false);
        foreach (var (index, tab) in _listTabButton.Index())
            tab.HookTab(() => SetTab((GuildActiveTabType)index));
        // SetTab later reads the result through ActiveSelf, so a tab hidden here cannot be opened
        // by code either.
        _listTabButton[(int)GuildActiveTabType.Quest].HideUnless(ContentName.CN_GuildQuest);
        _listTabButton[(int)GuildActiveTabType.Tribute].HideUnless(ContentName.CN_GuildDungeon);
    }

    protected override void Redraw() => _wigGuildTribute.RefreshBag();

    /// <summary>
    /// Null means that the tab may open. The comparisons are strict, so a guild exactly at the
    /// required level is let in.
    /// </summary>
    private static _ID_TextTable? RefusalOf(GuildActiveTabType type) =>
        type switch
        {
            GuildActiveTabType.Quest when MyGuild.GuildLevel < Constant(_ID_ShareConstant.MIN_USE_GUILD_QUEST_LEVEL) =>
                T_SYSTEM_MESSAGE_GUILD_QUEST_CONTENTS_IMPOSSIBLE,
            GuildActiveTabType.Tribute when MyGuild.GuildLevel < GuildDungeonContainer.GUILD_DUNGEON_ENTERABLE_LEVEL =>
                T_SYSTEM_MESSAGE_GUILD_TRIBUTE_FUNCTION_IMPOSSIBLE,
            _ => null,
        };

    private void ShowPage()
    {
        if (CurrTab == GuildActiveTabType.GuildWar)
        {
            // Shown before the refresh, because Refresh redraws the war page only while it is
            // shown. The play group is left to Refresh too, since this page needs the war record.
            _wigGuildWar.SetShown(true);
            Logic.GuildWar.RefreshUI();
            return;
        }

        // A page must be awake before its answer, which may come ahead of the war's record.
        _playGroup.SetActive(true);
        if (CurrTab == GuildActiveTabType.Tribute)
        {
            // SetTab has hidden the tribute page, and showing it again is left to its Init.
            _wigGuildTribute.Init();
            return;
        }
        _wigGuildQuest.SetShown(true);
        _wigGuildQuest.Init();
    }
}
