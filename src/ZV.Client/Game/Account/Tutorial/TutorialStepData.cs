using System.Text.Json.Serialization;

namespace ZV;

/// <summary>One step of a tutorial: what it highlights and says, and whether it holds the hero still.</summary>
public sealed class TutorialStepData
{
    public float StepStartDelay { get; set; }
    public bool DisableDimmed { get; set; }
    public TutorialStepTargetData StepTargetData { get; set; } = new();

    [JsonConverter(typeof(JsonStringEnumConverter<StepFxType>))]
    public StepFxType StepFXType { get; set; }
    public string TalkID { get; set; } = "";
    public bool IsPlaySound { get; set; }
    public bool DontMove { get; set; }
    public string GimmickName { get; set; } = "";
    public string InteractionPoint { get; set; } = "";
    public float FrameAlpha { get; set; } = 1f;
    public float FXPositionOffset_X { get; set; }
    public float FXPositionOffset_Y { get; set; }
    public float FXDuration { get; set; }
}
