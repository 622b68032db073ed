namespace ZV;

/// <summary>How an event's sound is played.</summary>
public interface ISoundEvent
{
    /// <summary>How much quieter the other sounds become meanwhile.</summary>
    float AudioDuckingRatio { get; }
    bool AllowShortCyclePlay { get; }
    bool PlayInCutScene { get; }
}

/// <summary>Plays a sound on the model.</summary>
public sealed class Sound : Timeline.Event, ISoundEvent
{
    public string PrefabName { get; set; } = "";
    public float AudioDuckingRatio { get; set; }
    public bool AllowShortCyclePlay { get; set; }
    public bool PlayInCutScene { get; set; }
}

/// <summary>Plays a voice in the chosen language.</summary>
public sealed class LocalizedSound : Timeline.Event, ISoundEvent
{
    public string PrefabName { get; set; } = "";
    public float AudioDuckingRatio { get; set; }
    public bool AllowShortCyclePlay { get; set; }
    public bool PlayInCutScene { get; set; }
}

/// <summary>Plays one of several voices in the chosen language.</summary>
public sealed class LocalizedRandomSound : Timeline.Event, ISoundEvent
{
    public string[] PrefabName { get; set; } = [];
    public float AudioDuckingRatio { get; set; }
    public bool AllowShortCyclePlay { get; set; }
    public bool PlayInCutScene { get; set; }
}

/// <summary>Plays one of several sounds.</summary>
public sealed class RandomSound : Timeline.Event, ISoundEvent
{
    public string[] PrefabNames { get; set; } = [];
    public float AudioDuckingRatio { get; set; }
    public bool AllowShortCyclePlay { get; set; }
    public bool PlayInCutScene { get; set; }
}

/// <summary>Plays one of the numbered sounds of a step.</summary>
public sealed class FootstepSound : Timeline.Event
{
    public string PrefabFirstName { get; set; } = "";

    /// <summary>The kind of ground is part of the sound's name.</summary>
    public bool ApplyLandType { get; set; }
    public int RandomPrefabCount { get; set; }
}
