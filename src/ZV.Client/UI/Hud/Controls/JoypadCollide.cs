namespace ZV.UI;

/// <summary>Tells the movement pad that a touch was meant for it, and not for something that covers it.</summary>
public sealed class JoypadCollide : Behaviour
{
    public static bool FLAG { get; private set; }

    public void OnPress(bool press) => FLAG = press;

    protected override void OnEnable() => FLAG = false;
}
