using static ZParam3.ZParamData_Ziv.GameOptionType;

namespace ZV;

// Each apply operation puts a level's preset into effect, as far as there is one, and stores the level.
public static partial class Options
{
    private const int UnlimitedFrameRate = 10000;

    private static readonly int[] _fallbackHeights = [405, 540, 720, 935, 1080];

    public static UnitShaderLevel MyCharacterShaderLevel { get; private set; }
    public static UnitShaderLevel OtherCharacterShaderLevel { get; private set; }
    public static FXShaderLevel MyFxLevel { get; private set; } = FXShaderLevel.Full;
    public static FXShaderLevel OtherFxLevel { get; private set; } = FXShaderLevel.Full;

    /// <summary>The stored resolution, or the finest below it that the window can show.</summary>
    public static OptionQuality ShownResolution =>
        Enum.GetValues<OptionQuality>()
            .LastOrDefault(level => level <= StoredQuality(Option_Graphic_Resolution) && isSupportedResolution(level));

    private static AutoDetect.Data? Chip => _auto_detect?.getCurrent();

    public static OptionQuality getMaximumPostProcess() => Chip?.MaximumPostProcess ?? OptionQuality.Low;

    public static OptionQuality getMaximumFrame() => Chip?.MaximumFrame ?? OptionQuality.Low;

    public static bool isAutoDetect() => IsOn(Option_Graphic_AutoDetect);

    public static void setAutoDetect(bool enable)
    {
        SetOptionValue(Option_Graphic_AutoDetect, enable ? 1 : 0);
        if (!enable || Chip is not { } chip)
            return;

        applyQualityCommon(chip.CommonLevel);
        applyQualityShadow(chip.ShadowLevel);
        applyQualityFX(chip.FXLevel);
        applyQualityPostProcess(chip.PostProcessLevel);
    }

    /// <summary>Applies the levels to the scene that has just loaded.</summary>
    public static void initForPlaying()
    {
        if (isAutoDetect())
        {
            setAutoDetect(true);
            return;
        }

        applyQualityPostProcess(StoredQuality(Option_Graphic_PostProcess));
        applyQualityFX(StoredQuality(Option_Graphic_Effect));
        applyQualityCommon(StoredQuality(Option_Graphic_Common));
        applyQualityShadow(StoredQuality(Option_Graphic_Shadow));
    }

    public static void applyMaxFPS(OptionQuality quality)
    {
        quality = Capped(quality, Chip?.MaximumFrame);
        temporaryLimitFPS(
            _getOptionValues(OptionValueType.MaxFrame, quality) is [var count, ..]
                ? (Framerate)count
                : Framerate.Frame_60
        );
        StoreIfChanged(Option_Graphic_GameFrame, quality);
    }

    public static void temporaryLimitFPS(Framerate framerate)
    {
        Quality.VSyncCount = (int)framerate;
        if (framerate == Framerate.Frame_Nolimit)
            Application.TargetFrameRate = UnlimitedFrameRate;
    }

    public static void restoreLimitFPS() => applyMaxFPS(StoredQuality(Option_Graphic_GameFrame));

    public static void applyResolution(OptionQuality quality)
    {
        Config.SetResolution(
            PresetHeight(quality) ?? _fallbackHeights[Math.Clamp((int)quality, 0, _fallbackHeights.Length - 1)]
        );
        StoreIfChanged(Option_Graphic_Resolution, quality);
    }

    /// <summary>Whether the level below leaves the window something to gain.</summary>
    public static bool isSupportedResolution(OptionQuality quality) =>
        PresetHeight(quality) is not null && Config.ACTUAL_SCREEN_HEIGHT > (PresetHeight(quality - 1) ?? 0);

    public static void applyQualityCommon(OptionQuality quality)
    {
        ApplyTerrain(quality);
        if (_getOptionValues(OptionValueType.CharacterShader, quality) is [var mine, var others, ..])
        {
            Quality.SkinWeights = SkinQuality.TwoBones;
            (MyCharacterShaderLevel, OtherCharacterShaderLevel) = ((UnitShaderLevel)mine, (UnitShaderLevel)others);
            UnitManager.Instance?.ApplyUnitShaderOption();
        }
        if (_getOptionValues(OptionValueType.TextureSize, quality) is [var limit, ..])
            Quality.TextureLimit = limit;
        if (_getOptionValues(OptionValueType.PixelLightCount, quality) is [var lights, ..])
            Quality.PixelLightCount = lights;
        SetOptionValue(Option_Graphic_Common, (int)quality);
    }

