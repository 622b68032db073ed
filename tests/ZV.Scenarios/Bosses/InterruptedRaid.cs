/*
 * Wounds the raid's boss, leaves and returns to see that the wounds were kept, then leaves again
 * and moves the clock on until a letter with a crate arrives. The journal tells when the raid has
 * begun and how many letters there are.
 */
using ZV.Network;

namespace ZV.Scenarios;

/// <summary>
/// The crater's tyrant keeps his wounds while the hero is away, and whoever struck him hears how it ended.
/// </summary>
public sealed class InterruptedRaid : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.TravelTo(_ID_Map.WM_CinderCrater);
        // A default end time means that no raid is set yet.
        player.WaitUntil(() => HeroJournal.Current.FieldRaid.Ends != default);
        var tyrant = player.Await("The Cinder Tyrant");
        tyrant.setHP(tyrant.getMaxHP() / 3);
        player.Wait(2);

        player.TravelTo(_ID_Map.WM_Wilds);
        player.TravelTo(_ID_Map.WM_CinderCrater);
        tyrant = player.Await("The Cinder Tyrant");
        // A third of his health was left, so a tyrant restored to full would fail here.
        Assert.InRange(tyrant.getHP(), 1, tyrant.getMaxHP() / 2);
        player.Shot("wounded");

        player.TravelTo(_ID_Map.WM_Wilds);
        // Counted before the clock moves, so only a new letter ends the wait.
        var letters = HeroJournal.Current.Mail.List().Count;
        player.Host.StartDate += TimeSpan.FromMinutes(15);
        player.WaitUntil(() => HeroJournal.Current.Mail.List().Count > letters);
        player.OpenFromMenu("buttonMail");
        player.Picture("letter", "The Cinder Tyrant");
        player.Tap("receiveButton", "crate");
        // Finds the crate as the first design row that offers a choice of reward, and throws if
        // there is none.
        var crate = Design.GetAllData_UnidentifiedItemInfo().Values.First(row => row.IsChoiceReward != 0).ItemID;
        Assert.Equal(1, Holdings.CountOf(crate));
    }
}
