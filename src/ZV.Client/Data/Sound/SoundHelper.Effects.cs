namespace ZV;

public sealed partial class SoundHelper
{
    /// <summary>
    /// Plays an effect that follows the parent, or without one stands at the position. Null when nothing plays.
    /// </summary>
    /// <param name="duckingRatio">How much quieter the other effects become meanwhile.</param>
    /// <param name="ignoreInCutScene">Skip the effect during a cut scene.</param>
    /// <param name="ignoreCalmDown">Skip the effect while the music is calmed down.</param>
    public static SoundHelper? startSound(
        string? name,
        SceneObject? parent = null,
        float world_pos_x = 0,
        float world_pos_y = 0,
        float world_pos_z = 0,
        bool allow_short_cycle_play = false,
        float duckingRatio = 0,
        bool ignoreInCutScene = true,
        bool ignoreCalmDown = true
    )
    {
        if (!Main.EnableSound || Logic.PowerSaveMode.isOnPowerSave)
            return null;

        return SoundManager.Instance?.getSound(
            name,
            allow_short_cycle_play,
            duckingRatio,
            parent,
            world_pos_x,
            world_pos_y,
            world_pos_z,
            ignoreInCutScene,
            ignoreCalmDown,
            eSoundType.SFX
        );
    }

    /// <summary>Starts a sound that stays at its position.</summary>
    public static SoundHelper? startSound(
        string? name,
        Vector3 position,
        bool allow_short_cycle_play = false,
        float duckingRatio = 0,
        bool ignoreInCutScene = true,
        bool ignoreCalmDown = true
    ) =>
        startSound(
            name,
            null,
            position.X,
            position.Y,
            position.Z,
            allow_short_cycle_play,
            duckingRatio,
            ignoreInCutScene,
            ignoreCalmDown
        );

    public static SoundHelper? startRandomSound(
        IReadOnlyList<string>? names,
        SceneObject? parent = null,
        float world_pos_x = 0,
        float world_pos_y = 0,
        float world_pos_z = 0,
        bool allow_short_cycle_play = false,
        float duckingRatio = 0,
        bool ignoreInCutScene = true,
        bool ignoreCalmDown = true
    ) =>
        startSound(
            names?.Random(),
            parent,
            world_pos_x,
            world_pos_y,
            world_pos_z,
            allow_short_cycle_play,
            duckingRatio,
            ignoreInCutScene,
            ignoreCalmDown
        );

    public static void StartFootstepSound(FootstepSound sound, UnitRef target_unit)
    {
        if (target_unit.InWorld() is not { } unit)
            return;

        var variant = Rng.Range(1, sound.RandomPrefabCount + 1);
        if (!sound.ApplyLandType)
            startSound($"{sound.PrefabFirstName}_{variant}", unit.getRootObject());
        else if (unit is Hero hero)
            startSound($"{sound.PrefabFirstName}_{hero.GetStandingLandType()}_{variant}", unit.getRootObject());
    }
}