    public static void applyQualityShadow(OptionQuality quality)
    {
        if (
            _getOptionValues(OptionValueType.ShadowSetting, quality)
            is [var realTime, var resolution, var distance, _, var blob, ..]
        )
        {
            Quality.Shadows = realTime != 0;
            (Quality.ShadowResolution, Quality.ShadowDistance, Quality.ShadowCascades) = (resolution, distance, 0);
            Here?._main_hero.InWorld()?.setBlobShadow(blob != 0);
        }
        SetOptionValue(Option_Graphic_Shadow, (int)quality);
    }

    public static void applyQualityFX(OptionQuality quality)
    {
        if (_getOptionValues(OptionValueType.FX, quality) is [var mine, var others, ..])
            (MyFxLevel, OtherFxLevel) = ((FXShaderLevel)mine, (FXShaderLevel)others);
        SetOptionValue(Option_Graphic_Effect, (int)quality);
    }

    public static void applyQualityPostProcess(OptionQuality quality)
    {
        quality = Capped(quality, Chip?.MaximumPostProcess);
        if (Rig?.CurrentCamera.OrNull()?.GetComponent<ZvPostFx>() is { } effects)
            ApplyEffects(
                effects,
                Array.ConvertAll(_getOptionValues(OptionValueType.PostProcess, quality), value => value != 0)
            );
        SetOptionValue(Option_Graphic_PostProcess, (int)quality);
    }

    public static void SetHeroRendering(OptionQuality quality)
    {
        SetOptionValue(Option_Graphic_Rendering, (int)quality);
        Here?.UnitRenderManager?.SetRenderCount(GetHeroRenderingCount());
    }

    public static int GetHeroRenderingCount() =>
        _getOptionValues(OptionValueType.RenderLimit, StoredQuality(Option_Graphic_Rendering)).FirstOrDefault();

    public static int getOvercrowdRenderingCount() =>
        _getOptionValues(OptionValueType.RenderLimitOvercrowd, OptionQuality.Low).FirstOrDefault();

    /// <summary>
    /// Switches off the costly parts of the scene while something covers it, or on again. Cut scenes are left alone
    /// unless forced.
    /// </summary>
    public static void temporaryLimitRender(object? caller, bool flag, bool force = false)
    {
        if (!force && InCutscene)
            return;

        if (flag)
            Rig?.Disable(caller);
        else
            Rig?.Enable(caller);

        if (Here?.MapRoot.OrNull() is not { } map)
            return;

        map.mainLight.OrNull()?.Enabled = !flag;
        map.terrain.OrNull()?.Enabled = !flag;
        map.skyDome.OrNull()?.SetActive(!flag);
    }

    // The start applies the built-in defaults; stored, they would hide those of the design data for ever.
    private static void StoreIfChanged(GameOptionType type, OptionQuality quality)
    {
        if (StoredQuality(type) != quality)
            SetOptionValue(type, (int)quality);
    }

    private static OptionQuality Capped(OptionQuality quality, OptionQuality? maximum) =>
        maximum < quality ? maximum.Value : quality;

    private static int? PresetHeight(OptionQuality quality) =>
        _getOptionValues(OptionValueType.Resolution, quality) is [var ratio, ..]
            ? (int)(ratio.Unscaled() * Config.BASE_SCREEN_HEIGHT)
            : null;

    private static void ApplyTerrain(OptionQuality quality)
    {
        if (
            Here?.MapRoot.OrNull()?.terrain.OrNull() is not { } terrain
            || _getOptionValues(OptionValueType.TerrainSetting, quality)
                is not [var foliage, var detailDistance, var density, var pixelError, var basemapDistance, ..]
        )
            return;

        terrain.DrawsFoliage = foliage != 0;
        terrain.DetailDistance = detailDistance;
        terrain.DetailDensity = density / Constants.DIVIDE_VALUE_HUNDRED_INT;
        terrain.HeightmapPixelError = pixelError;
        terrain.BasemapDistance = basemapDistance;
    }

    private static void ApplyEffects(ZvPostFx effects, bool[] switches)
    {
        if (
            switches
            is not [var bloom, _, _, var depthOfField, var motionBlur, var grading, var grain, var vignette, ..]
        )
            return;

        effects.SetGraphicsOption(bloom, motionBlur, depthOfField, grading, vignette, grain);
        if (bloom)
            EnableEffects(effects);
        else
            effects.SetEnableAndEtc(false);
        effects.m_forceDisable = !bloom;
    }

    private static void EnableEffects(ZvPostFx effects)
    {
        var state = GameStateManager.Instance?.current;
        if (state?._type == GameState.Type.World)
            effects.ChangeIngameState();
        else if (state is not null)
            effects.ChangeLobbyState();

        if (effects.Enabled)
            effects.SetActiveFxForCutScene(true);
        else
            effects.SetEnableAndEtc(true);
    }
}
