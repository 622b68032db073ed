namespace ZV.Network;

/// <summary>Drops every request. A sender that answers by itself overrides the requests that it answers.</summary>
public partial class SilentGameSender : Sender, IGameSender
{
    public virtual void changeMode(Mode mode) { }
}
