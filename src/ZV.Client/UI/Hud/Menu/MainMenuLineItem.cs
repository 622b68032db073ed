namespace ZV.UI;

/// <summary>One of the two lines that lead to the chosen category.</summary>
public sealed class MainMenuLineItem : Component
{
    public void SetLineHeight(int height)
    {
        if (GetComponent<Element>() is { } line)
            (line.Enabled, line.Height) = (height > 0, height);
    }
}
