namespace ZV.UI;

/// <summary>The lines of a name tag.</summary>
public enum LabelType
{
    Guild,
    Title,
    Name,
}
