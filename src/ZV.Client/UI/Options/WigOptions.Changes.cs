/*
 * Carries out the effect of a changed option. Apply receives the type and new value from a row and
 * looks first in _qualities, then in _saved, and last at the single cases, so a type found in a
 * table never reaches the cases below it. A type that matches nothing is ignored. Some effects end
 * in Refresh or SetAutoDetect, which read the values back into the rows on show.
 */
using static ZParam3.ZParamData_Ziv.GameOptionType;

namespace ZV.UI;

// What each option changes at once.
public sealed partial class WigOptions
{
    /// <summary>
    /// The raw row value is cast to a quality level before it reaches these actions. Unlike the
    /// _saved entries, they get no SetOptionValue call from Apply.
    /// </summary>
    private static readonly Dictionary<GameOptionType, Action<Options.OptionQuality>> _qualities = new()
    {
        [Option_Graphic_PostProcess] = Options.applyQualityPostProcess,
        [Option_Graphic_Effect] = Options.applyQualityFX,
        [Option_Graphic_Common] = Options.applyQualityCommon,
        [Option_Graphic_Shadow] = Options.applyQualityShadow,
        [Option_Graphic_GameFrame] = Options.applyMaxFPS,
        [Option_Graphic_Resolution] = ChangeResolution,
        [Option_Graphic_Rendering] = Options.SetHeroRendering,
    };

    // Each is saved first. Those without an action are read where they matter.
    private static readonly Dictionary<GameOptionType, Action<int>?> _saved = new()
    {
        [Option_Sound_BGM] = value => SoundManager.Instance.setBGMVolume(Share(value)),
        [Option_Sound_Ambient] = value => SoundManager.Instance.setAmbientVolume(Share(value)),
        [Option_Sound_Effect] = value =>
        {
            // Two separate volumes follow this one option, so both need the same share.
            SoundManager.Instance.setSFXVolume(Share(value));
            ButtonHandler.Volume(Share(value));
        },
        [Option_Game_TagPlayer] = _ => Manager.Instance.UnitLabelManager?.ApplyOptionTag(),
        [Option_Game_TagAlly] = _ => Manager.Instance.UnitLabelManager?.ApplyOptionTag(),
        [Option_Game_CountAttack] = value => AutoPlayManager.CounterAttackFlag = value != 0,
        [Option_Game_PowerSaveMode] = value =>
            Logic.PowerSaveMode.RequireTime = Config.PowerSaveModeStartTimes.ElementAtOrDefault(value),
        [Option_Game_Free_Joypad] = value => WorldScreen.Controls?.SetFreeJoypad(value == 1),
        [Option_Game_SwitchBetweenJumpAndSpecialMove] = _ => WorldScreen.Controls?.SwitchBetweenJumpAndSpecialMove(),
        [Option_Game_Whisper] = null,
        [Option_Game_AutoEquip] = null,
        [Option_Game_CameraShake] = null,
        [Option_Game_DisplayDrain] = null,
    };

    /// <summary>
    /// Scales the whole number from the row for the volume setters. The stored option keeps the
    /// unscaled value.
    /// </summary>
    private static float Share(int percent) => percent * Constants.DIVIDE_VALUE_HUNDRED;

    /// <summary>
    /// The resolution is switched inside the cover's callback, and the cover is lifted only after
    /// that, so the order of the two calls hides the change from the player.
    /// </summary>
    private static void ChangeResolution(Options.OptionQuality quality) =>
        Manager.Instance.ShowFadingCover(
            false,
            Config.OptionResolutionFadeOut,
            () =>
            {
                Options.applyResolution(quality);
                Manager.Instance.HideFadingCover(Config.OptionResolutionFadeIn);
            }
        );

