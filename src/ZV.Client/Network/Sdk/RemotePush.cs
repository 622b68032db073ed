namespace ZV.Sdk;

/// <summary>Which pushes the player has agreed to.</summary>
public class RemotePush
{
    public bool isAgreeNotice;
    public bool isAgreeNight;
}
