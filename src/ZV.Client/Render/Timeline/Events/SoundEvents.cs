namespace ZV;

/// <summary>How an event's sound is played.</summary>
public abstract class SoundEvent : Timeline.Event
{
    /// <summary>How much quieter the other sounds become meanwhile.</summary>
    public float AudioDuckingRatio { get; set; }
    public bool AllowShortCyclePlay { get; set; }
    public bool PlayInCutScene { get; set; }
}

/// <summary>Plays a sound on the model.</summary>
public sealed class Sound : SoundEvent
{
    public string PrefabName { get; set; } = "";
}

/// <summary>Plays a voice in the chosen language.</summary>
public sealed class LocalizedSound : SoundEvent
{
    public string PrefabName { get; set; } = "";
}

/// <summary>Plays one of several voices in the chosen language.</summary>
public sealed class LocalizedRandomSound : SoundEvent
{
    public string[] PrefabName { get; set; } = [];
}

/// <summary>Plays one of several sounds.</summary>
public sealed class RandomSound : SoundEvent
{
    public string[] PrefabNames { get; set; } = [];
}

/// <summary>Plays one of the numbered sounds of a step.</summary>
public sealed class FootstepSound : Timeline.Event
{
    public string PrefabFirstName { get; set; } = "";

    /// <summary>The kind of ground is part of the sound's name.</summary>
    public bool ApplyLandType { get; set; }
    public int RandomPrefabCount { get; set; }
}
