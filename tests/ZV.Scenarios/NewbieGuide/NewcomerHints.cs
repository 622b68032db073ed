/*
 * Creates the situations in which a newcomer is helped and checks that the matching highlight
 * appears. Play prepares each one, such as a potion in the quick slot, a helmet received or a
 * dungeon at hand, and Notice waits for the highlight and takes its picture. After each hint Play
 * acts on it or moves on before preparing the next.
 */
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>
/// Follows the highlights that a new hero gets: the potion, a first helmet, and the way through a dungeon.
/// </summary>
public sealed class NewcomerHints : Scenario
{
    /// <summary>
    /// The shape completes the object's name, so its spelling must match the game's exactly, as in
    /// Circle_Posion.
    /// </summary>
    private const string Highlight = "UIPrefab_NewbieGuide_Highlight_";

    protected override void Play(Player player)
    {
        player.StartAsNewcomer();
        player.ReachLevel(5);

        var potion = Player.IdOf("Consume_Potion_1");
        player.Receive(potion, 10);
        // The slot is filled directly in the hero's data, so the bar must be refreshed by hand to
        // show it. Automatic use is switched off, leaving the potion for the player to click.
        MyHeroData.ItemQuickSlotZParamIDs[0] = potion;
        var slots = WorldScreen.QuickSlotBar!;
        slots.SetAutoInfo(QuickslotID._0, false);
        slots.RefreshIconAndStack();
        Notice(player, "Circle_Posion", "potion");
        player.Click(Highlight + "Circle_Posion");
        player.WaitUntil(() => player.Find(Highlight + "Circle_Posion") == null);

        Options.SetOptionValue(GameOptionType.Option_Game_AutoEquip, 1);
        player.Receive(Player.IdOf("Equip_Warrior_set01_head01"), 1);
        Notice(player, "Ractangle", "helmet");
        player.Click("ButtonEquip");

        player.OpenHub();
        player.Click("Story_Dungeon");
        Notice(player, "Ractangle", "enter");
        player.EnterWithOneTicket();
        player.Click("autoBattleButton");
        Notice(player, "Circle_AutoBattle", "auto-battle");
        player.WinDungeon();
        Notice(player, "Ractangle", "leave");
    }

    /// <summary>
    /// Three hints share the shape Ractangle, so the shot's name is also given to the wait, to tell
    /// which hint was being waited for.
    /// </summary>
    private static void Notice(Player player, string shape, string shot)
    {
        player.WaitUntil(() => player.Find(Highlight + shape) != null, what: shot);
        player.Picture(shot);
    }
}
