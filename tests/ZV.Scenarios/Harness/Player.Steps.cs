namespace ZV.Scenarios;

// What a player does all the time.
public sealed partial class Player
{
    /// <summary>How long a window or a box takes to open, and a number to count up.</summary>
    private const float SettlingSeconds = 1;

    /// <summary>Clicks a control, waits for what follows, and pictures it if it is given a name.</summary>
    public void Tap(string path, string? shot = null)
    {
        Click(path);
        Wait(SettlingSeconds);
        if (shot is not null)
            Shot(shot);
    }

    /// <summary>Waits until the screen says all this and has settled, and pictures it.</summary>
    public void Picture(string shot, params ReadOnlySpan<string> texts)
    {
        foreach (var text in texts)
            WaitForText(text);
        Wait(SettlingSeconds);
        Shot(shot);
    }

    /// <summary>Reads a message box, pictures it if it is given a name, and presses its first button.</summary>
    public void Confirm(string? shot = null, string? text = null)
    {
        if (text is not null)
            WaitForText(text);
        Wait(SettlingSeconds);
        if (shot is not null)
            Shot(shot);
        Tap("Button_1");
    }

    /// <summary>Answers a message box that asks for a word or a name.</summary>
    public void ConfirmWith(string typed)
    {
        Fill("tbConfirm", typed);
        Confirm();
    }

    /// <summary>Presses the back key, which closes what is on top.</summary>
    public void GoBack()
    {
        Press(Key.Escape);
        Wait(SettlingSeconds);
    }

    /// <summary>Closes whatever lies over the field.</summary>
    public void CloseAll()
    {
        while (!CanClick("buttonMainMenu"))
            GoBack();
    }
}
