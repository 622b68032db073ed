/*
 * Drives the lobby with its ready heroes: each class is shown, the warrior is deleted, and a new
 * warrior's look is edited, left and taken up again. Delete reads the code from the screen and
 * lets its caller alter it before typing, so one helper serves both the refusal and the success.
 * Edit opens the editor on the warrior's class, which is why the deletion has to come first.
 */
using System.Text.RegularExpressions;

namespace ZV.Scenarios;

/// <summary>
/// A hero is deleted, which takes the right code; the look of its successor is kept while unfinished, and can be reset.
/// </summary>
public sealed class HeroChanges : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInLobby();
        // The class visited last is the one that Delete acts on. Reversed, the walk ends on the
        // warrior, as the check after the deletion shows.
        foreach (var hero in Enum.GetValues<_ID_Hero>().Reverse())
        {
            player.ChooseClass(hero);
            player.Wait(2.5f);
            player.Shot(hero.ToString());
            Assert.Equal(hero, player.LobbyHero.HeroID);
        }

        // Dropping the first digit turns 123456 into 23456, which must be refused and leave all
        // four heroes.
        Delete(player, code => code[1..]);
        Assert.Equal(4, Me.CurrentHeroList.Count);
        Delete(player, code => code);
        Assert.DoesNotContain(Me.CurrentHeroList, hero => hero.ZParamID == (int)_ID_Hero.H_Warrior);

        Edit(player);
        player.ClickText("Face");
        player.Click("btnPlus");
        Assert.Equal(102, player.LobbyLook.Face_Shape, 2);
        player.Tap("listBtnEquipment0", "face");
        player.GoBack();
        player.ClickText("Yes");

        Edit(player);
        // The editor opens on the untouched 100 while it asks about the kept look; only the yes
        // brings back 102.
        Assert.Equal(100, player.LobbyLook.Face_Shape);
        player.ClickText("Yes");
        Assert.Equal(102, player.LobbyLook.Face_Shape, 2);

        player.Click("tapPageTable/Choice3");
        player.WaitForText("Choosing a preset discards your changes");
        player.ClickText("No");
        // Refusing the preset keeps the changes, so the return to 100 is the work of the reset
        // alone.
        player.Click("btnInit");
        player.ClickText("Yes");
        Assert.Equal(100, player.LobbyLook.Face_Shape);
    }

    private static void Edit(Player player)
    {
        player.ChooseClass(_ID_Hero.H_Warrior);
        player.ClickText("Select");
    }

    private static void Delete(Player player, Func<string, string> typed)
    {
        player.Click("btnDelete");
        player.ClickText("Yes");
        // The pattern takes the first number of exactly six digits on screen, so longer figures
        // such as 1234567 are passed over.
        player.Type(typed(Regex.Match(string.Join(' ', player.Texts()), @"\b\d{6}\b").Value));
        player.ClickText("Yes");
        player.ClickText("Confirm");
    }
}
