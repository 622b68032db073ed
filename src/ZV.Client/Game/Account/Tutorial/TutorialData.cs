namespace ZV;

/// <summary>One tutorial of the tutorial document; <see cref="QuestID"/> is the name of its main quest.</summary>
public sealed class TutorialData
{
    public string QuestID { get; set; } = "";
    public bool Skippable { get; set; } = true;
    public List<TutorialStepData> StepList { get; set; } = [];
}
