using ZV.UI;
using static ZParam3.ZParamData_Ziv.GameOptionType;

namespace ZV.Scenarios;

/// <summary>Changes options in the lobby and in the world, rests behind the power-save screen, and restarts in another language.</summary>
public sealed class OptionChange : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInLobby();
        player.Click("btnOption");
        player.Click("Option_Graphic_Shadow/btnList0");
        player.Picture("lobby");
        Assert.False(Options.isAutoDetect());
        player.ClickText("Language");
        player.Picture("lobby-language");
        player.Click("wigSimpleOption/btnClose");
        player.EnterWorld();

        Rest(player);
        player.OpenFromMenu("buttonOption");
        player.Picture("account");
        player.ClickText("Graphics");
        var resolution = Options.GetOptionValue(Option_Graphic_Resolution);
        player.Click("Option_Graphic_Resolution/btnList3");
        player.Agree(T_OPTIONS_SCREEN_TOO_SMALL.Text(), "too-fine");
        Assert.Equal(resolution, Options.GetOptionValue(Option_Graphic_Resolution));
        player.Picture("graphics");

        player.ClickText("Notifications");
        player.Click("Option_Push_All/btnList0");
        player.Click("Option_Push_Game/btnList1");
        Assert.Equal(0, Options.GetOptionValue(Option_Push_Game));
        player.Click("Option_Push_All/btnList1");
        player.Picture("notifications");
        Assert.Equal(1, Options.GetOptionValue(Option_Push_Game));

        player.ClickText("Game");
        player.Click("Option_Game_Whisper/ToggleList2");
        player.Click("Option_Game_CountAttack/btnList1");
        player.Picture("game");
        Assert.Equal(4, Options.GetOptionValue(Option_Game_Whisper));
        Assert.True(AutoPlayManager.CounterAttackFlag);

        // The sample offers one language only.
        ContentsFilter.ClearFillter();
        player.ClickText("Language");
        player.Click("btnChatLang");
        player.Picture("chat-languages");
        player.Click("btn_ok");
        player.ClickText("Untranslated");
        player.Picture("languages");
        player.Click("changeButton");
        player.Agree("The game will restart");
        player.WaitUntil(() => player.CanClick("touchToStart"), 60);
        Assert.Equal((int)LanguageType.LT_Korean, Config.LanguageType);
    }

    private static void Rest(Player player)
    {
        player.Click("textureHeroFace");
        player.ClickText("Power Saving");
        player.Wait(1);
        player.Shot("resting");
        player.Drag(new(600, 300), new(640, 300));
        Assert.True(Logic.PowerSaveMode.IsPowerSaveModeOn());

        Logic.PowerSaveMode.AddGainGold(1250);
        Logic.PowerSaveMode.AddGainExp(480);
        Logic.PowerSaveMode.AddAcquiredItem([
            new() { ZParamID = (int)_ID_Item.Consume_Scroll_Teleport_1, ItemStack = 2 },
        ]);
        player.Host.StartDate += TimeSpan.FromSeconds(Config.ShowAcquiredDelay);
        player.Drag(new(200, 300), new(1100, 300));
        player.WaitForText("1,250");
        player.Picture("gains");
        player.Click("btnOk");
    }
}
