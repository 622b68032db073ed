/*
 * Loads the design data and texts on creation, so that they are there when OnStart loads the panel
 * and hangs it, if found, under the UI root.
 */
namespace ZV.UI;

/// <summary>Shows the test panel.</summary>
public sealed class TestUIMain : TestUVAnimationMain
{
    private Label _label = null!;
    private SceneObject _ui_root = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        LoadGameData();
    }

    protected override void OnStart()
    {
        _label.Text = "Playing";
        ResourceManager
            .Instance.Load<SceneObject>(Manager.UIPrefabPath, "UIPrefab_1_TestPanel")
            ?.Transform.SetParent(_ui_root.Transform, keepWorldPose: false);
    }
}
