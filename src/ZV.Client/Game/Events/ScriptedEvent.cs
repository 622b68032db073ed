namespace ZV.Event;

/// <summary>A condition and its actions as a map script has them, and where in the file.</summary>
internal readonly record struct ScriptedEvent(Dictionary<string, object> Members, string Place);
