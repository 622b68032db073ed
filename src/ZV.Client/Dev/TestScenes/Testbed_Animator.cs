/*
 * Starts only the resources and the settings, then builds a canvas with one button per state name.
 * A tap cross-fades the Animator on this same object to that state. The names are read once, in
 * OnStart, so one added later gets no button.
 */
namespace ZV;

/// <summary>Tries a model's animations in a bare scene, with a button for each down the right edge.</summary>
public sealed class Testbed_Animator : Behaviour
{
    private const int ButtonWidth = Canvas.DesignWidth / 5;
    private const int RowHeight = Canvas.Height / 10;
    private const int Gap = 8;

    public List<string> _list_ani_name = ["N_IDLE", "N_RUN"];

    protected override void OnCreate() => Main.EnableLog = true;

    protected override void OnStart()
    {
        ResourceManager._createSingleton();
        ResourceManager.Instance.Init();
        Config.load();

        var canvas = new SceneObject(nameof(Testbed_Animator)) { Layer = Canvas.Layer }.AddComponent<Canvas>();
        var panel = new SceneObject("Buttons", canvas.Transform).AddComponent<Panel>();
        foreach (var (row, state) in _list_ani_name.Index())
            AddButton(panel.Transform, state, row);
    }

    private void AddButton(Transform parent, string state, int row)
    {
        var button = new SceneObject(state, parent);
        // Half a button inside the right edge, and one row lower each time: a canvas 1000 high has
        // rows at 450, 350 and 250.
        button.Transform.SetLocalPositionXY(
            (Canvas.Width - ButtonWidth) / 2,
            (Canvas.Height - RowHeight) / 2f - row * RowHeight
        );

        var face = button.AddComponent<Sprite>();
        face.SpriteName = Constants.ENABLE_BUTTONNAME_BUTTON_1_1;
        // Shorter than its row by the gap, which keeps neighbours apart.
        face.SetSize(ButtonWidth, RowHeight - Gap);
        button.AddComponent<TouchBox>();
        // The Animator is looked up at each tap, and without one the tap does nothing.
        button.AddComponent<PointerEvents>().Clicked = () =>
            GetComponent<Animator>()?.CrossFade(state, Config.AnimationBlendTime);

        // One depth above the face, so that the face does not cover it.
        var caption = new SceneObject("Caption", button.Transform).AddComponent<Label>();
        (caption.Text, caption.Depth) = (state, face.Depth + 1);
        caption.SetSize(face.Width, face.Height);
        Utility.SetColorAtButtonSpriteAndLabel(button, isActive: true);
    }
}
