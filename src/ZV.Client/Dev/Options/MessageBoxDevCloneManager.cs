namespace ZV.UI;

/// <summary>A box that asks how many clones stand on each side of the hero, and how far apart.</summary>
public sealed class MessageBoxDevCloneManager : MessageBox
{
    public TextInput _inputLeft = null!;
    public TextInput _inputRight = null!;
    public TextInput _inputBehind = null!;
    public TextInput _inputFront = null!;
    public TextInput _inputDistanceX = null!;
    public TextInput _inputDistanceZ = null!;
}
