/*
 * Singleton that runs a tutorial from StartTutorial through ShowStep to EndTutorial, with nullable
 * callbacks for a completed step and for skipping.
 */
namespace ZV.UI;

public sealed class TutorialManager : SingletonMB<TutorialManager>
{
    public bool IsStartTutorial => NotBuilt.Value<bool>();

    public void Init() => NotBuilt.Call();

    public Action? StepCompleteCallback { get; set; }

    public Action? SkipCallback { get; set; }

    public void StartTutorial(bool skippable) => NotBuilt.Call();

    public void ShowStep(TutorialStepData step) => NotBuilt.Call();

    public void EndTutorial() => NotBuilt.Call();
}
