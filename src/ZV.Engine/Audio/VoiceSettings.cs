namespace ZV.Engine;

/// <summary>How a voice sounds for the length of a frame.</summary>
internal readonly record struct VoiceSettings(Vector2 Gains, float Pitch, bool Loop, int Priority);
