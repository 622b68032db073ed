namespace ZV.UI;

/// <summary>What a grey button says when it is pressed: a text by its id, or one that is ready.</summary>
public readonly record struct Refusal(string? Text)
{
    public static implicit operator Refusal(_ID_TextTable text) => new(text.Text());

    public static implicit operator Refusal(string? text) => new(text);
}
