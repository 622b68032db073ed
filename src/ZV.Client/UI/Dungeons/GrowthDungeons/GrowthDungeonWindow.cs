/*
 * Adds a picture, boss line and description to the ticket window for dungeons shown as one list.
 * Opening the window leads to ShowList, which fills the strip and selects an entry; that
 * selection, like later taps, ends in OnSelectDungeon. Badges are forgotten on closing, so they
 * can still be drawn while the window is open.
 */
namespace ZV.UI;

/// <summary>One place in several difficulties, with its picture and its boss.</summary>
public abstract class GrowthDungeonWindow(
    WinID id,
    DungeonType kind,
    ContentName content,
    CurrencyType ticket,
    BadgeType badges
) : TicketDungeonWindow(id, kind, content, ticket)
{
    private Picture _representMonster = null!;
    private Label _bossInfo = null!;
    private Label _dungeonName = null!;
    private Label _dungeonInfo = null!;

    public override void OnSelectDungeon(_ID_DungeonInfo dungeonID)
    {
        base.OnSelectDungeon(dungeonID);
        if (Design.GetData_DungeonInfo(dungeonID) is not { } dungeon)
            return;

        _representMonster.ShowArt(dungeon.RepresentTexture);
        _bossInfo.Text = Design.GetData_Monster(dungeon.RepresentMonster) is { } boss
            ? $"{T_LOBBY_LEVEL.Text(boss.Level)} {Names.Monster(boss.ID)}"
            : "";
        (_dungeonName.Text, _dungeonInfo.Text) = (Names.Dungeon(dungeon.ID), Names.DungeonDescription(dungeon.ID));
    }

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        BadgeManager.ForgetAll(badges);
        Me.DungeonManager.RefreshBadge();
    }

    protected override void ShowList()
    {
        var dungeons = Offered(Rows);
        _wigDungeonList.Clear();
        _wigDungeonList.SetDungeonList(dungeons, OnSelectDungeon);
        // A reserved dungeon wins only if it is in the offered list; otherwise the first is taken,
        // or id 0 when the list is empty.
        Select(dungeons.Contains(_reservedSelectDungeonID) ? _reservedSelectDungeonID : dungeons.FirstOrDefault());
        // Must follow SetDungeonList, because the badges are set on the items it creates.
        _wigDungeonList.RefreshBadge(badges);
    }
}
