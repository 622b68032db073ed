/*
 * Plays a first start from the logos through update check, loading and title to the lobby, then
 * creates a mage and enters the world. ChooseRealm and Customize make the choices, and Customize
 * returns the look so that Play can compare it with the finished hero. EnterName submits a name
 * without waiting for the verdict, because the first name is meant to be refused. Enter is used in
 * place of some clicks, which covers the keyboard path too.
 */
namespace ZV.Scenarios;

/// <summary>A new player goes from the logos to a customized hero who stands in the lobby.</summary>
public sealed class NewHero : Scenario
{
    protected override void Play(Player player)
    {
        player.StartAtLogos();
        player.Wait(0.9f);
        player.Shot("logo");
        player.WaitForText("Checking for updates");
        player.Wait(0.3f);
        player.Shot("prepare");
        player.WaitUntil(() => player.IsLoading);
        // A few frames pass so that the loading screen is drawn before its picture is taken.
        player.Step(5);
        player.Shot("loading");

        player.WaitUntil(() => player.CanClick("touchToStart"));
        player.Wait(0.2f);
        player.Shot("title");
        player.Press(Key.Enter);
        player.WaitForLobby();

        ChooseRealm(player);
        player.ChooseClass(_ID_Hero.H_Mage);
        player.Wait(3);
        player.Shot("class");
        player.ClickText("Select");
        var look = Customize(player);

        EnterName(player, "7thSon");
        player.Picture("refused-name", "A name cannot start with a number.");
        player.ClickText("Confirm");
        // The refusal must not leave a half-made hero behind.
        Assert.Empty(Me.CurrentHeroList);

        // The refused name comes back, ready to be typed over.
        player.WaitForText("7thSon");
        player.Wait(0.3f);
        // The text is fed without clicking the field first, so this works only if the field
        // already has the focus and its old text is replaced.
        Input.FeedText("Isolde");
        player.Press(Key.Enter);
        player.WaitForText("Start Game");
        player.Wait(3);
        player.Shot("hero");

        var hero = Assert.Single(Me.CurrentHeroList);
        Assert.Equal(
            ("Isolde", (int)_ID_Hero.H_Mage, AllianceType.Zivaradi),
            (hero.HeroName, hero.ZParamID, Me.CurrentAlliance)
        );
        Assert.True(player.Sees("Isolde"));
        // The two looks are separate objects, so they are compared by their values.
        Assert.Equivalent(look, CustomizingDNAValueConverter.DescriptionToHeroShapeData(player.LobbyLook));

        player.Press(Key.Enter);
        player.WaitUntil(() => player.IsLoading);
    }

    /// <summary>
    /// Opens one realm and goes back before choosing the other, so the hero's alliance also proves
    /// that the first choice was dropped.
    /// </summary>
    private static void ChooseRealm(Player player)
    {
        player.Picture("realms", "Choose Your Realm");
        player.Click("verereSelectUIInfo");
        player.GoBack();
        player.Click("zivaradiSelectUIInfo");
        player.Shot("realm");
        player.Press(Key.Enter);
        player.Wait(1);
        // A second Enter is pressed only if a confirm button is still waiting; otherwise the first
        // one was enough.
        if (player.CanClick("ConfirmButton"))
            player.Press(Key.Enter);
    }

    /// <summary>
    /// Changes the look by preset, by hair and by slider, and returns it in the form that is
    /// compared with the saved hero.
    /// </summary>
    private static Shared._HeroShapeData Customize(Player player)
    {
        player.Tap("tapPageTable/Choice2", "presets");

        player.Click("menu_preset_hair");
        player.Click("tapPageTable/Choice3");
        player.Tap("tapPageTable/Choice10", "hair");
        Assert.Equal(3, player.LobbyLook.Hair_Index);

        player.ClickText("Body");
        // The drag is purely sideways: 200 to the right from where the thumb stands must bring the
        // head to 1.08.
        var thumb = player.PointOf("SliderThumb");
        player.Drag(thumb, thumb + new Vector2(200, 0));
        player.Picture("body");
        Assert.Equal(1.08, player.LobbyLook.Head, 3);
        return CustomizingDNAValueConverter.DescriptionToHeroShapeData(player.LobbyLook);
    }

    private static void EnterName(Player player, string name)
    {
        player.Click("btnAction");
        player.Type(name);
        player.Shot("name");
        player.ClickText("Confirm");
    }
}
