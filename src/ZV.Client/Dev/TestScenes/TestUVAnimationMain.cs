namespace ZV.UI;

/// <summary>Keeps the toolkit running for whatever is placed in its scene.</summary>
public class TestUVAnimationMain : TestSceneDriver
{
    protected override void OnUpdate() => UiToolkitUpdater.Instance.update(Time.Delta);

    protected override void OnFixedUpdate()
    {
        UiToolkitUpdater.Instance.fixedUpdate(Time.SmoothDelta);
        Updater.Instance.fixedUpdate(Time.UnscaledDelta);
    }
}
