/*
 * Goes through the Graphics, Sound, Game and Language tabs of one options window, making a change
 * in each. The first three are checked right after the click through Options, Preferences or
 * AutoPlayManager, with no closing or saving in between. The window is closed before the
 * power-save screen is opened, and two drags then test how that screen is left.
 */
using ZV.UI;
using static ZParam3.ZParamData_Ziv.GameOptionType;

namespace ZV.Scenarios;

/// <summary>Changes options, which take effect and are saved at once; then rests behind the power-save screen.</summary>
public sealed class OptionChange : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        WorldScreen.Menu!.OpenMainMenu(WinID.Options, 0);
        player.ClickText("Graphics");
        player.Click("Option_Graphic_Shadow/btnList0");
        player.Wait(0.5f);
        player.Shot("graphics");
        Assert.False(Options.isAutoDetect());

        player.ClickText("Sound");
        player.Click("Option_Sound_BGM/plusBtn");
        player.Wait(0.5f);
        player.Shot("sound");
        // This reads the stored preference rather than the live option. The default of 0 makes a
        // missing key fail the check too.
        Assert.Equal(61, Preferences.GetInt("Option_Sound_BGM", 0));

        player.ClickText("Game");
        player.Click("Option_Game_Whisper/ToggleList2");
        player.Click("Option_Game_CountAttack/btnList0");
        player.Wait(0.5f);
        player.Shot("game");
        Assert.Equal(4, Options.GetOptionValue(Option_Game_Whisper));
        Assert.False(AutoPlayManager.CounterAttackFlag);

        player.ClickText("Language");
        player.Click("btnChatLang");
        player.Wait(0.5f);
        player.Shot("languages");
        player.Click("btn_ok");
        player.Click("objCloseButton");
        player.Wait(1);

        var screen = WorldScreen.Window<WinPowerSave>(WinID.PowerSave)!;
        // The screen is opened inside the callback, so it appears only once InitPowerSaveMode
        // calls back.
        Logic.PowerSaveMode.InitPowerSaveMode(() =>
        {
            screen.Init();
            screen.Open(WinID.NONE, true, 0, true);
        });
        player.Wait(1);
        player.Shot("resting");
        // A drag of 40 pixels must leave the mode on; the next one, of 900 pixels, must close the
        // screen.
        player.Drag(new(600, 300), new(640, 300));
        Assert.True(Logic.PowerSaveMode.IsPowerSaveModeOn());
        player.Drag(new(200, 300), new(1100, 300));
        player.WaitUntil(() => !screen.IsActive());
    }
}
