/*
 * Clicks through the option pages as a player would and then reads the stored values to see what
 * each click did. Play goes from the lobby into the world, where PlayByKeys and Rest try the
 * power-save screen from both sides: input has to hold it off, and only a long drag may end it.
 * The change of language comes last, because it restarts the game and so ends the session.
 */
using ZV.UI;
using static ZParam3.ZParamData_Ziv.GameOptionType;

namespace ZV.Scenarios;

/// <summary>
/// Changes options in the lobby and in the world, rests behind the power-save screen, and restarts in another language.
/// </summary>
public sealed class OptionChange : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInLobby();
        player.Click("btnOption");
        player.Tap("Option_Graphic_Shadow/btnList0", "lobby");
        // A choice made by hand has to switch the automatic detection off.
        Assert.False(Options.isAutoDetect());
        player.ClickText("Language");
        player.Picture("lobby-language");
        player.Click("wigSimpleOption/btnClose");
        player.EnterWorld();

        PlayByKeys(player);
        Rest(player);
        player.OpenFromMenu("buttonOption");
        player.Picture("account");
        player.ClickText("Graphics");
        // Remembered because the finer resolution is refused, and the refusal must leave the old
        // value in place.
        var resolution = Options.GetOptionValue(Option_Graphic_Resolution);
        player.Click("Option_Graphic_Resolution/btnList3");
        player.Confirm("too-fine", T_OPTIONS_SCREEN_TOO_SMALL.Text());
        Assert.Equal(resolution, Options.GetOptionValue(Option_Graphic_Resolution));
        player.Picture("graphics");

        player.ClickText("Notifications");
        player.Click("Option_Push_All/btnList0");
        // With all notifications off, switching on this one has no effect yet and its value stays
        // 0. It becomes 1 once they are all allowed again.
        player.Click("Option_Push_Game/btnList1");
        Assert.Equal(0, Options.GetOptionValue(Option_Push_Game));
        player.Tap("Option_Push_All/btnList1", "notifications");
        Assert.Equal(1, Options.GetOptionValue(Option_Push_Game));

        player.ClickText("Game");
        player.Click("Option_Game_Whisper/ToggleList2");
        player.Tap("Option_Game_CountAttack/btnList1", "game");
        Assert.Equal(4, Options.GetOptionValue(Option_Game_Whisper));
        Assert.True(AutoPlayManager.CounterAttackFlag);

        // The sample offers one language only.
        ContentsFilter.ClearFillter();
        player.ClickText("Language");
        player.Tap("btnChatLang", "chat-languages");
        // Switching on the row for the other languages has to leave bits 1 to 16 set and bit 0
        // clear, which is 0x1FFFE.
        var others = Scenes.FindAll<OptionChatItem>().First(row => row.GetLanguageType() == (int)LanguageType.LT_Other);
        player.ClickAt(Player.MiddleOf(others.Transform.FindInTree("button_on")!.SceneObject));
        player.Click("btn_ok");
        // German has no row of its own, and Korean's is off.
        Assert.Equal(0x1FFFE, Options.GetLanguageFilter());
        player.ClickText("Untranslated");
        player.Picture("languages");
        player.Click("changeButton");
        player.Confirm(text: "The game will restart");
        player.WaitUntil(() => player.CanClick("touchToStart"), 60);
        Assert.Equal((int)LanguageType.LT_Korean, Config.LanguageType);
    }

    private static void PlayByKeys(Player player)
    {
        Logic.PowerSaveMode.RequireTime = 3;
        // Three presses of 1.5 seconds last 4.5 seconds, longer than the 3 after which the screen
        // would come, so it stays away only if the keys count as activity.
        for (var i = 0; i < 3; i++)
            player.Press(Key.W, heldSeconds: 1.5f);
        Assert.False(Logic.PowerSaveMode.IsPowerSaveModeOn());
        Logic.PowerSaveMode.InitRequireTime();
    }

    private static void Rest(Player player)
    {
        player.Click("textureHeroFace");
        player.ClickText("Power Saving");
        player.Picture("resting");
        Application.Close();
        player.ClickText("Cancel");
        // A drag of 40 is too short to leave the screen. The one of 900 further down is long
        // enough.
        player.Drag(new(600, 300), new(640, 300));
        Assert.True(Logic.PowerSaveMode.IsPowerSaveModeOn());

        Logic.PowerSaveMode.AddGainGold(1250);
        Logic.PowerSaveMode.AddGainExp(480);
        Logic.PowerSaveMode.AddAcquiredItem([
            new() { ZParamID = (int)_ID_Item.Consume_Scroll_Teleport_1, ItemStack = 2 },
        ]);
        // Moves the clock past the delay before gains are shown, which saves waiting for it.
        player.Host.StartDate += TimeSpan.FromSeconds(Config.ShowAcquiredDelay);
        player.Drag(new(200, 300), new(1100, 300));
        player.Picture("gains", "1,250");
        player.Click("btnOk");
    }
}
