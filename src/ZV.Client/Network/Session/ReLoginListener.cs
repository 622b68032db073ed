namespace ZV.Network;

/// <summary>Hears how a full re-entry into the game went.</summary>
public class ReLoginListener(Network_Reconnector? reconnector)
{
    public Action? ActionWorkingDone { get; set; }

    public Network_Reconnector? Reconnector => reconnector;

    public virtual void WorkingDone() => ActionWorkingDone?.Invoke();

    public virtual void WorkingFail() => reconnector?.ReloginFail(false);
}
