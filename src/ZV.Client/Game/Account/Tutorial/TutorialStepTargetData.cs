using System.Text.Json.Serialization;

namespace ZV;

/// <summary>
/// The UI object that a tutorial step highlights: its path under the UI root and, once found, the object.
/// </summary>
public sealed class TutorialStepTargetData
{
    public string TargetPath { get; set; } = "";

    [JsonIgnore]
    public SceneObject? Target { get; set; }
}
