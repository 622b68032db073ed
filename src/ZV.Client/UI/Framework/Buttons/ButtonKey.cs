namespace ZV.UI;

/// <summary>Lets a key press a button, where a finger could.</summary>
public sealed class ButtonKey : Behaviour
{
    public Key Key { get; set; }

    protected override void OnUpdate()
    {
        if (Input.WasPressed(Key) && !Input.IsTyping && KeyControls.CanReach(SceneObject))
            Pointer.Click(SceneObject);
    }
}
