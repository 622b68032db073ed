namespace ZV.UI;

/// <summary>A row of the credits: a title, or one to three columns.</summary>
public sealed class CreditItem : Component
{
    private Label[] _labels = [];

    public void SetTitle(string title) => Write(title);

    public void SetSingle(string single) => Write(single);

    public void SetDouble(string text1, string text2) => Write(text1, text2);

    public void SetTriple(string triple1, string triple2, string triple3) => Write(triple1, triple2, triple3);

    private void Write(params string[] texts)
    {
        foreach (var (label, text) in _labels.Zip(texts))
            label.Text = text;
    }
}
