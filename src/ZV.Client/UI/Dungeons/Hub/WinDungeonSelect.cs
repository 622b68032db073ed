using static ZV.UI.ModeItem;

namespace ZV.UI;

/// <summary>A page of contents, each of which leads to its own window.</summary>
public abstract class WinDungeonSelect(WinID id, UpdateType type) : WindowBase(id, type)
{
    public ModeItem[] GetModeItems() => GetComponentsInChildren<ModeItem>(includeInactive: true);

    public void UpdateContentsVersionUIs() => Array.ForEach(GetModeItems(), item => item.UpdateContentsVersionUI());

    public bool IsActiveBadge() =>
        GetModeItems().Any(item => BadgeManager.Contain(BadgeType.Contents, (long)item.ContentsType));

    public override void OnOpenWindowDone()
    {
        base.OnOpenWindowDone();
        foreach (var item in GetModeItems())
            item.SetInfo(new Info(_OnTouchItem));
        UpdateContentsVersionUIs();
    }

    private static int LastPlayed(DungeonType type) =>
        Logic.Map.GetlastDungeonID(Me.AccountIDX, Me.CurrentHeroID, type);

    private static void OpenAdventure(WinID id, params object[] selection)
    {
        var window = WorldScreen.Main?.GetWindow(id);
        if (selection.Length > 0)
            window?.InitGotoWidow(selection);
        window?.Open(WinID.DungeonSelectAdventure);
    }

    private static void OpenBattle(WinID id) => WorldScreen.Open(id, WinID.DungeonSelectChallenge);

    private static void OpenStory()
    {
        var last = LastPlayed(DungeonType.Story);
        OpenAdventure(
            WinID.Story,
            ZParam.GetStoryDungeonListByDungeonInfoID(last) is { } chapter ? [chapter.Index, last] : []
        );
    }

    private static Action? RouteOf(ModeItemType type) =>
        type switch
        {
            ModeItemType.Story_Dungeon => OpenStory,
            ModeItemType.Gob_GoldMine => () => OpenAdventure(WinID.GoldMine, LastPlayed(DungeonType.GoldMine)),
            ModeItemType.Ordeal_Cave => () => OpenAdventure(WinID.OrdealCave, LastPlayed(DungeonType.OrdealCave)),
            ModeItemType.Challenge_Tower => Logic.ChallengeTower.OpenChallengeTowerWindow,
            ModeItemType.Golem_Ruin => () => OpenAdventure(WinID.Daily, LastPlayed(DungeonType.Daily)),
            ModeItemType.Elite_Dungeon => () => OpenAdventure(WinID.Elite, LastPlayed(DungeonType.Elite)),
            ModeItemType.Infinity_Tower => () => OpenAdventure(WinID.InfinityTower),
            ModeItemType.GuildDungeon => () => OpenAdventure(WinID.GuildDungeon),
            ModeItemType.DeathMatch_PVP => () => OpenBattle(WinID.Deathmatch),
            ModeItemType.Arena_RVRCapture => () => MessageBoxManager.Instance.ShowReady(),
            ModeItemType.Arena_RVROccupy => () => OpenBattle(WinID.RVROccupyEntry),
            ModeItemType.Arena_TeamBattle => () => OpenBattle(WinID.Arena),
            ModeItemType.HeadBattle => () => OpenBattle(WinID.HeadBattle),
            _ => null,
        };

    private void _OnTouchItem(ModeItemType touched)
    {
        var items = Array.FindAll(GetModeItems(), item => item.Type == touched);
        if (Array.Find(items, item => item.GetState() != State.Open) is { } shut)
        {
            if (shut.GetState() == State.Close && ContentsGate.InfoOf(shut.ContentsType) is { } content)
                ContentsGate.ExplainLock(content);
            return;
        }

        RouteOf(touched)?.Invoke();
        var badge = (long)items[^1].ContentsType;
        if (!BadgeManager.Contain(BadgeType.Contents, badge))
            return;

        BadgeManager.RemoveBadge(BadgeType.Contents, badge);
        BadgeManager.SaveData(BadgeType.Contents);
        Me.DungeonManager.RefreshBadge();
        Logic.RVROccupy.RefreshBadge();
    }
}
