namespace ZV.UI;

public sealed class TutorialManager : SingletonMB<TutorialManager>
{
    public bool IsStartTutorial => NotBuilt.Value<bool>();

    public void Init() => NotBuilt.Call();
}
