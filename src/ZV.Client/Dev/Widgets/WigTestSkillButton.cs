/*
 * Shows a button with a name for each test skill and hides the spare ones; a tap passes the
 * button's position to the static Pressed callback, or logs an error if none is set.
 */
namespace ZV.UI;

/// <summary>A button for each of the main hero's test skills.</summary>
public sealed class WigTestSkillButton : Widget
{
    private List<SceneObject> buttons = [];
    private List<Label> labels = [];

    /// <summary>Takes the position of the button.</summary>
    public static Action<int>? Pressed { get; set; }

    public void _OnTouchButton(int index)
    {
        if (Pressed is null)
            Logger.error("테스트 버튼 콜백이 null");
        else
            Pressed(index);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // No skills means an empty list, which hides all the buttons.
        var skills = MySkills?.testSkillProperties ?? [];
        foreach (var (i, button) in buttons.Index())
        {
            button.SetActive(i < skills.Count);
            if (i >= skills.Count)
                continue;

            button.OnTap(() => _OnTouchButton(i));
            // Labels run parallel to buttons, so each shown button needs one.
            labels[i].Text = Names.Skill((int)skills[i].ID);
        }
    }
}
