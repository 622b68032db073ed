namespace ZV;

/// <summary>Store-offer triggers that wait for the return to the field.</summary>
public sealed class ReserveBMPopupInfo
{
    public bool IsReturnArena;
    public bool IsReturnDeathMatch;
    public bool IsReturnStroy;
    public bool IsReturnOccupy;
    public bool IsLevelUp;
    public short Level;
}
