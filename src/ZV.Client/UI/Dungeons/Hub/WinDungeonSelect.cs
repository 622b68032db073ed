/*
 * Base for pages whose mode items lead to other windows. Once opening is done, each item receives
 * the tap handler and is refreshed. A tap comes back as a mode type: if a matching item is not
 * open the lock may be explained, otherwise the type's route is run and the content's badge
 * cleared. Items are searched for again on each use rather than cached.
 */
using static ZV.UI.ModeItem;

namespace ZV.UI;

/// <summary>A page of contents, each of which leads to its own window.</summary>
public abstract class WinDungeonSelect(WinID id, UpdateType type) : WindowBase(id, type)
{
    /// <summary>
    /// Includes inactive items, so hidden ones are refreshed and counted for badges too.
    /// </summary>
    public ModeItem[] GetModeItems() => GetComponentsInChildren<ModeItem>(includeInactive: true);

    public void UpdateContentsVersionUIs() => Array.ForEach(GetModeItems(), item => item.UpdateContentsVersionUI());

    public bool IsActiveBadge() =>
        GetModeItems().Any(item => BadgeManager.Contain(BadgeType.Contents, (long)item.ContentsType));

    public override void OnOpenWindowDone()
    {
        base.OnOpenWindowDone();
        // Handlers go in before the refresh because SetInfo blanks the condition text; the other
        // order would erase what the refresh wrote.
        foreach (var item in GetModeItems())
            item.SetInfo(new Info(_OnTouchItem));
        UpdateContentsVersionUIs();
    }

    /// <summary>
    /// The account, hero and last dungeon are read when the returned action runs, not when it is
    /// built. If there is no link for the type, nothing opens.
    /// </summary>
    private static Action RouteToLastPlayed(DungeonType type) =>
        () => DungeonLink.To(type)?.Open(Logic.Map.GetlastDungeonID(Me.AccountIDX, Me.CurrentHeroID, type));

    private static Action RouteToMatch(DesignMapType type) => () => DungeonLink.To(type)?.Open();

    /// <summary>
    /// Null means the type leads nowhere, and the caller then skips the navigation.
    /// </summary>
    private static Action? RouteOf(ModeItemType type) =>
        type switch
        {
            ModeItemType.Story_Dungeon => RouteToLastPlayed(DungeonType.Story),
            ModeItemType.Gob_GoldMine => RouteToLastPlayed(DungeonType.GoldMine),
            ModeItemType.Ordeal_Cave => RouteToLastPlayed(DungeonType.OrdealCave),
            ModeItemType.Challenge_Tower => Logic.ChallengeTower.OpenChallengeTowerWindow,
            ModeItemType.Golem_Ruin => RouteToLastPlayed(DungeonType.Daily),
            ModeItemType.Elite_Dungeon => RouteToLastPlayed(DungeonType.Elite),
            ModeItemType.Infinity_Tower => () => WorldScreen.Open(WinID.InfinityTower, WinID.DungeonSelectAdventure),
            ModeItemType.GuildDungeon => () => WorldScreen.Open(WinID.GuildDungeon, WinID.DungeonSelectAdventure),
            ModeItemType.DeathMatch_PVP => RouteToMatch(DesignMapType.MT_DeathMatch),
            ModeItemType.Arena_RVRCapture => () => MessageBoxManager.Instance.ShowReady(),
            ModeItemType.Arena_RVROccupy => RouteToMatch(DesignMapType.MT_Occupy),
            ModeItemType.Arena_TeamBattle => RouteToMatch(DesignMapType.MT_Arena),
            ModeItemType.HeadBattle => () => WorldScreen.Open(WinID.HeadBattle, WinID.DungeonSelectChallenge),
            _ => null,
        };

    private void _OnTouchItem(ModeItemType touched)
    {
        var items = Array.FindAll(GetModeItems(), item => item.Type == touched);
        // Several items may share a type, and one that is not open is enough to block the tap.
        // Only a closed one gets an explanation; ComingSoon ends silently.
        if (Array.Find(items, item => item.GetState() != State.Open) is { } shut)
        {
            if (shut.GetState() == State.Close && ContentsGate.InfoOf(shut.ContentsType) is { } content)
                ContentsGate.ExplainLock(content);
            return;
        }

        RouteOf(touched)?.Invoke();
        // The tapped item is among the matches, so the array has a last element; its content
        // decides which badge is cleared.
        var badge = (long)items[^1].ContentsType;
        if (!BadgeManager.Contain(BadgeType.Contents, badge))
            return;

        // Removal is saved before the two refreshes, which run only when there was a badge to
        // remove.
        BadgeManager.RemoveBadge(BadgeType.Contents, badge);
        BadgeManager.SaveData(BadgeType.Contents);
        Me.DungeonManager.RefreshBadge();
        Logic.RVROccupy.RefreshBadge();
    }
}