    /// <summary>
    /// Stores whether automatic battle may use normal attacks only, and first moves automatic
    /// battle out of that mode when the option is turned off.
    /// </summary>
    private static void AllowNormalAttackOnly(int value)
    {
        // Without skill buttons nothing happens at all: the option is not stored either.
        if (WorldScreen.SkillButtons is not { } controller)
            return;

        // Once the option is off, WithoutSkill must not survive in the current state or in the two
        // remembered ones. Each is checked by itself: with a current state of UseSkill and a last
        // dungeon state of WithoutSkill, only the latter is replaced.
        if (value == 0 && AutoPlay is { } auto)
        {
            if (auto.AutoState == AutoButtonState.WithoutSkill)
                auto.SetAutoState(AutoButtonState.UseSkill);
            if (auto.LastAutoStateField == AutoButtonState.WithoutSkill)
                auto.SetLastAutoStateField(AutoButtonState.UseSkill);
            if (auto.LastAutoStateDungeon == AutoButtonState.WithoutSkill)
                auto.SetLastAutoStateDungeon(AutoButtonState.UseSkill);
        }
        // Runs while the option still has its old value. Storing first would let this call see the
        // new one.
        controller.ClickAutoBattle(true);
        Options.SetOptionValue(Option_Game_EnableNormalAttackOnly, value);
    }

    private void Apply(GameOptionType type, int value)
    {
        switch (type)
        {
            // The table lookup sits in the guard, so a hit both selects the case and supplies the
            // action.
            case var _ when _qualities.TryGetValue(type, out var setQuality):
                setQuality((Options.OptionQuality)value);
                // Setting one of the detected qualities by hand ends automatic detection. A change
                // of shadows does so, while a change of frame rate or resolution leaves it on.
                if (_detected.Contains(type))
                    SetAutoDetect(false);
                break;
            case var _ when _saved.TryGetValue(type, out var takeEffect):
                // Stored before the action runs, because some actions, such as those for the tags,
                // ignore the value they are handed. A null action means that storing is all there
                // is to do.
                Options.SetOptionValue(type, value);
                takeEffect?.Invoke(value);
                break;
            case Option_Graphic_AutoDetect:
                SetAutoDetect(value != 0);
                break;
            case Option_Graphic_ItemDropEffect:
                Options.applyItemDropEffect(value);
                break;
            case Option_Graphic_EnviromentFX:
                // Outside a map only the weather call is skipped; the option itself is still
                // applied.
                Here?.EnableWeatherManager(value != 0);
                Options.apply_Option_Graphic_EnviromentFX(value);
                break;
            case Option_Graphic_AllianceFX:
                Options.ApplyAllianceFX(value);
                // The refresh concerns the player's hero, so it waits for a world to exist.
                if (World.Exists)
                    Logic.Alliance.RefreshAliianceFX(MyHeroRef);
                break;
            // The range follows the enum's numeric order, so a push option numbered outside it
            // would not be caught. All rows are read again afterwards, so the switches show the
            // values now in force and not merely the tap.
            case >= Option_Push_All and <= Option_Push_Game:
                PushOptions.Apply(type, value == 1);
                Refresh();
                break;
            // The guard covers all three types. Choosing the value already stored matches no case,
            // which spares a needless sync of the flags.
            case Option_Game_PartyInvite
            or Option_Game_FriendRequest
            or Option_Game_ReceiveDuelInvite when value != Options.GetOptionValue(type):
                Options.SetOptionValue(type, value);
                Logic.Heroes.SyncOptionFlags();
                break;
            case Option_Game_PinnedTargetByTouch or Option_Game_ClearTargetByScreen:
                Logic.Targeting.SetOption_Game_TouchTarget(type, value);
                break;
            // Acts as a button: the value is ignored, and away from the open field nothing
            // happens.
            case Option_Game_CharacterEscape when OnOpenField:
                Logic.Map.AskToEscape();
                break;
            case Option_Game_EnableNormalAttackOnly:
                AllowNormalAttackOnly(value);
                break;
        }
    }
}
